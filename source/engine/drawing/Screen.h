#pragma once

#include "engine/base/Geometry.h"

// The player's screen, or the picture that stands in for it. Its points are counted in pixels from the lower left.
namespace Screen
{
Vec2 Size();
void SetSize(Vec2 pixels);
// The part that no notch, round corner or system bar covers.
Rect SafeArea();
void SetSafeArea(const Rect& pixels);
inline float Aspect() { return Size().x / Size().y; }
} // namespace Screen
