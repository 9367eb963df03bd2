/*
 * Keeps a particle's clock, speed and place relative to a moving emitter. Begin must come first,
 * as it records the pose that the first Age compares with. Age sets the velocity but leaves
 * m_position alone.
 */
#include "ui/particles/ParticleMotion.h"

#include "engine/base/Random.h"

void ParticleMotion::Begin(const Start& start, float age, const UIParticleEmitter::Pose& pose)
{
    for (float* lerp : {&m_sizeLerp, &m_colorLerp, &m_rotateLerp, &m_speedLerp}) *lerp = Random::visuals.Float();
    m_start = start;
    m_time = age;
    m_normalizedTime = 0;
    m_position = m_modifiedPosition = start.position;
    m_velocity = {};
    m_size = start.size;
    m_rotation = start.rotation;
    m_color = start.color;
    m_lastEmitterPosition = pose.position;
    m_lastEmitterAngle = pose.angle;
}

void ParticleMotion::Age(float deltaTime, const UIParticleEmitter& emitter, const UIParticleEmitter::Pose& pose)
{
    m_time += deltaTime;
    // Without a lifetime the curves are read at their start, which avoids a division by zero.
    m_normalizedTime = m_start.lifetime > 0 ? m_time / m_start.lifetime : 0;
    m_velocity = m_start.velocity * emitter.speedOverLifetime.Evaluate(m_normalizedTime, m_speedLerp);
    if (emitter.space == ZQUIParticleSimulation::World) StayInWorld(pose);
}

// Undoes, in the emitter's space, how the emitter has turned and moved since the last step.
void ParticleMotion::StayInWorld(const UIParticleEmitter::Pose& pose)
{
    // An emitter that goes from 10 to 30 degrees gives -20, which turns the particle back.
    const float turn = std::exchange(m_lastEmitterAngle, pose.angle) - pose.angle;
    const Vec2 shift =
        pose.toLocal.ApplyToDirection(std::exchange(m_lastEmitterPosition, pose.position) - pose.position);
    m_modifiedPosition = ParticleMath::RotateOnAngle(m_modifiedPosition, turn) + shift;
    // The start velocity must turn as well, since Age derives the current one from it at each
    // step.
    m_start.velocity = ParticleMath::RotateOnAngle(m_start.velocity, turn);
}

Vec3 ParticleMotion::TurnOverLifetime(const ZQUIParticleSeparatedMinMaxCurve& turn) const
{
    const auto angleOf = [this](const RangeCurve& curve) {
        // A constant is the turn of a whole life, so 90 gives 45 at half time; a curve gives the
        // angle itself.
        return curve.Evaluate(m_normalizedTime, m_rotateLerp) * (curve.IsCurve() ? 1 : m_normalizedTime);
    };
    if (!turn.separated) return {0, 0, angleOf(turn.mainCurve)};
    return {angleOf(turn.xCurve), angleOf(turn.yCurve), angleOf(turn.zCurve)};
}
