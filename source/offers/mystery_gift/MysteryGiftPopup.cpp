/*
 * Shows a box that opens for a rewarded ad, and decides when the queue may offer it. From OnStart
 * to OnRemoved the popup is a delegate of the ads manager: a tap asks for the ad, and the reward
 * comes back through OnAdsRewarded. OnShow notes how many levels were won, and the policy compares
 * later wins with that note.
 */
#include "offers/mystery_gift/MysteryGiftPopup.h"

#include "engine/animation/Animator.h"
#include "map/progress/MapDataManager.h"
#include "offers/mystery_gift/MysteryGift.h"
#include "offers/pack/LastDisplay.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/UserGameCountManager.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/PopupManager.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"

REGISTER_DIALOG(MysteryGiftPopup);
PLUG_IN(MysteryGift) { AddPopupPolicy<ZQMysteryGiftPopupPolicy>(); }

namespace
{
constexpr const char *ComesIn = "mystery_in", *Waits = "mystery_st";

int WonLevels(const PopupDataConfig& row)
{
    return UserGameCountManager::Instance().GetUserFightSucceedCount(row.availableLevel);
}
} // namespace

Task<> MysteryGiftPopup::SetStage()
{
    co_await MapDataManager::Instance().JumpToLevle({.world = 1, .kitchen = 2, .level = 23}, {});
}

void MysteryGiftPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg", m_animator);
    b.Animation("Bg", ComesIn);
    b.Animation("Bg", Waits);
    b.Button("Bg/btn_ad", this, &MysteryGiftPopup::OnAdsBtnClicked);
}

void MysteryGiftPopup::OnConfig()
{
    PopupBase::OnConfig();
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void MysteryGiftPopup::OnStart()
{
    PopupBase::OnStart();
    StatisticsManager::SendEvent(StatisticsManager::Event::MysteryGiftVideoShown);
    AdReports::ReportButtonShown(AdPosition::MysteryGift);
    ZQRewardAdsManager::Instance().AddDelegate(this);
}

void MysteryGiftPopup::OnRemoved()
{
    PopupBase::OnRemoved();
    ZQRewardAdsManager::Instance().RemoveDelegate(this, AdPosition::MysteryGift, MysteryGift::Open);
}

void MysteryGiftPopup::OnAnimationIn() { ComeIn(m_animator, ComesIn, Waits); }

void MysteryGiftPopup::OnShow()
{
    PopupBase::OnShow();
    if (Config()) LastDisplay<MysteryGiftPopup>::Levels() = WonLevels(*Config());
}

void MysteryGiftPopup::OnAdsBtnClicked() { ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::MysteryGift); }

void MysteryGiftPopup::OnAdsRewarded(AdPosition position)
{
    if (position != AdPosition::MysteryGift) return;
    // The capture runs before CloseBefore is called, so the gift is already granted when the popup
    // begins to close. The animation only shows the receipt.
    CloseBefore([receipt = MysteryGift::Open()] { return CommonRewardDialog::ShowRewardAnimation(receipt); });
}

bool ZQMysteryGiftPopupPolicy::CanShowPopup(Row& row) const
{
    // More than two wins must have been added: shown at 5 wins, the box may return at 8. The note
    // starts at 0 in each run of the game, so a player with three or more counted wins passes this
    // test at once.
    constexpr int LevelsBetween = 2;
    return PopupManager::Instance().DisplayData().empty() &&
           ZQRewardAdsManager::Instance().IsRewardPositionAvailable(AdPosition::MysteryGift) &&
           WonLevels(row) - LastDisplay<MysteryGiftPopup>::Levels() > LevelsBetween;
}
