#pragma once

#include "framework/core/SingleTon.h"
#include "map/progress/MapLevelConfig.h"

// Knows the levels along the world's road, and which of them the player can play.
class MapDataManager final : public SingleTon<MapDataManager>
{
public:
    static constexpr int World = 1;

    const std::vector<MapLevelConfig>& Levels() const { return m_levels; } // in the order of the road
    const MapLevelConfig* GetLevelCfg(int kitchenId, int levelId) const;   // none when there is no such level
    const MapLevelConfig* FindBlueLevel() const;                           // the first one that isn't won, or none
    static int GetStarNum(const MapLevelConfig& level);
    // The level was won with so many stars, and the next one is open.
    void UnlockToStarGrade(const MapLevelConfig& level, int starNum);

protected:
    void Init() override;

private:
    std::vector<MapLevelConfig> m_levels;
};
