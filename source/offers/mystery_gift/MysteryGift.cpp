/*
 * Draws one of four gifts by weight, grants it at once and reports the ad's reward to statistics.
 * The receipt that goes back says what was granted, so that a caller can show it.
 */
#include "offers/mystery_gift/MysteryGift.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/math/WeightedRandom.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/rewards/RewardClaim.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"

RewardReceipt MysteryGift::Open()
{
    // The weights add up to 100, so they read as percentages: 40 for each of the first two gifts,
    // 10 for each of the last two.
    const std::vector<WeightedRandom::RandomItem<CommomRewardData>> gifts = {
        {{.diamond = 2, .coin = 100}, 40},
        {{.coin = 150, .PropsDictionary = {{Props::Item::Candy, 1}}}, 40},
        {{.diamond = 4, .coin = 200}, 10},
        {{.coin = 150, .PropsDictionary = {{Props::Item::MagicWand, 1}}}, 10},
    };
    const RewardReceipt receipt =
        RewardClaim::Grant(WeightedRandom::GetRandomObject(gifts).value_or(CommomRewardData()));
    StatisticsManager::Send(StatisticsManager::Event::MysteryGiftVideoClicked);
    // Reported is what the position promises, whatever was in the box.
    const RewardAdsDataConfig* position = ZQRewardAdsManager::FindPosition(AdPosition::MysteryGift);
    AdReports::ReportReward(AdPosition::MysteryGift, {.diamond = position ? position->p1a : 0});
    return receipt;
}
