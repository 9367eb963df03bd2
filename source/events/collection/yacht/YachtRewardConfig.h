#pragma once

#include "player/rewards/RewardTexts.h"

// What waits on the yacht's way for who has won the level.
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
