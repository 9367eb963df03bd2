/*
 * Holds one row of a table and ties each field to the column of its name; id and chestLevel are
 * both keys, and requiredStars has to lie between 1 and 99999.
 */
#pragma once

#include "config/Rules.h"

// A chest that is bought with the stars of duplicate cards.
struct AlbumChestConfig
{
    int id = 0, chestLevel = 0;
    int requiredStars = 0;
    int diamond = 0, coin = 0;
    std::string props;
    int goldenTicketScore = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("chestLevel", chestLevel);
        has.Column("requiredStars", requiredStars, Between(1, 99999));
        has.Column("diamond", diamond);
        has.Column("coin", coin);
        has.Optional("props", props, ItemList);
        has.Column("goldenTicketScore", goldenTicketScore);
    }
};
