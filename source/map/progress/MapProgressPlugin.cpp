#include "config/AddressableAssetManager.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapKitchenConfig.h"
#include "map/progress/MapLevelConfig.h"
#include "map/progress/MapStageConfig.h"
#include "map/progress/MapWorldConfig.h"
#include "player/PlayerHooks.h"

PLUG_IN(MapProgress)
{
    AddToCatalogue<MapWorldConfig, MapKitchenConfig>();
    RegisterTables<MapLevelConfig, MapStageConfig>();
    PlayerHooks::latestLevel.Add("Map", [] { return GUserMapData::Instance().GetLatestLevel(); });
    PlayerHooks::latestGlobalLevel.Add("Map", [] { return GUserMapData::Instance().GetLatestGlobalLevel(); });
    PlayerHooks::levelStars.Add("Map", [](int world, int kitchen, int level) {
        return GUserMapData::Instance().GetLevelStarNum(world, kitchen, level);
    });
}
