#pragma once

#include "ui/particles/UIParticleEmitter.h"
#include "ui/particles/ZQ_UIParticle.h"

// In another order than ZQUIParticlePlayMode.
enum class ZQ_UIParticle_PlayMode { OnAwake, OnEnable, None };
constexpr std::string_view NamesOf(ZQ_UIParticle_PlayMode) { return "awake enable none"; }

// The plainer UI emitter, <simple-emitter> in templates: no forces, trails or callbacks. Unlike ZQUIParticle's, its
// Play emits nothing by itself, and its group shares the root's clock.
class ZQ_UIParticleRenderer final : public UIParticleEmitter
{
public:
    static void Describe(Description<ZQ_UIParticleRenderer>& is);

    ZQ_UIParticleRenderer() { rateOverTime = 50; }

    const Sprite* texture = nullptr; // none: plain squares

    const std::vector<ZQ_UIParticle>& particles() const { return m_particles; } // oldest first
    int particleCount() const override { return static_cast<int>(m_particles.size()); }

    void Created() override;
    void Enabled() override;
    void Update() override;
    void LateUpdate() override;
    void Draw(Drawing& drawing) override;

    // asleep
    void SetFollowTarget(Node* target) { m_EmitterConstraintTransform = target; }
    ZQ_UIParticle_PlayMode PlayMode() const { return m_playMode; }
    void SetPlayMode(ZQ_UIParticle_PlayMode mode); // of the whole group

private:
    void DoClear() override;
    void Emit(float deltaTime);
    void GenerateParticle(float spreadAngle);

    ZQ_UIParticle_PlayMode m_playMode = ZQ_UIParticle_PlayMode::OnAwake;
    Vec2 m_offset; // of the shape
    Ref<Node> m_EmitterConstraintTransform;
    std::vector<ZQ_UIParticle> m_particles;
};
