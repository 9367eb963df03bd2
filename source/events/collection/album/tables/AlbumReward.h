#pragma once

#include "config/Rules.h"
#include "player/rewards/CommomRewardData.h"

// The reward columns that the album's tables share.
struct AlbumReward
{
    int diamond = 0, coin = 0;
    std::string props;

    const Props& PropsDictionary() const; // parsed on first use

protected:
    CommomRewardData RewardWith(int goldenTicketScore) const;
    void DescribeReward(Columns& has)
    {
        has.Column("diamond", diamond);
        has.Column("coin", coin);
        has.Optional("props", props, ItemList);
    }

private:
    mutable Props m_propsDictionary;
};
