/*
 * Completes the waits stored under a clip's name when its end event arrives.
 */
#include "framework/scene/ZQAnimatorEventTriggerScript.h"

void ZQAnimatorEventTriggerScript::Describe(Description<ZQAnimatorEventTriggerScript>& is)
{
    is.Called(EventFunction, &ZQAnimatorEventTriggerScript::OnAnimationEventTriggerScript);
}
REGISTER_COMPONENT(ZQAnimatorEventTriggerScript);

void ZQAnimatorEventTriggerScript::OnAnimationEventTriggerScript(const std::string& clipName)
{
    // Taken out before the callback runs, so that a wait started there gets a new entry for the
    // next end.
    const auto ended = m_pending.extract(clipName);
    EventDelegate();
    if (ended) ended.mapped().Set(true);
}
