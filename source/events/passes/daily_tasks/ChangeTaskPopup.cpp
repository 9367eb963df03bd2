/*
 * Offers an ad, diamonds or closing, and returns the choice to the coroutine that awaits Show.
 */
#include "events/passes/daily_tasks/ChangeTaskPopup.h"

#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "player/stores/UserWallet.h"
#include "ui/tips/FloatTips.h"

REGISTER_DIALOG(ChangeTaskPopup);

Task<ChangeTaskPopup::Choice> ChangeTaskPopup::Show()
{
    // The popup's copy of the data shares this pointer, so its choice can be read here; Keep
    // remains if nothing was chosen.
    const Data answer;
    co_await ZQUIDialogManager::ShowUntilClosed<ChangeTaskPopup>(answer);
    co_return *answer.choice;
}

void ChangeTaskPopup::Bind(Binder& b)
{
    b.Button("Bg/btn_ad", [this] { Choose(Choice::WatchAd); });
    b.Button("Bg/btn_diamond", this, &ChangeTaskPopup::OnDiamondBtnClicked);
    b.CloseButton("Bg/btn_close", this);
}

void ChangeTaskPopup::Choose(Choice choice)
{
    *data.choice = choice;
    OnClose();
}

void ChangeTaskPopup::OnDiamondBtnClicked()
{
    // With too few diamonds the popup stays open, and the ad can still be chosen.
    constexpr int NotEnoughDiamondsText = 9100027;
    if (TheWallet().Diamonds() < DailyTaskDataManager::RefreshPrice)
        FloatTips::ShowTips(NotEnoughDiamondsText);
    else
        Choose(Choice::PayDiamonds);
}
