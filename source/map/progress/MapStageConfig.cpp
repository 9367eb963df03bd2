/*
 * Ties a stage's row to its levels and to the player's record of it. SetLevelConfigs has to run
 * before the level queries find anything, while the level range comes from the row's text alone.
 * Lock and box states are kept in GUserMapData under world, kitchen and stage id.
 */
#include "map/progress/MapStageConfig.h"

#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"
#include "map/progress/GUserMapData.h"

std::pair<int, int> MapStageConfig::LevelRange() const
{
    // Parsed once and then kept, so a later change of `stageLevels` has no effect.
    if (m_levelRange) return *m_levelRange;
    const std::vector<int> ends = ZQStringExtensions::SplitToIntList(stageLevels, '_');
    if (ends.size() != 2) ZQDebug::LogError("阶段关卡配置错误！");
    // "6_10" gives 6 and 10. After the error is logged, a lone "6" still gives the range 6 to 6,
    // and an empty list gives 0 to 0.
    m_levelRange = ends.empty() ? std::pair(0, 0) : std::pair(ends.front(), ends.back());
    return *m_levelRange;
}

void MapStageConfig::SetLevelConfigs(MapLevels levels)
{
    m_levelConfigs = std::move(levels);
    // GetLevel(0) and the two searches for the lowest level rely on this order.
    std::ranges::sort(m_levelConfigs, {}, &MapLevelConfig::level);
}

const MapLevelConfig* MapStageConfig::GetLevel(std::size_t index) const
{
    return index < m_levelConfigs.size() ? m_levelConfigs[index] : nullptr;
}

bool MapStageConfig::IsUnlocked() const { return GUserMapData::Instance().IsUnlocked(world_id, kitchen_id, id); }

void MapStageConfig::Unlock() const
{
    GUserMapData& player = GUserMapData::Instance();
    player.Unlock(world_id, kitchen_id, id);
    const MapLevelConfig* first = GetLevel(0);
    // A player who is already at or past the first level keeps their place, so unlocking a stage
    // again never moves anyone back.
    if (!first || !first->IsAfterLatestLevel()) return;
    player.SetLatestLevel({world_id, kitchen_id, first->kitchen_level, 0});
    player.SetLatestGlobalLevel({first->level, 0});
}

void MapStageConfig::Lock() const { GUserMapData::Instance().Lock(world_id, kitchen_id, id); }

bool MapStageConfig::IsAwardObtained() const
{
    return GUserMapData::Instance().IsAwardObtained(world_id, kitchen_id, id);
}

void MapStageConfig::SetAwardObtained(bool obtained) const
{
    GUserMapData::Instance().SetAwardObtained(obtained, world_id, kitchen_id, id);
}

const MapLevelConfig* MapStageConfig::GetMinLevelWhichNotPlayed() const
{
    for (const MapLevelConfig* level : m_levelConfigs)
        if (level->GetCurrentStarNum() == 0 && !level->IsAfterLatestLevel()) return level;
    return nullptr;
}

const MapLevelConfig* MapStageConfig::GetMinKeyLevelWhichNotPassed() const
{
    for (const MapLevelConfig* level : m_levelConfigs)
        if (level->HasUnobtainedKey() && !level->IsAfterLatestLevel()) return level;
    return nullptr;
}
