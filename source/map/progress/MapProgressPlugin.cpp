#include "config/AddressableAssetManager.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapKitchenConfig.h"
#include "map/progress/MapLevelConfig.h"
#include "map/progress/MapStageConfig.h"
#include "map/progress/MapWorldConfig.h"
#include "platform/achievements/ZQAchievementController.h"
#include "player/PlayerHooks.h"

namespace
{
int CountUnlockedKitchens()
{
    const LevelPlace latest = GUserMapData::Instance().GetLatestLevel();
    const auto isUnlocked = [&](const MapKitchenConfig& row) {
        return std::pair(row.world, row.kitchen) <= std::pair(latest.world, latest.kitchen);
    };
    return static_cast<int>(
        std::ranges::count_if(AddressableAssetManager::Instance().GetRows<MapKitchenConfig>(), isUnlocked));
}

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
