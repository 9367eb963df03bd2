/*
 * Describes one table row for each card set: how many cards it has of each kind, and what
 * completing it pays.
 */
#pragma once

#include "config/Rules.h"

// A card set of the album, and the reward for completing it.
struct AlbumSetConfig
{
    // AlbumNameMap refers to this key with its setId.
    int id = 0;
    // Silver cards are counted for one to five stars, golden ones only for five.
    int star1Silver = 0, star2Silver = 0, star3Silver = 0, star4Silver = 0, star5Silver = 0, star5Golden = 0; // cards
    int diamond = 0, coin = 0;
    std::string props;
    int goldenTicketScore = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("star1Silver", star1Silver);
        has.Column("star2Silver", star2Silver);
        has.Column("star3Silver", star3Silver);
        has.Column("star4Silver", star4Silver);
        has.Column("star5Silver", star5Silver);
        has.Column("star5Golden", star5Golden);
        has.Column("diamond", diamond);
        has.Column("coin", coin);
        has.Optional("props", props, ItemList);
        has.Column("goldenTicketScore", goldenTicketScore);
    }
};
