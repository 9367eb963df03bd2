#pragma once

#include "player/rewards/RewardTexts.h"

// A level of the drink mixer: its bottles, and the reward for finding their order.
struct DrinkMixerConfig : RewardTexts
{
    int level = 0, phase = 0;
    std::string colors; // empty in the row of the final reward

    void Describe(Columns& has)
    {
        has.Key("level", level);
        has.Column("phase", phase);
        has.Optional("colors", colors, Like("红|橙|黄|绿|青|蓝|紫,…"));
        DescribeReward(has);
    }
};
