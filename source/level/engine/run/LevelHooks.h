#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"

// What a level needs from the layers above it.
namespace LevelHooks
{
// Switches to a map behind the loading screen, and calls `covered` once that hides everything.
using MapSwitch = std::function<Task<>(Action<> covered)>;
inline PlugList<MapSwitch> maps;
} // namespace LevelHooks
