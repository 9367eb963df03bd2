/*
 * Starts animator states and waits for their end in two ways. Play and ThenAsyncCompleted put an
 * event at the end of the clip and let a component on the animator's node report it, while
 * WhilePlaying and PlayUntilSeen leave the clip alone and look at the current state once a frame.
 * The PlayAsync forms start the state and then hand over to the matching Then form.
 */
#include "framework/scene/ZQAnimatorExt.h"

#include "engine/scene/Node.h"
#include "framework/scene/ZQAnimatorEventReceiver.h"
#include "framework/scene/ZQAnimatorEventTriggerScript.h"

namespace
{
bool IsPlaying(const Animator& animator, std::string_view animationName)
{
    const Animator::StateInfo current = animator.CurrentState();
    return current.name == animationName && current.normalizedTime < 1;
}

// Activates the node first. False when there is no such state.
bool PlayFromStart(Animator& animator, const std::string& animationName)
{
    if (!animator.HasState(animationName)) return false;
    animator.GetNode().SetActive(true);
    animator.Play(animationName, 0);
    return true;
}
} // namespace

namespace ZQAnimatorExt
{
void Play(Animator& animator, const std::string& animationName, Action<> complete)
{
    // Bound before playing, so that the end event is in place when the state starts.
    ZQAnimatorEventReceiver::BindAnimationCompletedEvent(animator, animationName, std::move(complete));
    animator.Play(animationName);
}

void ClearAnimationEvent(Animator& animator, std::string_view animationName)
{
    if (Clip* clip = animator.GetClip(animationName)) clip->events.clear();
}

void RemoveAnimationEvent(Clip& clip, std::string_view functionName)
{
    std::erase_if(clip.events, [functionName](const ClipEvent& event) { return event.function == functionName; });
}

Task<bool> PlayAsync(Animator& animator, std::string animationName)
{
    if (!PlayFromStart(animator, animationName)) co_return false;
    co_return co_await ThenAsyncCompleted(animator, animationName);
}

Task<bool> PlayAsync(Animator& animator, std::string animationName, ZQAnimatorEventTrigger& trigger,
                     ZQAnimatorEventTriggerEnum trigerFuncEnum)
{
    // The trigger is checked first, so a wrong enum value neither activates the node nor starts
    // the state.
    if (!trigger.EventOf(trigerFuncEnum) || !PlayFromStart(animator, animationName)) co_return false;
    co_return co_await ThenAsync(animator, trigger, trigerFuncEnum);
}

Task<bool> ThenAsyncCompleted(Animator& animator, std::string animationName)
{
    Clip* clip = animator.GetClip(animationName);
    if (!clip) co_return false;
    const Animator::StateInfo current = animator.CurrentState();
    // Without this, a state that has already ended would wait for an event that is past.
    if (current.name == animationName && current.normalizedTime >= 1) co_return true;

    using Script = ZQAnimatorEventTriggerScript;
    // The clip keeps its events between calls, so the earlier end event goes first, or each call
    // would add one more. Events with other function names stay.
    RemoveAnimationEvent(*clip, Script::EventFunction);
    clip->events.push_back({clip->length, std::string(Script::EventFunction), clip->name});
    co_return co_await animator.GetNode().GetOrAdd<Script>().NextEndOf(animationName);
}

// As the first parameter, the animator owns the task, which ends with it.
Task<bool> ThenAsync(Animator&, ZQAnimatorEventTrigger& trigger, ZQAnimatorEventTriggerEnum trigerFuncEnum)
{
    Action<>* event = trigger.EventOf(trigerFuncEnum);
    if (!event) co_return false;
    // The callback sets a copy of this completion. It replaces the one the trigger held, so a
    // trigger serves one wait at a time.
    const Completion<bool> called;
    *event = [called] { called.Set(true); };
    co_return co_await called;
}

// Takes a Ref, because the animator may be destroyed between two frames; the loop tests it before
// each use.
Task<> WhilePlaying(Ref<Animator> animator, std::string animationName)
{
    while (animator && animator->IsActive() && IsPlaying(*animator, animationName)) co_await NextFrame();
}

// While the animator is inactive the loop just waits, whatever the state. Once it is active, the
// loop ends when the current state has another name or has reached its end.
Task<> PlayUntilSeen(Animator& animator, std::string animationName)
{
    animator.Play(animationName, 0);
    while (!animator.IsActive() || IsPlaying(animator, animationName)) co_await NextFrame();
}
} // namespace ZQAnimatorExt
