#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"

class Node;

// What the map's scene asks of the features above it.
namespace MapSceneHooks
{
inline Hook<bool()> areLessonsOn; // without an answer the map never has a lesson due
// Shows a tutorial step that points at `target`, and calls `complete` when it ends. False: it wasn't shown.
inline Hook<bool(int guide, Node& target, Action<> complete)> showGuide;

inline Hook<bool()> isStarChefShowAvailable; // it takes over from the map once all worlds are complete
} // namespace MapSceneHooks
