#pragma once
// The geometry that both emitters and their particles share. Angles are in degrees, counter-clockwise.

#include "engine/base/Geometry.h"

#include <array>

namespace ZQUIParticleExtensions
{
// Maps `value` from the first range to the second, unclamped. An empty first range gives its own upper end.
inline float Remap(float value, float from1, float to1, float from2, float to2)
{
    const float span = to1 - from1;
    if (std::abs(span) <= 1e-6f * std::max(std::abs(from1), std::abs(to1))) return to1;
    return (value - from1) / span * (to2 - from2) + from2;
}
} // namespace ZQUIParticleExtensions

namespace ParticleMath
{
constexpr float UnitsPerSpeed = 100; // a speed of 1 is 100 design pixels a second

// Points up at 0, and to the right at 90.
inline Vec2 RotateOnAngle(float angle)
{
    return {std::sin(angle * RadiansPerDegree), std::cos(angle * RadiansPerDegree)};
}

inline Vec2 RotateOnAngle(Vec2 point, float angle)
{
    if (angle == 0) return point;
    const auto [sin, cos] = RotateOnAngle(angle);
    return {point.x * cos - point.y * sin, point.x * sin + point.y * cos};
}

// Turns about z, then x, then y, and looks at the result from the front.
inline Vec2 RotatePointAroundCenter(Vec2 point, Vec3 angles)
{
    const Vec2 flat = RotateOnAngle(point, angles.z);
    if (angles.x == 0 && angles.y == 0) return flat;
    const auto [sinX, cosX] = RotateOnAngle(angles.x);
    const auto [sinY, cosY] = RotateOnAngle(angles.y);
    return {flat.x * cosY + flat.y * sinX * sinY, flat.y * cosX};
}

inline Vec2 Normalized(Vec2 vector)
{
    const float length = vector.Length();
    return length > 1e-5f ? vector / length : Vec2{};
}

// Upper right, upper left, lower left, lower right, before the rotation.
using Corners = std::array<Vec2, 4>;
inline Corners CornersOf(Vec2 center, Vec2 size, Vec3 angles)
{
    const Vec2 right = RotatePointAroundCenter({size.x / 2, size.y / 2}, angles);
    const Vec2 left = RotatePointAroundCenter({-size.x / 2, size.y / 2}, angles);
    return {center + right, center + left, center - right, center - left};
}
} // namespace ParticleMath
