/*
 * Decides whether a rewarded-ad position may be used now, and keeps its state per player. Each row
 * owns two store entries, keyed by its id: the number of views and the time of the latest one.
 * IsAvailable checks the day change, the cap, the cool-down and the unlock level in that order.
 * UpdateDisplayCountAndTimestamp writes both entries after a view, and the next check judges by
 * them.
 */
#include "shop/ads/RewardAdsDataConfig.h"

#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserStore.h"

#include <algorithm>

namespace
{
std::string CountKey(int id) { return RewardAdsDataConfig::DisplayCountPrefix + std::to_string(id); }
std::string TimeKey(int id) { return RewardAdsDataConfig::LatestDisplayPrefix + std::to_string(id); }
} // namespace

int RewardAdsDataConfig::GetMaxDisplayCountPerDay() const
{
    const bool hasEverPaid = StatisticsManager::GetEventCount(StatisticsManager::Counter::PurchaseCount) > 0;
    return hasEverPaid ? maxDisplayCountPerDay_Paid : maxDisplayCountPerDay;
}

bool RewardAdsDataConfig::IsAvailable() const
{
    using From = Enum_RewardAdsDataConfig_f;
    // A time of 0 means that nothing is left to reset. Writing 0 as the time also makes the reset
    // run once and ends a cool-down that reaches past midnight.
    if (const std::int64_t latest = GetLatestWatchTime(); latest != 0 && StoredMoment(latest).IsOnEarlierDay())
        Store(0, 0);
    const int cap = GetMaxDisplayCountPerDay();
    // With a cap of 5, a count of 4 still passes and a count of 5 is refused.
    if (cap > 0 && GetCurrentDayDisplayCount() >= cap) return false;
    if (GetLeftCoolingTime() > 0) return false;
    const auto isWon = [](int level) { return PlayerHooks::levelStars(1, 1, level) > 0; };
    return f == From::AfterLevel1_1_8 ? isWon(8) : f == From::AfterLevel1_1_5 ? isWon(5) : true;
}

void RewardAdsDataConfig::UpdateDisplayCountAndTimestamp() const
{
    // An ad that was started before midnight counts for the day on which it ends.
    const bool isNewDay = StoredMoment(GetLatestWatchTime()).IsOnEarlierDay();
    // The stored count goes on only within the same day: 4 views today become 5, but 4 views from
    // yesterday become 1.
    Store(isNewDay ? 1 : GetCurrentDayDisplayCount() + 1, ZQTimeSystem::GetTimeStamp());
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

void RewardAdsDataConfig::Store(int count, std::int64_t time) const
{
    UserStore().WriteInt(CountKey(id), count);
    UserStore().WriteLong(TimeKey(id), time);
}

int RewardAdsDataConfig::GetCurrentDayDisplayCount() const { return UserStore().ReadInt(CountKey(id)); }
std::int64_t RewardAdsDataConfig::GetLatestWatchTime() const { return UserStore().ReadLong(TimeKey(id)); }

std::int64_t RewardAdsDataConfig::GetLeftCoolingTime() const
{
    const StoredMoment latest(GetLatestWatchTime());
    // The wait is short. When summer time ends, it would last an hour more.
    if (duration == 0 || latest.IsFromWrongClock() || latest.IsAheadByJourney()) return 0;
    // Minutes become seconds here: a view at 1000 with a duration of 5 blocks until 1300, so at
    // 1240 the result is 60, and from 1300 on it is 0.
    const std::int64_t end = GetLatestWatchTime() + duration * ZQTimeSystem::SecondsPerMinute;
    return std::max<std::int64_t>(end - ZQTimeSystem::GetTimeStamp(), 0);
}
