#pragma once

#include "engine/assets/Sprite.h"
#include "engine/base/Action.h"
#include "engine/base/Color.h"
#include "engine/scene/ComponentClass.h"

#include <vector>

// Sparks, stars and confetti: little pictures that come out of the node's box, fly, and fade. It begins whenever the node
// is shown. It is drawn on a canvas, and in its measure; in the world its node is a small canvas of its own
// (canvas="Scene" scale="0.01").
class ParticleSystem final : public Component
{
public:
    static void Describe(Description<ParticleSystem>& is);

    Action<> onStopped; // the last particle has faded

    void Enabled() override;
    void Update() override;
    void Draw(Drawing& drawing) override;

private:
    struct Particle
    {
        const Sprite* sprite;
        Color color;
        Vec2 at, velocity;
        float size, angle, turns; // degrees, and degrees a second
        float age, life;
    };
    void Emit(int count);
    void Move(float seconds);

    // What an author says. Where there are two numbers, each particle has something between them.
    std::vector<const Sprite*> m_sprites;
    std::vector<Color> m_colors{Color{}};
    int m_burst = 0;     // at once, at the beginning
    float m_rate = 0;    // a second, after that
    float m_seconds = 1; // how long; 0: until the node is hidden
    Vec2 m_life{0.6f, 1};
    Vec2 m_speed{100, 200};
    float m_direction = 90, m_spread = 360; // degrees: 0 is right, 90 up
    float m_gravity = 0, m_drag = 0;        // falls faster and faster; loses this part of its speed in a second
    Vec2 m_size{24, 48};                    // pixels of the design across
    float m_turns = 0;                      // degrees a second at most, to either side

    std::vector<Particle> m_particles;
    float m_time = 0, m_due = 0;
    bool m_isRunning = false;
};
