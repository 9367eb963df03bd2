#include "map/progress/MapDataManager.h"

#include "engine/base/Format.h"
#include "engine/tables/Table.h"
#include "map/progress/GUserMapData.h"
#include "platform/achievements/ZQAchievementController.h"

void MapDataManager::Init()
{
    const std::string address = Format("Assets/Duviriz/GameMap/world_{0}/CD/MapLevelConfig.json", World);
    const auto table = std::dynamic_pointer_cast<TableAsset<MapLevelConfig>>(TableKind::Load(address));
    if (table) m_levels = table->data;
    std::ranges::sort(m_levels, {}, &MapLevelConfig::level);
}

const MapLevelConfig* MapDataManager::GetLevelCfg(int kitchenId, int levelId) const
{
    for (const MapLevelConfig& level : m_levels)
        if (level.kitchen == kitchenId && level.kitchen_level == levelId) return &level;
    return nullptr;
}

const MapLevelConfig* MapDataManager::FindBlueLevel() const
{
    const auto isToBeWon = [](const MapLevelConfig& level) { return GetStarNum(level) == 0; };
    const auto blue = std::ranges::find_if(m_levels, isToBeWon);
    return blue == m_levels.end() ? nullptr : &*blue;
}

int MapDataManager::GetStarNum(const MapLevelConfig& level)
{
    return GUserMapData::Instance().GetLevelStarNum(World, level.kitchen, level.kitchen_level);
}

void MapDataManager::UnlockToStarGrade(const MapLevelConfig& level, int starNum)
{
    GUserMapData& player = GUserMapData::Instance();
    const int stars = std::max(starNum, GetStarNum(level));
    player.SetLevelStarNum(World, level.kitchen, level.kitchen_level, stars);
    if (starNum == level.GetMaxGradeOfKey()) level.ProcessKitchenPassStatistics(World);
    level.ProcessLevelPassStatistics(World, starNum);

    const LevelPlace latest = player.GetLatestLevel();
    if (std::tuple(World, level.kitchen, level.kitchen_level) < std::tuple(latest.world, latest.kitchen, latest.level))
        return;
    const auto next = std::ranges::find(m_levels, level.level + 1, &MapLevelConfig::level);
    const MapLevelConfig& open = next == m_levels.end() ? level : *next;
    player.SetLatestLevel({World, open.kitchen, open.kitchen_level, stars});
    player.SetLatestGlobalLevel({open.level, stars});
    if (open.kitchen != level.kitchen) ZQAchievementController::Instance().ReportRestaurantProgress();
}
