#include "map/progress/GUserMapData.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"
#include "platform/achievements/ZQAchievementController.h"
#include "platform/analytics/StatisticsManager.h"

namespace
{
constexpr const char* LatestKey = "key_latest_level";
constexpr const char* LatestGlobalKey = "key_latest_global_level";

std::string StarsKey(int world, int kitchen, int level) { return Format("star_{0}_{1}_{2}", world, kitchen, level); }
} // namespace

LevelPlace GUserMapData::GetLatestLevel()
{
    const std::vector<int> parts = ZQStringExtensions::SplitToIntList(GetDataBase().ReadString(LatestKey), '_');
    return parts.size() == 4 ? LevelPlace{parts[0], parts[1], parts[2], parts[3]} : LevelPlace();
}

void GUserMapData::SetLatestLevel(const LevelPlace& place)
{
    const std::string text = Format("{0}_{1}_{2}_{3}", place.world, place.kitchen, place.level, place.stars);
    ZQDebug::Log("设置当前最新关卡：" + text);
    GetDataBase().WriteString(LatestKey, text);
}

GlobalLevel GUserMapData::GetLatestGlobalLevel()
{
    const std::vector<int> parts = ZQStringExtensions::SplitToIntList(GetDataBase().ReadString(LatestGlobalKey), '_');
    return parts.size() == 2 ? GlobalLevel{parts[0], parts[1]} : GlobalLevel();
}

void GUserMapData::SetLatestGlobalLevel(const GlobalLevel& level)
{
    if (GetLatestGlobalLevel().level < level.level)
        StatisticsManager::SendEvent(StatisticsManager::Event::LevelComplete,
                                     {{"level_complete", std::to_string(level.level)}});
    GetDataBase().WriteString(LatestGlobalKey, Format("{0}_{1}", level.level, level.stars));
    ZQAchievementController::Instance().ReportLevelProgress();
}

int GUserMapData::GetLevelStarNum(int worldId, int kitchenId, int levelId)
{
    return GetDataBase().ReadInt(StarsKey(worldId, kitchenId, levelId));
}

void GUserMapData::SetLevelStarNum(int worldId, int kitchenId, int levelId, int starNum)
{
    GetDataBase().WriteInt(StarsKey(worldId, kitchenId, levelId), std::clamp(starNum, 0, 3));
}
