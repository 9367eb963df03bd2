/*
 * Builds the rows of worlds and kitchens, loads a world's stages and levels on first need, and
 * answers questions about them and about the player's position. Init fills the rows once.
 * GetMapWorldInfo later attaches stages and levels to a row and marks the world in m_loadedWorlds,
 * which the level queries check before they look anything up, so they find nothing for a world
 * until that call has succeeded for it. Progress isn't kept here: position, stars and the number
 * of the world on screen go through GUserMapData at each call.
 */
#include "map/progress/MapDataManager.h"

#include "config/AddressableAssetManager.h"
#include "engine/base/Format.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapProgressHooks.h"
#include "map/progress/MapUnlocks.h"
#include "ui/tips/FloatTips.h"

namespace
{
constexpr const char* StageTable = "Assets/Duviriz/GameMap/world_{0}/CD/MapStageConfig.json";
constexpr const char* LevelTable = "Assets/Duviriz/GameMap/world_{0}/CD/MapLevelConfig.json";

std::strong_ordering CompareWithLatest(int world, int kitchen, int level)
{
    // The latest level's own stars go into the place compared with it, so stars can't decide the
    // result. With the latest at 1_2_5_3, level 5 of kitchen 2 compares as equal, level 4 as
    // before it, and level 1 of kitchen 3 as after it.
    const LevelPlace latest = GUserMapData::Instance().GetLatestLevel();
    return LevelPlace{world, kitchen, level, latest.stars} <=> latest;
}
} // namespace

MapDataManager& MapDataManager::Instance()
{
    MapDataManager& map = SingleTon::Instance();
    // Without any world there is nothing to answer from, so an Init that found no rows is repeated
    // at the next call.
    if (map.m_worldConfigs.empty()) map.Init();
    return map;
}

void MapDataManager::Init()
{
    const AddressableAssetManager& tables = AddressableAssetManager::Instance();
    for (MapWorldConfig world : tables.GetRows<MapWorldConfig>())
    {
        std::vector<MapKitchenConfig> kitchens;
        for (const MapKitchenConfig& kitchen : tables.GetRows<MapKitchenConfig>())
            if (kitchen.world == world.world_id) kitchens.push_back(kitchen);
        world.SetKitchenConfigs(std::move(kitchens));
        m_worldConfigs.push_back(std::move(world));
    }
    // Sorting moves the rows, so it has to be done before a pointer to one is handed out.
    // GetLastOpenedWorldID relies on the order.
    std::ranges::sort(m_worldConfigs, {}, &MapWorldConfig::world_id);
}

// ---- worlds and kitchens

const MapWorldConfig* MapDataManager::GetWorldCfg(int worldId) const
{
    const auto found = std::ranges::find(m_worldConfigs, worldId, &MapWorldConfig::world_id);
    return found == m_worldConfigs.end() ? nullptr : &*found;
}

int MapDataManager::GetWorldNameId(int worldId) const
{
    const MapWorldConfig* world = GetWorldCfg(worldId);
    return world ? world->name : 0;
}

int MapDataManager::GetLastOpenedWorldID() const
{
    // Goes down from the highest number and stops at the first released world: with worlds 1 to 4,
    // of which only 4 isn't released, the answer is 3.
    for (const MapWorldConfig& world : std::views::reverse(m_worldConfigs))
        if (world.IsOpened()) return world.world_id;
    return 0;
}

bool MapDataManager::IsWorldComplete(int worldId) const
{
    const MapWorldConfig* world = GetWorldCfg(worldId);
    return world && world->IsWorldComplete();
}

bool MapDataManager::IsKitchenOpened(int worldId, int kitchenId) const
{
    const MapWorldConfig* world = GetWorldCfg(worldId);
    const MapKitchenConfig* kitchen = world ? world->GetKitchenCfg(kitchenId) : nullptr;
    return kitchen && kitchen->IsKitchenOpened();
}

// ---- stages and levels

static bool CanLoad(const MapWorldConfig& world)
{
    constexpr int OnItsWay = 9100086;
    if (!world.IsOpened())
    {
        ZQDebug::LogError(Format("世界:{0}未开启!", world.world_id));
        return false;
    }
    // A missing pack is told to the player with a toast, while an unreleased world only leaves a
    // log line.
    if (world.IsPackReady()) return true;
    ZQDebug::LogWarning("远程资源包未下载成功,不能选择该关卡！");
    FloatTips::ShowTips(OnItsWay);
    return false;
}

// Some keys have moved from the first star to the second. Who had won one before, and still needs it, keeps it with that star.
static void KeepMovedKeys(const MapWorldConfig& world)
{
    constexpr LevelPlace Moved[] = {{1, 3, 4}, {1, 4, 4}, {2, 1, 4}};
    GUserMapData& player = GUserMapData::Instance();
    const std::string isDone = Format("keeps_moved_keys_{0}", world.world_id);
    if (player.GetDataBase().ReadBool(isDone)) return;
    // The mark is kept for each world apart, because a moved key can be matched only against the
    // stages of its own loaded world. Once it is set, a level that is won with one star later on
    // isn't raised.
    player.GetDataBase().WriteBool(isDone, true);
    // Level 4 of kitchen 3 in world 1 goes from one star to two while the award of its stage is
    // still to be had. With that award taken, or with any other number of stars, it stays as it
    // is.
    for (const LevelPlace& level : Moved)
        for (const MapStageConfig* stage : world.GetStages())
            if (level.world == world.world_id && level.kitchen == stage->kitchen_id && stage->Contains(level.level) &&
                !stage->IsAwardObtained() && player.GetLevelStarNum(level.world, level.kitchen, level.level) == 1)
                player.SetLevelStarNum(level.world, level.kitchen, level.level, 2);
}

Task<const MapWorldConfig*> MapDataManager::GetMapWorldInfo(int worldId)
{
    const auto world = std::ranges::find(m_worldConfigs, worldId, &MapWorldConfig::world_id);
    if (world == m_worldConfigs.end())
    {
        ZQDebug::LogError("找不到世界配置!");
        co_return nullptr;
    }
    if (!m_loadedWorlds.contains(worldId))
    {
        if (!CanLoad(*world)) co_return nullptr;
        const auto stages =
            co_await ZQAsyncLoader::LoadAssetAsync<TableAsset<MapStageConfig>>(Format(StageTable, worldId));
        const auto levels =
            co_await ZQAsyncLoader::LoadAssetAsync<TableAsset<MapLevelConfig>>(Format(LevelTable, worldId));
        // The world isn't marked as loaded when either table fails, so the next call tries both
        // again.
        if (!stages || !levels) co_return nullptr;
        // Another call may have loaded it meanwhile.
        if (m_loadedWorlds.insert(worldId).second) world->Attach(stages->data, levels->data);
    }
    // These steps run at each successful call, also for a world loaded long before, because the
    // progress may have changed since. The key count comes last, as KeepMovedKeys can change
    // stars.
    MapUnlocks::UnlockLostStages(*world);
    KeepMovedKeys(*world);
    world->AdjustCurrentKeyCount();
    co_return &*world;
}

const MapWorldConfig* MapDataManager::GetMapCachedWorldInfo(int worldId) const
{
    // GetWorldCfg alone would also return a row whose stages and levels aren't attached yet.
    return m_loadedWorlds.contains(worldId) ? GetWorldCfg(worldId) : nullptr;
}

const MapLevelConfig* MapDataManager::GetLevelCfg(int worldId, int kitchenId, int levelId) const
{
    if (const MapWorldConfig* world = GetMapCachedWorldInfo(worldId)) return world->GetLevelCfg(kitchenId, levelId);
    ZQDebug::LogError("没有缓存到对应的世界数据");
    return nullptr;
}

const MapLevelConfig* MapDataManager::RandomPinkLevel(int worldId, int kitchenId) const
{
    const MapWorldConfig* world = GetMapCachedWorldInfo(worldId);
    return world ? world->RandomKitchenPinkLevel(kitchenId) : nullptr;
}

bool MapDataManager::IsFlagLevel(const MapLevelConfig* cfg) const
{
    const MapWorldConfig* world = cfg ? GetMapCachedWorldInfo(cfg->world_id) : nullptr;
    // Compares the level number that counts through the whole game. The kitchen level wouldn't do,
    // since several kitchens have a level 4.
    return world && std::ranges::count(world->FindFlagLevels(), cfg->level, &MapLevelConfig::level) > 0;
}

bool MapDataManager::IsFlagLevel(int worldId, int kitchenId, int levelId) const
{
    return IsFlagLevel(GetLevelCfg(worldId, kitchenId, levelId));
}

// ---- the world on screen

void MapDataManager::SetCurrentMapWorldConfig(const MapWorldConfig& world)
{
    // Only the address is kept, so the argument must be one of this class's own rows and not a
    // copy. The hook comes last and finds both the pointer and the saved number changed.
    m_currentMapWorldConfig = &world;
    SetCurrentWorldId(world.world_id);
    MapProgressHooks::worldOnScreenChanged();
}

int MapDataManager::CurrentWorldId() const { return GUserMapData::Instance().GetCurrentWorldId(); }
void MapDataManager::SetCurrentWorldId(int worldId) const { GUserMapData::Instance().SetCurrentWorldId(worldId); }
int MapDataManager::GetCurrentUserStayWorldId() const { return GUserMapData::Instance().GetCurrentUserStayWorldId(); }

void MapDataManager::UpdateCurrentUserStayWorldId(int worldId) const
{
    GUserMapData::Instance().UpdateCurrentUserStayWorldId(worldId);
}

// ---- the player's position

LevelPlace MapDataManager::GetLatestPlace() const { return GUserMapData::Instance().GetLatestLevel(); }

int MapDataManager::GetLevelStarNum(int worldId, int kitchenId, int levelId) const
{
    return GUserMapData::Instance().GetLevelStarNum(worldId, kitchenId, levelId);
}

bool MapDataManager::IsBeforeLatestLevel(int worldId, int kitchenId, int levelId) const
{
    // The latest level itself is neither before nor after.
    return CompareWithLatest(worldId, kitchenId, levelId) < 0;
}

bool MapDataManager::IsAfterLatestLevel(int worldId, int kitchenId, int levelId) const
{
    return CompareWithLatest(worldId, kitchenId, levelId) > 0;
}

bool MapDataManager::IsLatestLevel(int worldId, int kitchenId, int levelId) const
{
    return CompareWithLatest(worldId, kitchenId, levelId) == 0;
}
