#pragma once

#include "engine/base/Geometry.h"

// The screen, real or headless. Positions are pixels from the lower left.
namespace Screen
{
Vec2 Size();
void SetSize(Vec2 pixels);
// The part that no notch, round corner or system bar covers.
Rect SafeArea();
void SetSafeArea(const Rect& pixels);
// On which side the phone's upper edge, with its notch, lies.
enum class Orientation { LandscapeLeft, LandscapeRight };
Orientation GetOrientation();
void SetOrientation(Orientation orientation);
inline float Aspect() { return Size().x / Size().y; }
} // namespace Screen
