#pragma once

#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/rewards/RewardTexts.h"

// A daily task, or a gift box for the week's task score.
struct DailyTaskConfig : RewardTexts
{
    int id = 0, taskName = 0;
    int taget = 0; // how often a task must be done; for a box, the week's score that opens it
    int score = 0; // what the task adds to that score
    Enum_DailyTaskConfig_TaskType TaskType{};
    bool isRetired = false; // no longer drawn; who has it today can finish it

    static constexpr const char* DailyTaskAwardObtainPrefix = "DailyTaskAwardObtainPrefix_"; // and the id: a store key
    // {0} is the id.
    static constexpr const char* IconAddress = "Assets/Duviriz/Act_DailyTask/map/Sprites/task_icon/{0}.png";
    static constexpr const char* ScoreIcon = "credit_icon";
    static constexpr int IdBeforeGiftBoxes = 2000, GiftBoxes = 7;

    bool IsGiftBox() const { return TaskType == Enum_DailyTaskConfig_TaskType::StageReward; }
    int BoxNumber() const { return id - IdBeforeGiftBoxes; } // from 1 to GiftBoxes
    bool IsRewardAvailable() const;                          // the score is reached
    bool IsAwardObtained() const;
    bool IsClaimable() const { return IsRewardAvailable() && !IsAwardObtained(); }
    std::string ObtainedKey() const { return DailyTaskAwardObtainPrefix + std::to_string(id); }

    void Describe(Columns& has)
    {
        has.Column("TaskType", TaskType); // first, as it tells a box
        has.Key("id", id, /*within=*/0,
                IsGiftBox() ? Rule() : AssetAt("Assets/Duviriz/Act_DailyTask/map/Sprites/task_icon/{}.png"));
        has.Optional("taskName", taskName, TextId);
        has.Column("taget", taget, Between(1, 1e6));
        DescribeReward(has);
        has.Column("score", score);
        has.Optional("isRetired", isRetired);
    }
};
