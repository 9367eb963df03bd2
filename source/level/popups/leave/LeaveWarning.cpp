#include "level/popups/leave/LeaveWarning.h"

void LeaveWarning::Bind(Binder& b)
{
    b.Node("Bg/in", m_loss);
    b.Node("Bg/btn_close", m_btn_close);
    b.Node("Bg/btn_continue", m_btn_continue);
    for (const char* button : {"Bg/btn_close", "Bg/btn_continue"}) b.Button(button, this, &LeaveWarning::GoBack);
    b.Button("Bg/btn_quit", this, &LeaveWarning::Quit);
    m_restart.Bind(b, "Bg/btn_continue_ad", "Bg/btn_replay");
}

void LeaveWarning::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsCloseAni =
        ZQUIDialogOptionsCloseAni::Default; // for a quit only: who goes back to the pause is there at once
}

Task<> LeaveWarning::OnLoadRes(bool resume)
{
    if (!resume) co_await m_loss->Show(data.items);
}

void LeaveWarning::OnShow()
{
    ZQ47UIDialog::OnShow();
    const bool canRestart = RestartOffer::AdTypeRestart();
    m_restart.Show(canRestart); // in the place of Continue
    m_btn_close->SetActive(canRestart);
    m_btn_continue->SetActive(!canRestart);
}

bool LeaveWarning::OnEscapePressed()
{
    GoBack();
    return true;
}

// A second tap on an ad's X mustn't take back the restart that it has brought.
void LeaveWarning::GoBack()
{
    if (!m_restart.IsOwed()) OnClosed();
}

void LeaveWarning::Quit()
{
    if (!m_restart.IsOwed()) LeaveChecks::QuitFrom(*this, data);
}
