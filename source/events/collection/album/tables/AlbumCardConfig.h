/*
 * Holds one card row and its column rules: the set must exist in AlbumSetConfig, and the level
 * runs from 1 to 5.
 */
#pragma once

#include "config/Rules.h"

// A card of the album.
struct AlbumCardConfig
{
    int id = 0, setId = 0;
    int cardLevel = 0;
    bool isGolden = false;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("setId", setId, InTable("AlbumSetConfig"));
        has.Column("cardLevel", cardLevel, Between(1, 5));
        has.Column("isGolden", isGolden);
    }
};
