#pragma once

#include "engine/base/Geometry.h"

// One step of a critically damped spring towards `target`, without overshoot. The caller keeps `velocity` between
// steps; `time` is roughly how long it takes to arrive.
inline float SmoothDamp(float current, float target, float& velocity, float time, float seconds)
{
    if (seconds <= 0) return current;
    const float omega = 2 / std::max(0.0001f, time);
    const float x = omega * seconds;
    const float fade = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    const float change = current - target;
    const float push = (velocity + omega * change) * seconds;
    const float result = target + (change + push) * fade;
    velocity = (velocity - omega * push) * fade;
    if ((target - current > 0) != (result > target)) return result;
    velocity = 0;
    return target;
}

inline Vec2 SmoothDamp(Vec2 current, Vec2 target, Vec2& velocity, float time, float seconds)
{
    return {SmoothDamp(current.x, target.x, velocity.x, time, seconds),
            SmoothDamp(current.y, target.y, velocity.y, time, seconds)};
}
