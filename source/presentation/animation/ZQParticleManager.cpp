/*
 * Routes the stop of a particle system to the listener held by the ZQParticleEvent on its node,
 * which is looked up when the stop happens.
 */
#include "presentation/animation/ZQParticleManager.h"

#include "engine/scene/Node.h"

REGISTER_COMPONENT(ZQParticleEvent);

ZQParticleEvent& ZQParticleManager::AddScriptForParticle(ParticleSystem& particle)
{
    // Takes over onStopped, replacing any callback that was set there before.
    particle.onStopped = [&particle] { DispatchAnimationEvent(particle); };
    return particle.GetNode().GetOrAdd<ZQParticleEvent>();
}

void ZQParticleManager::SetStoppedLisitenerForParticle(ParticleSystem& particle, OnParticleSystemStopped listener)
{
    AddScriptForParticle(particle).listener = std::move(listener);
}

void ZQParticleManager::RemoveStoppedLisitener(ParticleSystem& particle)
{
    // The component and the onStopped hook stay in place for a later listener.
    if (auto* event = particle.GetNode().Get<ZQParticleEvent>()) event->listener = nullptr;
}

void ZQParticleManager::DispatchAnimationEvent(const ParticleSystem& particle)
{
    if (const auto* event = particle.GetNode().Get<ZQParticleEvent>()) event->listener();
}
