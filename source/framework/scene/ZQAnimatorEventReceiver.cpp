/*
 * Runs a callback at the end of a clip by giving the clip a single event at its full length.
 * Binding stores the callback and the awaited name and sets Enable; the event then reaches
 * OnAnimationEventTriggered through the name registered in Describe. A node's receiver holds one
 * callback, so a later binding replaces an earlier one.
 */
#include "framework/scene/ZQAnimatorEventReceiver.h"

void ZQAnimatorEventReceiver::Describe(Description<ZQAnimatorEventReceiver>& is)
{
    is.Called(EventFunction, &ZQAnimatorEventReceiver::OnAnimationEventTriggered);
}
REGISTER_COMPONENT(ZQAnimatorEventReceiver);

void ZQAnimatorEventReceiver::BindAnimationCompletedEvent(Animator& animator, std::string_view animationName,
                                                          Action<> complete)
{
    auto& receiver = animator.GetNode().GetOrAdd<ZQAnimatorEventReceiver>();
    receiver.SetAnimationCompletedEvent(animator, animationName, std::move(complete));
}

void ZQAnimatorEventReceiver::SetAnimationCompletedEvent(Animator& animator, std::string_view animationName,
                                                         Action<> complete)
{
    EventDelegate = std::move(complete);
    Enable = true;
    m_clipName = animationName;
    if (Clip* clip = animator.GetClip(animationName))
        clip->events = {{clip->length, std::string(EventFunction), clip->name}};
    else
        TriggerNextFrame(m_clipName); // a missing clip must not leave its screen waiting for ever
}

void ZQAnimatorEventReceiver::OnAnimationEventTriggered(const std::string& clipName)
{
    // An empty name passes as the end of whichever clip is awaited.
    if (!clipName.empty() && clipName != m_clipName) return;
    // Disarmed first, because the callback may play the next clip.
    if (std::exchange(Enable, false)) EventDelegate();
}

Task<> ZQAnimatorEventReceiver::TriggerNextFrame(std::string clipName)
{
    // Another clip may be bound by the next frame; the name passed on lets the check drop this
    // late call.
    co_await NextFrame();
    OnAnimationEventTriggered(clipName);
}
