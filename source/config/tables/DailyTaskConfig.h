#pragma once

#include "config/tables/RewardTexts.h"

NAMED_ENUM(Enum_DailyTaskConfig_TaskType, LevelsCompleted = 101, FirstTryWins = 102, CustomersServed = 103,
           DishesMade = 104, LikesEarned = 105, KeysEarned = 106, RewardedAdsWatched = 107, UltraCookerUses = 108,
           AutoServingUses = 109, InstantCookUses = 110, CandyUses = 111, CoinsEarned = 112, CoinsSpent = 113,
           DiamondsEarned = 114, DiamondsSpent = 115, CombosDone = 116, FiveCombos = 117, KitchenUpgrades = 118,
           StageReward = 999)

// A task for today, or a present for the score of the week's tasks.
struct DailyTaskConfig : RewardTexts
{
    int id = 0, taskName = 0;
    int taget = 0; // the score at which the present may be taken
    int score = 0;
    Enum_DailyTaskConfig_TaskType TaskType{};

    bool IsRewardAvailable() const; // the present may be taken
    bool IsAwardObtained() const;
    void SetAwardObtained() const;
    void ResetAwardStatus() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Optional("taskName", taskName, TextId);
        has.Column("taget", taget);
        DescribeReward(has);
        has.Column("score", score);
        has.Column("TaskType", TaskType);
    }
};
