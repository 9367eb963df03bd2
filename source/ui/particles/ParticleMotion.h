#pragma once

#include "ui/particles/UIParticleEmitter.h"

// What the particles of both emitters have: their start values, their age and their free path.
class ParticleMotion
{
public:
    struct Start
    {
        Vec2 position, velocity;
        Vec3 rotation;
        Color color;
        Vec2 size;
        float lifetime = 0;
    };

    Vec2 Position() const { return m_position; } // in the emitter's space
    Vec2 Size() const { return m_size; }
    Vec3 Rotation() const { return m_rotation; }
    Color GetColor() const { return m_color; }
    float Lifetime() const { return m_start.lifetime; }
    bool IsExpired() const { return m_time > m_start.lifetime; }
    ParticleMath::Corners points() const { return ParticleMath::CornersOf(m_position, m_size, m_rotation); }

    // asleep
    float TimeSinceBorn() const { return m_time; }
    Vec2 Velocity() const { return m_velocity; }

protected:
    void Begin(const Start& start, float age, const UIParticleEmitter::Pose& pose);
    // Ages, and sets the velocity from the speed over the lifetime.
    void Age(float deltaTime, const UIParticleEmitter& emitter, const UIParticleEmitter::Pose& pose);
    Vec3 TurnOverLifetime(const ZQUIParticleSeparatedMinMaxCurve& turn) const;

    Start m_start;
    float m_time = 0, m_normalizedTime = 0;
    Vec2 m_modifiedPosition; // before any attraction
    Vec2 m_position, m_velocity, m_size;
    Vec3 m_rotation;
    Color m_color;
    // Drawn once, so that a particle keeps its place in each range for life.
    float m_sizeLerp = 0, m_colorLerp = 0, m_rotateLerp = 0, m_speedLerp = 0;

private:
    void StayInWorld(const UIParticleEmitter::Pose& pose);

    Vec2 m_lastEmitterPosition;
    float m_lastEmitterAngle = 0;
};
