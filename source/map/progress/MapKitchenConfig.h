#pragma once

#include "config/Rules.h"

// A restaurant of a world, with the reward for unlocking it.
struct MapKitchenConfig
{
    int id = 0;
    int world = 0, kitchen = 0;
    int name = 0, cn_name = 0;
    int diamond = 0, coin = 0;
    std::string props, avatars;
    int closed = 0;
    std::string availableDate;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("world", world, InTable("MapWorldConfig"));
        has.Key("kitchen", kitchen, world);
        has.Column("name", name, TextId);
        has.Column("cn_name", cn_name, TextId);
        has.Column("diamond", diamond);
        has.Column("coin", coin);
        has.Optional("props", props, ItemList);
        has.Optional("avatars", avatars, AvatarList);
        has.Column("closed", closed, ZeroOrOne);
        has.Optional("availableDate", availableDate, DateText);
    }
};
