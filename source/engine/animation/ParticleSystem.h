#pragma once

#include "engine/assets/Sprite.h"
#include "engine/base/Action.h"
#include "engine/base/Color.h"
#include "engine/scene/ComponentClass.h"

#include <vector>

// A simple emitter for sparks, stars and confetti: sprites spawn in the node's box, fly and fade. It starts whenever
// the node becomes active. It draws on a canvas, in canvas units; in the world its node is a small canvas of its own
// (canvas="Scene" scale="0.01").
class ParticleSystem final : public Component
{
public:
    static void Describe(Description<ParticleSystem>& is);

    Action<> onStopped; // the last particle has faded
    Action<> onTrigger; // a particle has entered the box of the node `trigger`

    void Enabled() override;
    void Update() override;
    void Draw(Drawing& drawing) override;

private:
    struct Particle
    {
        const Sprite* sprite;
        Color color;
        Vec2 at, velocity;
        float size, angle, turns; // degrees, and degrees per second
        float age, life;
    };
    void Emit(int count);
    void Move(float seconds);
    bool IsInTrigger(Vec2 at) const;

    // Authored fields. Two numbers are a range, from which each particle draws its value.
    std::vector<const Sprite*> m_sprites;
    std::vector<Color> m_colors{Color{}};
    int m_burst = 0;     // emitted at once, at the start
    float m_rate = 0;    // per second, after that
    float m_seconds = 1; // emission time; 0: until the node is deactivated
    Vec2 m_life{0.6f, 1};
    Vec2 m_speed{100, 200};
    float m_direction = 90, m_spread = 360; // degrees: 0 is right, 90 up
    float m_gravity = 0, m_drag = 0;        // acceleration; fraction of the speed lost per second
    Vec2 m_size{24, 48};                    // width in design pixels
    float m_turns = 0;                      // largest spin in degrees per second, in either direction
    Ref<Node> m_trigger;

    std::vector<Particle> m_particles;
    float m_time = 0, m_due = 0;
    bool m_isRunning = false;
};
