#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "map/root/SMain.h"

struct MapLevelConfig;
struct MapWorldConfig;

// The world map: shows the player's progress along the road, and starts the levels that are unlocked. It is
// inactive while a level runs.
class GameMapScene final : public Component, public WorldMapView
{
public:
    static void Describe(Description<GameMapScene>& is);

    Task<> InitMapScene(int worldId) override;
    bool OnEscapePressed() override;

private:
    void ShowLevels(const MapWorldConfig& world);
    void Play(const MapLevelConfig& level);

    Ref<Node> m_levels; // one child per level, named by its number
    Ref<Node> m_cook;   // the figure that stands at the next level
};
