#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/LevelPlace.h"
#include "player/stores/PlayerStore.h"

#include <optional>

// The player's progress on the world map: the position, the stars, what is unlocked, and the keys. Reading the position or a
// world's number from a fresh store writes its default. The rules are in the map's rows and in MapDataManager.
class GUserMapData final : public PlayerStore, public ZQSingleton<GUserMapData>
{
public:
    GUserMapData() : PlayerStore("umapdata.ndb") {}
    static GUserMapData ReadFromMemory(std::span<const std::uint8_t> bytes) { return GUserMapData(bytes); }

    // ---- the position: the furthest unlocked level, with the stars of the win that led there

    std::string GetLatestLevelString();            // "1_1_1_0" for a new player
    std::optional<LevelPlace> TryGetLatestLevel(); // none when the text is damaged
    LevelPlace GetLatestLevel() { return TryGetLatestLevel().value_or(LevelPlace()); }
    void SetLatestLevel(const LevelPlace& place);

    std::string GetLatestGlobalLevelString();    // "1_0" for a new player
    std::optional<GlobalLevel> GetGlobalLevel(); // none when the text is damaged
    GlobalLevel GetLatestGlobalLevel() { return GetGlobalLevel().value_or(GlobalLevel()); }
    int GetLatestGlobalLevelInt(); // 0 while there is none: this one writes no default
    void SetLatestGlobalLevel(const GlobalLevel& level);

    int GetLevelStarNum(int worldId, int kitchenId, int levelId); // 0 when it was never won
    void SetLevelStarNum(int worldId, int kitchenId, int levelId, int starNum);

    // ---- flags. A stage of 0 means the kitchen, and a kitchen of 0 the world

    bool IsUnlocked(int worldId, int kitchenId = 0, int stageId = 0); // the first of each always is
    void Unlock(int worldId, int kitchenId = 0, int stageId = 0);
    void Lock(int worldId, int kitchenId = 0, int stageId = 0);

    bool IsOpened(int worldId, int kitchenId = 0); // its release date was seen to pass
    void SetOpened(int worldId, int kitchenId = 0);

    bool IsAwardObtained(int worldId, int kitchenId, int stageId = 0);
    void SetAwardObtained(bool obtained, int worldId, int kitchenId, int stageId = 0);

    // ---- keys

    int GetWorldCurrentKeyCount(int worldId);
    void SetWorldCurrentKeyCount(int worldId, int count);
    void IncreaseWorldCurrentKeyCount(int worldId, int count);
    int GetCurrentKeyAnimationLevelRecord(); // the global level whose key has yet to fly into the box, or 0
    void UpdateCurrentKeyAnimationLevelRecord(int globalLevelId);

    // ---- a kitchen's pink level, as a level string; empty: none

    std::string GetPinkLevelRecord(int worldId, int kitchenId);
    void UpdatePinkLevelRecord(int worldId, int kitchenId, const std::string& levelString);

    // ---- worlds

    int GetCurrentWorldId(); // the one on screen
    void SetCurrentWorldId(int worldId);
    int GetCurrentUserStayWorldId(); // the one that the map opens with
    void UpdateCurrentUserStayWorldId(int worldId);

    // asleep
    void DeletePinkLevlRecord(int worldId, int kitchenId);

private:
    explicit GUserMapData(std::span<const std::uint8_t> bytes) : PlayerStore(bytes), m_isCopy(true) {}

    void Restored() override;
    int ReadWorldId(const char* key);

    bool m_isCopy = false; // of a cloud save: what is written to it is no progress of this player's
};
