/*
 * Connects the map's progress to the rest of the game. It registers the map's tables and answers
 * the hooks of the player and achievement code. Each answer is worked out from GUserMapData and
 * MapDataManager when the hook is called, so it follows the current save.
 */
#include "config/AddressableAssetManager.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapDataManager.h"
#include "platform/achievements/ZQAchievementController.h"
#include "player/PlayerHooks.h"

namespace
{
int CountUnlockedKitchens()
{
    std::ptrdiff_t count = 0;
    for (const MapWorldConfig& world : MapDataManager::Instance().WorldConfigs())
        count += std::ranges::count_if(world.KitchenConfigs(), &MapKitchenConfig::IsUnlocked);
    return static_cast<int>(count);
}

// The latest level is usually the one to play next, but at the end of a stage it stays on a level
// already won. Global level 11 without stars gives 10, level 10 with stars gives 10, and a new
// player on level 1 gets 0.
int HighestPassedLevel()
{
    GUserMapData& map = GUserMapData::Instance();
    const LevelPlace latest = map.GetLatestLevel();
    const bool isPassed = map.GetLevelStarNum(latest.world, latest.kitchen, latest.level) > 0;
    return map.GetLatestGlobalLevel().level - (isPassed ? 0 : 1);
}
} // namespace

PLUG_IN(MapProgress)
{
    AddToCatalogue<MapWorldConfig, MapKitchenConfig>();
    RegisterTables<MapLevelConfig, MapStageConfig>();
    PlayerHooks::latestLevel.Add("Map", [] { return GUserMapData::Instance().GetLatestLevel(); });
    PlayerHooks::latestGlobalLevel.Add("Map", [] { return GUserMapData::Instance().GetLatestGlobalLevel(); });
    PlayerHooks::levelStars.Add("Map", [](int world, int kitchen, int level) {
        return GUserMapData::Instance().GetLevelStarNum(world, kitchen, level);
    });
    ZQAchievementController::unlockedKitchens.Add("Map", CountUnlockedKitchens);
    ZQAchievementController::highestPassedLevel.Add("Map", HighestPassedLevel);
}
