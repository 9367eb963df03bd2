#pragma once

#include "config/Enum_CD2_1_Guide_gt.h"
#include "player/stores/GUserGuideData.h"

// Whether the player has been through this step, in any run of the game. Only rows with `s` 1 are remembered.
inline bool IsDone(Enum_CD2_1_Guide_gt step)
{
    return GUserGuideData::Instance().HasGuideComplete(static_cast<int>(step));
}
