/*
 * Moves and colours one particle of the simple emitter. The constructor fixes its random shares
 * for life, and Animate then ages it, adds the velocity curves and derives its look from its
 * normalized age.
 */
#include "ui/particles/ZQ_UIParticle.h"

#include "engine/base/Random.h"

ZQ_UIParticle::ZQ_UIParticle(const Start& start, const UIParticleEmitter::Pose& pose)
    : m_velocityLerp{Random::visuals.Float(), Random::visuals.Float()}
{
    Begin(start, 0, pose);
}

void ZQ_UIParticle::Animate(float deltaTime, const UIParticleEmitter& emitter, const UIParticleEmitter::Pose& pose)
{
    Age(deltaTime, emitter, pose);
    // An expired particle keeps its last place and look until the renderer removes it.
    if (IsExpired()) return;

    if (emitter.velocityEnabled) m_veloVelocity = VelocityOverLifetime(emitter, pose.angle);
    m_velocity += m_veloVelocity;
    m_position = m_modifiedPosition += m_velocity * (deltaTime * ParticleMath::UnitsPerSpeed);
    m_color = m_start.color * emitter.colorOverLifetime.Evaluate(m_normalizedTime, m_colorLerp);
    m_size = m_start.size * emitter.sizeOverLifetime.EvaluateXY(m_normalizedTime, m_sizeLerp);
    m_rotation = m_start.rotation + TurnOverLifetime(emitter.rotationOverLifetime) - Vec3{0, 0, pose.angle};
}

Vec2 ZQ_UIParticle::VelocityOverLifetime(const UIParticleEmitter& emitter, float emitterAngle) const
{
    const ZQUIParticleSeparatedMinMaxCurve& curves = emitter.velocityOverLifetime;
    const bool isInWorld = emitter.velocitySpace == ZQUIParticleSimulation::World;
    // In local space a curve that isn't separated pushes along x alone. In world space the x and y
    // curves are read even then.
    if (!isInWorld && !curves.separated) return {curves.mainCurve.Evaluate(m_normalizedTime, m_velocityLerp.x), 0};
    const Vec2 velocity{curves.xCurve.Evaluate(m_normalizedTime, m_velocityLerp.x),
                        curves.yCurve.Evaluate(m_normalizedTime, m_velocityLerp.y)};
    return ParticleMath::RotateOnAngle(velocity, isInWorld ? -emitterAngle : 0);
}
