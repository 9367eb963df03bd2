#pragma once

#include "player/rewards/RewardTexts.h"

NAMED_ENUM(Enum_RankingRewardConfig_RewardType, RankReward = 1001, StageReward = 1002)

// A race's reward for a final rank, or for a score milestone.
struct RankingRewardConfig : RewardTexts
{
    int id = 0, rankID = 0;
    std::string rankName;  // the race or the season
    std::string rankScope; // "2_5", or "1"
    int target = 0;
    int target_1 = 0; // in long seasons
    std::string avatarId;
    Enum_RankingRewardConfig_RewardType RewardType{};

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("rankID", rankID, InTable("CDRank"));
        has.Column("rankName", rankName, InTable("PopupDataConfig.resourceName"));
        has.Optional("rankScope", rankScope, Like("1|2_5"));
        has.Column("target", target);
        has.Column("target_1", target_1);
        has.Optional("avatarId", avatarId, AvatarList);
        has.Column("RewardType", RewardType);
        DescribeReward(has);
    }
};
