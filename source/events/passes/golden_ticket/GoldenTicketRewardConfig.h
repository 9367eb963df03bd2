#pragma once

#include "player/rewards/RewardTexts.h"

NAMED_ENUM(Enum_GoldenTicketRewardConfig_RewardType, Free = 101, Paid = 102)

// A step of the monthly pass, on its free or its paid track.
struct GoldenTicketRewardConfig : RewardTexts
{
    int id = 0;
    int score = 0; // from the step before to this one
    Enum_GoldenTicketRewardConfig_RewardType RewardType{};
    int acitivtyId = 0;
    std::string avatarId;
    int level = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("score", score);
        has.Column("RewardType", RewardType);
        has.Column("acitivtyId", acitivtyId);
        DescribeReward(has);
        has.Optional("avatarId", avatarId, AvatarList);
        has.Column("level", level, Between(0, 35));
    }
};
