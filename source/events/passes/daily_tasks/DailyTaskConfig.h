#pragma once

#include "engine/base/PlugList.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/rewards/RewardTexts.h"

class ZQKVDataBase;

// A daily task, or a reward for the week's task score.
struct DailyTaskConfig : RewardTexts
{
    int id = 0, taskName = 0;
    int taget = 0; // the score at which the reward may be claimed
    int score = 0;
    Enum_DailyTaskConfig_TaskType TaskType{};

    static constexpr const char* DailyTaskAwardObtainPrefix = "DailyTaskAwardObtainPrefix_"; // and the id: a store key

    static inline Hook<int()> weeklyScore;
    static inline Hook<ZQKVDataBase*()> taskStore;

    bool IsRewardAvailable() const; // the score is reached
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
