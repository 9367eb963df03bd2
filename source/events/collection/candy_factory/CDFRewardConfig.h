#pragma once

#include "player/rewards/RewardTexts.h"

// A milestone of the candy dream factory.
struct CDFRewardConfig : RewardTexts
{
    int id = 0, level = 0;
    int heart = 0; // candies, on top of those for the milestones before
    std::string avatarId;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("level", level);
        has.Column("heart", heart, Between(1, 1e6));
        has.Optional("avatarId", avatarId, AvatarList);
        DescribeReward(has);
    }
};
