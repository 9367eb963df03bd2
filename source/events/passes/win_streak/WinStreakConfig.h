#pragma once

#include "player/rewards/RewardTexts.h"

#include <string>
#include <string_view>

// The member names are part of storage keys.
NAMED_ENUM(Enum_WinStreakConfig_ActivityType, 叠蛋糕 = 101, 冰激凌挑战 = 102, 音乐节 = 103)

// A reward of a win-streak event: the cake tower, the ice-cream challenge or the music festival.
struct WinStreakConfig : RewardTexts
{
    int id = 0, phase = 0;
    int level = 0; // wins
    int goldenTicketScore = 0;
    Enum_WinStreakConfig_ActivityType ActivityType{};

    static constexpr std::string_view WinStreakAwardObtainPrefix = "WinStreakAwardObtainPrefix_";
    std::string ObtainedKey() const { return std::string(WinStreakAwardObtainPrefix) + std::to_string(id); }
    std::string ReachedKey() const { return "WinStreakAwardReachedPrefix_" + std::to_string(id); }

    CommomRewardData GetRewardData() const; // with the score
    std::string GetDescription() const;     // for analytics

    bool isAwardAvailable() const; // the streak has reached it, before or after the last loss
    bool IsAwardObtained() const;  // in this cycle
    bool IsClaimable() const { return isAwardAvailable() && !IsAwardObtained(); }
    void KeepAvailable() const; // also when the streak ends
    void ResetAwardStatus() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("phase", phase, Between(1, 99));
        has.Column("level", level, Between(1, 999));
        DescribeReward(has);
        has.Column("goldenTicketScore", goldenTicketScore);
        has.Column("ActivityType", ActivityType);
    }

    // asleep
    void SetAwardObtained() const;
};
