#pragma once

#include "player/rewards/RewardTexts.h"

// What the gift box at the end of the monthly pass may hold.
struct GoldenTicketFinalRewardConfig : RewardTexts
{
    int id = 0;
    int decorationId = 0;
    int count = 0; // how many of them lie in the bag

    void Describe(Columns& has)
    {
        has.Key("id", id);
        DescribeReward(has);
        has.Column("decorationId", decorationId);
        has.Column("count", count, Between(1, 9999));
    }
};
