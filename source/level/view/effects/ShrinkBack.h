#pragma once

#include "engine/scene/Node.h"
#include "engine/time/Clock.h"

// The HUD pulses an icon by enlarging it. Called each frame, this eases it back to scale 1.
inline void ShrinkBack(Node& icon)
{
    constexpr float Speed = 2;
    const float scale = icon.Scale().x;
    if (scale > 1) icon.SetScale(std::max(1.0f, scale - Speed * Clock::Delta()));
}
