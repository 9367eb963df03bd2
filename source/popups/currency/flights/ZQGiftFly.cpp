/*
 * Drives a gift from its start to its destruction. Update moves it each frame, arrival starts
 * Open, and Open destroys the node after the animation. The caller's callback hangs on that
 * destruction and not on the landing, because a separate coroutine polls the reference to the
 * gift.
 */
#include "popups/currency/flights/ZQGiftFly.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

void ZQGiftFly::Describe(Description<ZQGiftFly>& is)
{
    is.Field("animator", &ZQGiftFly::m_Animator);
    is.Field("animation", &ZQGiftFly::m_AnimationName);
}
REGISTER_COMPONENT(ZQGiftFly);

// No member, so that it outlives the gift.
static Task<> CallWhenGone(Ref<ZQGiftFly> gift, Action<> complete)
{
    while (gift) co_await NextFrame();
    complete();
}

void ZQGiftFly::OnFlyToPosition(Vec2 targetPosition, Vec2 controlPosition1, Vec2 controlPosition2, float delaySeconds,
                                Action<> complete, float speed)
{
    m_flight.Start(GetNode(), controlPosition1, controlPosition2, targetPosition, delaySeconds);
    Speed = speed;
    m_completion.End(); // of an earlier flight
    m_completion = CallWhenGone(this, std::move(complete));
}

void ZQGiftFly::Update()
{
    // Advance reports the arrival once, so Open runs once per flight.
    if (m_flight.Advance(GetNode(), Speed)) Open();
}

Task<> ZQGiftFly::Open()
{
    // Without an animator the gift vanishes on landing, with no sound.
    if (m_Animator)
    {
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::GiftBoxFlyOpen);
        m_Animator->Play(m_AnimationName, 0);
        co_await m_Animator->Ended(m_AnimationName);
    }
    GetNode().Destroy();
}
