#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

class ParticleSystem;

// A gift box's effect, which hides itself when the particles at "ef_box/Particle System" have faded.
class GiftBox final : public Component
{
public:
    Action<> ParticleTriggerAction; // a particle has entered the system's `trigger`

    void Enabled() override;

private:
    void OnParticleStopped();
    void OnParticleTrigger() { ParticleTriggerAction(); }

    Ref<ParticleSystem> m_particle;
};
