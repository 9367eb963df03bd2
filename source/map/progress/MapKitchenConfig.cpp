/*
 * Gives a kitchen its stages and levels and works out its progress from what GUserMapData holds.
 * Attach fills the level dictionary and the stages that point into it, and the queries on stages,
 * levels and flags then walk these two. The rows store no progress, so changes of it are const
 * here. Asking for the pink level can write too, because a new draw is recorded in the player's
 * store.
 */
#include "map/progress/MapKitchenConfig.h"

#include "config/ZQGameConfigManager.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/progress/GUserMapData.h"
#include "platform/achievements/ZQAchievementController.h"

int MapKitchenConfig::NameId() const { return ZQGameConfigManager::Instance().IsChannelCN() ? cn_name : name; }

// ---- stages and levels

void MapKitchenConfig::Attach(const std::vector<MapStageConfig>& stages, const std::vector<MapLevelConfig>& levels)
{
    // The levels must be complete before the stages are built, because each stage keeps pointers
    // into this map. Map nodes don't move when others are added. Of two rows with the same kitchen
    // level, the later one stays.
    for (const MapLevelConfig& level : levels)
        if (level.kitchen == kitchen) (m_levelDictionary[level.kitchen_level] = level).world_id = world;

    for (MapStageConfig stage : stages)
    {
        if (stage.kitchen_id != kitchen) continue;
        MapLevels ownLevels;
        for (const auto& [number, level] : m_levelDictionary)
            if (stage.Contains(number)) ownLevels.push_back(&level);
        stage.world_id = world;
        stage.SetLevelConfigs(std::move(ownLevels));
        // Appends, so a second Attach would leave each stage twice; GetMapWorldInfo attaches a
        // world once only. Sorting the stages afterwards is harmless to their pointers, which lead
        // to levels.
        m_stageConfigs.push_back(std::move(stage));
    }
    std::ranges::sort(m_stageConfigs, {}, &MapStageConfig::id);
}

const MapStageConfig* MapKitchenConfig::GetStage(std::size_t index) const
{
    return index < m_stageConfigs.size() ? &m_stageConfigs[index] : nullptr;
}

const MapLevelConfig* MapKitchenConfig::GetLevelConfig(int levelId) const
{
    const auto found = m_levelDictionary.find(levelId);
    if (found != m_levelDictionary.end()) return &found->second;
    ZQDebug::LogError("找不到对应id的关卡！");
    return nullptr;
}

// ---- progress

bool MapKitchenConfig::IsKitchenOpened() const
{
    // The closed flag wins over both other tests, even when the release date has passed.
    return !closed && (IsOpenWithoutDateTest(world, kitchen) || InAvailableDate());
}

bool MapKitchenConfig::InAvailableDate() const
{
    // A kitchen without a date is available at once. One with a date needs a valid network time as
    // well, so offline this is false.
    return !HasValidDate() || (ZQTimeSystem::IsNetworkTimeValid() && HasDatePassed(world, kitchen));
}

bool MapKitchenConfig::IsUnlocked() const { return GUserMapData::Instance().IsUnlocked(world, kitchen); }

void MapKitchenConfig::Unlock() const
{
    GUserMapData::Instance().Unlock(world, kitchen);
    ZQAchievementController::Instance().ReportRestaurantProgress();
}

void MapKitchenConfig::Lock() const { GUserMapData::Instance().Lock(world, kitchen); }

bool MapKitchenConfig::IsAwardObtained() const { return GUserMapData::Instance().IsAwardObtained(world, kitchen); }

bool MapKitchenConfig::IsAllStageAwardObtained() const
{
    // Also true while no stages are attached, so it says something only about a loaded world.
    return std::ranges::all_of(m_stageConfigs, &MapStageConfig::IsAwardObtained);
}

int MapKitchenConfig::GetCurrentStarNum() const
{
    int total = 0;
    // Reads the store and not the rows, so it works before the world is loaded. Stars of 3, 2, 0,
    // 3 give 5, as the first 0 ends the count.
    for (int level = 1; const int stars = GUserMapData::Instance().GetLevelStarNum(world, kitchen, level); level++)
        total += stars;
    return total;
}

// Only the two short kitchens at the start differ. So the others know their total before their world is loaded.
int MapKitchenConfig::GetTotalKeyCount() const
{
    constexpr int KeysOfAFullKitchen = 40;
    // Kitchen 3 of world 1 and kitchen 1 of world 2 both give 40. Kitchens 1 and 2 of world 1 add
    // up their stages, which gives 0 until these are attached.
    if (world > 1 || kitchen > 2) return KeysOfAFullKitchen;
    int total = 0;
    for (const MapStageConfig& stage : m_stageConfigs) total += stage.key_count;
    return total;
}

const MapStageConfig* MapKitchenConfig::GetLatestStage() const
{
    const auto locked = std::ranges::find_if_not(m_stageConfigs, &MapStageConfig::IsUnlocked);
    // With every stage unlocked, the search ends behind the last one and the step back gives that
    // one. Null means that the first stage is locked or that there are no stages.
    return locked == m_stageConfigs.begin() ? nullptr : &*std::prev(locked);
}

const MapStageConfig* MapKitchenConfig::GetNextLockedStage() const
{
    const auto locked = std::ranges::find_if_not(m_stageConfigs, &MapStageConfig::IsUnlocked);
    return locked == m_stageConfigs.end() ? nullptr : &*locked;
}

MapLevels MapKitchenConfig::GetLevelByStarNum(int starNum) const
{
    MapLevels levels;
    for (const auto& [number, level] : m_levelDictionary)
        if (level.GetCurrentStarNum() == starNum) levels.push_back(&level);
    return levels;
}

// ---- special levels

const MapLevelConfig* MapKitchenConfig::GetPinkLevel() const
{
    const MapLevels perfect = GetLevelByStarNum(MapLevelConfig::MaxStars);
    if (perfect.size() < 2) return nullptr;
    const std::string record = GUserMapData::Instance().GetPinkLevelRecord(world, kitchen);
    // The record counts only while its level is among those with three stars. An empty or outdated
    // one leads to a new draw.
    const auto recorded = std::ranges::find(perfect, record, &MapLevelConfig::GetLevelString);
    return recorded == perfect.end() ? RandomPinkLevel() : *recorded;
}

const MapLevelConfig* MapKitchenConfig::RandomPinkLevel() const
{
    GUserMapData& player = GUserMapData::Instance();
    MapLevels perfect = GetLevelByStarNum(MapLevelConfig::MaxStars);
    if (perfect.size() < 2) return nullptr;
    const std::string record = player.GetPinkLevelRecord(world, kitchen);
    // At least one level is left to draw from, as there were two or more and the record matches
    // one at most. With levels 3 and 7 perfect and 3 recorded, the draw is 7.
    std::erase_if(perfect, [&](const MapLevelConfig* level) { return level->GetLevelString() == record; });
    const MapLevelConfig* drawn = *Random::rules.Item(perfect);
    player.UpdatePinkLevelRecord(world, kitchen, drawn->GetLevelString());
    return drawn;
}

MapLevels MapKitchenConfig::FindFlagLevels() const
{
    MapLevels levels;
    // The pink level has three stars and the loop takes only one or two, so no level is listed
    // twice.
    if (const MapLevelConfig* pink = GetPinkLevel()) levels.push_back(pink);
    for (const MapStageConfig& stage : m_stageConfigs)
        for (const MapLevelConfig* level : stage.LevelConfigs())
            if (const int stars = level->GetCurrentStarNum(); stars > 0 && stars < MapLevelConfig::MaxStars)
                levels.push_back(level);
    return levels;
}
