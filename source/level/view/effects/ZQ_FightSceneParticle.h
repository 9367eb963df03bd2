#pragma once

#include "engine/scene/ComponentClass.h"

// Little things that come and go in a kitchen's background: steam over a pot, a bird at the window. They are copies of the
// nodes that lie switched off below it, and are used again.
class ZQ_FightSceneParticle final : public Component
{
public:
    static void Describe(Description<ZQ_FightSceneParticle>& is);

    void Started() override;
    void Update() override;

private:
    struct Particle
    {
        Ref<Node> node;
        const Node* original;
        float secondsLeft;
    };
    int LetGo(); // of those whose time is over; answers how many are still there
    void Spawn();

    // What an author says. Where there are two numbers, each time something between them.
    float StartDelay = 2, Duration = 1;
    Vec2 Interval{1, 1};
    int MaxParticles = 2;
    Vec2 m_x;                        // where, across
    std::vector<Ref<Node>> m_places; // or at one of these

    std::vector<Node*> m_originals;
    std::vector<Particle> m_particles;
    float m_untilNext = 0;
};
