#pragma once

#include "config/Rules.h"

// A level on the map, and the reward for each of its three stars.
struct MapLevelConfig
{
    int level = 0; // numbered through the whole game
    int kitchen = 0, kitchen_level = 0;
    int diamond_lv1 = 0, diamond_lv2 = 0, diamond_lv3 = 0;
    int key_count_lv1 = 0, key_count_lv2 = 0, key_count_lv3 = 0;
    int is_keylevel_lv1 = 0, is_keylevel_lv2 = 0, is_keylevel_lv3 = 0;

    int GetMaxGradeOfKey() const; // the highest star grade that gives a key, or 0

    // These send the level's statistics event, if it has one.
    void ProcessKitchenPassStatistics(int world) const;
    void ProcessLevelPassStatistics(int world, int unlockStar) const;

    void Describe(Columns& has)
    {
        has.Key("level", level);
        has.Column("kitchen", kitchen, InTable("MapKitchenConfig.kitchen"));
        has.Key("kitchen_level", kitchen_level, kitchen);
        has.Column("diamond_lv1", diamond_lv1);
        has.Column("diamond_lv2", diamond_lv2);
        has.Column("diamond_lv3", diamond_lv3);
        has.Column("key_count_lv1", key_count_lv1);
        has.Column("key_count_lv2", key_count_lv2);
        has.Column("key_count_lv3", key_count_lv3);
        has.Column("is_keylevel_lv1", is_keylevel_lv1, ZeroOrOne);
        has.Column("is_keylevel_lv2", is_keylevel_lv2, ZeroOrOne);
        has.Column("is_keylevel_lv3", is_keylevel_lv3, ZeroOrOne);
    }
};
