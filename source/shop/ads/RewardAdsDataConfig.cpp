#include "shop/ads/RewardAdsDataConfig.h"

#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"

#include <algorithm>

namespace
{
ZQKVDataBase& Store() { return GUserData::Instance().GetDataBase(); }
std::string CountKey(int id) { return RewardAdsDataConfig::DisplayCountPrefix + std::to_string(id); }
std::string TimeKey(int id) { return RewardAdsDataConfig::LatestDisplayPrefix + std::to_string(id); }

// Resets the counters when the latest view was on an earlier day.
void ResetOnNewDay(int id)
{
    const std::int64_t now = ZQTimeSystem::GetTimeStamp(), latest = Store().ReadLong(TimeKey(id));
    // A view in the future (a wrong device clock, a new time zone) would block the position until then.
    if (latest > now && ZQTimeSystem::IsNetworkTimeValid()) Store().WriteLong(TimeKey(id), now);
    if (now / ZQTimeSystem::SecondsPerDay <= latest / ZQTimeSystem::SecondsPerDay) return;
    Store().WriteInt(CountKey(id), 0);
    Store().WriteLong(TimeKey(id), 0);
}
} // namespace

int RewardAdsDataConfig::GetMaxDisplayCountPerDay() const
{
    const bool hasEverPaid = StatisticsManager::GetEventCount(StatisticsManager::Counter::PurchaseCount) > 0;
    return hasEverPaid ? maxDisplayCountPerDay_Paid : maxDisplayCountPerDay;
}

bool RewardAdsDataConfig::IsAvailable() const
{
    using From = Enum_RewardAdsDataConfig_f;
    ResetOnNewDay(id);
    const int cap = GetMaxDisplayCountPerDay();
    if (cap > 0 && GetCurrentDayDisplayCount() >= cap) return false;
    if (duration > 0 && ZQTimeSystem::GetTimeStamp() - GetLatestWatchTime() < duration * ZQTimeSystem::SecondsPerMinute)
        return false;
    const auto isWon = [](int level) { return PlayerHooks::levelStars(1, 1, level) > 0; };
    return f == From::AfterLevel1_1_8 ? isWon(8) : f == From::AfterLevel1_1_5 ? isWon(5) : true;
}

void RewardAdsDataConfig::UpdateDisplayCountAndTimestamp() const
{
    ResetOnNewDay(id); // the ad may have started before midnight
    Store().WriteInt(CountKey(id), GetCurrentDayDisplayCount() + 1);
    Store().WriteLong(TimeKey(id), ZQTimeSystem::GetTimeStamp());
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

int RewardAdsDataConfig::GetCurrentDayDisplayCount() const { return Store().ReadInt(CountKey(id)); }
std::int64_t RewardAdsDataConfig::GetLatestWatchTime() const { return Store().ReadLong(TimeKey(id)); }

std::int64_t RewardAdsDataConfig::GetLeftCoolingTime() const
{
    const std::int64_t elapsed = std::max<std::int64_t>(ZQTimeSystem::GetTimeStamp() - GetLatestWatchTime(), 0);
    return std::max<std::int64_t>(duration * ZQTimeSystem::SecondsPerMinute - elapsed, 0);
}
