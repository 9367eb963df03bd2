#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "presentation/input/ZQInputController.h"

struct MapLevelConfig;

// The world map: shows how far the player has come along its road, and lets him into the levels that are open. It waits,
// switched off, while he plays one.
class GameMapScene final : public Component, public ZQEscapeListener
{
public:
    static void Describe(Description<GameMapScene>& is);

    Task<> InitMapScene(); // the player is here (again)
    bool OnEscapePressed() override;

private:
    static void LoseReservedEnergy();
    void ShowLevels();
    void Play(const MapLevelConfig& level);
    void Leave() { GetNode().SetActive(false); }

    Ref<Node> m_levels; // a node a level, named by its number
    Ref<Node> m_cook;   // waits at the next one
};
