#pragma once

#include "events/collection/album/tables/AlbumReward.h"

// An extra reward of one of the album's gift bags. The player claims it after the purchase.
struct AlbumGiftBagConfig : AlbumReward
{
    int id = 0;
    std::string ref_product_id;
    int index = 0;

    CommomRewardData GetRewardData() const { return RewardWith(0); }

    std::string RewardKey() const; // the mark of a claim
    bool IsRewardObtained() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("ref_product_id", ref_product_id, ProductId);
        has.Column("index", index);
        DescribeReward(has);
    }

    // asleep
    void SetRewardObtained() const;
    void ResetRewardStatus() const;
};
