/*
 * Decides when free diamonds may be offered, grants them and reports the grant. The constructor
 * keeps the purchase count from the start of the visit, and TakeLeavingOffer compares it with the
 * current one. The grants are static, so an ad can still be paid after the shop has gone.
 */
#include "shop/page/ShopVisit.h"

#include "engine/base/Random.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"

namespace
{
int PurchasesSoFar() { return StatisticsManager::GetEventCount(StatisticsManager::Counter::PurchaseCount); }
bool IsDiamondAdReady() { return ZQRewardAdsManager::Instance().IsRewardPositionAvailable(AdPosition::FreeDiamonds); }
} // namespace

ShopVisit::ShopVisit() : m_enterPurchaseCount(PurchasesSoFar()) {}

bool ShopVisit::IsFreeDiamondsOnOffer()
{
    PopupDataConfig* row = PopupManager::Instance().GetPopupDataConfigByResourceName("FreeDiamonds");
    return IsDiamondAdReady() && row && row->IsAvailable();
}

RewardReceipt ShopVisit::GrantFreeDiamonds()
{
    const RewardAdsDataConfig* position = ZQRewardAdsManager::FindPosition(AdPosition::FreeDiamonds);
    // Without a row for the position nothing is granted or reported, and the receipt is empty.
    return position ? GrantFreeDiamonds(Random::Int(position->p1a, position->p1b)) : RewardReceipt();
}

RewardReceipt ShopVisit::GrantFreeDiamonds(int diamonds)
{
    const RewardReceipt receipt = RewardClaim::Grant({.diamond = diamonds});
    StatisticsManager::Send(StatisticsManager::Event::FreeDiamondsVideoClicked);
    AdReports::ReportReward(AdPosition::FreeDiamonds, receipt.Reward());
    return receipt;
}

bool ShopVisit::TakeLeavingOffer() const
{
    ZQKVDataBase& store = UserStore();
    const StoredMoment latest(store.ReadLong(KEY_LAST_POP_FREEDIAMOND_TIMESTAMP));
    const bool isDue = latest.IsLongerAgoThan(durationShowFreeCoin);
    if (!isDue || PurchasesSoFar() != m_enterPurchaseCount || !IsDiamondAdReady()) return false;
    // Written only when the offer is made, so a refusal doesn't start a new wait. After an offer
    // at second 1000, second 1200 is too early and second 1400 is not.
    store.WriteLong(KEY_LAST_POP_FREEDIAMOND_TIMESTAMP, ZQTimeSystem::GetTimeStamp());
    return true;
}
