#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "presentation/input/ZQInputController.h"

// What SMain needs of the map below it, which belongs to a higher layer.
class WorldMapView : public ZQEscapeListener
{
public:
    virtual Task<bool> InitMapScene(int worldId) = 0; // on every entry to the map. False: it shows no world
};

// The root of the world map. There is at most one, which is inactive while a level or an event's map is shown. Use
// SceneSwitcher to get there.
class SMain final : public Component
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/GameMap/base/Prefabs/SceneMain.prefab";
    static constexpr int PlayersWorld = 0; // the world where the player stands
    static SMain* Find(Node::Which which = Node::Which::Active);
    static bool IsHidden(); // false while there is none, as before a newcomer's first level

    // Builds a world's map behind the loading screen, and starts the entry sequence once that is gone. A world whose asset
    // pack isn't installed, or that fails to load, gives way to the first one. False when it couldn't be built.
    Task<bool> GameStart(int worldId = PlayersWorld);

    static inline Hook<void()> onMapBuilt;   // the loading screen still covers it
    static inline Hook<void()> onMapEntered; // the loading screen is gone: the map's entry sequence

    void Started() override;

private:
    void WaitLoadingRemoved();
    void OnLoadingToMapRemoved();
};
