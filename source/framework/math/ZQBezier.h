#pragma once

#include "engine/scene/Node.h"

#include <type_traits>
#include <vector>

// Bezier curves of numbers and points, for easing and flight paths. `t` is clamped to [0, 1], except in the Lerp forms.
// Integer results, Bezier2<int>(…), are rounded down.
namespace ZQBezier
{
template <class Number = float>
Number Lerp(float a, float b, float t)
{
    const float value = b * t + a * (1 - t);
    return static_cast<Number>(std::is_integral_v<Number> ? std::floor(value) : value);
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

// asleep
inline Vec2 LineLerp(Vec2 p1, Vec2 p2, float t) { return p1 + (p2 - p1) * t; }
// A curve of any order. Fewer than two points give the zero vector.
inline Vec2 NOrderBezier_R(std::vector<Vec2> points, float t)
{
    if (points.size() < 2) return {};
    for (; points.size() > 1; points.pop_back())
        for (std::size_t i = 1; i < points.size(); i++) points[i - 1] = LineLerp(points[i - 1], points[i], Clamp01(t));
    return points[0];
}
// The control points are the world positions of nodes.
inline Vec2 NOrderBezierInterp(const std::vector<const Node*>& points, float t)
{
    std::vector<Vec2> positions;
    for (const Node* point : points) positions.push_back(point->Position().xy());
    return NOrderBezier_R(std::move(positions), t);
}
inline Vec2 QuadraticBezierInterp(const Node& p1, const Node& p2, const Node& p3, float t)
{
    return NOrderBezierInterp({&p1, &p2, &p3}, t);
}
inline Vec2 CubicBezierInterp(const Node& p1, const Node& p2, const Node& p3, const Node& p4, float t)
{
    return NOrderBezierInterp({&p1, &p2, &p3, &p4}, t);
}
} // namespace ZQBezier
