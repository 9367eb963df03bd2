/*
 * Runs a dialog with two buttons that only close it and a third that leaves the level through
 * LeaveChecks.
 */
#include "asleep/screens/ZQ_Popup_Quit.h"

#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/pause/LevelTitle.h"

REGISTER_DIALOG(ZQ_Popup_Quit);

void ZQ_Popup_Quit::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_level_text);
    for (const char* button : {"Bg/btn_close", "Bg/btn_play"}) b.Button(button, [this] { OnClosed(); });
    // The check runs at the press and not at binding, so it sees the level as it is then.
    b.Button("Bg/btn_quit",
             [this] { LeaveChecks::QuitFrom(*this, LeaveChecks::OnCheckActConfirmItem(ZQ_FightResultState::Pause)); });
}

void ZQ_Popup_Quit::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

void ZQ_Popup_Quit::OnStart() { LevelTitle::Show(*m_level_text, {.ofMap = 9301001, .ofEvent = 9301022}); }
