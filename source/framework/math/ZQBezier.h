#pragma once

#include "engine/base/Geometry.h"

#include <type_traits>
#include <vector>

// Curves that things grow, swing and fly along: from the first point to the last, drawn towards those between them. `t`
// is how much of the way is done; it is held between 0 and 1, so that nothing shoots past its end. Who wants whole
// numbers, Bezier2<int>(…), gets them rounded down.
namespace ZQBezier
{
template <class Number = float>
Number Lerp(float a, float b, float t) // here `t` may lead beyond both ends
{
    const float place = b * t + a * (1 - t);
    return static_cast<Number>(std::is_integral_v<Number> ? std::floor(place) : place);
}

template <class Number = float>
Number Bezier2(float p1, float p2, float t)
{
    return Lerp<Number>(p1, p2, Clamp01(t));
}

template <class Number = float>
Number Bezier3(float p1, float c, float p2, float t)
{
    return Bezier2<Number>(Bezier2(p1, c, t), Bezier2(c, p2, t), t);
}

template <class Number = float>
Number Bezier4(float p1, float c1, float c2, float p2, float t)
{
    return Bezier2<Number>(Bezier3(p1, c1, c2, t), Bezier3(c1, c2, p2, t), t);
}

inline Vec2 BezierV2(Vec2 p1, Vec2 c1, Vec2 c2, Vec2 p2, float t)
{
    return {Bezier4(p1.x, c1.x, c2.x, p2.x, t), Bezier4(p1.y, c1.y, c2.y, p2.y, t)};
}
inline Vec2 BezierCurve(Vec2 a1, Vec2 c1, Vec2 c2, Vec2 a2, float t) { return BezierV2(a1, c1, c2, a2, t); }

// Through as many points as you like; fewer than two are no curve.
inline Vec2 NOrderBezierInterp(std::vector<Vec2> points, float t)
{
    if (points.size() < 2) return {};
    for (; points.size() > 1; points.pop_back())
        for (std::size_t i = 1; i < points.size(); i++) points[i - 1] = ::Lerp(points[i - 1], points[i], Clamp01(t));
    return points[0];
}
} // namespace ZQBezier
