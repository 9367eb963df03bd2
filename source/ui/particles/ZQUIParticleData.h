#pragma once

#include "ui/particles/ParticleMotion.h"

class ZQUIParticle;
class ZQUIParticleTrailRenderer;

// One particle of a ZQUIParticle.
class ZQUIParticleData : public ParticleMotion
{
public:
    struct TrailPoint
    {
        Vec2 point;
        float time = 0; // the particle's age when it was there
    };
    // What is the same for all particles in one step of their emitter.
    struct Step
    {
        const ZQUIParticle& emitter;
        float deltaTime;
        UIParticleEmitter::Pose pose;
        std::optional<Rect> target;        // of the attraction, in the emitter's space
        ZQUIParticleTrailRenderer* trails; // none while the module is off
    };

    void Initialize(const ZQUIParticle& emitter, const Start& start, float age, const UIParticleEmitter::Pose& pose);
    void Simulate(const Step& step);

    const std::vector<TrailPoint>& trailPoints() const { return m_trailPoints; } // the oldest first

private:
    void Accelerate(const Step& step);
    void Move(const Step& step);
    void UpdateLook(const Step& step, Vec2 moved);
    void UpdateTrail(const Step& step);
    void AppendTrailStrip(const Step& step) const;

    Vec2 m_gravityVelocity;
    float m_attractorLerp = 0, m_gravityLerp = 0, m_vortexLerp = 0, m_velocityLerp = 0;
    Vec2 m_attractorTargetPoint; // from 0 to 1 across the target

    bool m_hasTrail = false;
    std::vector<TrailPoint> m_trailPoints;
    Vec2 m_trailLastPos;   // where the newest point was added
    Vec2 m_lastTrailPoint; // where the oldest point was before it began to glide
};
