#pragma once

#include "map/progress/MapKitchenConfig.h"

// A world of the map. Take it from MapDataManager, whose rows have their kitchens; what needs stages or levels works once
// the world is loaded. A query that finds nothing returns null.
struct MapWorldConfig : MapRelease
{
    int world_id = 0;
    int name = 0;
    int coin = 0; // granted when the world is unlocked; each world has its own coins
    std::string remotePackName;

    // ---- kitchens, stages and levels

    const std::vector<MapKitchenConfig>& KitchenConfigs() const { return m_kitchenConfigs; } // in playing order
    void SetKitchenConfigs(std::vector<MapKitchenConfig> kitchens);
    void Attach(const std::vector<MapStageConfig>& stages, const std::vector<MapLevelConfig>& levels);
    const MapKitchenConfig* GetKitchenCfg(int kitchenId) const;
    const MapLevelConfig* GetLevelCfg(int kitchenId, int levelId) const;
    std::vector<const MapStageConfig*> GetStages() const;

    // ---- progress

    bool IsOpened() const;
    bool InAvailableDate() const;
    bool IsPackReady() const; // also when it needs no asset pack
    bool IsWorldUnlocked() const;
    void Unlock() const;
    void Lock() const;

    int GetCurrentStarCount() const;
    const MapKitchenConfig* GetLatestKitchen() const; // the last one before the first that is locked
    const MapKitchenConfig* GetNextLockedKitchen() const;
    const MapStageConfig* GetLatestUnlockedStage() const;  // in the latest kitchen
    const MapStageConfig* GetAwardUnobtainedStage() const; // the last unlocked one there whose box is shut
    const MapStageConfig* GetNextLockedStage() const;
    bool IsAllStageAwardObtained() const;

    // ---- keys

    int GetCurrentKeyCount() const;
    void IncreaseCurrentKeyCount(int count) const;
    void AdjustCurrentKeyCount() const; // works the stored count out anew from the stars
    int GetTotalKeyCount() const;       // of its opened kitchens
    int GetTotalKeyCountBeforeStage(int stageId) const;
    int GetTotalKeyCountBeforeKitchen(int kitchenId) const;
    bool IsWorldComplete() const { return GetCurrentKeyCount() >= GetTotalKeyCount(); }

    // ---- special levels

    // The next level to win, or the first that still holds a key. While a full box waits, it is the one behind the box.
    const MapLevelConfig* FindBlueLevel() const;
    MapLevels GetPinkLevels() const; // at most one for each kitchen, in their order
    bool IsPinkLevel(const MapLevelConfig* cfg) const;
    bool IsPinkLevel(int kitchenId, int levelId) const { return IsPinkLevel(GetLevelCfg(kitchenId, levelId)); }
    const MapLevelConfig* RandomKitchenPinkLevel(int kitchenId) const;
    MapLevels FindFlagLevels() const; // none unless an event is played on them

    void Describe(Columns& has)
    {
        has.Key("world_id", world_id);
        has.Column("name", name, TextId);
        has.Column("coin", coin);
        has.Optional("remotePackName", remotePackName, PackName);
        has.Optional("availableDate", availableDate, DateText);
        has.Column("closed", closed, ZeroOrOne);
    }

    // asleep
    std::string GetNextLevelString(int kitchenId, int levelId) const; // empty after the last level of the last world

private:
    template <class Test>
    const MapStageConfig* LastStageOfLatestKitchen(Test test) const;

    std::vector<MapKitchenConfig> m_kitchenConfigs;
};
