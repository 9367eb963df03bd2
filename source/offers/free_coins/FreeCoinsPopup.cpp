/*
 * Runs the popup that gives coins for an ad. Its button just starts the ad; the coins come through
 * OnAdsRewarded, which pays them, shows them and closes the popup.
 */
#include "offers/free_coins/FreeCoinsPopup.h"

#include "offers/free_coins/FreeCoins.h"
#include "platform/analytics/StatisticsManager.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(FreeCoinsPopup);

Task<> FreeCoinsPopup::Show()
{
    if (FreeCoins::IsOfferDue()) co_await ZQUIDialogManager::ShowUntilClosed<FreeCoinsPopup>();
}

Task<> FreeCoinsPopup::ShowFromUpdatePage()
{
    // The player has asked for the popup here, so the wait between two offers doesn't apply.
    if (FreeCoins::IsUnlocked()) co_await ZQUIDialogManager::ShowUntilClosed<FreeCoinsPopup>();
}

bool FreeCoinsPopup::CanShowFreeCoinIcon() { return FreeCoins::IsAdReady(); }

void FreeCoinsPopup::Bind(Binder& b)
{
    b.Button("Bg/btn_play", this, &FreeCoinsPopup::OnBtn_Play);
    b.CloseButton("Bg/btn_close", this);
    b.Node("Bg/content/message", m_message);
}

void FreeCoinsPopup::OnStart()
{
    // Opening the popup from the upgrade screen counts as an offer too, and puts off the next
    // unasked one.
    FreeCoins::RecordOffer();
    m_message->OnSetText(FreeCoins::Amount());
    StatisticsManager::SendEvent(StatisticsManager::Event::FreeCoinsVideoShown);
    AdReports::ReportButtonShown(AdPosition::FreeCoins);
    ZQRewardAdsManager::Instance().AddDelegate(this);
}

void FreeCoinsPopup::OnRemoved()
{
    ZQ47UIDialog::OnRemoved();
    ZQRewardAdsManager::Instance().RemoveDelegate(this, AdPosition::FreeCoins, FreeCoins::Grant);
}

void FreeCoinsPopup::OnBtn_Play()
{
    FreeCoins::RecordRequest();
    ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::FreeCoins);
}

void FreeCoinsPopup::OnAdsRewarded(AdPosition position)
{
    if (position != AdPosition::FreeCoins) return;
    // Grant puts the coins into the wallet before the animation is shown. The world passed along
    // is the one Grant pays into.
    CommonRewardDialog::ShowRewardAnimation(FreeCoins::Grant(), {.worldId = FreeCoins::World()});
    OnClose();
}
