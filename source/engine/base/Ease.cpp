/*
 * Maps the fraction of time that has passed to progress, by sending each curve's name to a small
 * formula. The Out curves are their In curves turned around, so they start fast and settle slowly.
 */
#include "engine/base/Ease.h"

#include <array>
#include <cmath>

namespace
{
float In(float t, int exponent) { return std::pow(t, static_cast<float>(exponent)); }
float Out(float t, int exponent) { return 1 - In(1 - t, exponent); }
// Two half-size curves joined at the middle: with exponent 2, 0.25 gives 0.125 and 0.75 gives
// 0.875.
float InOut(float t, int exponent) { return t < 0.5f ? In(2 * t, exponent) / 2 : 0.5f + Out(2 * t - 1, exponent) / 2; }

// Overshoots by a tenth.
float Back(float t)
{
    // The curve first dips below 0: at t = 0.5 it is about -0.09.
    constexpr float Swing = 1.70158f;
    return t * t * ((Swing + 1) * t - Swing);
}

float Bounce(float t)
{
    // This is 2.75 squared, so the first arc reaches exactly 1 at 1 / 2.75, where the next begins.
    constexpr float Height = 7.5625f;
    for (const auto [until, middle, low] :
         {std::array{1 / 2.75f, 0.0f, 0.0f}, {2 / 2.75f, 1.5f / 2.75f, 0.75f}, {2.5f / 2.75f, 2.25f / 2.75f, 0.9375f}})
        if (t < until) return Height * (t - middle) * (t - middle) + low;
    const float last = t - 2.625f / 2.75f;
    return Height * last * last + 0.984375f;
}
} // namespace

float Eased(Ease ease, float t)
{
    // Both ends are exact whatever the curve, and Step gets its jump to 1 here.
    if (t <= 0) return 0;
    if (t >= 1) return 1;
    switch (ease)
    {
    case Ease::Linear: return t;
    case Ease::InQuad: return In(t, 2);
    case Ease::OutQuad: return Out(t, 2);
    case Ease::InOutQuad: return InOut(t, 2);
    case Ease::InCubic: return In(t, 3);
    case Ease::OutCubic: return Out(t, 3);
    case Ease::InOutCubic: return InOut(t, 3);
    case Ease::InQuart: return In(t, 4);
    case Ease::OutQuart: return Out(t, 4);
    case Ease::InOutQuart: return InOut(t, 4);
    case Ease::InQuint: return In(t, 5);
    case Ease::OutQuint: return Out(t, 5);
    case Ease::InOutQuint: return InOut(t, 5);
    case Ease::InBack: return Back(t);
    case Ease::OutBack: return 1 - Back(1 - t);
    case Ease::OutBounce: return Bounce(t);
    case Ease::Step: return 0;
    }
    return t;
}
