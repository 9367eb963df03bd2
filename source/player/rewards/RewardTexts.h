#pragma once

#include "config/Rules.h"
#include "player/rewards/Props.h"

struct CommomRewardData;

// Base of table rows that hold a reward in the three usual text columns.
struct RewardTexts
{
    std::string diamond_string, coin_string, props;

    const Props& PropsDictionary() const; // parsed on first use
    CommomRewardData GetRewardData() const;

protected:
    void DescribeReward(Columns& has)
    {
        has.Optional("diamond_string", diamond_string, AmountText);
        has.Optional("coin_string", coin_string, AmountText);
        has.Optional("props", props, ItemList);
    }

private:
    mutable Props m_propsDictionary;
};
