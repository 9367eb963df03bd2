#pragma once

#include "map/progress/MapRelease.h"
#include "map/progress/MapStageConfig.h"

#include <map>

// A restaurant of a world, with the reward for unlocking it. Its stages and levels are there once its world is loaded
// (MapDataManager::GetMapWorldInfo). A query that finds nothing returns null.
struct MapKitchenConfig : MapReward, MapRelease
{
    int id = 0;
    int world = 0, kitchen = 0;
    int name = 0, cn_name = 0;

    int NameId() const; // the text of its name on this build's channel

    // ---- stages and levels

    // Takes its own rows from those of the world. Its stages point to its levels, so don't copy it afterwards.
    void Attach(const std::vector<MapStageConfig>& stages, const std::vector<MapLevelConfig>& levels);
    const std::vector<MapStageConfig>& StageConfigs() const { return m_stageConfigs; }         // in playing order
    const std::map<int, MapLevelConfig>& LevelDictionary() const { return m_levelDictionary; } // by kitchen level
    const MapStageConfig* GetStage(std::size_t index) const;
    const MapLevelConfig* GetLevelConfig(int levelId) const; // logs an error when there is none

    // ---- progress

    bool IsKitchenOpened() const;
    bool InAvailableDate() const;
    bool IsUnlocked() const;
    void Unlock() const;
    void Lock() const;
    bool IsAwardObtained() const;
    bool IsAllStageAwardObtained() const;

    int GetCurrentStarNum() const; // up to the first level that isn't won
    int GetTotalKeyCount() const;
    const MapStageConfig* GetLatestStage() const; // the last one before the first that is locked
    const MapStageConfig* GetNextLockedStage() const;
    MapLevels GetLevelByStarNum(int starNum) const;

    // ---- special levels

    // One of at least two levels with three stars. It is drawn when first asked for, and stays until it is drawn again.
    const MapLevelConfig* GetPinkLevel() const;
    const MapLevelConfig* RandomPinkLevel() const; // never the same twice in a row
    MapLevels FindFlagLevels() const;              // the pink level, then those with one or two stars

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("world", world, InTable("MapWorldConfig"));
        has.Key("kitchen", kitchen, world);
        has.Column("name", name, TextId);
        has.Column("cn_name", cn_name, TextId);
        DescribeReward(has);
        has.Column("closed", closed, ZeroOrOne);
        has.Optional("availableDate", availableDate, DateText);
    }

    // asleep
    int GetStageIdOfLevel(int levelId) const; // 0: none
    void SetAwardObtained(bool obtained) const;

private:
    std::vector<MapStageConfig> m_stageConfigs;
    std::map<int, MapLevelConfig> m_levelDictionary;
};
