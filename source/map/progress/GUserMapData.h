#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/LevelPlace.h"
#include "player/stores/PlayerStore.h"

// How far the player has come on the world map: the stars of its levels, and the furthest level that is open.
class GUserMapData final : public PlayerStore, public ZQSingleton<GUserMapData>
{
public:
    GUserMapData() : PlayerStore("umapdata.ndb") {}

    // The furthest one, with the stars that opened it; for a new player the very first, with none.
    LevelPlace GetLatestLevel();
    void SetLatestLevel(const LevelPlace& place);
    GlobalLevel GetLatestGlobalLevel();
    void SetLatestGlobalLevel(const GlobalLevel& level);

    int GetLevelStarNum(int worldId, int kitchenId, int levelId); // 0 when it was never won
    void SetLevelStarNum(int worldId, int kitchenId, int levelId, int starNum);
};
