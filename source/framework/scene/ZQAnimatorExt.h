#pragma once

#include "engine/animation/Animator.h"
#include "framework/scene/ZQAnimatorEventTrigger.h"

// Plays a movement and goes on at its end. If another one takes its place before, its end comes when it is played again.
namespace ZQAnimatorExt
{
// Calls `complete` once. An animator keeps one such call: the next Play replaces it.
void Play(Animator& animator, const std::string& animationName, Action<> complete);
// Forgets the call, if it is for this movement.
void ClearAnimationEvent(Animator& animator, std::string_view animationName);

// From its beginning; the node is shown for it. False at once when there is no such movement.
Task<bool> PlayAsync(Animator& animator, std::string animationName);
// The same, but goes on as soon as the movement sets this off.
Task<bool> PlayAsync(Animator& animator, std::string animationName, ZQAnimatorEventTrigger& trigger,
                     ZQAnimatorEventTriggerEnum trigerFuncEnum);

// For what plays already, or will.
Task<bool> ThenAsyncCompleted(Animator& animator, std::string animationName);
Task<bool> ThenAsync(ZQAnimatorEventTrigger& trigger, ZQAnimatorEventTriggerEnum trigerFuncEnum);
} // namespace ZQAnimatorExt
