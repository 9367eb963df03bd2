#pragma once

#include "player/rewards/RewardTexts.h"

// The reward for winning a level of the yacht event.
struct YachtRewardConfig : RewardTexts
{
    int id = 0, lv = 0;
    int goldenTicketScore = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("lv", lv, Between(1, 20));
        DescribeReward(has);
        has.Column("goldenTicketScore", goldenTicketScore);
    }
};
