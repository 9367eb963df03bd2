#pragma once

#include "engine/animation/Animator.h"

enum class ZQAnimatorEvent { BEGIN = 1, END = 2 };
using OnAnimationEventListener = Action<const Animator::StateInfo&, ZQAnimatorEvent>;

// Tells a screen when each movement of an animator begins and when it ends, be it gone through or left before. Who only
// waits for one end uses ZQAnimatorExt.
namespace ZQAnimationManager
{
// An animator has one listener: a new one takes the place of the last.
inline void SetAnimationLisitener(Animator& animator, OnAnimationEventListener listener)
{
    animator.onState = [listener = std::move(listener)](const Animator::StateInfo& state, Animator::Moment moment) {
        listener(state, moment == Animator::Moment::Begins ? ZQAnimatorEvent::BEGIN : ZQAnimatorEvent::END);
    };
}
inline void RemoveAnimationLisitener(Animator& animator) { animator.onState = nullptr; }
} // namespace ZQAnimationManager
