/*
 * Emits, moves and draws the particles of one emitter. Update runs a step through Simulate, which
 * emits, lets the main emitter stop a finished group, advances the timers, steps the particles and
 * takes out the expired ones; Draw then paints what is left. Particles come from a pool and go
 * back to it, and m_particles stays in the order of emission, on which the drawing order rests.
 * Callbacks are called after the state they might disturb has been settled. Prewarming runs the
 * same steps ahead of time, without showing them.
 */
#include "ui/particles/ZQUIParticle.h"

#include "engine/base/Random.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/particles/ZQUIParticleTrailRenderer.h"

#include <ranges>

void ZQUIParticle::Describe(Description<ZQUIParticle>& is)
{
    is.Also<UIParticleEmitter>();
    is.Field("sprite", &ZQUIParticle::sprite);
    is.Field("play", &ZQUIParticle::m_playMode);
    is.Field("prewarm", &ZQUIParticle::prewarm);
    is.Field("destroy-on-stop", &ZQUIParticle::destroyOnStop);
    is.Field("rate-per-cycle", &ZQUIParticle::rateOverLifetime);
    is.Field("rate-per-distance", &ZQUIParticle::rateOverDistance);
    is.Field("follow", &ZQUIParticle::emitterConstraintEnabled);
    is.Field("follow-target", &ZQUIParticle::emitterConstraintTransform);

    is.Field("color-by-speed", &ZQUIParticle::colorBySpeed);
    is.Field("color-speeds", &ZQUIParticle::colorSpeedRange);
    is.Field("size-by-speed", &ZQUIParticle::sizeBySpeed);
    is.Field("size-speeds", &ZQUIParticle::sizeSpeedRange);
    is.Field("rotation-by-speed", &ZQUIParticle::rotationBySpeed);
    is.Field("rotation-speeds", &ZQUIParticle::rotationSpeedRange);
    is.Field("align", &ZQUIParticle::alignToDirection);

    is.Field("gravity", &ZQUIParticle::gravityEnabled);
    is.Field("gravity-strength", &ZQUIParticle::gravity);
    is.Field("vortex", &ZQUIParticle::vortexEnabled);
    is.Field("vortex-strength", &ZQUIParticle::vortexStrength);
    is.Field("attractor", &ZQUIParticle::attractorEnabled);
    is.Field("attractor-target", &ZQUIParticle::attractorTarget);
    is.Field("attractor-lerp", &ZQUIParticle::attractorLerp);
    is.Field("attractor-type", &ZQUIParticle::attractorType);
    is.Field("noise", &ZQUIParticle::noiseEnabled);
    is.Field("noise-offset", &ZQUIParticle::noiseOffset);
    is.Field("noise-strength", &ZQUIParticle::noiseStrength);
    is.Field("noise-frequency", &ZQUIParticle::m_noiseFrequency);

    is.Field("sheet", &ZQUIParticle::textureSheetEnabled);
    is.Field("sheet-tiles", &ZQUIParticle::textureTile);
    is.Field("sheet-frame", &ZQUIParticle::textureSheetFrameOverTime);
    is.Field("sheet-start-frame", &ZQUIParticle::textureSheetStartFrame);
    is.Field("sheet-speeds", &ZQUIParticle::textureSheetFrameSpeedRange);
    is.Field("sheet-fps", &ZQUIParticle::textureSheetFPS);
    is.Field("sheet-cycles", &ZQUIParticle::textureSheetCycles);

    is.Field("trails", &ZQUIParticle::trailsEnabled);
    is.Field("trail-width", &ZQUIParticle::trailWidth);
    is.Field("trail-life", &ZQUIParticle::trailLifetime);
    // This field and the next go through their setters, so a template's values are limited too:
    // the step to at least 1, the ratio to between 0 and 1.
    is.Field("trail-step", &ZQUIParticle::MinimumVertexDistance, &ZQUIParticle::SetMinimumVertexDistance);
    is.Field("trail-ratio", &ZQUIParticle::TrailRatio, &ZQUIParticle::SetTrailRatio);
    is.Field("trail-color", &ZQUIParticle::trailColorOverTrail);
    is.Field("trail-color-over-life", &ZQUIParticle::trailColorOverLifetime);
    is.Field("trail-blend", &ZQUIParticle::trailMaterial);
    is.Field("trail-inherits-color", &ZQUIParticle::inheritParticleColor);
    is.Field("trail-dies", &ZQUIParticle::dieWithParticle);
}
REGISTER_COMPONENT(ZQUIParticle, "emitter");

// Reads a pair such as "0 to 5". If only the second number is unreadable, value.from has already
// been changed.
bool FieldValue<ZQUIParticleSpeedRange>::Read(std::string_view text, ZQUIParticleSpeedRange& value, const Node& root)
{
    const auto [from, to] = SplitRange(text);
    return FieldValue<float>::Read(from, value.from, root) && FieldValue<float>::Read(to, value.to, root);
}

std::string FieldValue<ZQUIParticleSpeedRange>::Write(const ZQUIParticleSpeedRange& value)
{
    return WriteNumber(value.from) + " to " + WriteNumber(value.to);
}

// ---- playing and stopping

void ZQUIParticle::Created()
{
    // Has to come first, because the play mode tested below is taken from the main emitter.
    JoinGroup();
    Clear();
    if (m_playMode == ZQUIParticlePlayMode::OnAwake) Play();
}

// With OnEnable, the group starts afresh each time a member is enabled: all members are stopped
// and cleared, then played together.
void ZQUIParticle::Enabled()
{
    JoinGroup();
    if (m_playMode != ZQUIParticlePlayMode::OnEnable) return;
    ForEachInGroup([](UIParticleEmitter& member) {
        // The cast holds because a group has members of one class only, and this class is final.
        auto& emitter = static_cast<ZQUIParticle&>(member);
        emitter.m_isRestarting = true; // this stop must not destroy what is about to play
        emitter.DoStop(Particles::Clear);
        emitter.m_isRestarting = false;
    });
    Play();
}

void ZQUIParticle::JoinGroup()
{
    if (FitsRect()) FitRect();
    // The main emitter's mode replaces the member's own, so that a group cannot start in parts.
    m_playMode = static_cast<ZQUIParticle&>(GetMain()).m_playMode;
    // Emission by distance measures from here. Without this, the way from the origin to the node
    // would count as movement.
    m_lastPosition = GetNode().Position().xy();
    // The field is in hundredths: the default of 1 becomes a frequency of 0.01.
    m_noise.frequency = m_noiseFrequency / 100;
}

void ZQUIParticle::DoPlay()
{
    // A full period is put in beforehand, 0.1 seconds at a rate of 10. It lies untouched during
    // the start delay, because EmitAtRate is not called until then.
    if (rateOverTime > 0) m_rateAccumulator = 1 / rateOverTime; // the first particle comes at once
    // Sets the playing and emitting flags, without which the steps below would do nothing.
    UIParticleEmitter::DoPlay();
    if (prewarm) Prewarm();
    // One step at once, so that bursts due at time 0 don't wait for the next Update. After
    // prewarming it counts as part of that, and nothing is drawn before the next shown step.
    Simulate(FrameTime(), prewarm ? StepKind::Prewarm : StepKind::Shown);
    // Comes last, since the callback may stop or destroy the emitter.
    m_onStart();
}

void ZQUIParticle::Prewarm()
{
    constexpr float Step = 0.01f;
    // Two cycles of 5 seconds make 1000 steps. An endless duration gives no finite number, and the
    // prewarming is left out.
    const float steps = std::floor(2 * duration / Step);
    if (!std::isfinite(steps)) return;
    // The counter is a double because a float stops growing by 1 at about 16.7 million, and the
    // loop would then never end. If the emitter runs out and stops on the way, the remaining steps
    // return early.
    for (double step = 0; step < steps; step++) Simulate(Step, StepKind::Prewarm);
}

void ZQUIParticle::DoStop(Particles particles)
{
    // The uniform spread by cycle and by distance begins anew with the next play; the base does
    // the same for its own counter.
    m_orderOverLife = m_orderOverDistance = 0;
    UIParticleEmitter::DoStop(particles);
    // Lets the next play report its first finished particle again.
    m_firstParticleFinished = false;
    if (destroyOnStop && !m_isRestarting) GetNode().Destroy();
    m_onStop();
}

void ZQUIParticle::DoClear()
{
    UIParticleEmitter::DoClear();
    m_playback = 0;
    // These particles go back without any finish callback: only those that expire are reported.
    for (auto& particle : m_particles) pool().Release(std::move(particle));
    m_particles.clear();
    // Uses the stored reference, as particleTrailRenderer() might make a new child just to clear
    // it. Once the emitter has stopped, no further step would empty the old mesh.
    if (m_particleTrailRenderer) m_particleTrailRenderer->Clear();
}

// ---- the step

void ZQUIParticle::Simulate(float deltaTime, StepKind kind)
{
    // Emission goes first, so new particles take part in this very step. While the emitter is
    // culled, the timers run on but the rates gather nothing: no flood follows when it reappears,
    // though a burst that fell due meanwhile fires then.
    if (isEmitting() && !IsCulled()) Emit(deltaTime);
    StopWhenFinished();
    // Asked only now, because emission can end and the group can be stopped in the line above.
    if (!isPlaying() || IsDestroyed()) return;

    // Measured from where the last particle by distance was made, not from the last step. It must
    // follow Emit, which moves that mark, or the same stretch would be counted twice. What Follow
    // moves below is seen in the next step.
    m_deltaPosition = GetNode().Position().xy() - m_lastPosition;
    if (emitterConstraintEnabled && emitterConstraintTransform) Follow(*emitterConstraintTransform);
    m_lastStep = kind;
    if (kind == StepKind::Shown) m_playback += deltaTime;
    m_time += deltaTime;
    m_loopTimer += deltaTime;
    m_burstTimer += deltaTime;
    StepParticles(deltaTime);
    RemoveExpired();
}

// Scrolled out of a list, an emitter makes nothing new.
bool ZQUIParticle::IsCulled() const
{
    const Rect box = GetNode().WorldBox();
    for (const Node* node = GetNode().Parent(); node; node = node->Parent())
    {
        const auto* mask = node->Get<RectMask>();
        // One enabled mask whose opening misses the node's box is enough. The box is the emitter's
        // own, so particles that have flown elsewhere play no part.
        if (mask && mask->IsEnabled() && !node->ToWorld().BoundsOf(mask->Opening()).Touches(box)) return true;
    }
    return false;
}

void ZQUIParticle::Emit(float deltaTime)
{
    if (rateOverTime > 0 && m_time > startDelay && IsBeforeCycleEnd())
        EmitAtRate(m_rateAccumulator, m_orderPerSec, rateOverTime, deltaTime);
    // The rate is for a whole cycle: 20 particles over a duration of 5 make 4 a second.
    if (rateOverLifetime > 0 && duration > 0 && m_time >= startDelay && IsBeforeCycleEnd())
        EmitAtRate(m_lifetimeAccumulator, m_orderOverLife, rateOverLifetime / duration, deltaTime);
    // A rate of 0.1 asks for a move of more than 10 units. At most one particle is made in a step,
    // however long the way was, and the measuring then starts again from the present position.
    if (rateOverDistance > 0 && m_deltaPosition.Length() > 1 / rateOverDistance)
    {
        GenerateParticle(SpreadAngle(static_cast<float>(++m_orderOverDistance), rateOverDistance * duration), 0);
        m_lastPosition = GetNode().Position().xy();
    }
    for (ZQUIParticleBurst& burst : m_bursts)
    {
        // The flag keeps a burst from firing in every later step, as its time stays in the past
        // until the timer is reset.
        if (burst.used || m_burstTimer < burst.time + startDelay) continue;
        burst.used = true;
        // A burst is spread over the shape by itself: four particles get 0, 90, 180 and 270
        // degrees when spreadLoop is 1.
        for (int order = 0; order < burst.count; order++)
            GenerateParticle(SpreadAngle(static_cast<float>(order), static_cast<float>(burst.count)), 0);
    }
    // After the rates and bursts, so that whatever was due in the last step of a cycle is still
    // emitted.
    if (AdvanceCycle()) m_orderOverLife = m_orderOverDistance = 0;
}

// What is left in the accumulator is the new particle's age, so that slow frames don't clump them.
void ZQUIParticle::EmitAtRate(float& accumulator, int& order, float perSecond, float deltaTime)
{
    // At 4 a second the period is 0.25. With 0.1 left over and a step of 0.5, the accumulator
    // holds 0.6: two particles are made, aged 0.35 and 0.1, and 0.1 is left for the next step.
    const float period = 1 / perSecond;
    accumulator += deltaTime;
    if (accumulator < period) return;
    // The step's own time is taken off the longest lifetime, because the new particles are still
    // stepped by it. The skipped ones count in the order, so the uniform spread goes on as if they
    // had been made.
    order += SkipExpired(accumulator, period, lifetime.Largest() - deltaTime);
    while (accumulator >= period)
    {
        accumulator -= period;
        GenerateParticle(SpreadAngle(static_cast<float>(++order), perSecond * duration), accumulator);
    }
}

void ZQUIParticle::GenerateParticle(float spreadAngle, float age)
{
    const auto randomSize = [this] {
        // Drawn in a statement of its own: C++ doesn't fix the order in which two arguments are
        // evaluated, so two draws in one call could change places.
        const float time = Random::visuals.Float();
        return startSize.EvaluateXY(time, Random::visuals.Float());
    };
    // One pose serves both the launch and the particle's setup, so the two agree on where the
    // emitter is.
    const Pose pose = CurrentPose();
    const Launch launch = LaunchAt(spreadAngle, pose);
    // Added at the end, which keeps the list ordered from oldest to newest; EmitAtRate makes the
    // older ones first for the same reason.
    m_particles.push_back(pool().Get());
    m_particles.back()->Initialize(*this,
                                   {.position = launch.position,
                                    .velocity = launch.velocity,
                                    .rotation = {0, 0, startRotation.Z().AtRandom()},
                                    .color = startColor.AtRandom(),
                                    .size = randomSize(),
                                    .lifetime = lifetime.AtRandom()},
                                   age, pose);
}

void ZQUIParticle::StepParticles(float deltaTime)
{
    // The pose, the attractor's area and the trail renderer are looked up once and shared by all
    // particles of the step.
    const ZQUIParticleData::Step step{*this, deltaTime, CurrentPose(), AttractorArea(), particleTrailRenderer()};
    // Done even when trails are switched off, so that the mesh of earlier steps doesn't stay
    // behind.
    if (m_particleTrailRenderer) m_particleTrailRenderer->Clear();
    if (step.trails)
    {
        std::size_t points = 0;
        // The points are counted before the particles move, to give the renderer its sizes ahead
        // of the loop that passes it along.
        for (const auto& particle : m_particles) points += particle->trailPoints().size();
        step.trails->material = trailMaterial;
        step.trails->PrepareMeshData(static_cast<int>(points), particleCount());
    }
    // Newest first, the same order in which Draw paints them.
    for (const auto& particle : std::views::reverse(m_particles)) particle->Simulate(step);
}

std::optional<Rect> ZQUIParticle::AttractorArea() const
{
    if (!attractorEnabled || !attractorTarget) return std::nullopt;
    const Node& target = *attractorTarget;
    // The centre is in the emitter's own space. If the target can't be mapped onto the canvas, its
    // plain world position is used.
    const Vec2 center = GetNode().ToLocal(SeenPositionOf(target).value_or(target.Position().xy()));
    // Only a target within a canvas lends its rectangle. Otherwise the area has no size, and all
    // particles are drawn to one point.
    const bool isSurface = attractorType == ZQUIParticleAttractorType::Surface && Canvas::Around(target);
    return Rect::FromCenter(center, isSurface ? target.SizeDelta() : Vec2{});
}

void ZQUIParticle::RemoveExpired()
{
    // An expired particle stays while its trail still has two points or more, unless
    // dieWithParticle is set. It counts in particleCount() until then, so the group doesn't stop
    // before the trail has gone. Released entries are left null and erased together afterwards,
    // which keeps the order of the others.
    for (auto& particle : m_particles)
        if (particle->IsExpired() && (dieWithParticle || particle->trailPoints().size() < 2))
            pool().Release(std::move(particle));
    ReportFinished(static_cast<int>(std::erase(m_particles, nullptr)));
}

// After the list is in order again, because a callback may change it.
void ZQUIParticle::ReportFinished(int count)
{
    // Noted before the callbacks, as one of them may start new particles.
    const bool areAllGone = m_particles.empty();
    for (; count > 0; count--)
    {
        // The flag is set before the callback runs. If the first three particles finish together
        // and none remain, the calls are: first, each, each, last, each.
        if (!std::exchange(m_firstParticleFinished, true)) m_onFirstParticleFinish();
        if (areAllGone && count == 1) m_onLastParticleFinish();
        m_onParticleFinish();
    }
}

ZQUIParticlePool& ZQUIParticle::pool()
{
    // Made at first use, when the rates have been set. The fraction of their sum is cut off, and
    // later changes of the rates don't reach the pool.
    if (!m_pool) m_pool.emplace(static_cast<int>(rateOverTime + rateOverLifetime + rateOverDistance));
    return *m_pool;
}

// ---- drawing

ZQUIParticleTrailRenderer* ZQUIParticle::particleTrailRenderer()
{
    // While the module is off, nothing is looked up or made, and StepParticles gets null as the
    // sign to skip the trails.
    if (!trailsEnabled) return nullptr;
    if (m_particleTrailRenderer) return m_particleTrailRenderer;

    // One that lies deeper belongs to another emitter of the group.
    for (const Node* child : GetNode().Children())
        if (auto* found = child->Get<ZQUIParticleTrailRenderer>()) return m_particleTrailRenderer = found;
    // The new child sits at the emitter's origin and takes over its layer.
    Node& trails = Node::New("Trails", &GetNode());
    trails.SetLayer(GetNode().GetLayer());
    trails.SetLocalPosition({});
    return m_particleTrailRenderer = &trails.Add<ZQUIParticleTrailRenderer>();
}

void ZQUIParticle::Draw(Drawing& drawing)
{
    // Prewarming steps leave nothing to see until a shown step has followed.
    if (m_particles.empty() || m_lastStep == StepKind::Prewarm) return;
    const Texture* texture = sprite ? sprite->GetTexture() : nullptr;
    // A sprite without a texture draws nothing; plain squares are only for an emitter that has no
    // sprite.
    if (sprite && !texture) return;

    Rect uv = sprite ? sprite->Uv() : Rect{};
    // Keeps the upper left tile: with 4 columns and 2 rows, a quarter of the width and half of the
    // height. Tile counts below 1 are taken as 1, which also prevents a division by zero.
    if (textureSheetEnabled)
        uv.max = uv.min + Vec2{uv.Width() / std::max(textureTile.x, 1.0f), uv.Height() / std::max(textureTile.y, 1.0f)};
    // An expired particle can still be in the list for the sake of its trail, but its own quad is
    // no longer drawn.
    for (const auto& particle : std::views::reverse(m_particles)) // older ones lie on top
        if (!particle->IsExpired()) DrawQuad(drawing, texture, uv, particle->points(), particle->GetColor());
}
