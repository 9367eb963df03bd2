#pragma once

#include "config/Rules.h"

class Props;
struct CommomRewardData;

// What a row pays, as most tables write it.
struct RewardTexts
{
    std::string diamond_string, coin_string, props;

    Props PropsDictionary() const;
    CommomRewardData GetRewardData() const;

protected:
    void DescribeReward(Columns& has)
    {
        has.Optional("diamond_string", diamond_string, AmountText);
        has.Optional("coin_string", coin_string, AmountText);
        has.Optional("props", props, ItemList);
    }
};
