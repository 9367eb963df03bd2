/*
 * Gives emitters of one class their shared playback: Play, Stop and Clear may be called on any
 * member, and each goes through the main emitter to the whole group, running the virtual DoPlay,
 * DoStop or DoClear of every member. A subclass advances the three timers itself and calls
 * AdvanceCycle after it has emitted, which ends the emission or begins the next loop. A RunOut
 * stop only ends the emission; StopWhenFinished turns it into a clearing stop once no particles
 * are left. The rest finds an emitter's pose, maps nodes outside the UI onto the canvas, and draws
 * one particle's quad.
 */
#include "ui/particles/UIParticleEmitter.h"

#include "engine/drawing/Drawing.h"
#include "engine/time/Clock.h"
#include "engine/ui/Canvas.h"

void UIParticleEmitter::Describe(Description<UIParticleEmitter>& is)
{
    using Emitter = UIParticleEmitter;
    is.Also<Graphic>();
    is.Field("space", &Emitter::space);
    is.Field("time-scale", &Emitter::timeScale);
    is.Field("delay", &Emitter::startDelay);
    is.Field("duration", &Emitter::duration);
    is.Field("loop", &Emitter::loop);
    is.Field("rate", &Emitter::rateOverTime);
    is.Field("bursts", &Emitter::m_bursts);
    is.Field("blend", &Emitter::material);

    is.Field("shape", &Emitter::shape);
    is.Field("spread", &Emitter::spreadType);
    is.Field("spread-loop", &Emitter::spreadLoop);
    is.Field("fit", &Emitter::m_fitRect);
    is.Field("radius", &Emitter::circleRadius);
    is.Field("width", &Emitter::rectWidth);
    is.Field("height", &Emitter::rectHeight);
    is.Field("length", &Emitter::lineLength);
    is.Field("angle", &Emitter::directionAngle);
    is.Field("surface", &Emitter::emitOnSurface);
    is.Field("thickness", &Emitter::emitterThickness);

    is.Field("life", &Emitter::lifetime);
    is.Field("start-size", &Emitter::startSize);
    is.Field("start-rotation", &Emitter::startRotation);
    is.Field("start-color", &Emitter::startColor);
    is.Field("start-speed", &Emitter::startSpeed);
    is.Field("color-over-life", &Emitter::colorOverLifetime);
    is.Field("size-over-life", &Emitter::sizeOverLifetime);
    is.Field("rotation-over-life", &Emitter::rotationOverLifetime);
    is.Field("speed-over-life", &Emitter::speedOverLifetime);
    is.Field("velocity", &Emitter::velocityEnabled);
    is.Field("velocity-space", &Emitter::velocitySpace);
    is.Field("velocity-over-life", &Emitter::velocityOverLifetime);
}

// Reads the form that Write makes, such as "0.5: 3" for three particles after half a second.
// Anything but two parts fails. When only the count is unreadable, value.time has already been
// changed.
bool FieldValue<ZQUIParticleBurst>::Read(std::string_view text, ZQUIParticleBurst& value, const Node& root)
{
    const std::vector<std::string_view> words = SplitList(text, ':');
    return words.size() == 2 && FieldValue<float>::Read(words[0], value.time, root) &&
           FieldValue<int>::Read(words[1], value.count, root);
}

// The used flag is left out, because it is the state of a running cycle and not a setting.
std::string FieldValue<ZQUIParticleBurst>::Write(const ZQUIParticleBurst& value)
{
    return WriteNumber(value.time) + ": " + std::to_string(value.count);
}

// ---- the group

UIParticleEmitter& UIParticleEmitter::GetMain()
{
    const Node* parent = GetNode().Parent();
    auto* above = parent ? parent->Get<UIParticleEmitter>() : nullptr;
    // Climbs one parent at a time. A parent without an emitter, or with one of another class, ends
    // the climb: with A over B over C, all of one class, C gets A.
    return IsSameClass(above) ? above->GetMain() : *this;
}

std::vector<Ref<UIParticleEmitter>> UIParticleEmitter::GetChildren() const
{
    std::vector<Ref<UIParticleEmitter>> children;
    for (UIParticleEmitter* emitter : GetNode().AllBelow<UIParticleEmitter>())
        if (emitter != this && IsSameClass(emitter)) children.emplace_back(emitter);
    return children;
}

void UIParticleEmitter::ForEachInGroup(const std::function<void(UIParticleEmitter&)>& operation)
{
    // The members are collected before the first operation runs, since an operation may call back
    // into user code or destroy nodes. The references are therefore tested again just before use.
    std::vector<Ref<UIParticleEmitter>> group = GetMain().GetChildren();
    // The main emitter comes last, after everything below it.
    group.emplace_back(&GetMain());
    for (const Ref<UIParticleEmitter>& member : group)
        if (member) operation(*member);
}

void UIParticleEmitter::Play() { ForEachInGroup(&UIParticleEmitter::DoPlay); }
void UIParticleEmitter::Clear() { ForEachInGroup(&UIParticleEmitter::DoClear); }

void UIParticleEmitter::Stop(Particles particles)
{
    ForEachInGroup([particles](UIParticleEmitter& member) { member.DoStop(particles); });
}

void UIParticleEmitter::DoPlay()
{
    m_time = m_burstTimer = 0;
    RearmBursts();
    m_emitting = m_playing = true;
    m_stopped = m_paused = false;
}

void UIParticleEmitter::DoStop(Particles particles)
{
    // The next play begins its uniform spread at the first place again.
    m_orderPerSec = 0;
    m_emitting = false;
    RearmBursts();
    // With RunOut, m_playing stays set, so that living particles can go on until StopWhenFinished
    // ends the matter. A paused emitter does not wait for them and is cleared at once.
    if (particles == Particles::RunOut && !m_paused) return;
    m_playing = m_paused = false;
    m_stopped = true;
    // Virtual, so a subclass drops its particles here too.
    DoClear();
}

// The playing and emitting flags stay as they are: an emitter cleared while it plays goes through
// its start delay and its bursts again.
void UIParticleEmitter::DoClear()
{
    m_time = m_burstTimer = 0;
    RearmBursts();
}

bool UIParticleEmitter::CanStop() const { return !IsAnyBusyBelow(GetNode()); }

// Looks through nodes that have no emitter, down to any depth. An inactive node is skipped with
// all that lies below it. The given node itself is not examined.
bool UIParticleEmitter::IsAnyBusyBelow(const Node& node) const
{
    return std::ranges::any_of(node.Children(), [this](const Node* child) {
        if (!child->IsActiveSelf()) return false;
        const auto* emitter = child->Get<UIParticleEmitter>();
        return (IsSameClass(emitter) && (emitter->m_emitting || emitter->particleCount() > 0)) ||
               IsAnyBusyBelow(*child);
    });
}

void UIParticleEmitter::StopWhenFinished()
{
    // Only the main emitter gets past this test, and only when the emitters below it are idle as
    // well, because the stop clears the entire group.
    if (m_playing && !m_emitting && particleCount() == 0 && isMain() && CanStop()) Stop(Particles::Clear);
}

// ---- the cycle

void UIParticleEmitter::RemoveBurst(int index)
{
    if (index >= 0 && index < std::ssize(m_bursts)) m_bursts.erase(m_bursts.begin() + index);
}

void UIParticleEmitter::RearmBursts()
{
    for (ZQUIParticleBurst& burst : m_bursts) burst.used = false;
}

float UIParticleEmitter::FrameTime() const
{
    return timeScale == ZQUIParticleTimeScale::Normal ? Clock::Delta() : Clock::UnscaledDelta();
}

// Without a loop, this only ends the emission once m_time reaches the delay plus the duration.
// With one, the loop timer starts again after that same span, 6 seconds for a duration of 5 and a
// delay of 1. The caller resets its own order counters when it gets true.
bool UIParticleEmitter::AdvanceCycle()
{
    if (!IsBeforeCycleEnd()) m_emitting = false;
    if (!loop) return false;
    if (m_burstTimer >= duration)
    {
        m_burstTimer = 0;
        RearmBursts();
    }
    if (m_loopTimer < duration + startDelay) return false;
    m_loopTimer = 0;
    m_orderPerSec = 0;
    return true;
}

// With a period of 0.25, 10 seconds accumulated and 2 seconds useful, 2.25 are kept and 31
// particles skipped. The caller then makes the remaining nine, aged from 2 down to 0. A negative
// oldestUseful counts as zero, which still leaves one period and so one particle.
int UIParticleEmitter::SkipExpired(float& accumulator, float period, float oldestUseful) const
{
    const double kept = std::max(oldestUseful, 0.0f) + period; // the period is the youngest's
    const double skipped = std::floor((accumulator - kept) / period);
    if (skipped < 1) return 0;
    // Takes off the full number, even where the returned count is capped.
    accumulator = static_cast<float>(accumulator - skipped * period);
    constexpr double MostCounted = 1e6; // the count only turns the uniform spread; it must not overflow
    return static_cast<int>(std::min(skipped, MostCounted));
}

// ---- the place

UIParticleEmitter::Pose UIParticleEmitter::CurrentPose() const
{
    Pose pose{GetNode().Position().xy(), 0, GetNode().ToWorld().Inverse()};
    // Adds up the turns of the node and of all its parents: 15 degrees here in a parent turned by
    // 30 give 45.
    for (const Node* node = &GetNode(); node; node = node->Parent()) pose.angle += node->Rotation().z;
    return pose;
}

// A target inside a canvas already has a usable position. For another one, its place in the main
// camera's view is carried over to the outermost canvas. Without such a canvas or a main camera
// there is no answer.
std::optional<Vec2> UIParticleEmitter::SeenPositionOf(const Node& target) const
{
    if (Canvas::Around(target)) return target.Position().xy();

    const Node* screen = nullptr; // the outermost canvas, which fills the view
    // The loop goes on after a hit, so the last canvas found is the outermost.
    for (const Node* node = &GetNode(); node; node = node->Parent())
        if (node->Get<Canvas>()) screen = node;
    const Camera* camera = Camera::Main();
    if (!screen || !camera) return std::nullopt;
    // The viewport runs from 0 to 1, so its centre is taken off first: 0.75 across a canvas 800
    // wide becomes 200 to the right of the centre.
    const Vec2 fromCenter = camera->ToViewport(target.Position().xy()) - Vec2{0.5f, 0.5f};
    return screen->ToWorld().Apply(fromCenter * screen->Size());
}

void UIParticleEmitter::Follow(const Node& target)
{
    // Without a position the emitter stays where it is.
    if (const std::optional<Vec2> position = SeenPositionOf(target)) GetNode().SetPosition(*position);
}

void UIParticleEmitter::DrawQuad(Drawing& drawing, const Texture* texture, const Rect& uv,
                                 const ParticleMath::Corners& corners, Color color) const
{
    // Two triangles that share the diagonal from corner 0 to corner 2.
    static constexpr int Indices[] = {0, 2, 1, 0, 3, 2};
    const PaintColor paint(color);
    // The corners are in the node's own space. Corner 0 gets the upper right of the texture, and
    // the others follow by way of the upper left, the lower left and the lower right; another
    // order of corners would turn or mirror the picture.
    const Vertex vertices[] = {{corners[0], paint, {uv.max.x, uv.min.y}},
                               {corners[1], paint, uv.min},
                               {corners[2], paint, {uv.min.x, uv.max.y}},
                               {corners[3], paint, uv.max}};
    drawing.Triangles(texture, GetNode().ToWorld(), vertices, Indices, material);
}
