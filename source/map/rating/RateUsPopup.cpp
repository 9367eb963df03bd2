/*
 * Shows the rating dialog and turns the player's answer into flags of RateUsManager. Either answer
 * closes the dialog, but only a confirmation ends the requests for good, so another milestone
 * kitchen can ask again after a refusal.
 */
#include "map/rating/RateUsPopup.h"

#include "map/rating/RateUsManager.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/support/ZQAIHelper.h"

REGISTER_DIALOG(RateUsPopup);

Task<> RateUsPopup::Show(int kitchenId)
{
    co_await ZQUIDialogManager::ShowDialog<RateUsPopup>({.kitchenId = kitchenId});
}

void RateUsPopup::Bind(Binder& b)
{
    b.Button("Bg/btn_confirm", this, &RateUsPopup::OnConfirm);
    b.Button("Bg/btn_refuse", this, &RateUsPopup::OnRefuse);
    b.CloseButton("Bg/btn_close", this);
}

// From here on the request counts as made, whatever the player answers.
void RateUsPopup::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    RateUsManager::Instance().SetRateDialogDisplayed(data.kitchenId);
}

void RateUsPopup::OnClosed()
{
    // The exchange also empties the member, so a second call can't run the same callback again.
    const Action<> complete = std::exchange(data.CompleteCallback, {}); // closing may free this dialog
    ZQ47UIDialog::OnClosed();
    complete();
}

void RateUsPopup::OnConfirm()
{
    ZQBaseSDKManager::Instance().gotoMarket();
    RateUsManager::Instance().SetRated();
    OnClose();
}

void RateUsPopup::OnRefuse()
{
    ZQAIHelper::ShowFaqSections(ZQAIHelper::GeneralEntrance);
    OnClose();
}
