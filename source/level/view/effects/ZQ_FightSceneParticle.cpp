#include "level/view/effects/ZQ_FightSceneParticle.h"

#include "engine/time/Clock.h"
#include "framework/util/ZQCoreExtensions.h"

void ZQ_FightSceneParticle::Describe(Description<ZQ_FightSceneParticle>& is)
{
    is.Field("delay", &ZQ_FightSceneParticle::StartDelay);
    is.Field("stays", &ZQ_FightSceneParticle::Duration);
    is.Field("interval", &ZQ_FightSceneParticle::Interval);
    is.Field("most", &ZQ_FightSceneParticle::MaxParticles);
    is.Field("x", &ZQ_FightSceneParticle::m_x);
    is.Field("places", &ZQ_FightSceneParticle::m_places);
}
REGISTER_COMPONENT(ZQ_FightSceneParticle);

void ZQ_FightSceneParticle::Started()
{
    m_originals = GetNode().Children();
    m_untilNext = StartDelay;
}

void ZQ_FightSceneParticle::Update()
{
    const int count = LetGo();
    m_untilNext -= Clock::Delta();
    if (m_untilNext > 0 || count >= MaxParticles || m_originals.empty()) return;
    m_untilNext = Random::Float(Interval.x, Interval.y);
    Spawn();
}

int ZQ_FightSceneParticle::LetGo()
{
    int count = 0;
    for (Particle& particle : m_particles)
    {
        if (!particle.node || !particle.node->IsActiveSelf()) continue;
        particle.secondsLeft -= Clock::Delta();
        if (particle.secondsLeft <= 0)
            particle.node->SetActive(false);
        else
            count++;
    }
    return count;
}

void ZQ_FightSceneParticle::Spawn()
{
    Node* original = *ZQCoreExtensions::GetRandomItem(m_originals);
    const auto isSpare = [original](const Particle& particle) {
        return particle.original == original && particle.node && !particle.node->IsActiveSelf();
    };
    auto particle = std::find_if(m_particles.begin(), m_particles.end(), isSpare);
    if (particle == m_particles.end())
        particle = m_particles.insert(particle, {&original->Copy(&GetNode()), original, 0});

    const Ref<Node>* place = ZQCoreExtensions::GetRandomItem(m_places);
    particle->node->SetAt(place && *place ? (*place)->At() : Vec2{Random::Float(m_x.x, m_x.y), original->At().y});
    particle->secondsLeft = Duration;
    particle->node->SetActive(true);
}
