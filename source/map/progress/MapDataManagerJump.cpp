// Moving the player to another level than a win does: for a redeem code, for a story, or after damage to the save.

#include "framework/core/ZQDebug.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/util/ZQStringExtensions.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapDataManager.h"
#include "ui/tips/FloatTips.h"

namespace
{
const MapLevelConfig* FindJumpTarget(const MapWorldConfig* world, const LevelPlace& target)
{
    constexpr int NotOpenYet = 9120025;
    const MapKitchenConfig* kitchen = world ? world->GetKitchenCfg(target.kitchen) : nullptr;
    if (!kitchen)
    {
        ZQDebug::LogError("找不到对应世界的配置!");
        return nullptr;
    }
    if (kitchen->IsKitchenOpened()) return kitchen->GetLevelConfig(target.level);
    ZQDebug::LogWarning("当前餐厅未开启,不能选择该关卡！");
    FloatTips::ShowTips(NotOpenYet);
    return nullptr;
}

void RewriteStage(const MapStageConfig& stage, const LevelPlace& target, bool unlock)
{
    const auto placeOf = [&](int level) { return LevelPlace{stage.world_id, stage.kitchen_id, level, target.stars}; };
    if (placeOf(stage.MinLevel()) > target)
        stage.Lock();
    else if (unlock)
        stage.Unlock();

    if (placeOf(stage.MaxLevel()) >= target)
        stage.SetAwardObtained(false);
    else if (unlock)
        stage.SetAwardObtained(true);
}

void RewriteUnlocks(const MapWorldConfig& world, const LevelPlace& target, bool unlock)
{
    if (world.world_id > target.world)
        world.Lock();
    else if (unlock)
        world.Unlock();

    for (const MapKitchenConfig& kitchen : world.KitchenConfigs())
    {
        if (std::pair(kitchen.world, kitchen.kitchen) > std::pair(target.world, target.kitchen))
            kitchen.Lock();
        else if (unlock)
            kitchen.Unlock();
        for (const MapStageConfig& stage : kitchen.StageConfigs()) RewriteStage(stage, target, unlock);
    }
}

// A target with stars is the latest level at this point, so giving them moves the player on as a win does.
void RewriteStars(const MapLevelConfig& level, const LevelPlace& target, bool allThreeStars)
{
    const LevelPlace place{level.world_id, level.kitchen, level.kitchen_level, target.stars};
    if (place >= target)
        level.UnlockToStarGrade(place == target ? target.stars : 0);
    else if (allThreeStars)
        level.UnlockToStarGrade(MapLevelConfig::MaxStars);
    else
        level.UnlockToStarGrade(std::max(level.GetCurrentStarNum(), level.GetMaxGradeOfKey()));
}

// The unlocks come first, because a win asks them where its stage ends.
void RewriteWorld(const MapWorldConfig& world, const LevelPlace& target, const MapDataManager::JumpOptions& options)
{
    RewriteUnlocks(world, target, options.unlock);
    for (const MapKitchenConfig& kitchen : world.KitchenConfigs())
        for (const auto& [number, level] : kitchen.LevelDictionary())
            RewriteStars(level, target, options.preLevelAllThreeStar);
    // A locked world's count isn't worked out anew, and would go on saying that the world is complete.
    if (world.world_id > target.world) GUserMapData::Instance().SetWorldCurrentKeyCount(world.world_id, 0);
    world.AdjustCurrentKeyCount();
}
} // namespace

Task<> MapDataManager::RecoverLatestPlace()
{
    if (GetLatestPlace() != LevelPlace() || GetLevelStarNum(1, 1, 2) == 0) co_return;
    const MapWorldConfig* world = nullptr;
    for (const MapWorldConfig& row : m_worldConfigs)
        if (row.IsWorldUnlocked() && row.IsOpened() && row.IsPackReady())
            world = co_await GetMapWorldInfo(row.world_id);
    const MapStageConfig* stage = world ? world->GetLatestUnlockedStage() : nullptr;
    if (!stage) co_return;
    stage->Unlock(); // leads to its first level, and each win there to the next
    for (const MapLevelConfig* level : stage->LevelConfigs())
        if (const int stars = level->GetCurrentStarNum()) level->UnlockToStarGrade(stars);
}

Task<bool> MapDataManager::JumpToLevle(std::string_view levelString, JumpOptions options)
{
    const std::vector<int> fields = ZQStringExtensions::SplitToIntList(levelString, '_');
    if (fields.size() < 4) co_return false;
    co_return co_await JumpToLevle(LevelPlace{fields[0], fields[1], fields[2], fields[3]}, options);
}

Task<bool> MapDataManager::JumpToLevle(LevelPlace target, JumpOptions options)
{
    const MapWorldConfig* targetWorld = co_await GetMapWorldInfo(target.world);
    const MapLevelConfig* level = FindJumpTarget(targetWorld, target);
    if (!level) co_return false;

    // All is loaded before the first write, so that the game can't end between two worlds.
    std::vector<const MapWorldConfig*> worlds;
    for (const MapWorldConfig& row : m_worldConfigs)
        if (row.IsOpened() && row.IsPackReady() && co_await GetMapWorldInfo(row.world_id)) worlds.push_back(&row);

    GUserMapData& player = GUserMapData::Instance();
    if (options.updateCurrentWorldInfo) SetCurrentMapWorldConfig(*targetWorld);
    player.SetLatestLevel(target);
    player.SetLatestGlobalLevel({level->level, target.stars});
    for (const MapWorldConfig* world : worlds) RewriteWorld(*world, target, options);
    player.UpdateCurrentKeyAnimationLevelRecord(0);
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    co_return true;
}
