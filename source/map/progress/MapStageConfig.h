#pragma once

#include "config/Rules.h"

// A run of levels that ends in a chest. The chest's keys are won with the stars of those levels.
struct MapStageConfig
{
    int id = 0; // ascending in playing order, across the world's kitchens
    int kitchen_id = 0;
    std::string stageLevels; // "6_10": the first and the last
    int key_count = 0;
    int diamond = 0, coin = 0;
    std::string props, avatars;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("kitchen_id", kitchen_id, InTable("MapKitchenConfig.kitchen"));
        has.Key("stageLevels", stageLevels, kitchen_id);
        has.Column("key_count", key_count, Between(1, 99));
        has.Column("diamond", diamond);
        has.Column("coin", coin);
        has.Optional("props", props, ItemList);
        has.Optional("avatars", avatars, AvatarList);
    }
};
