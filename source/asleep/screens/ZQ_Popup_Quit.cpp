#include "asleep/screens/ZQ_Popup_Quit.h"

#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/pause/LevelTitle.h"

REGISTER_DIALOG(ZQ_Popup_Quit);

void ZQ_Popup_Quit::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_level_text);
    b.CloseButton("Bg/btn_close", this);
    b.CloseButton("Bg/btn_play", this);
    b.Button("Bg/btn_quit", [] { LeaveChecks::Quit(LeaveChecks::OnCheckActConfirmItem(ZQ_FightResultState::Pause)); });
}

void ZQ_Popup_Quit::OnStart() { LevelTitle::Show(*m_level_text, {.ofMap = 9301001, .ofEvent = 9301022}); }
