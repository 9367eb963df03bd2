#pragma once

#include "player/rewards/RewardTexts.h"

// A reward for reaching a level for the first time.
struct NoviceAwardConfig : RewardTexts
{
    int id = 0;
    std::string lv;       // "1-2-10" or, with the required stars, "1-2-10-3"
    std::string globalLv; // the same as a global level: "25" or "25-3"

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("lv", lv, Like("1-2-10|1-2-10-3"));
        has.Column("globalLv", globalLv, Like("25|25-3"));
        DescribeReward(has);
    }
};
