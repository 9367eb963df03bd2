#pragma once

#include "player/rewards/RewardTexts.h"

// A gift on the path of a season's map.
struct SeasonActivityRewardConfig : RewardTexts
{
    int id = 0;
    int index = 0; // the name of its box on the map
    int phase = 0, score = 0;
    std::string activityName, avatars;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("index", index);
        has.Column("phase", phase);
        has.Column("score", score);
        has.Column("activityName", activityName, InTable("PopupDataConfig.resourceName"));
        has.Optional("avatars", avatars, AvatarList);
        DescribeReward(has);
    }
};
