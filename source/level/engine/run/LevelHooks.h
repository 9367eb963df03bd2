#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"

class LevelView;
class Node;

// What a level needs from the layers above it.
namespace LevelHooks
{
// Adds the view's root component to a new instance of the level's template.
inline Hook<LevelView*(Node& root)> createView;

// The popups of one kind of level. Each task ends when its popup is shown, with false when it couldn't be.
struct Popups
{
    std::function<Task<bool>()> pause, win, lose; // `win` also pays out the rewards
};
// Members are named after a LevelType. A kind without popups of its own uses those of "Main".
inline PlugList<Popups> popups;

// Switches to a map behind the loading screen, and calls `covered` once that hides everything.
using MapSwitch = std::function<Task<>(Action<> covered)>;
inline PlugList<MapSwitch> maps;
} // namespace LevelHooks
