#pragma once

#include "framework/core/SingleTon.h"
#include "framework/events/GameEvents.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

// The hen on the season's map: up to three eggs a day, each after some hours.
class SeasonHen final : public SingleTon<SeasonHen>
{
public:
    static constexpr int HenMaxDailyCollect = 3;
    static constexpr int HenFirstStageCDSeconds = 10800, HenNormalStageCDSeconds = 14400;
    static constexpr int HenReward1DiamondWeight = 70, HenReward100CoinWeight = 25; // of 100; the rest is two diamonds

    void CheckAndResetHenDailyData();
    int GetHenCollectCount(); // writes: the day's first question begins the day
    bool IsHenDailyDone() { return GetHenCollectCount() >= HenMaxDailyCollect; }
    int GetHenEggCDSeconds();
    bool CanCollectHenEgg() { return !IsHenDailyDone() && GetHenEggCDSeconds() < 1; }
    std::optional<RewardReceipt> CollectHenEgg(); // counts and pays it. None: there is no egg
    static CommomRewardData GenerateHenEggReward();
    void ResetHenData();

    // While a view wants them, these report each second and the end.
    void StartHenTimer();
    void StopHenTimer() { m_timer.Close(); }
    void MarkHenEggReady();
    static constexpr GameEvent<int> OnHenEggTick{"SeasonHenEggTick"}; // seconds left
    static constexpr GameEvent<> OnHenEggReady{"SeasonHenEggReady"};

private:
    Countdown m_timer;
};

inline SeasonHen& TheHen() { return SeasonHen::Instance(); }
