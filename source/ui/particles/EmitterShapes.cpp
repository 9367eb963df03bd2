// The shapes of UIParticleEmitter: where a particle starts, and in which direction.

#include "ui/particles/UIParticleEmitter.h"

#include "engine/base/Random.h"

namespace
{
// Taking the square root spreads the points evenly over the area. The inner half of the radius
// holds a quarter of the disc, and a draw of 0.25 gives just the distance 0.5. Without it they
// would crowd at the centre.
Vec2 RandomPointInUnitDisc()
{
    const float distance = std::sqrt(Random::visuals.Float());
    return ParticleMath::RotateOnAngle(Random::visuals.Float(0, 360)) * distance;
}

float RandomAcross(float width) { return Random::visuals.Float(-width / 2, width / 2); }
// Turns counter-clockwise, so 90 points left, while RotateOnAngle with a lone angle points right
// at 90.
Vec2 UpTurnedBy(float angle) { return ParticleMath::RotateOnAngle({0, 1}, angle); }
} // namespace

// A line takes the node's width and a circle the largest radius that fits inside. Points and
// directional emitters keep their measures.
void UIParticleEmitter::FitRect()
{
    const Vec2 size = GetNode().Size();
    if (shape == ZQUIParticleEmitterShape::Line) lineLength = size.x;
    if (shape == ZQUIParticleEmitterShape::Circle) circleRadius = std::min(size.x, size.y) / 2;
    if (shape != ZQUIParticleEmitterShape::Rectangle) return;
    rectWidth = size.x;
    rectHeight = size.y;
}

void UIParticleEmitter::RectResized()
{
    using enum ZQUIParticleEmitterShape;
    // Fitting comes first, because the limit for the thickness below is taken from the radius or
    // sides that it sets.
    if (m_fitRect) FitRect();
    if (emitOnSurface || shape == Point || shape == Directional) return;
    const Vec2 size = GetNode().SizeDelta();
    const float thickest = shape != Rectangle ? circleRadius : size.x < size.y ? rectWidth : rectHeight;
    emitterThickness = std::max(0.0f, std::min(emitterThickness, thickest));
}

// Follows a ray from the centre to the outline, with the angle counter-clockwise from the right.
// For 4 by 2 at 45 degrees the corner is {2, 1}, the ray meets the top first, and the result is
// {1, 1}.
Vec2 UIParticleEmitter::GetPointOnRect(float radians, float width, float height)
{
    const float cos = std::cos(radians), sin = std::sin(radians);
    const Vec2 corner{cos > 0 ? width / 2 : -width / 2, sin > 0 ? height / 2 : -height / 2};
    if (std::abs(sin * corner.x) < std::abs(cos * corner.y)) return {corner.x, sin * corner.x / cos};
    // With a height of 0 a level ray gets here too, and the test for sin keeps it from dividing by
    // zero.
    return {sin == 0 ? corner.x : cos * corner.y / sin, corner.y};
}

UIParticleEmitter::Launch UIParticleEmitter::LaunchAt(float spreadAngle, const Pose& pose, Vec2 offset) const
{
    // In World space the start is turned with the emitter; otherwise it stays in the emitter's own
    // axes.
    const float emitterAngle = space == ZQUIParticleSimulation::World ? pose.angle : 0;
    const Vec2 position = ParticleMath::RotateOnAngle(PointOfShape(spreadAngle, offset), emitterAngle);
    const Vec2 direction = DirectionFrom(position, spreadAngle, emitterAngle);
    return {position, direction * startSpeed.AtRandom()};
}

Vec2 UIParticleEmitter::PointOfShape(float spreadAngle, Vec2 offset) const
{
    switch (shape)
    {
    case ZQUIParticleEmitterShape::Circle: return PointOfCircle(spreadAngle, offset);
    case ZQUIParticleEmitterShape::Rectangle: return PointOfRectangle(spreadAngle, offset);
    case ZQUIParticleEmitterShape::Line: return offset + Vec2{AcrossSpread(spreadAngle, lineLength), 0};
    default: return offset;
    }
}

Vec2 UIParticleEmitter::PointOfCircle(float spreadAngle, Vec2 offset) const
{
    const bool isUniform = spreadType == ZQUIParticleSpreadType::Uniform;
    // The uniform spread places particles by angle around the centre and ignores the offset, here
    // and in the ring below.
    if (emitOnSurface && isUniform) return UpTurnedBy(spreadAngle) * Random::visuals.Float(0, circleRadius);
    if (emitOnSurface) return offset + RandomPointInUnitDisc() * circleRadius;

    const Vec2 direction = isUniform ? UpTurnedBy(spreadAngle) : ParticleMath::Normalized(RandomPointInUnitDisc());
    // The ring reaches inwards from the rim: radius 50 and thickness 10 give distances between 40
    // and 50.
    const Vec2 point = direction * Random::visuals.Float(circleRadius, circleRadius - emitterThickness);
    return isUniform ? point : offset + point;
}

Vec2 UIParticleEmitter::PointOfRectangle(float spreadAngle, Vec2 offset) const
{
    const bool isUniform = spreadType == ZQUIParticleSpreadType::Uniform;
    if (emitOnSurface && !isUniform) return offset + Vec2{RandomAcross(rectWidth), RandomAcross(rectHeight)};

    const float radians = (isUniform ? spreadAngle : Random::visuals.Float(0, 360)) * RadiansPerDegree;
    // The thickness comes off the whole width and height, so 20 leaves a band 10 deep on each
    // side, unlike the circle's ring. Both outlines are met at the same angle, so the blend stays
    // on one ray.
    const Vec2 inner = emitOnSurface
                           ? Vec2{1, 1}
                           : GetPointOnRect(radians, rectWidth - emitterThickness, rectHeight - emitterThickness);
    return Lerp(GetPointOnRect(radians, rectWidth, rectHeight), inner, Random::visuals.Float());
}

Vec2 UIParticleEmitter::DirectionFrom(Vec2 point, float spreadAngle, float emitterAngle) const
{
    switch (shape)
    {
    case ZQUIParticleEmitterShape::Point:
        if (spreadType == ZQUIParticleSpreadType::Uniform) return UpTurnedBy(spreadAngle);
        return ParticleMath::Normalized(RandomPointInUnitDisc());
    case ZQUIParticleEmitterShape::Line: return UpTurnedBy(emitterAngle);
    case ZQUIParticleEmitterShape::Directional:
        // The lone-angle form turns clockwise, so the emitter's counter-clockwise angle is
        // subtracted.
        return ParticleMath::RotateOnAngle(AcrossSpread(spreadAngle, directionAngle) - emitterAngle);
    // Circles and rectangles send particles away from the centre. The point has been turned
    // already, so the emitter's angle isn't added again; a point at the centre gives no direction
    // and thus no speed.
    default: return ParticleMath::Normalized(point);
    }
}

// From -width / 2 to width / 2.
float UIParticleEmitter::AcrossSpread(float spreadAngle, float width) const
{
    if (spreadType == ZQUIParticleSpreadType::Random) return RandomAcross(width);
    constexpr float Wrap = 361; // so that a full turn reaches the far end instead of starting over
    // For a width of 100, angle 0 gives -50, 180 gives 0 and 360 gives 50; 361 is back at -50.
    return ((spreadAngle - std::floor(spreadAngle / Wrap) * Wrap) / 360 - 0.5f) * width;
}
