#pragma once

#include "engine/base/Random.h"
#include "framework/math/ZQBezier.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>
#include <utility>

// Scalar helpers. Integer results, Lerp<int>(…), are truncated towards zero.
namespace ZQMath
{
// Eases from 0 to 1 as `value` goes from `min` to `max`.
template <class Number = float>
Number SmoothStep(float min, float max, float value)
{
    if (min == max) return 0;
    const float s = Clamp01((value - min) / (max - min));
    return static_cast<Number>(s * s * (3 - 2 * s));
}

template <class Number = float>
Number Lerp(float a, float b, float t)
{
    return static_cast<Number>(ZQBezier::Lerp(a, b, t));
}

// Clamps a sum to the range of int, so that a balance can't overflow.
constexpr int Saturate(std::int64_t sum)
{
    using Int = std::numeric_limits<int>;
    return static_cast<int>(std::clamp<std::int64_t>(sum, Int::min(), Int::max()));
}

// The same angle, from 0 to 360 degrees.
inline float WithinOneTurn(float degrees)
{
    constexpr float Turn = 360;
    const float rest = std::fmod(degrees, Turn);
    return rest < 0 ? rest + Turn : rest;
}

// asleep
// One step of an ease-out towards `end`: at least 1, and never past it.
template <class Number = float>
Number SmoothMove(float start, float end, float dt)
{
    const float step = (end - start) * dt;
    if (step == 0) return static_cast<Number>(start);
    const float next = start + std::copysign(std::max(std::abs(step), 1.0f), step);
    return static_cast<Number>(start < end ? std::min(next, end) : std::max(next, end));
}
// The point (px, py), rotated counter-clockwise around (cx, cy).
template <class Number = float>
std::pair<Number, Number> RotatePoint(double px, double py, double cx, double cy, double angleInDegrees)
{
    const double angle = angleInDegrees * 3.14159265358979323846 / 180;
    const double x = px - cx, y = py - cy;
    return {static_cast<Number>(std::cos(angle) * x - std::sin(angle) * y + cx),
            static_cast<Number>(std::sin(angle) * x + std::cos(angle) * y + cy)};
}
inline int RandomInt(int min, int max) { return Random::Int(min, max); }
} // namespace ZQMath
