/*
 * Turns the status of a slot into an animator state. StateFor picks a name from those that
 * Describe loads, and UpdateAnimation plays it if it differs from the last one played. The
 * remembered name lets a caller repeat an unchanged status without restarting the animation.
 */
#include "level/view/kitchen/ZQ_MonoDevice_EntityAnimation.h"

void ZQ_MonoDevice_EntityAnimation::Describe(Description<ZQ_MonoDevice_EntityAnimation>& is)
{
    is.Field("idle", &ZQ_MonoDevice_EntityAnimation::m_AniIdle);
    is.Field("cooking", &ZQ_MonoDevice_EntityAnimation::m_AniStart);
    is.Field("cooked", &ZQ_MonoDevice_EntityAnimation::m_AniCooded);
    is.Field("burning", &ZQ_MonoDevice_EntityAnimation::m_AniStart2);
    is.Field("burnt", &ZQ_MonoDevice_EntityAnimation::m_AniCooded2);
    is.Field("ready", &ZQ_MonoDevice_EntityAnimation::m_AniReayTrans);
}
REGISTER_COMPONENT(ZQ_MonoDevice_EntityAnimation);

std::string_view ZQ_MonoDevice_EntityAnimation::StateFor(ZQ_DeviceTool_Status status) const
{
    using Status = ZQ_DeviceTool_Status;
    switch (status)
    {
    case Status::Idle: return m_AniIdle;
    case Status::Cooking1: return m_AniStart;
    // Both statuses share one state, so passing from one to the other does not restart it.
    case Status::Cooking1_DonePre:
    case Status::Cooking1_Done: return m_AniCooded;
    case Status::Cooking2: return m_AniStart2;
    case Status::Cooking2_Done: return m_AniCooded2;
    case Status::Ready: return m_AniReayTrans;
    default: return {};
    }
}

void ZQ_MonoDevice_EntityAnimation::UpdateAnimation(ZQ_DeviceTool_Status status)
{
    const std::string_view state = StateFor(status);
    Animator* animator = GetNode().Get<Animator>();
    if (!animator || state.empty() || state == _CurrentAniStateName) return;
    // Stored only after an animator was found, so a call without one leaves the state still to be
    // played.
    _CurrentAniStateName = state;
    animator->Play(state);
}
