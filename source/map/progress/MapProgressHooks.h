#pragma once

#include "engine/base/PlugList.h"
#include "player/LevelPlace.h"

// What the map's progress asks of the features above it, and reports to them.
namespace MapProgressHooks
{
inline Hook<bool()> isFlagEventRunning; // an event that is played on flag levels has its icon on the map
inline Hook<void()> worldOnScreenChanged;
// For the driver's `reach`: each member marks those of its lessons as done that a player has had before this level.
inline Hook<void(LevelPlace reached)> completeLessonsBefore;
} // namespace MapProgressHooks
