#pragma once

#include "engine/scene/Node.h"
#include "engine/time/Clock.h"

// Signs to which something has just happened are drawn larger. This brings one back to its own size, a little each frame.
inline void ShrinkBack(Node& sign)
{
    constexpr float Speed = 2;
    const float scale = sign.Scale().x;
    if (scale > 1) sign.SetScale(std::max(1.0f, scale - Speed * Clock::Delta()));
}
