#pragma once

#include "ui/particles/ParticleMotion.h"

// One particle of a ZQ_UIParticleRenderer.
class ZQ_UIParticle : public ParticleMotion
{
public:
    ZQ_UIParticle(const Start& start, const UIParticleEmitter::Pose& pose);

    void Animate(float deltaTime, const UIParticleEmitter& emitter, const UIParticleEmitter::Pose& pose);

private:
    Vec2 VelocityOverLifetime(const UIParticleEmitter& emitter, float emitterAngle) const;

    Vec2 m_velocityLerp;
    Vec2 m_veloVelocity; // stays as it was when the module is switched off
};
