#pragma once

#include "engine/base/Action.h"
#include "ui/particles/Noise.h"
#include "ui/particles/UIParticleEmitter.h"
#include "ui/particles/ZQUIParticlePool.h"

enum class ZQUIParticlePlayMode { None, OnEnable, OnAwake };
constexpr std::string_view NamesOf(ZQUIParticlePlayMode) { return "none enable awake"; }

// With Surface, each particle flies to a point of its own in the target's rectangle.
enum class ZQUIParticleAttractorType { Pivot, Surface };
constexpr std::string_view NamesOf(ZQUIParticleAttractorType) { return "pivot surface"; }

// The speeds that a by-speed module maps to 0 and to 1.
struct ZQUIParticleSpeedRange
{
    float from = 0, to = 1;

    float PartAt(float speed) const { return ZQUIParticleExtensions::Remap(speed, from, to, 0, 1); }
};

template <>
struct FieldValue<ZQUIParticleSpeedRange> : PlainValue<ZQUIParticleSpeedRange>
{
    static constexpr std::string_view Expected = "two numbers joined by \"to\"";
    static bool Read(std::string_view text, ZQUIParticleSpeedRange& value, const Node&);
    static std::string Write(const ZQUIParticleSpeedRange& value);
};

// The UI's particle emitter, <emitter> in templates. Its particles sort, fade and are clipped like any other graphic.
class ZQUIParticle final : public UIParticleEmitter
{
public:
    static void Describe(Description<ZQUIParticle>& is);

    const Sprite* sprite = nullptr; // none: plain squares
    bool prewarm = false;           // starts as if it had played for two cycles
    bool destroyOnStop = false;
    float rateOverLifetime = 0; // particles a cycle
    float rateOverDistance = 0; // particles for each world unit that the emitter moves

    bool emitterConstraintEnabled = false; // the emitter follows that node
    Ref<Node> emitterConstraintTransform;

    // ---- by speed

    RangeGradient colorBySpeed;
    ZQUIParticleSeparatedMinMaxCurve sizeBySpeed{1}, rotationBySpeed{1};
    ZQUIParticleSpeedRange colorSpeedRange, sizeSpeedRange, rotationSpeedRange;
    bool alignToDirection = false;

    // ---- forces

    bool gravityEnabled = false;
    RangeCurve gravity = -9.81f;

    bool vortexEnabled = false;
    RangeCurve vortexStrength; // 1 is 100 degrees a second around the emitter

    bool attractorEnabled = false;
    Ref<Node> attractorTarget;
    RangeCurve attractorLerp{1, {{{0, 0}, {1, 1}}}}; // how far a particle is drawn from its path to the target
    ZQUIParticleAttractorType attractorType = ZQUIParticleAttractorType::Pivot;

    bool noiseEnabled = false;
    Vec2 noiseOffset;
    float noiseStrength = 1;
    const Noise& noise() const { return m_noise; }

    // ---- texture sheet: the sprite is cut into tiles. Only the upper left one is drawn; the rest is merely stored.

    bool textureSheetEnabled = false;
    Vec2 textureTile{1, 1}; // columns and rows
    RangeCurve textureSheetFrameOverTime, textureSheetStartFrame;
    ZQUIParticleSpeedRange textureSheetFrameSpeedRange;
    int textureSheetFPS = 25, textureSheetCycles = 1;

    // ---- trails

    bool trailsEnabled = false;
    RangeCurve trailWidth{0.5f, {{{0, 1}, {0.5f, 0}}}}; // of the particle's width; 0 is at the particle, 1 at the tail
    float trailLifetime = 0.6f;
    RangeGradient trailColorOverLifetime, trailColorOverTrail;
    Blend trailMaterial = Blend::Normal;
    bool inheritParticleColor = false, dieWithParticle = false;

    float MinimumVertexDistance() const { return m_minimumVertexDistance; }
    void SetMinimumVertexDistance(float distance) { m_minimumVertexDistance = std::max(distance, 1.0f); }
    float TrailRatio() const { return m_trailRatio; } // the share of particles that have one
    void SetTrailRatio(float ratio) { m_trailRatio = Clamp01(ratio); }
    // Found below, or made as the child "Trails". None while the module is off.
    ZQUIParticleTrailRenderer* particleTrailRenderer();

    // ---- callbacks; each may stop, restart or destroy the emitter

    void SetOnLastParticleFinish(Action<> callback) { m_onLastParticleFinish = std::move(callback); }

    // ---- state

    const std::vector<std::unique_ptr<ZQUIParticleData>>& particles() const { return m_particles; } // oldest first
    int particleCount() const override { return static_cast<int>(m_particles.size()); }

    void Created() override;
    void Enabled() override;
    void Update() override { Simulate(FrameTime(), StepKind::Shown); }
    void Draw(Drawing& drawing) override;

    // asleep
    void SetOnStart(Action<> callback) { m_onStart = std::move(callback); }
    void SetOnFirstParticleFinish(Action<> callback) { m_onFirstParticleFinish = std::move(callback); }
    void SetOnParticleFinish(Action<> callback) { m_onParticleFinish = std::move(callback); }
    void SetOnStop(Action<> callback) { m_onStop = std::move(callback); }
    float playback() const { return m_playback; }          // seconds played, without the prewarming
    Vec2 deltaPosition() const { return m_deltaPosition; } // moved since the last particle by distance
    ZQUIParticlePlayMode PlayMode() const { return m_playMode; }
    void SetPlayMode(ZQUIParticlePlayMode mode); // of the whole group

private:
    enum class StepKind { Shown, Prewarm };

    void DoPlay() override;
    void DoStop(Particles particles) override;
    void DoClear() override;
    void JoinGroup();
    void Prewarm();

    void Simulate(float deltaTime, StepKind kind);
    bool IsCulled() const;
    void Emit(float deltaTime);
    void EmitAtRate(float& accumulator, int& order, float perSecond, float deltaTime);
    void GenerateParticle(float spreadAngle, float age);
    void StepParticles(float deltaTime);
    std::optional<Rect> AttractorArea() const;
    void RemoveExpired();
    void ReportFinished(int count);
    ZQUIParticlePool& pool();

    ZQUIParticlePlayMode m_playMode = ZQUIParticlePlayMode::OnAwake;
    float m_noiseFrequency = 1, m_minimumVertexDistance = 10, m_trailRatio = 1;
    Noise m_noise;
    Action<> m_onStart, m_onFirstParticleFinish, m_onParticleFinish, m_onLastParticleFinish, m_onStop;

    std::vector<std::unique_ptr<ZQUIParticleData>> m_particles;
    std::optional<ZQUIParticlePool> m_pool;
    Ref<ZQUIParticleTrailRenderer> m_particleTrailRenderer;
    float m_playback = 0, m_lifetimeAccumulator = 0;
    int m_orderOverLife = 0, m_orderOverDistance = 0;
    Vec2 m_lastPosition, m_deltaPosition;
    bool m_firstParticleFinished = false;
    bool m_isRestarting = false;
    StepKind m_lastStep = StepKind::Shown;
};
