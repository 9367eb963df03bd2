#pragma once

#include "config/Ids.h"
#include "engine/scene/Node.h"
#include "engine/time/Task.h"

// The tutorial, as the map and its dialogs use it.
namespace MapGuide
{
bool IsPending(Enum_CD2_1_Guide_gt guide); // lessons are on, and this one isn't done
// Completes when the step ends, with whether the player has gone through it. False at once when its lesson is done, or it can't be
// shown. A lesson of several steps is done with its last, and begins anew until then.
Task<bool> Show(Enum_CD2_1_Guide_gt guide, Node* target, std::optional<Enum_CD2_1_Guide_gt> lastStep = {});
// An empty node of the screen that lies over a thing of the map, which has no size there, also while the window changes its shape.
// The caller destroys it.
Node& StandIn(const Node& place, Node* parent, Vec2 size = {});
} // namespace MapGuide
