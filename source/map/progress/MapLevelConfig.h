#pragma once

#include "config/Rules.h"
#include "framework/assets/JsonLoader.h"

// A level on the map, and the reward for each of its three stars. Like all map rows it holds no progress: it reads and
// writes GUserMapData. Compare two rows by `level`.
struct MapLevelConfig
{
    using Helper = JsonLoader<MapLevelConfig>;
    static constexpr int MaxStars = 3;

    int level = 0; // numbered through the whole game
    int kitchen = 0, kitchen_level = 0;
    int diamond_lv1 = 0, diamond_lv2 = 0, diamond_lv3 = 0;
    int key_count_lv1 = 0, key_count_lv2 = 0, key_count_lv3 = 0;
    int is_keylevel_lv1 = 0, is_keylevel_lv2 = 0, is_keylevel_lv3 = 0;
    int world_id = 0; // set when its world is loaded

    int WorldId() const { return world_id; }
    std::string GetLevelString() const; // "1_2_10": world, kitchen, kitchen level

    // ---- stars and keys

    int GetCurrentStarNum() const;
    int GetKeyCountOfStarGrade(int grade) const; // of all grades up to this one
    int GetCurrentObtainedKeyCount() const { return GetKeyCountOfStarGrade(GetCurrentStarNum()); }
    bool HasUnobtainedKey() const { return GetCurrentStarNum() < GetMaxGradeOfKey(); }
    int GetMaxGradeOfKey() const; // the highest star grade that gives a key, or 0

    // Stores the stars, also fewer than before. A win of the latest level moves the player on, but not out of the stage.
    void UnlockToStarGrade(int starNum) const;

    // ---- where it lies

    bool IsBeforeLatestLevel() const;
    bool IsAfterLatestLevel() const;
    bool IsBlueLevel() const; // of the world on screen

    // These send the level's statistics event, if it has one.
    void ProcessKitchenPassStatistics() const;
    void ProcessLevelPassStatistics(int unlockStar) const;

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

    // asleep
    void UnlockKeyGrade() const { UnlockToStarGrade(GetMaxGradeOfKey()); }
    bool IsLatestLevel() const;

private:
    void AdvanceLatestLevel(int grade) const;
};
