/*
 * Simulates and draws short-lived sprites in the node's own coordinates. Enabled clears the old
 * particles and emits the burst; from then on Update moves what exists, emits what the rate has
 * made due, and calls onStopped once emission is over and the list is empty. Draw derives size and
 * opacity from each particle's age alone and changes nothing.
 */
#include "engine/animation/ParticleSystem.h"

#include "engine/base/Random.h"
#include "engine/drawing/Drawing.h"
#include "engine/time/Clock.h"

void ParticleSystem::Describe(Description<ParticleSystem>& is)
{
    is.Field("sprite", &ParticleSystem::m_sprites);
    is.Field("color", &ParticleSystem::m_colors);
    is.Field("burst", &ParticleSystem::m_burst);
    is.Field("rate", &ParticleSystem::m_rate);
    is.Field("seconds", &ParticleSystem::m_seconds);
    is.Field("life", &ParticleSystem::m_life);
    is.Field("speed", &ParticleSystem::m_speed);
    is.Field("direction", &ParticleSystem::m_direction);
    is.Field("spread", &ParticleSystem::m_spread);
    is.Field("gravity", &ParticleSystem::m_gravity);
    is.Field("drag", &ParticleSystem::m_drag);
    is.Field("sizes", &ParticleSystem::m_size);
    is.Field("turns", &ParticleSystem::m_turns);
    is.Field("trigger", &ParticleSystem::m_trigger);
}
REGISTER_COMPONENT(ParticleSystem, "particles");

namespace
{
constexpr float GrowsFor = 0.15f, FadesFrom = 0.6f; // of its life

float Between(Vec2 range) { return Random::visuals.Float(range.x, range.y); }
} // namespace

void ParticleSystem::Enabled()
{
    m_particles.clear();
    m_time = m_due = 0;
    // Emit picks a sprite and a color for each particle, so neither list may be empty.
    m_isRunning = !m_sprites.empty() && !m_colors.empty();
    if (m_isRunning) Emit(m_burst);
}

void ParticleSystem::Emit(int count)
{
    const Rect box = GetNode().Box();
    for (; count > 0; count--)
    {
        // The spread is centred on the direction: 90 with a spread of 40 gives angles from 70 to
        // 110 degrees.
        const float way = (m_direction + m_spread * Random::visuals.Float(-0.5f, 0.5f)) * RadiansPerDegree;
        // The life is kept at 0.01 seconds or more because Draw divides by it.
        m_particles.push_back({
            .sprite = *Random::visuals.Item(m_sprites),
            .color = *Random::visuals.Item(m_colors),
            .at = {Random::visuals.Float(box.min.x, box.max.x), Random::visuals.Float(box.min.y, box.max.y)},
            .velocity = Vec2{std::cos(way), std::sin(way)} * Between(m_speed),
            .size = Between(m_size),
            .angle = m_turns == 0 ? 0 : Random::visuals.Float(0, 360),
            .turns = Random::visuals.Float(-m_turns, m_turns),
            .age = 0,
            .life = std::max(0.01f, Between(m_life)),
        });
    }
}

void ParticleSystem::Update()
{
    if (!m_isRunning) return;
    const float seconds = Clock::Delta();
    // Moves before emitting, so a new particle is first drawn where it was born, with age 0.
    Move(seconds);

    m_time += seconds;
    const bool isEmitting = m_seconds <= 0 || m_time < m_seconds;
    if (isEmitting) m_due += m_rate * seconds;
    // Emits whole particles and carries the fraction over. At 20 per second and frames of 0.016
    // seconds, 0.32 is due per frame; the fourth reaches 1.28, emits one and keeps 0.28.
    Emit(static_cast<int>(m_due));
    m_due -= std::floor(m_due);
    if (isEmitting || !m_particles.empty()) return;
    // Cleared before the call, so that a listener can start the system again without this undoing
    // it.
    m_isRunning = false;
    onStopped();
}

void ParticleSystem::Move(float seconds)
{
    // The power makes the loss independent of the frame rate: with a drag of 0.3, 0.7 of the speed
    // is left after one second, however many frames it took.
    const float speedKept = std::pow(std::max(0.0f, 1 - m_drag), seconds);
    bool hasTriggered = false;
    for (Particle& particle : m_particles)
    {
        particle.age += seconds;
        particle.angle += particle.turns * seconds;
        particle.velocity *= speedKept;
        particle.velocity.y -= m_gravity * seconds;
        const bool wasInTrigger = IsInTrigger(particle.at);
        particle.at += particle.velocity * seconds;
        // Only a step from outside to inside counts, so a particle born in the box doesn't
        // trigger. Several entries in one frame make one call, after the loop, when the list is no
        // longer being walked.
        hasTriggered |= !wasInTrigger && IsInTrigger(particle.at);
    }
    std::erase_if(m_particles, [](const Particle& particle) { return particle.age >= particle.life; });
    if (hasTriggered) onTrigger();
}

bool ParticleSystem::IsInTrigger(Vec2 at) const
{
    return m_trigger && m_trigger->WorldBox().Contains(GetNode().ToWorld().Apply(at));
}

void ParticleSystem::Draw(Drawing& drawing)
{
    for (const Particle& particle : m_particles)
    {
        const Texture* texture = particle.sprite->GetTexture();
        if (!texture) continue;
        const float age = particle.age / particle.life;
        // Stays 1 up to 0.6 of the life and then falls to 0. At 0.8 it is 0.5, which halves the
        // opacity and brings the size to 0.75.
        const float fading = Clamp01((1 - age) / (1 - FadesFrom));
        const Vec2 whole = particle.sprite->Size();
        // Dividing by the sprite's width makes the particle's size its drawn width, and the height
        // follows in proportion. It grows from nothing during the first 0.15 of the life.
        const float size = particle.size / whole.x * Clamp01(age / GrowsFor) * (0.5f + 0.5f * fading);
        const float radians = particle.angle * RadiansPerDegree;
        const float x = std::cos(radians) * size, y = std::sin(radians) * size;
        drawing.Picture(texture, GetNode().ToWorld() * Affine{x, y, -y, x, particle.at.x, particle.at.y},
                        Rect::FromCenter({}, whole), particle.sprite->Uv(),
                        particle.color.WithAlpha(particle.color.a * fading));
    }
}
