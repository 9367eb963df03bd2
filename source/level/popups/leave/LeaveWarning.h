#pragma once

#include "level/popups/leave/LossView.h"
#include "level/popups/leave/RestartOffer.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// The base of the popups that ask before the pause popup's quit. The player goes back to the pause, quits, or restarts an
// event's level.
class LeaveWarning : public ZQ47UIDialog
{
public:
    static constexpr const char* Stage = Screens::Level;

    void Bind(Binder& b) override;
    void OnShow() override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

protected:
    Ref<LossView> m_loss;

private:
    Ref<Node> m_btn_close, m_btn_continue;
    RestartOffer m_restart;
};
