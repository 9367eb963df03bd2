#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/LevelPlace.h"
#include "player/stores/PlayerStore.h"

// The player's progress on the world map: the stars of each level, and the furthest unlocked level.
class GUserMapData final : public PlayerStore, public ZQSingleton<GUserMapData>
{
public:
    GUserMapData() : PlayerStore("umapdata.ndb") {}

    // The furthest unlocked level, with the stars of the win that unlocked it. For a new player level 1-1-1 with no stars.
    LevelPlace GetLatestLevel();
    void SetLatestLevel(const LevelPlace& place);
    GlobalLevel GetLatestGlobalLevel();
    void SetLatestGlobalLevel(const GlobalLevel& level);

    int GetLevelStarNum(int worldId, int kitchenId, int levelId); // 0 when it was never won
    void SetLevelStarNum(int worldId, int kitchenId, int levelId, int starNum);
};
