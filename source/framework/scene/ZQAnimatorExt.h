#pragma once

#include "engine/animation/Animator.h"
#include "framework/scene/ZQAnimatorEventTrigger.h"

// Plays an animator state and continues when its clip ends, by placing an event at the end of the clip. Clips are shared
// by all instances of a template, so every edit of their events applies to all of them. A state that is interrupted
// doesn't complete until it is played again.
namespace ZQAnimatorExt
{
// Calls `complete` once; the next Play on this animator replaces it. Removes the clip's own events: use PlayAsync for a
// clip that has any.
void Play(Animator& animator, const std::string& animationName, Action<> complete);

void RemoveAnimationEvent(Clip& clip, std::string_view functionName);

// Activates the node and plays the state from its start. False at once when there is no such clip. A clip with a key
// "now" plays as a copy without the event, so play that one yourself, and wait with WhilePlaying.
Task<bool> PlayAsync(Animator& animator, std::string animationName);
// The same, but completes when the clip calls the chosen trigger. False at once when that isn't one of the three.
Task<bool> PlayAsync(Animator& animator, std::string animationName, ZQAnimatorEventTrigger& trigger,
                     ZQAnimatorEventTriggerEnum trigerFuncEnum);

// The same two waits without playing anything. A state that has already ended completes at once.
Task<bool> ThenAsyncCompleted(Animator& animator, std::string animationName);
Task<bool> ThenAsync(Animator& animator, ZQAnimatorEventTrigger& trigger, ZQAnimatorEventTriggerEnum trigerFuncEnum);

// Waits while that state runs. It always completes: also when the state is missing or interrupted, or its node goes.
Task<> WhilePlaying(Ref<Animator> animator, std::string animationName);

// For an animator with a default state. When a dialog hides its node meanwhile, it returns to that, and the end that PlayAsync waits
// for never comes. This one goes on once the node is back.
Task<> PlayUntilSeen(Animator& animator, std::string animationName);

// asleep
void ClearAnimationEvent(Animator& animator, std::string_view animationName); // all events of the clip
} // namespace ZQAnimatorExt
