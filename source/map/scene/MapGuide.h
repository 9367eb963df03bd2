#pragma once

#include "config/Ids.h"
#include "engine/scene/Node.h"
#include "engine/time/Task.h"

// The tutorial, as the map and its dialogs use it.
namespace MapGuide
{
bool IsPending(Enum_CD2_1_Guide_gt guide); // lessons are on, and this one isn't done
// Completes when the step ends, with whether the player has gone through it. False at once when it can't be shown.
Task<bool> Show(Enum_CD2_1_Guide_gt guide, Node* target);
} // namespace MapGuide
