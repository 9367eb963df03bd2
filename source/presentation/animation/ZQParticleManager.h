#pragma once

#include "engine/animation/ParticleSystem.h"

using OnParticleSystemStopped = Action<>;

// Tells a screen when the last spark has faded. A particle system has one listener: a new one takes the place of the last.
namespace ZQParticleManager
{
inline void SetStoppedLisitenerForParticle(ParticleSystem& particle, OnParticleSystemStopped listener)
{
    particle.onStopped = std::move(listener);
}
inline void RemoveStoppedLisitener(ParticleSystem& particle) { particle.onStopped = nullptr; }
} // namespace ZQParticleManager
