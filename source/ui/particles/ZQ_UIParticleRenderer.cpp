/*
 * Runs the simple emitter in two halves of a frame: Update advances the clocks and creates
 * particles, LateUpdate removes the expired ones and animates the rest. A new particle is
 * therefore animated in the frame of its birth. Draw then walks the list, whose order is the order
 * of birth.
 */
#include "ui/particles/ZQ_UIParticleRenderer.h"

#include "engine/base/Random.h"

#include <ranges>

void ZQ_UIParticleRenderer::Describe(Description<ZQ_UIParticleRenderer>& is)
{
    is.Also<UIParticleEmitter>();
    is.Field("sprite", &ZQ_UIParticleRenderer::texture);
    is.Field("play", &ZQ_UIParticleRenderer::m_playMode);
    is.Field("offset", &ZQ_UIParticleRenderer::m_offset);
    is.Field("follow-target", &ZQ_UIParticleRenderer::m_EmitterConstraintTransform);
}
REGISTER_COMPONENT(ZQ_UIParticleRenderer, "simple-emitter");

void ZQ_UIParticleRenderer::Created()
{
    Clear();
    if (m_playMode == ZQ_UIParticle_PlayMode::OnAwake) Play();
}

void ZQ_UIParticleRenderer::Enabled()
{
    if (FitsRect()) FitRect();
    if (m_playMode != ZQ_UIParticle_PlayMode::OnEnable) return;
    // Drops what was left from before the node was disabled, so each enabling starts empty.
    Stop(Particles::Clear);
    Play();
}

void ZQ_UIParticleRenderer::DoClear()
{
    UIParticleEmitter::DoClear();
    m_particles.clear();
}

void ZQ_UIParticleRenderer::Update()
{
    if (!isPlaying()) return;
    const float deltaTime = FrameTime();
    if (m_EmitterConstraintTransform) Follow(*m_EmitterConstraintTransform);
    // Only the root adds up its own time; the others copy it, but keep their own loop and burst
    // timers.
    m_time = isMain() ? m_time + deltaTime : GetMain().time();
    m_loopTimer += deltaTime;
    m_burstTimer += deltaTime;
    if (isEmitting()) Emit(deltaTime);
    StopWhenFinished();
}

void ZQ_UIParticleRenderer::Emit(float deltaTime)
{
    if (rateOverTime > 0 && m_time > startDelay && IsBeforeCycleEnd())
    {
        const float period = 1 / rateOverTime;
        m_rateAccumulator += deltaTime;
        // After a frame longer than the longest lifetime, the particles that would already be gone
        // are skipped. They still count in the order, so the spread angles go on as if they had
        // been emitted.
        if (deltaTime > lifetime.Largest()) m_orderPerSec += SkipExpired(m_rateAccumulator, period, 0);
        // The remainder carries over: at a rate of 50 the period is 0.02, so 0.05 s gives two
        // particles and leaves 0.01.
        for (; m_rateAccumulator >= period; m_rateAccumulator -= period)
            GenerateParticle(SpreadAngle(static_cast<float>(++m_orderPerSec), rateOverTime * duration));
    }
    for (ZQUIParticleBurst& burst : m_bursts)
    {
        // A used burst is passed over, or it would fire again in each later frame.
        if (burst.used || m_burstTimer <= burst.time + startDelay) continue;
        burst.used = true;
        for (int order = 0; order < burst.count; order++)
            GenerateParticle(SpreadAngle(static_cast<float>(order), static_cast<float>(burst.count)));
    }
    AdvanceCycle();
}

void ZQ_UIParticleRenderer::GenerateParticle(float spreadAngle)
{
    const Pose pose = CurrentPose();
    const Launch launch = LaunchAt(spreadAngle, pose, m_offset);
    // One number for both arguments of EvaluateXY below, so an undivided start size takes a single
    // draw.
    const float sizeLerp = Random::visuals.Float();

    ParticleMotion::Start start{launch.position, launch.velocity};
    if (startRotation.separated) start.rotation = {startRotation.xCurve.AtRandom(), startRotation.yCurve.AtRandom()};
    start.rotation.z = startRotation.Z().AtRandom();
    start.color = startColor.AtRandom();
    start.size = startSize.separated ? Vec2{startSize.xCurve.AtRandom(), startSize.yCurve.AtRandom()}
                                     : startSize.EvaluateXY(sizeLerp, sizeLerp);
    start.lifetime = lifetime.AtRandom();
    m_particles.emplace_back(start, pose);
}

// Late, so that particles in world space see where animations have moved the emitter in this frame.
void ZQ_UIParticleRenderer::LateUpdate()
{
    // Ahead of the isPlaying check, so a stopped emitter still lets go of its expired particles.
    std::erase_if(m_particles, [](const ZQ_UIParticle& particle) { return particle.IsExpired(); });
    if (!isPlaying()) return;
    const float deltaTime = FrameTime();
    const Pose pose = CurrentPose();
    for (ZQ_UIParticle& particle : m_particles) particle.Animate(deltaTime, *this, pose);
}

void ZQ_UIParticleRenderer::Draw(Drawing& drawing)
{
    if (m_particles.empty()) return;
    const Texture* page = texture ? texture->GetTexture() : nullptr;
    // A sprite whose texture isn't there draws nothing, rather than plain squares.
    if (texture && !page) return;

    const Rect uv = texture ? texture->Uv() : Rect{};
    // Particles that expired in this frame's LateUpdate are still in the list, hence the check.
    for (const ZQ_UIParticle& particle : std::views::reverse(m_particles)) // older ones lie on top
        if (!particle.IsExpired()) DrawQuad(drawing, page, uv, particle.points(), particle.GetColor());
}
