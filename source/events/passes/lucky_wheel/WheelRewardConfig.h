#pragma once

#include "config/Rules.h"

NAMED_ENUM(Enum_WheelRewardConfig_RewardType, Diamonds = 101, Coins = 102, UnlimitedEnergy = 103, Item = 104)
NAMED_ENUM(Enum_WheelRewardConfig_BgType, Yellow = 101, Beige = 102, Purple = 103)

// One of the eight slots of the lucky wheel.
struct WheelRewardConfig
{
    int id = 0;
    Enum_WheelRewardConfig_RewardType RewardType{};
    int value = 0; // of unlimited energy: minutes
    int prop = 0;  // for items; 0 is a random booster
    int probability = 0;
    Enum_WheelRewardConfig_BgType BgType{};

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("RewardType", RewardType);
        has.Column("value", value, Between(1, 1e6));
        has.Optional("prop", prop, ItemId);
        has.Column("probability", probability);
        has.Column("BgType", BgType);
    }
};
