#pragma once

#include "config/Rules.h"
#include "player/rewards/CommomRewardData.h"

// The reward columns that kitchens and stages share.
struct MapReward
{
    int diamond = 0, coin = 0;
    std::string props, avatars;

    Props PropsDictionary() const;
    CommomRewardData GetRewardData() const; // without the avatars, which the map never grants

    // asleep
    std::vector<int> AvatarIds() const;

protected:
    void DescribeReward(Columns& has)
    {
        has.Column("diamond", diamond);
        has.Column("coin", coin);
        has.Optional("props", props, ItemList);
        has.Optional("avatars", avatars, AvatarList);
    }
};
