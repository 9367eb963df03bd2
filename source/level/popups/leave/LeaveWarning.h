#pragma once

#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/leave/LossView.h"
#include "level/popups/leave/RestartOffer.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// The base of the popups that ask before the pause popup's quit, and show what it costs. The player goes back to the
// pause, quits, or restarts an event's level.
class LeaveWarning : public ZQ47UIDialog
{
public:
    static constexpr const char* Stage = Screens::Level;
    using Data = LevelLosses;
    Data data;

    void Bind(Binder& b) override;
    void OnConfig() override;
    Task<> OnLoadRes(bool resume) override;
    void OnShow() override;
    bool OnEscapePressed() override;

private:
    void GoBack();
    void Quit();

    Ref<Node> m_btn_close, m_btn_continue;
    Ref<LossView> m_loss;
    RestartOffer m_restart;
};
