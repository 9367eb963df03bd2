#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

#include <deque>

// One copy spawned by a scene emitter. It reports when its lifetime is over.
class ZQ_FightSceneParticleObj final : public Component
{
public:
    float Duration = 1; // seconds left
    void AddCompleteCallback(Action<Node&> completed) { CompleteCallback = std::move(completed); }

    void Update() override;

private:
    Action<Node&> CompleteCallback;
};

// An emitter of decorations in a kitchen's background, such as steam over a pot. It spawns copies of a template at a fixed
// pace and at a random x, keeps a limited number alive, and reuses the finished ones.
class ZQ_FightSceneParticle : public Component
{
public:
    static void Describe(Description<ZQ_FightSceneParticle>& is);

    void Started() override { m_untilNext = StartDelay; }
    void Update() override;

protected:
    virtual Node* Spawn(); // a placed copy; null without a template
    virtual void Recycle(Node& particle);
    virtual float NextInterval() const { return Interval; }

    Ref<Node> Prefab;

private:
    void OnCompleted(Node& particle);

    float StartDelay = 2, Duration = 1, Interval = 1; // seconds
    int MaxParticles = 2;
    float MinX = 0, MaxX = 0;

    std::vector<Ref<Node>> Particles;
    std::deque<Ref<Node>> InActiveParticles; // finished copies
    float m_untilNext = 0;
};

// An emitter that picks the template, the location and the interval at random for each copy.
class ZQ_FightSceneParticleRandom final : public ZQ_FightSceneParticle
{
public:
    static void Describe(Description<ZQ_FightSceneParticleRandom>& is);

private:
    Node* Spawn() override;
    void Recycle(Node& particle) override { particle.Destroy(); }
    float NextInterval() const override;

    std::vector<Ref<Node>> RandomPrefab, RandomLocation;
    float IntervalMin = 1, IntervalMax = 3;
};
