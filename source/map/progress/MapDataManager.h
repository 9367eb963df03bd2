#pragma once

#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"
#include "map/progress/MapWorldConfig.h"
#include "player/LevelPlace.h"

#include <set>

// The map's rows, the player's position among them, and the result of the level just left. The rows live as long as the
// game and hold no progress, so a pointer to one may be kept, also across a cloud restore.
class MapDataManager final : public SingleTon<MapDataManager>
{
public:
    static MapDataManager& Instance(); // tries Init again for as long as there are no worlds

    // ---- worlds and kitchens, which are known from the start

    const std::vector<MapWorldConfig>& WorldConfigs() const { return m_worldConfigs; } // by number
    const MapWorldConfig* GetWorldCfg(int worldId) const;                              // null when there is none
    bool IsWorldExist(int worldId) const { return GetWorldCfg(worldId) != nullptr; }
    int GetWorldNameId(int worldId) const; // 0 when there is no such world
    int GetLastOpenedWorldID() const;
    bool IsWorldComplete(int worldId) const;
    bool IsAllWorldComplete() const { return IsWorldComplete(GetLastOpenedWorldID()); }

    // ---- stages and levels, which are loaded for each world on first need

    // Null, with a log line or a toast, when the world is missing, isn't released, or lacks its asset pack.
    Task<const MapWorldConfig*> GetMapWorldInfo(int worldId);
    const MapWorldConfig* GetMapCachedWorldInfo(int worldId) const; // never loads
    // These three know loaded worlds only.
    const MapLevelConfig* GetLevelCfg(int worldId, int kitchenId, int levelId) const; // logs an error for another
    const MapLevelConfig* RandomPinkLevel(int worldId, int kitchenId) const;
    bool IsFlagLevel(const MapLevelConfig* cfg) const;
    bool IsFlagLevel(int worldId, int kitchenId, int levelId) const;

    // ---- the world on screen

    const MapWorldConfig* CurrentMapWorldConfig() const { return m_currentMapWorldConfig; } // null before the first
    void SetCurrentMapWorldConfig(const MapWorldConfig& world);
    int CurrentWorldId() const;
    void SetCurrentWorldId(int worldId) const;
    int GetCurrentUserStayWorldId() const;
    void UpdateCurrentUserStayWorldId(int worldId) const;

    // ---- the player's position

    LevelPlace GetLatestPlace() const;
    int GetLatestWorld() const { return GetLatestPlace().world; }
    int GetLatestKitchen() const { return GetLatestPlace().kitchen; }
    int GetLatestLevel() const { return GetLatestPlace().level; }
    int GetLevelStarNum(int worldId, int kitchenId, int levelId) const;
    bool IsBeforeLatestLevel(int worldId, int kitchenId, int levelId) const;
    bool IsAfterLatestLevel(int worldId, int kitchenId, int levelId) const;

    // ---- the result of the last level, until the map's entry sequence has handled it

    struct UserFightResultData
    {
        const MapLevelConfig* levelConfig = nullptr;
        bool success = false, isPinkLevel = false, isBlueLevel = false;
    };
    std::optional<UserFightResultData> CurrentUserFightResultData;
    void UpdateUserFightResultData(const UserFightResultData& result) { CurrentUserFightResultData = result; }

    // ---- rewriting all progress (MapDataManagerJump.cpp)

    struct JumpOptions
    {
        bool preLevelAllThreeStar = false; // else earlier levels get at least the stars that their keys need
        bool unlock = true;                // the worlds, kitchens and stages on the way, with their boxes open
        bool updateCurrentWorldInfo = false;
    };
    // Finds a lost position again. It is a text, and lies in another part of the file than the stars and unlocks, so a cut
    // file may have lost it alone.
    Task<> RecoverLatestPlace();

    // Makes the target the latest level, forwards or backwards; it counts as won when it has stars. Grants nothing. False,
    // with the progress unchanged, when the level can't be played.
    Task<bool> JumpToLevle(LevelPlace target, JumpOptions options);
    Task<bool> JumpToLevle(std::string_view levelString, JumpOptions options); // "1_2_10_0"

    // asleep
    int GetLastWorldID() const;
    int GetLatestLevelStarNum() const { return GetLatestPlace().stars; }
    int GetLatestGloablLevel() const;
    bool IsLatestLevel(int worldId, int kitchenId, int levelId) const;
    std::string GetLatestLevelString() const; // "1_2_10_3"
    bool IsKitchenOpened(int worldId, int kitchenId) const;

private:
    void Init() override;

    std::vector<MapWorldConfig> m_worldConfigs;
    std::set<int> m_loadedWorlds;
    const MapWorldConfig* m_currentMapWorldConfig = nullptr;
};
