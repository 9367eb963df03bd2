#pragma once

#include "config/Rules.h"

// A world of the map.
struct MapWorldConfig
{
    int world_id = 0;
    int name = 0;
    int coin = 0; // granted when the world is unlocked; each world has its own coins
    std::string remotePackName;
    std::string availableDate;
    int closed = 0;

    void Describe(Columns& has)
    {
        has.Key("world_id", world_id);
        has.Column("name", name, TextId);
        has.Column("coin", coin);
        has.Optional("remotePackName", remotePackName, PackName);
        has.Optional("availableDate", availableDate, DateText);
        has.Column("closed", closed, ZeroOrOne);
    }
};
