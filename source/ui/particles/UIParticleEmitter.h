#pragma once

#include "engine/assets/Sprite.h"
#include "engine/drawing/Painter.h"
#include "engine/ui/Graphic.h"
#include "ui/particles/ParticleMath.h"
#include "ui/particles/RangeCurve.h"
#include "ui/particles/RangeGradient.h"

#include <optional>

enum class ZQUIParticleEmitterShape { Point, Circle, Rectangle, Line, Directional };
constexpr std::string_view NamesOf(ZQUIParticleEmitterShape) { return "point circle rectangle line directional"; }

// Uniform places the particles around the shape in the order of their emission.
enum class ZQUIParticleSpreadType { Random, Uniform };
constexpr std::string_view NamesOf(ZQUIParticleSpreadType) { return "random uniform"; }

// In world space, particles stay where they are when the emitter moves or turns.
enum class ZQUIParticleSimulation { Local, World };
constexpr std::string_view NamesOf(ZQUIParticleSimulation) { return "local world"; }

enum class ZQUIParticleTimeScale { Unscaled, Normal };
constexpr std::string_view NamesOf(ZQUIParticleTimeScale) { return "unscaled normal"; }

struct ZQUIParticleBurst
{
    float time = 0; // seconds after the start delay
    int count = 1;
    bool used = false; // has fired in this cycle
};

template <>
struct FieldValue<ZQUIParticleBurst> : PlainValue<ZQUIParticleBurst>
{
    static constexpr std::string_view Expected = "seconds: count";
    static bool Read(std::string_view text, ZQUIParticleBurst& value, const Node&);
    static std::string Write(const ZQUIParticleBurst& value);
};

// What ZQUIParticle and ZQ_UIParticleRenderer have in common: the shape, the start values, the cycle with its bursts,
// and the group. Emitters of one class that are nested directly form a group, which plays and stops as one.
class UIParticleEmitter : public Graphic
{
public:
    static void Describe(Description<UIParticleEmitter>& is);

    // ---- playback

    ZQUIParticleSimulation space = ZQUIParticleSimulation::Local;
    ZQUIParticleTimeScale timeScale = ZQUIParticleTimeScale::Normal;
    float startDelay = 0, duration = 5;
    bool loop = true;
    float rateOverTime = 10; // particles a second
    Blend material = Blend::Normal;

    // ---- shape

    ZQUIParticleEmitterShape shape = ZQUIParticleEmitterShape::Circle;
    ZQUIParticleSpreadType spreadType = ZQUIParticleSpreadType::Random;
    float spreadLoop = 1; // turns around the shape in a cycle, for the uniform spread
    float circleRadius = 50, rectWidth = 100, rectHeight = 100, lineLength = 100;
    float directionAngle = 45; // the opening of the directional cone
    bool emitOnSurface = true; // else from a band inside the outline
    float emitterThickness = 0;

    bool FitsRect() const { return m_fitRect; }
    void FitRect(); // gives the shape the size of the node
    // Where a ray from the centre leaves a rectangle.
    static Vec2 GetPointOnRect(float radians, float width, float height);

    // ---- a particle at its start, and over its life

    ZQUIParticleSeparatedMinMaxCurve startSize{50}, startRotation;
    RangeGradient startColor;
    RangeCurve lifetime = 1, startSpeed = 1;

    RangeGradient colorOverLifetime;
    ZQUIParticleSeparatedMinMaxCurve sizeOverLifetime{1};
    ZQUIParticleSeparatedMinMaxCurve rotationOverLifetime; // constant: the whole turn; a curve: the angle at each age
    RangeCurve speedOverLifetime = 1;

    bool velocityEnabled = false;
    ZQUIParticleSimulation velocitySpace = ZQUIParticleSimulation::Local;
    ZQUIParticleSeparatedMinMaxCurve velocityOverLifetime{0, /*isSeparated=*/true};

    // ---- the whole group, whichever member is asked

    enum class Particles { RunOut, Clear };
    void Play();
    void Stop(Particles particles = Particles::RunOut);
    void Clear();

    UIParticleEmitter& GetMain();
    bool isMain() { return &GetMain() == this; }
    std::vector<Ref<UIParticleEmitter>> GetChildren() const;
    bool CanStop() const; // no emitter below is emitting or has particles

    // ---- state

    bool isEmitting() const { return m_emitting; }
    bool isPlaying() const { return m_playing; }
    bool isPaused() const { return m_paused; }
    float time() const { return m_time; }
    virtual int particleCount() const = 0;

    // Where the emitter is during a step.
    struct Pose
    {
        Vec2 position;   // in the world
        float angle = 0; // likewise
        Affine toLocal;
    };

    void RectResized() override;

    // asleep
    // A burst's index outside the list does nothing.
    void AddBurst(float time, int count) { m_bursts.push_back({time, count}); }
    void SetBurst(int index, float time, int count);
    void RemoveBurst(int index);
    bool isStopped() const { return m_stopped; }
    void Pause();

protected:
    UIParticleEmitter() { m_catchesTouches = false; }

    // The group's operations on one member.
    virtual void DoPlay();
    virtual void DoStop(Particles particles);
    virtual void DoClear();
    void ForEachInGroup(const std::function<void(UIParticleEmitter&)>& operation);
    // The main emitter stops its group once everything has run out.
    void StopWhenFinished();

    float FrameTime() const;
    Pose CurrentPose() const;
    // The place of any node, in this canvas's world. Nodes outside the UI are seen by another camera.
    std::optional<Vec2> SeenPositionOf(const Node& target) const;
    void Follow(const Node& target);

    bool IsBeforeCycleEnd() const { return loop || m_time < duration + startDelay; }
    // Ends the emission, or starts the next loop: then it returns true.
    bool AdvanceCycle();
    void RearmBursts();
    // Takes from a rate's accumulator the particles that a long frame would make only to expire at once, and counts
    // them. The youngest is always left, so that those who wait for the last particle hear of it.
    int SkipExpired(float& accumulator, float period, float oldestUseful) const;
    float SpreadAngle(float order, float perCycle) const
    {
        return perCycle > 0 ? 360 * order / perCycle * spreadLoop : 0;
    }

    struct Launch
    {
        Vec2 position, velocity;
    };
    Launch LaunchAt(float spreadAngle, const Pose& pose, Vec2 offset = {}) const;
    // `uv` as in Sprite: from the upper left.
    void DrawQuad(Drawing& drawing, const Texture* texture, const Rect& uv, const ParticleMath::Corners& corners,
                  Color color) const;

    std::vector<ZQUIParticleBurst> m_bursts;
    float m_time = 0, m_loopTimer = 0, m_burstTimer = 0;
    float m_rateAccumulator = 0;
    int m_orderPerSec = 0;

private:
    bool IsSameClass(const UIParticleEmitter* other) const { return other && typeid(*other) == typeid(*this); }
    bool IsAnyBusyBelow(const Node& node) const;
    Vec2 PointOfShape(float spreadAngle, Vec2 offset) const;
    Vec2 PointOfCircle(float spreadAngle, Vec2 offset) const;
    Vec2 PointOfRectangle(float spreadAngle, Vec2 offset) const;
    Vec2 DirectionFrom(Vec2 point, float spreadAngle, float emitterAngle) const;
    float AcrossSpread(float spreadAngle, float width) const;

    bool m_fitRect = true;
    bool m_emitting = false, m_playing = false, m_stopped = false, m_paused = false;
};
