#pragma once

#include "events/collection/album/tables/AlbumReward.h"

// A chest that is bought with the stars of duplicate cards.
struct AlbumChestConfig : AlbumReward
{
    int id = 0, chestLevel = 0;
    int requiredStars = 0;
    int goldenTicketScore = 0;

    CommomRewardData GetRewardData() const { return RewardWith(goldenTicketScore); }

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("chestLevel", chestLevel);
        has.Column("requiredStars", requiredStars, Between(1, 99999));
        DescribeReward(has);
        has.Column("goldenTicketScore", goldenTicketScore);
    }
};
