#pragma once

#include "events/collection/album/tables/AlbumReward.h"

// A card set of the album, and the reward for completing it. What tells whether it is complete are its rows in
// AlbumCardConfig; the counts here only describe them.
struct AlbumSetConfig : AlbumReward
{
    int id = 0;
    int star1Silver = 0, star2Silver = 0, star3Silver = 0, star4Silver = 0, star5Silver = 0, star5Golden = 0; // cards
    int goldenTicketScore = 0;

    CommomRewardData GetRewardData() const { return RewardWith(goldenTicketScore); }

    // The mark of a claim. All albums share it, and a new one clears it.
    std::string RewardKey() const;
    bool IsRewardObtained() const;
    void SetRewardObtained() const;
    void ResetRewardStatus() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("star1Silver", star1Silver);
        has.Column("star2Silver", star2Silver);
        has.Column("star3Silver", star3Silver);
        has.Column("star4Silver", star4Silver);
        has.Column("star5Silver", star5Silver);
        has.Column("star5Golden", star5Golden);
        DescribeReward(has);
        has.Column("goldenTicketScore", goldenTicketScore);
    }

    // asleep
    int GetTotalCardCount() const
    {
        return star1Silver + star2Silver + star3Silver + star4Silver + star5Silver + star5Golden;
    }
};
