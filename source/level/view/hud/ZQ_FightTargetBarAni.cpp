/*
 * Binds the clip's named events to their handlers and starts the closing clip.
 */
#include "level/view/hud/ZQ_FightTargetBarAni.h"

#include "engine/animation/Animator.h"

void ZQ_FightTargetBarAni::Describe(Description<ZQ_FightTargetBarAni>& is)
{
    is.Called("OnEnableCloseButtonEvent", &ZQ_FightTargetBarAni::OnEnableCloseButtonEvent);
    is.Called("OnAnimationInCompleted", &ZQ_FightTargetBarAni::OnAnimationInCompleted);
    is.Called("OnAnimationOutCompleted", &ZQ_FightTargetBarAni::OnAnimationOutCompleted);
}
REGISTER_COMPONENT(ZQ_FightTargetBarAni);

void ZQ_FightTargetBarAni::Out()
{
    // A call made too early stops at m_EnableBtn and leaves m_AniOut false, so a later one still
    // works.
    if (m_EnableBtn && !std::exchange(m_AniOut, true)) GetNode().GetOrAdd<Animator>().Play("TargetBar_out", 0);
}
