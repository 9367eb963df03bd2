#pragma once

#include "engine/animation/ParticleSystem.h"

using OnParticleSystemStopped = Action<>;

// Holds the listener of the particle system on its node, so that the listener dies with the node.
class ZQParticleEvent final : public Component
{
public:
    OnParticleSystemStopped listener;
};

// Reports to one listener per particle system that its last particle has faded.
namespace ZQParticleManager
{
void SetStoppedLisitenerForParticle(ParticleSystem& particle,
                                    OnParticleSystemStopped listener); // replaces the last one
void RemoveStoppedLisitener(ParticleSystem& particle);
void DispatchAnimationEvent(const ParticleSystem& particle);
ZQParticleEvent& AddScriptForParticle(ParticleSystem& particle); // unless its node has one
} // namespace ZQParticleManager
