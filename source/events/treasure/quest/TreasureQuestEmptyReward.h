#pragma once

#include "player/rewards/RewardTexts.h"

// A small reward under a brick that hides no gem.
struct TreasureQuestEmptyReward : RewardTexts
{
    int id = 0, phase_id = 0;
    int pickaxe = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("phase_id", phase_id, InTable("TreasureQuestConfig"));
        DescribeReward(has);
        has.Column("pickaxe", pickaxe);
    }
};
