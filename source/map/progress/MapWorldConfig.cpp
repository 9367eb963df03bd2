/*
 * Answers questions about a whole world by walking its kitchens in order and combining their
 * answers. SetKitchenConfigs comes first, then Attach hands the kitchens their stages and levels.
 * The first locked kitchen splits the world: the one before it is where the player is, and most
 * progress queries start there. Unlocks and the key count are stored in GUserMapData, and
 * AdjustCurrentKeyCount brings that count back in line with stars and stages.
 */
#include "map/progress/MapWorldConfig.h"

#include "config/ZQPADManager.h"
#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapProgressHooks.h"

// ---- kitchens, stages and levels

void MapWorldConfig::SetKitchenConfigs(std::vector<MapKitchenConfig> kitchens)
{
    m_kitchenConfigs = std::move(kitchens);
    // GetLatestKitchen and GetNextLockedKitchen depend on this order. Queries hand out pointers
    // into this vector, so setting it again leaves earlier ones dangling.
    std::ranges::sort(m_kitchenConfigs, {}, &MapKitchenConfig::kitchen);
}

void MapWorldConfig::Attach(const std::vector<MapStageConfig>& stages, const std::vector<MapLevelConfig>& levels)
{
    for (MapKitchenConfig& kitchen : m_kitchenConfigs) kitchen.Attach(stages, levels);
}

const MapKitchenConfig* MapWorldConfig::GetKitchenCfg(int kitchenId) const
{
    const auto found = std::ranges::find(m_kitchenConfigs, kitchenId, &MapKitchenConfig::kitchen);
    return found == m_kitchenConfigs.end() ? nullptr : &*found;
}

const MapLevelConfig* MapWorldConfig::GetLevelCfg(int kitchenId, int levelId) const
{
    const MapKitchenConfig* kitchen = GetKitchenCfg(kitchenId);
    return kitchen ? kitchen->GetLevelConfig(levelId) : nullptr;
}

// Goes kitchen by kitchen, which UnlockLostStages relies on when it stops at the first stage
// beyond the latest kitchen. The pointers lead to the kitchens' own rows.
std::vector<const MapStageConfig*> MapWorldConfig::GetStages() const
{
    std::vector<const MapStageConfig*> stages;
    for (const MapKitchenConfig& kitchen : m_kitchenConfigs)
        for (const MapStageConfig& stage : kitchen.StageConfigs()) stages.push_back(&stage);
    return stages;
}

std::string MapWorldConfig::GetNextLevelString(int kitchenId, int levelId) const
{
    // Tries the next level of the kitchen, then level 1 of the next kitchen. If kitchen 1 of world
    // 1 ends at level 15, the level after it is "1_2_1". Only when both fail is the next world
    // tried.
    for (const auto& [kitchenNumber, levelNumber] : {std::pair(kitchenId, levelId + 1), {kitchenId + 1, 1}})
        if (const MapKitchenConfig* kitchen = GetKitchenCfg(kitchenNumber);
            kitchen && kitchen->LevelDictionary().contains(levelNumber))
            return kitchen->GetLevelConfig(levelNumber)->GetLevelString();
    return MapDataManager::Instance().IsWorldExist(world_id + 1) ? Format("{0}_1_1", world_id + 1) : "";
}

// ---- progress

bool MapWorldConfig::IsOpened() const { return !closed && (IsOpenWithoutDateTest(world_id, 0) || InAvailableDate()); }

// IsOpened comes here just for a dated world whose opening isn't stored yet. Without network time
// the answer is no, so a device clock can't bring the release forward.
bool MapWorldConfig::InAvailableDate() const
{
    return ZQTimeSystem::IsNetworkTimeValid() && (!HasValidDate() || HasDatePassed(world_id, 0));
}

bool MapWorldConfig::IsPackReady() const
{
    return remotePackName.empty() || ZQPADManager::Instance().IsPackReady(remotePackName);
}

bool MapWorldConfig::IsWorldUnlocked() const { return GUserMapData::Instance().IsUnlocked(world_id); }
void MapWorldConfig::Unlock() const { GUserMapData::Instance().Unlock(world_id); }
void MapWorldConfig::Lock() const { GUserMapData::Instance().Lock(world_id); }

int MapWorldConfig::GetCurrentStarCount() const
{
    int stars = 0;
    for (const MapKitchenConfig& kitchen : m_kitchenConfigs) stars += kitchen.GetCurrentStarNum();
    return stars;
}

const MapKitchenConfig* MapWorldConfig::GetLatestKitchen() const
{
    const auto locked = std::ranges::find_if_not(m_kitchenConfigs, &MapKitchenConfig::IsUnlocked);
    // With kitchens 1 and 2 unlocked and 3 locked, this is kitchen 2; with none locked it is the
    // last. The test against begin covers both an empty world and a locked first kitchen, where
    // std::prev would step out of the list.
    return locked == m_kitchenConfigs.begin() ? nullptr : &*std::prev(locked);
}

const MapKitchenConfig* MapWorldConfig::GetNextLockedKitchen() const
{
    const auto locked = std::ranges::find_if_not(m_kitchenConfigs, &MapKitchenConfig::IsUnlocked);
    return locked == m_kitchenConfigs.end() ? nullptr : &*locked;
}

// Walks backwards, so the first match is the furthest stage. The reversed view yields the
// kitchen's own rows, so the returned address outlives the loop.
template <class Test>
const MapStageConfig* MapWorldConfig::LastStageOfLatestKitchen(Test test) const
{
    const MapKitchenConfig* kitchen = GetLatestKitchen();
    if (!kitchen) return nullptr;
    for (const MapStageConfig& stage : std::views::reverse(kitchen->StageConfigs()))
        if (test(stage)) return &stage;
    return nullptr;
}

const MapStageConfig* MapWorldConfig::GetLatestUnlockedStage() const
{
    return LastStageOfLatestKitchen([](const MapStageConfig& stage) { return stage.IsUnlocked(); });
}

// With box 1 open, stage 2 unlocked but shut and stage 3 locked, this is stage 2. Once every
// unlocked box in the kitchen is open, it is null.
const MapStageConfig* MapWorldConfig::GetAwardUnobtainedStage() const
{
    return LastStageOfLatestKitchen(
        [](const MapStageConfig& stage) { return stage.IsUnlocked() && !stage.IsAwardObtained(); });
}

// Doesn't ask whether the kitchen is unlocked. That lets OpenStageBox unlock the first stage of
// the next kitchen from the last box of this one.
const MapStageConfig* MapWorldConfig::GetNextLockedStage() const
{
    for (const MapKitchenConfig& kitchen : m_kitchenConfigs)
        if (const MapStageConfig* stage = kitchen.GetNextLockedStage()) return stage;
    return nullptr;
}

bool MapWorldConfig::IsAllStageAwardObtained() const
{
    return std::ranges::all_of(m_kitchenConfigs, &MapKitchenConfig::IsAllStageAwardObtained);
}

// ---- keys

int MapWorldConfig::GetCurrentKeyCount() const { return GUserMapData::Instance().GetWorldCurrentKeyCount(world_id); }

void MapWorldConfig::IncreaseCurrentKeyCount(int count) const
{
    GUserMapData::Instance().IncreaseWorldCurrentKeyCount(world_id, count);
}

// Counts each earlier stage as its full `key_count`, and adds what the stars of the latest stage
// have earned. If the earlier boxes take 5 and 6 keys and this stage's levels have given 2, the
// count becomes 13. In a locked world, or without an unlocked stage, the stored count stays as it
// is.
void MapWorldConfig::AdjustCurrentKeyCount() const
{
    const MapStageConfig* stage = IsWorldUnlocked() ? GetLatestUnlockedStage() : nullptr;
    if (!stage) return;
    int keys = GetTotalKeyCountBeforeStage(stage->id);
    for (const MapLevelConfig* level : stage->LevelConfigs())
        if (!level->IsAfterLatestLevel()) keys += level->GetCurrentObtainedKeyCount();
    ZQDebug::Log(Format("当前世界已获得钥匙数量:{0}", keys));
    GUserMapData::Instance().SetWorldCurrentKeyCount(world_id, keys);
}

// Only released kitchens count, so the total grows when another one opens, and a world that was
// complete may then stop being so.
int MapWorldConfig::GetTotalKeyCount() const
{
    constexpr int KeysOfAFullWorld = 120;
    int keys = 0;
    for (const MapKitchenConfig& kitchen : m_kitchenConfigs)
        if (kitchen.IsKitchenOpened()) keys += kitchen.GetTotalKeyCount();
    // A total of 0 would make IsWorldComplete true for a player without a single key, so a fixed
    // total stands in.
    return keys > 0 ? keys : KeysOfAFullWorld;
}

int MapWorldConfig::GetTotalKeyCountBeforeStage(int stageId) const
{
    int keys = 0;
    // Comparing ids is enough because they ascend across kitchens. With boxes of 5, 6 and 8 keys
    // for stages 1 to 3, stage 3 has 11 before it.
    for (const MapStageConfig* stage : GetStages())
        if (stage->id < stageId) keys += stage->key_count;
    return keys;
}

// Unlike GetTotalKeyCount, this also counts kitchens that aren't released.
int MapWorldConfig::GetTotalKeyCountBeforeKitchen(int kitchenId) const
{
    int keys = 0;
    for (const MapKitchenConfig& kitchen : m_kitchenConfigs)
        if (kitchen.kitchen < kitchenId) keys += kitchen.GetTotalKeyCount();
    return keys;
}

// ---- special levels

const MapLevelConfig* MapWorldConfig::FindBlueLevel() const
{
    const MapKitchenConfig* kitchen = GetLatestKitchen();
    const MapStageConfig* stage = kitchen ? kitchen->GetLatestStage() : nullptr;
    if (!stage) return nullptr;
    // Levels without stars come before levels with keys left, so the player is led forward first
    // and back to missed keys afterwards.
    if (const MapLevelConfig* level = stage->GetMinLevelWhichNotPlayed()) return level;
    if (const MapLevelConfig* level = stage->GetMinKeyLevelWhichNotPassed()) return level;
    // Reached when the levels up to the player's place have their stars and keys, so what remains
    // is to open the box.
    if (const MapStageConfig* nextStage = kitchen->GetNextLockedStage()) return nextStage->GetLevel(0);

    const MapKitchenConfig* nextKitchen = GetNextLockedKitchen();
    // An unreleased kitchen is no target, so the world then has no blue level.
    const MapStageConfig* first = nextKitchen && nextKitchen->IsKitchenOpened() ? nextKitchen->GetStage(0) : nullptr;
    return first ? first->GetLevel(0) : nullptr;
}

MapLevels MapWorldConfig::GetPinkLevels() const
{
    MapLevels levels;
    for (const MapKitchenConfig& kitchen : m_kitchenConfigs)
        if (const MapLevelConfig* pink = kitchen.GetPinkLevel()) levels.push_back(pink);
    return levels;
}

bool MapWorldConfig::IsPinkLevel(const MapLevelConfig* cfg) const
{
    const MapKitchenConfig* kitchen = cfg ? GetKitchenCfg(cfg->kitchen) : nullptr;
    const MapLevelConfig* pink = kitchen ? kitchen->GetPinkLevel() : nullptr;
    // Kitchen numbers repeat from world to world, but `level` runs through the whole game, so a
    // row of another world can't match.
    return pink && pink->level == cfg->level;
}

const MapLevelConfig* MapWorldConfig::RandomKitchenPinkLevel(int kitchenId) const
{
    const MapKitchenConfig* kitchen = GetKitchenCfg(kitchenId);
    return kitchen ? kitchen->RandomPinkLevel() : nullptr;
}

MapLevels MapWorldConfig::FindFlagLevels() const
{
    // A world before the player's latest one has no flag levels, even while the event runs.
    if (world_id < MapDataManager::Instance().GetLatestWorld() || !MapProgressHooks::isFlagEventRunning()) return {};
    const MapKitchenConfig* kitchen = GetLatestKitchen();
    MapLevels levels = kitchen ? kitchen->FindFlagLevels() : MapLevels();
    // The blue level goes in front of the kitchen's own flag levels, and is returned even when the
    // kitchen has none.
    if (const MapLevelConfig* blue = FindBlueLevel()) levels.insert(levels.begin(), blue);
    return levels;
}
