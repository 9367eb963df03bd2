/*
 * Sums the parts of the three corners of the lattice triangle around a point. At skews the point
 * to find its square cell and triangle, and ContributionOf measures back in unskewed space.
 * Nothing is stored, so equal input gives equal noise.
 */
#include "ui/particles/Noise.h"

#include "ui/particles/ParticleMath.h"

#include <cstdint>

namespace
{
constexpr float Skew = 0.36602540378f, Unskew = 0.2113248654f; // between the square and the triangular lattice
constexpr float FullRange = 99.2f;                             // scales the largest possible sum to 1

Vec2 GradientAt(Vec2 latticePoint)
{
    constexpr std::uint32_t Seed = 1337, Directions = 24;
    // Going through a signed integer lets negative coordinates wrap; converting a negative float
    // straight to unsigned is undefined.
    const auto bitsOf = [](float whole) { return static_cast<std::uint32_t>(static_cast<std::int64_t>(whole)); };
    std::uint32_t hash =
        (Seed ^ bitsOf(latticePoint.x) * 0x9e3779b1u ^ bitsOf(latticePoint.y) * 0x85ebca77u) * 0x27d4eb2fu;
    hash ^= hash >> 15;
    return ParticleMath::RotateOnAngle((static_cast<float>(hash % Directions) + 0.5f) * 360 / Directions);
}

float ContributionOf(Vec2 latticePoint, Vec2 point)
{
    const float shift = (latticePoint.x + latticePoint.y) * Unskew;
    const Vec2 offset = point - latticePoint + Vec2{shift, shift};
    const float falloff = 0.5f - offset.LengthSquared();
    // A corner fades to nothing at its reach, so no seam shows where the triangle changes.
    if (falloff <= 0) return 0;
    const Vec2 gradient = GradientAt(latticePoint);
    return falloff * falloff * falloff * falloff * (gradient.x * offset.x + gradient.y * offset.y);
}
} // namespace

float Noise::At(Vec2 point) const
{
    point *= frequency;
    const float shift = (point.x + point.y) * Skew;
    const Vec2 skewed = point + Vec2{shift, shift};
    const Vec2 cell{std::floor(skewed.x), std::floor(skewed.y)};
    // The larger fraction picks the triangle: 0.7 across and 0.2 up goes by {1, 0}.
    const Vec2 middle = skewed.x - cell.x > skewed.y - cell.y ? Vec2{1, 0} : Vec2{0, 1};
    const float sum =
        ContributionOf(cell, point) + ContributionOf(cell + middle, point) + ContributionOf(cell + Vec2{1, 1}, point);
    return std::clamp(sum * FullRange, -1.0f, 1.0f);
}
