/*
 * Runs a rewarded ad from the offered button to the reward. Offer shows the button, Watch starts
 * the ad, and the ads manager answers through OnAdsRewarded and OnRewardAdsClosed. A reward sets
 * m_isOwed until GoOn has waited for the level to be back and calls m_rewarded. If the component
 * is destroyed before that, PayLate grants an item instead.
 */
#include "level/popups/leave/LevelAd.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/scene/Node.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserItems.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"

void LevelAd::Init(const Placement& placement, Action<> rewarded)
{
    m_placement = placement;
    m_rewarded = std::move(rewarded);
}

bool LevelAd::Offer(bool isWanted)
{
    const bool isShown = isWanted && !TheLevel().WatchedVideo &&
                         ZQRewardAdsManager::Instance().IsRewardPositionAvailable(m_placement.position);
    GetNode().SetActive(isShown);
    // The flag is touched only when the button is shown, so a hidden offer doesn't use up the one
    // report.
    if (!isShown || std::exchange(m_TriggerAdEvent, true)) return isShown;

    StatisticsManager::Send(m_placement.shown);
    QTRParam record;
    record.ParseParamFight();
    AdReports::ReportButtonShown(m_placement.position, std::move(record));
    return true;
}

void LevelAd::Watch()
{
    if (m_isOwed || std::exchange(m_WatchingAd, true)) return;
    TheLevel().WatchedVideo = true;
    TheLevel().SetWatchingAd(true);
    ZQRewardAdsManager& ads = ZQRewardAdsManager::Instance();
    ads.AddDelegate(this);
    // If no ad starts, the closing is handled by hand, which frees m_WatchingAd for another try.
    if (!ads.ShowRewardAds(m_placement.position)) OnRewardAdsClosed(m_placement.position);
}

void LevelAd::OnAdsRewarded(AdPosition position)
{
    if (position != m_placement.position) return;
    StatisticsManager::Send(m_placement.rewarded);
    if (std::exchange(m_isOwed, true)) return PayLate(m_placement); // an earlier ad, which has answered late
    GoOn();
}

// The run mustn't go on behind the ad, the shop, or an iPhone's tracking guide, which is about to open.
Task<> LevelAd::GoOn()
{
    constexpr int BackFromTheAdMs = 200;
    while (TheLevel().WatchingAd()) co_await NextFrame();
    // Waits 200 ms at least once, and again for as long as the parent node is inactive.
    do co_await Delay(BackFromTheAdMs);
    while (!GetNode().Parent()->IsActive());
    m_isOwed = false;
    m_rewarded();
}

void LevelAd::OnRewardAdsClosed(AdPosition position)
{
    if (position != m_placement.position) return;
    // Watch may run again now, but WatchedVideo normally stays set, so the next Offer hides the
    // button.
    m_WatchingAd = false;
    TheLevel().SetWatchingAd(false);
    const bool hasBoughtSkips = !m_isOwed && TheItems().GetItemCount(UserItems::Item::SkipAd) > 0;
    if (hasBoughtSkips) TheLevel().WatchedVideo = false; // there was no ad
}

void LevelAd::Destroyed()
{
    TheLevel().SetWatchingAd(false);
    if (m_isOwed) PayLate(m_placement);
    // The callback holds a copy of the placement, since this component is gone by the time a late
    // reward comes.
    ZQRewardAdsManager::Instance().RemoveDelegate(this, m_placement.position,
                                                  [placement = m_placement] { PayLate(placement); });
}

void LevelAd::PayLate(const Placement& placement)
{
    const RewardReceipt receipt = RewardClaim::Grant({.PropsDictionary = {{placement.lateItem, 1}}});
    AdReports::ReportReward(placement.position, receipt.Reward());
}
