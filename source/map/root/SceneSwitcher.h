#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "map/root/SMain.h"

#include <string>
#include <vector>

// The map of a live event, which is shown in place of the world map.
struct EventMap
{
    std::string logText;
    std::function<std::vector<std::string>()> addresses; // of its template: the first that exists is loaded
    std::function<Task<>(Ref<Node> root)> prepare;       // optional: runs while the loading screen still covers it
};

// Switches between the world map and the events' maps, behind the loading screen. `leave` is called once that covers the
// old view, and should destroy it; the world map is hidden without being asked. Each task ends when the screen is gone.
namespace SceneSwitcher
{
// If the map can't be built, the player is offered another try.
Task<> LoadingMainScene(Action<> leave = {}, int worldId = SMain::PlayersWorld);
// After the player's data was replaced: loads the tables anew, and builds the world map from scratch.
Task<> ReloadMainScene();
// Does nothing while a switch into that map is running. If the map can't be built, it leads to the world map.
Task<> LoadingEventScene(std::string name, Action<> leave = {});

// Named after the LevelType of their levels.
inline PlugList<EventMap> eventMaps;

inline Hook<void()> beforeMainScene; // the map takes in the result of the level just left
inline Hook<void()> beforeReload;    // forgets what is left of the old player's last level
} // namespace SceneSwitcher
