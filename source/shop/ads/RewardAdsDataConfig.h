#pragma once

#include "config/Rules.h"

NAMED_ENUM(Enum_RewardAdsDataConfig_PositionType, FreeDiamonds = 101, TaskBarVideo = 102, FreeCoins = 103,
           UpgradeSpeedup = 104, Decoration = 105, ResultDouble = 106, LoseExtraTimeCustomers = 107, LoseRevive = 108,
           PreLevelProps = 109, WheelVideo = 110, MysteryGift = 111, EnergyRecovery = 112, DailyTaskRefresh = 113,
           ChallengeResultDouble = 115, YachtReplay = 116, SevenDayPackMakeUp = 117)
NAMED_ENUM(Enum_RewardAdsDataConfig_f, Default = 0, AfterLevel1_1_8 = 101, AfterLevel1_1_5 = 102)
NAMED_ENUM(Enum_RewardAdsDataConfig_g, None = 0, HalveUpgradeTime = 101, DoubleCoins_p1 = 102, Time10s_Customer1 = 103,
           RetryProp = 104, RandomProp_g1 = 105, DoubleBanknotes_g1 = 106)

// A rewarded-ad position, with its daily cap and its cool-down.
struct RewardAdsDataConfig
{
    int id = 0;
    int maxDisplayCountPerDay = 0;      // 0: no cap
    int maxDisplayCountPerDay_Paid = 0; // for a player with at least one purchase
    int duration = 0;                   // the cool-down, in minutes
    Enum_RewardAdsDataConfig_PositionType PositionType{};
    Enum_RewardAdsDataConfig_f f{};                           // the unlock condition
    int p1a = 0, p1b = 0;                                     // the reward: at least p1a, and below p1b
    int p2a = 0, p2b = 0, p3a = 0, p3b = 0, p4a = 0, p4b = 0; // reserved
    Enum_RewardAdsDataConfig_g g{};                           // the kind of reward
    int g1 = 0, g2 = 0, g3 = 0, g4 = 0, g5 = 0;

    // The player store's keys: a prefix and the id.
    static constexpr const char* DisplayCountPrefix = "DisplayPrefix_";
    static constexpr const char* LatestDisplayPrefix = "LatestDisplayPrefix";

    bool IsAvailable() const; // the player may watch one now. The first call of a day forgets the day before
    int GetMaxDisplayCountPerDay() const;
    void UpdateDisplayCountAndTimestamp() const; // counts one view
    int GetCurrentDayDisplayCount() const;       // of the latest day on which it was asked for
    std::int64_t GetLatestWatchTime() const;
    std::int64_t GetLeftCoolingTime() const; // seconds

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("maxDisplayCountPerDay", maxDisplayCountPerDay);
        const Rule noMoreForPayers = maxDisplayCountPerDay > 0 ? Between(1, maxDisplayCountPerDay) : Rule{};
        has.Column("maxDisplayCountPerDay_Paid", maxDisplayCountPerDay_Paid, noMoreForPayers);
        has.Column("duration", duration);
        has.Column("PositionType", PositionType);
        has.Column("f", f);
        has.Column("p1a", p1a);
        has.Column("p1b", p1b);
        has.Column("p2a", p2a);
        has.Column("p2b", p2b);
        has.Column("p3a", p3a);
        has.Column("p3b", p3b);
        has.Column("p4a", p4a);
        has.Column("p4b", p4b);
        has.Column("g", g);
        has.Column("g1", g1);
        has.Column("g2", g2);
        has.Column("g3", g3);
        has.Column("g4", g4);
        has.Column("g5", g5);
    }

private:
    void Store(int count, std::int64_t time) const;
};
