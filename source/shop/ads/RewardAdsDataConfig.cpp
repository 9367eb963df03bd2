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
ZQKVDataBase& Store() { return UserStore(); }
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
    const int cap = GetMaxDisplayCountPerDay();
    if (cap > 0 && GetCurrentDayDisplayCount() >= cap) return false;
    if (GetLeftCoolingTime() > 0) return false;
    const auto isWon = [](int level) { return PlayerHooks::levelStars(1, 1, level) > 0; };
    return f == From::AfterLevel1_1_8 ? isWon(8) : f == From::AfterLevel1_1_5 ? isWon(5) : true;
}

void RewardAdsDataConfig::UpdateDisplayCountAndTimestamp() const
{
    const std::int64_t now = ZQTimeSystem::GetTimeStamp();
    const bool isNewDay = StoredMoment(GetLatestWatchTime()).IsOnEarlierDay();
    Store().WriteInt(CountKey(id), GetCurrentDayDisplayCount() + 1);
    // After a journey west the later day goes on, so that the way back doesn't begin it again.
    Store().WriteLong(TimeKey(id), isNewDay ? now : std::max(now, GetLatestWatchTime()));
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

int RewardAdsDataConfig::GetCurrentDayDisplayCount() const
{
    return StoredMoment(GetLatestWatchTime()).IsOnEarlierDay() ? 0 : Store().ReadInt(CountKey(id));
}

std::int64_t RewardAdsDataConfig::GetLatestWatchTime() const { return Store().ReadLong(TimeKey(id)); }

std::int64_t RewardAdsDataConfig::GetLeftCoolingTime() const
{
    if (duration == 0 || StoredMoment(GetLatestWatchTime()).IsFromWrongClock()) return 0;
    const std::int64_t end = GetLatestWatchTime() + duration * ZQTimeSystem::SecondsPerMinute;
    return std::max<std::int64_t>(end - ZQTimeSystem::GetTimeStamp(), 0);
}
