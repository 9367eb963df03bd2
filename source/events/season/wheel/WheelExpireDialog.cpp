/*
 * Shows the time left and closes itself when that runs out, or by either of two buttons. Each way
 * of closing leads to OnClosed, which stops the countdown and reports to the caller.
 */
#include "events/season/wheel/WheelExpireDialog.h"

#include "engine/ui/Text.h"
#include "popups/schedule/PopupManager.h"

REGISTER_DIALOG(WheelExpireDialog);

WheelExpireDialog::Data WheelExpireDialog::Sample()
{
    return {.season = PopupManager::Instance().GetPopupDataConfigByResourceName("Season_VelkoFair")};
}

Task<> WheelExpireDialog::Show(PopupDataConfig& season, Action<> closed)
{
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<WheelExpireDialog>(
        {.season = &season, .closed = closed}, ZQUIDialogManager::WhenBusy::WaitForTurn);
    // Without a dialog OnClosed will never run, so the caller is told here.
    if (!dialog) closed();
}

void WheelExpireDialog::Bind(Binder& b)
{
    b.Node("Bg/countdown_text", m_countdownText);
    b.CloseButton("Bg/btn_close", this);
    b.CloseButton("Bg/btn_ok", this);
}

void WheelExpireDialog::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    if (data.season)
        m_countdown = ZQTimeSystem::OpenCountdown(
            data.season->GetLeftCountDownTime(), [this] { OnClose(); }, ZQTimeSystem::WriteTo(*m_countdownText),
            GetNode());
}

void WheelExpireDialog::OnClosed()
{
    m_countdown.Close();
    ZQ47UIDialog::OnClosed();
    // The callback is taken out of data before it runs, so data no longer holds it during the
    // call.
    std::exchange(data.closed, {})();
}
