/*
 * Emits background particles and takes them back when their time is up. The emitter's Update
 * counts down to the next spawn, gets a copy from Spawn, and gives it a lifetime and a callback.
 * When the lifetime runs out, the callback leads to OnCompleted, which frees the slot and passes
 * the node to Recycle. The plain emitter pools finished copies for Spawn to reuse, while the
 * random one destroys them.
 */
#include "level/view/effects/ZQ_FightSceneParticle.h"

#include "engine/base/Random.h"
#include "engine/time/Clock.h"

void ZQ_FightSceneParticleObj::Update()
{
    Duration -= Clock::Delta();
    if (Duration <= 0) std::exchange(CompleteCallback, {})(GetNode());
}

// ---- the plain emitter

void ZQ_FightSceneParticle::Describe(Description<ZQ_FightSceneParticle>& is)
{
    is.Field("prefab", &ZQ_FightSceneParticle::Prefab);
    is.Field("delay", &ZQ_FightSceneParticle::StartDelay);
    is.Field("duration", &ZQ_FightSceneParticle::Duration);
    is.Field("interval", &ZQ_FightSceneParticle::Interval);
    is.Field("max", &ZQ_FightSceneParticle::MaxParticles);
    is.Field("min-x", &ZQ_FightSceneParticle::MinX);
    is.Field("max-x", &ZQ_FightSceneParticle::MaxX);
}
REGISTER_COMPONENT(ZQ_FightSceneParticle);

void ZQ_FightSceneParticle::Update()
{
    // The countdown stands still while the emitter is full, so a freed slot still waits out the
    // rest of the interval.
    if (std::ssize(Particles) >= MaxParticles) return;
    m_untilNext -= Clock::Delta();
    if (m_untilNext > 0) return;
    // Reset before Spawn, so a failed attempt waits a whole interval too.
    m_untilNext = NextInterval();

    Node* particle = Spawn();
    if (!particle) return;
    auto& lifetime = particle->GetOrAdd<ZQ_FightSceneParticleObj>();
    lifetime.Duration = Duration;
    lifetime.AddCompleteCallback({this, &ZQ_FightSceneParticle::OnCompleted});
    particle->SetActive(true);
    Particles.emplace_back(particle);
}

Node* ZQ_FightSceneParticle::Spawn()
{
    // A pooled copy may have been destroyed meanwhile; its entry is dropped and a new copy made.
    Node* particle = InActiveParticles.empty() ? nullptr : InActiveParticles.front().Get();
    if (!InActiveParticles.empty()) InActiveParticles.pop_front();
    if (!particle && Prefab) particle = &Prefab->Copy(&GetNode());
    if (particle) particle->SetAt({Random::visuals.Float(MinX, MaxX), particle->At().y});
    return particle;
}

void ZQ_FightSceneParticle::OnCompleted(Node& particle)
{
    // Comes before Recycle, which may destroy the node.
    std::erase(Particles, &particle);
    Recycle(particle);
}

void ZQ_FightSceneParticle::Recycle(Node& particle)
{
    particle.SetActive(false);
    InActiveParticles.emplace_back(&particle);
}

// ---- the random emitter

void ZQ_FightSceneParticleRandom::Describe(Description<ZQ_FightSceneParticleRandom>& is)
{
    is.Also<ZQ_FightSceneParticle>();
    is.Field("prefabs", &ZQ_FightSceneParticleRandom::RandomPrefab);
    is.Field("locations", &ZQ_FightSceneParticleRandom::RandomLocation);
    is.Field("interval-min", &ZQ_FightSceneParticleRandom::IntervalMin);
    is.Field("interval-max", &ZQ_FightSceneParticleRandom::IntervalMax);
}
REGISTER_COMPONENT(ZQ_FightSceneParticleRandom);

Node* ZQ_FightSceneParticleRandom::Spawn()
{
    const Ref<Node>* picked = Random::visuals.Item(RandomPrefab);
    // Prefab serves only when nothing was picked; a picked entry that is null skips this spawn.
    const Node* original = picked ? *picked : Prefab;
    if (!original) return nullptr;
    Node& particle = original->Copy(&GetNode());
    const Ref<Node>* location = Random::visuals.Item(RandomLocation);
    if (location && *location) particle.SetAt((*location)->At());
    return &particle;
}

float ZQ_FightSceneParticleRandom::NextInterval() const { return Random::visuals.Float(IntervalMin, IntervalMax); }
