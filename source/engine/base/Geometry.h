#pragma once
// Vectors, rectangles and 2D transforms. One world unit is 100 design pixels; x grows to the right, y up. Only a
// Painter counts pixels from the top.

#include <algorithm>
#include <cmath>

constexpr float RadiansPerDegree = 0.01745329252f;

struct Vec2
{
    float x = 0, y = 0;

    friend Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
    friend Vec2 operator*(Vec2 a, float k) { return {a.x * k, a.y * k}; }
    friend Vec2 operator/(Vec2 a, float k) { return {a.x / k, a.y / k}; }
    friend Vec2 operator-(Vec2 a) { return {-a.x, -a.y}; }
    Vec2& operator+=(Vec2 b) { return *this = *this + b; }
    Vec2& operator-=(Vec2 b) { return *this = *this - b; }
    Vec2& operator*=(float k) { return *this = *this * k; }
    friend bool operator==(Vec2, Vec2) = default;

    float LengthSquared() const { return x * x + y * y; }
    float Length() const { return std::sqrt(LengthSquared()); }
};

struct Vec3
{
    float x = 0, y = 0, z = 0;

    Vec3() = default;
    Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    Vec3(Vec2 v, float z = 0) : x(v.x), y(v.y), z(z) {}

    Vec2 xy() const { return {x, y}; }
    friend Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend Vec3 operator*(Vec3 a, float k) { return {a.x * k, a.y * k, a.z * k}; }
    Vec3& operator+=(Vec3 b) { return *this = *this + b; }
    friend bool operator==(Vec3, Vec3) = default;

    float Length() const { return std::sqrt(x * x + y * y + z * z); }
};

// An axis-aligned rectangle; `min` is its lower left corner (in a picture's pixels: the upper left).
struct Rect
{
    Vec2 min, max;

    static Rect FromCenter(Vec2 center, Vec2 size) { return {center - size / 2, center + size / 2}; }

    float Width() const { return max.x - min.x; }
    float Height() const { return max.y - min.y; }
    Vec2 Size() const { return max - min; }
    Vec2 Center() const { return (min + max) / 2; }
    bool IsEmpty() const { return !(max.x > min.x && max.y > min.y); }
    bool Contains(Vec2 p) const { return p.x >= min.x && p.x < max.x && p.y >= min.y && p.y < max.y; }
    bool Overlaps(const Rect& r) const
    {
        return min.x < r.max.x && r.min.x < max.x && min.y < r.max.y && r.min.y < max.y;
    }

    // A shared edge counts. Without branches, as sorting a map compares everything on it with everything else.
    bool Touches(const Rect& r) const
    {
        return (min.x <= r.max.x) & (r.min.x <= max.x) & (min.y <= r.max.y) & (r.min.y <= max.y);
    }

    Rect Common(const Rect& r) const
    {
        return {{std::max(min.x, r.min.x), std::max(min.y, r.min.y)},
                {std::min(max.x, r.max.x), std::min(max.y, r.max.y)}};
    }
    Rect Around(const Rect& r) const
    {
        return {{std::min(min.x, r.min.x), std::min(min.y, r.min.y)},
                {std::max(max.x, r.max.x), std::max(max.y, r.max.y)}};
    }
    friend bool operator==(const Rect&, const Rect&) = default;
};

// A 2D affine transform: p' = (a·x + c·y + tx, b·x + d·y + ty).
struct Affine
{
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Vec2 Apply(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    Vec2 ApplyToDirection(Vec2 v) const { return {a * v.x + c * v.y, b * v.x + d * v.y}; }
    Vec2 Scale() const { return {std::hypot(a, b), std::hypot(c, d)}; }
    float Determinant() const { return a * d - b * c; }

    // First `inner`, then this one.
    Affine operator*(const Affine& inner) const
    {
        const Vec2 t = Apply({inner.tx, inner.ty});
        return {a * inner.a + c * inner.b,
                b * inner.a + d * inner.b,
                a * inner.c + c * inner.d,
                b * inner.c + d * inner.d,
                t.x,
                t.y};
    }

    // A singular transform (a scale of 0) has no inverse: the result maps everything to the origin.
    Affine Inverse() const
    {
        const float det = Determinant();
        if (det == 0) return {0, 0, 0, 0, 0, 0};
        const Affine turned{d / det, -b / det, -c / det, a / det, 0, 0};
        const Vec2 t = turned.Apply({-tx, -ty});
        return {turned.a, turned.b, turned.c, turned.d, t.x, t.y};
    }

    Rect BoundsOf(const Rect& r) const
    {
        const Vec2 p[] = {Apply(r.min), Apply({r.max.x, r.min.y}), Apply(r.max), Apply({r.min.x, r.max.y})};
        Rect box{p[0], p[0]};
        for (const Vec2 corner : p) box = box.Around({corner, corner});
        return box;
    }
};

inline float Clamp01(float t) { return t < 0 ? 0 : t > 1 ? 1 : t; }
inline float Lerp(float from, float to, float t) { return from + (to - from) * t; }
inline Vec2 Lerp(Vec2 from, Vec2 to, float t) { return from + (to - from) * t; }
inline Vec3 Lerp(Vec3 from, Vec3 to, float t) { return from + (to - from) * t; }
