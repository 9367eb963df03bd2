#pragma once

#include "map/progress/MapLevelConfig.h"
#include "map/progress/MapReward.h"

using MapLevels = std::vector<const MapLevelConfig*>;

// A run of levels that ends in a box. The box's keys are won with the stars of those levels.
struct MapStageConfig : MapReward
{
    using Helper = JsonLoader<MapStageConfig>;

    int id = 0; // ascending in playing order, across the world's kitchens
    int kitchen_id = 0;
    std::string stageLevels; // "6_10": the first and the last kitchen level
    int key_count = 0;
    int world_id = 0; // set when its world is loaded

    int WorldId() const { return world_id; }
    int MinLevel() const { return LevelRange().first; }
    int MaxLevel() const { return LevelRange().second; }
    bool Contains(int kitchenLevel) const { return MinLevel() <= kitchenLevel && kitchenLevel <= MaxLevel(); }

    const MapLevels& LevelConfigs() const { return m_levelConfigs; } // in playing order
    void SetLevelConfigs(MapLevels levels);
    const MapLevelConfig* GetLevel(std::size_t index) const; // null beyond the last

    bool IsUnlocked() const;
    void Unlock() const; // also moves the player to its first level, if that lies ahead
    void Lock() const;
    bool IsAwardObtained() const; // its box is open
    void SetAwardObtained(bool obtained) const;

    // Among the levels that the player has reached; null when there is none.
    const MapLevelConfig* GetMinLevelWhichNotPlayed() const;
    const MapLevelConfig* GetMinKeyLevelWhichNotPassed() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("kitchen_id", kitchen_id, InTable("MapKitchenConfig.kitchen"));
        has.Key("stageLevels", stageLevels, kitchen_id);
        has.Column("key_count", key_count, Between(1, 99));
        DescribeReward(has);
    }

private:
    std::pair<int, int> LevelRange() const;

    MapLevels m_levelConfigs; // its kitchen owns them
    mutable std::optional<std::pair<int, int>> m_levelRange;
};
