#pragma once

#include "player/rewards/RewardTexts.h"

// A possible reward of the gift box at the end of the monthly pass.
struct GoldenTicketFinalRewardConfig : RewardTexts
{
    int id = 0;
    int decorationId = 0;
    int count = 0; // its weight in the draw

    void Describe(Columns& has)
    {
        has.Key("id", id);
        DescribeReward(has);
        has.Column("decorationId", decorationId);
        has.Column("count", count, Between(1, 9999));
    }
};
