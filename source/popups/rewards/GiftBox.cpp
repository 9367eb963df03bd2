/*
 * Passes the particle system's triggers on through ParticleTriggerAction, and hides the node once
 * the particles have stopped.
 */
#include "popups/rewards/GiftBox.h"

#include "presentation/animation/ZQParticleManager.h"

REGISTER_COMPONENT(GiftBox);

void GiftBox::Enabled()
{
    // Done at every enabling, because OnParticleStopped has removed the listener and a box shown
    // again needs it anew.
    const Node* node = GetNode().Find("ef_box/Particle System");
    m_particle = node ? node->Get<ParticleSystem>() : nullptr;
    if (!m_particle) return;
    ZQParticleManager::SetStoppedLisitenerForParticle(*m_particle, {this, &GiftBox::OnParticleStopped});
    m_particle->onTrigger = {this, &GiftBox::OnParticleTrigger};
}

void GiftBox::OnParticleStopped()
{
    ZQParticleManager::RemoveStoppedLisitener(*m_particle);
    GetNode().SetActive(false);
}
