#pragma once

#include "engine/base/PlugList.h"

// What the map's scene asks of the features above it.
namespace MapSceneHooks
{
inline Hook<bool()> areLessonsOn; // without an answer the map never has a lesson due

inline Hook<bool()> isStarChefShowAvailable; // it takes over from the map once all worlds are complete
} // namespace MapSceneHooks
