/*
 * Carries out the steps between stages, kitchens and worlds: find what is due, mark it in the
 * save, grant its reward and report it. Boxes and kitchens go through ClaimAndReport, whose mark
 * callback checks the state again and changes it. The stored key count is then worked out anew,
 * which has to come after the unlocking because it starts from the latest unlocked stage.
 */
#include "map/progress/MapUnlocks.h"

#include "map/progress/GUserMapData.h"
#include "map/progress/MapDataManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/rewards/ZQRewardHelper.h"

namespace
{
// The record holds a global level number, so a key won in another world doesn't match here.
bool IsKeyOnItsWay(const MapWorldConfig& world)
{
    const int record = GUserMapData::Instance().GetCurrentKeyAnimationLevelRecord();
    return std::ranges::any_of(world.GetStages(), [record](const MapStageConfig* stage) {
        return std::ranges::count(stage->LevelConfigs(), record, &MapLevelConfig::level) > 0;
    });
}

// The mark returns false when the claim isn't due. Only a claim that yields a receipt is reported.
std::optional<RewardReceipt> ClaimAndReport(const MapReward& row, QTRParam::Get source, const RewardClaim::Mark& mark)
{
    std::optional<RewardReceipt> receipt = RewardClaim::Claim(row.GetRewardData(), mark);
    if (receipt) QTRPro_SGameEvent::SendEvent_ResourceGet(source, receipt->Reward());
    return receipt;
}
} // namespace

int MapUnlocks::CountKeysInBox(const MapWorldConfig& world, const MapStageConfig& stage)
{
    const int keys = world.GetCurrentKeyCount() - world.GetTotalKeyCountBeforeStage(stage.id);
    // With 12 keys in the world, 10 of them for earlier stages and one still to fly, the box shows
    // 1. For a stage further ahead the difference can be negative, hence the floor of 0.
    return std::max(keys - (IsKeyOnItsWay(world) ? 1 : 0), 0);
}

std::optional<RewardReceipt> MapUnlocks::OpenStageBox(const MapWorldConfig& world, const MapStageConfig& stage)
{
    return ClaimAndReport(stage, QTRParam::Get::LevelKeyChest, [&] {
        if (stage.IsAwardObtained()) return false;
        stage.SetAwardObtained(true);
        // The next stage may belong to a kitchen that is still locked; UnlockKitchen then finds it
        // already unlocked.
        if (const MapStageConfig* next = world.GetNextLockedStage()) next->Unlock();
        world.AdjustCurrentKeyCount();
        return true;
    });
}

void MapUnlocks::UnlockLostStages(const MapWorldConfig& world)
{
    const MapKitchenConfig* latest = world.IsWorldUnlocked() ? world.GetLatestKitchen() : nullptr;
    if (!latest) return;
    // The first stage is always due. A later one is due when the box before it is open, or when
    // the stage before it lies in a kitchen the player has already left. If box 1 is open and
    // stage 2 is locked, stage 2 is unlocked, but its own shut box keeps stage 3 locked.
    bool isDue = true;
    for (const MapStageConfig* stage : world.GetStages())
    {
        if (stage->kitchen_id > latest->kitchen) return;
        if (isDue && !stage->IsUnlocked()) stage->Unlock();
        isDue = stage->IsAwardObtained() || stage->kitchen_id < latest->kitchen;
    }
}

const MapKitchenConfig* MapUnlocks::FindKitchenToUnlock(const MapWorldConfig& world)
{
    const MapKitchenConfig* latest = world.GetLatestKitchen();
    if (latest && !latest->IsAllStageAwardObtained()) return nullptr;
    const MapKitchenConfig* next = world.GetNextLockedKitchen();
    return next && next->IsKitchenOpened() ? next : nullptr;
}

// Unlocking the stage moves the player into the kitchen, so the coins are those of its world.
std::optional<RewardReceipt> MapUnlocks::UnlockKitchen(const MapWorldConfig& world, const MapKitchenConfig& kitchen)
{
    return ClaimAndReport(kitchen, QTRParam::Get::KitchenUnlock, [&] {
        // Compares addresses, so `kitchen` must be the world's own row; a copy is refused.
        if (FindKitchenToUnlock(world) != &kitchen) return false;
        if (const MapStageConfig* first = kitchen.GetStage(0)) first->Unlock();
        kitchen.Unlock();
        // Must follow the kitchen's unlocking, since the count starts from the latest kitchen,
        // which is this one only from here on.
        world.AdjustCurrentKeyCount();
        return true;
    });
}

const MapWorldConfig* MapUnlocks::FindWorldToUnlock()
{
    const std::vector<MapWorldConfig>& worlds = MapDataManager::Instance().WorldConfigs();
    // Starts at 1 because the first world has none before it to complete.
    for (std::size_t i = 1; i < worlds.size(); i++)
        if (!worlds[i].IsWorldUnlocked() && worlds[i - 1].IsWorldComplete() && worlds[i].IsOpened()) return &worlds[i];
    return nullptr;
}

void MapUnlocks::UnlockWorld(const MapWorldConfig& world)
{
    // Keeps the starting coins from being granted twice.
    if (world.IsWorldUnlocked()) return;
    world.Unlock();
    ZQRewardHelper::GrantRewards({.coin = world.coin}, world.world_id);
}
