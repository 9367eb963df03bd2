#pragma once

#include "framework/core/SingleTon.h"
#include "map/progress/MapLevelConfig.h"

// The world's level table, and which of its levels the player has unlocked.
class MapDataManager final : public SingleTon<MapDataManager>
{
public:
    static constexpr int World = 1;

    const std::vector<MapLevelConfig>& Levels() const { return m_levels; } // in playing order
    const MapLevelConfig* GetLevelCfg(int kitchenId, int levelId) const;   // none when there is no such level
    const MapLevelConfig* FindBlueLevel() const;                           // the first one that isn't won, or none
    static int GetStarNum(const MapLevelConfig& level);
    // Records a win, never lowering the level's stars, and unlocks the next level.
    void UnlockToStarGrade(const MapLevelConfig& level, int starNum);

protected:
    void Init() override;

private:
    std::vector<MapLevelConfig> m_levels;
};
