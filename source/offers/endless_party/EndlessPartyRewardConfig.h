#pragma once

#include "engine/base/PlugList.h"
#include "player/rewards/RewardTexts.h"
#include "shop/products/ShopDataConfig.h"

// A step of the endless party: a free reward, or a pack that unlocks the following steps.
struct EndlessPartyRewardConfig : RewardTexts
{
    int id = 0;
    int index = 0, phase = 0;
    int goldenTicketScore = 0;
    int boxLevel = 0;
    std::string ref_product_id;

    static inline Hook<int()> partyLevel;

    const ShopDataConfig* GetRefShopDataConfig() const; // null for a free step
    CommomRewardData GetRewardData() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("index", index);
        has.Column("phase", phase);
        DescribeReward(has);
        has.Column("goldenTicketScore", goldenTicketScore);
        has.Column("boxLevel", boxLevel);
        has.Optional("ref_product_id", ref_product_id, ProductId);
    }

    // asleep
    bool IsUnlocked() const;
};
