/*
 * Runs a flying icon: OnFlyToPosition stores the callback and what to do with the node at the end,
 * and Update acts on both once the flight reports its arrival. The prop kind can instead rise and
 * fade by a tween.
 */
#include "popups/currency/flights/ZQIconAni.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/base/Random.h"
#include "engine/ui/Image.h"

void ZQIconAni::Describe(Description<ZQIconAni>& is)
{
    is.Field("animator", &ZQIconAni::m_Animator);
    is.Field("animation", &ZQIconAni::m_AnimationName);
    is.Field("speed", &ZQIconAni::Speed);
}
REGISTER_COMPONENT(ZQIconAni);
REGISTER_COMPONENT(ZQCoinAni);
REGISTER_COMPONENT(ZQDiamondAni);
REGISTER_COMPONENT(ZQDailyTaskScoreAni);
REGISTER_COMPONENT(ZQStarAni);
REGISTER_COMPONENT(ZQKeyAni);
REGISTER_COMPONENT(ZQPropsAni);

// From a random frame, so that the icons of one burst don't spin in step.
void ZQIconAni::Started()
{
    if (m_Animator) m_Animator->Play(m_AnimationName, Random::visuals.Float());
}

void ZQIconAni::OnFlyToPosition(Vec2 targetPosition, Vec2 controlPosition, float delaySeconds,
                                Action<ZQIconAni&> complete, OnFinish onFinish)
{
    // One control point serves as both inner points of the cubic curve.
    m_flight.Start(GetNode(), controlPosition, controlPosition, targetPosition, delaySeconds);
    m_CompletedCallback = std::move(complete);
    m_onFinish = onFinish;
}

void ZQIconAni::Update()
{
    if (!m_flight.Advance(GetNode(), Speed)) return;
    // Read before the callback, which may start another flight or destroy the node. Afterwards no
    // member is touched, and the reference is null if the node is already gone.
    const Ref<Node> finished = m_onFinish == OnFinish::Destroy ? &GetNode() : nullptr;
    m_CompletedCallback(*this);
    if (finished) finished->Destroy();
}

void ZQPropsAni::UpdatePropsImage(const Sprite* sprite)
{
    if (auto* image = GetNode().Get<Image>(); image && sprite) image->SetSprite(sprite);
}

// Takes 0.6 seconds: 0.3 to rise by half a unit, then 0.3 to fade.
void ZQPropsAni::ShowCollectionAnimation()
{
    constexpr Vec2 Rise{0, 0.5f};
    constexpr float RiseSeconds = 0.3f, FadeSeconds = 0.3f;
    Tween(*this)
        .Then(MoveBy(GetNode(), Rise), RiseSeconds, Ease::InQuad)
        .Then(FadeTo(GetNode(), 0), FadeSeconds)
        .OnEnd([this] { GetNode().Destroy(); });
}
