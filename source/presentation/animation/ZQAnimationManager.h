#pragma once

#include "engine/animation/Animator.h"

enum class ZQAnimatorEvent { BEGIN = 1, END = 2 };
using OnAnimationEventListener = Action<const Animator::StateInfo&, ZQAnimatorEvent>;

// Reports the begin and the end of each state of an animator to one listener. END comes once per visit: when the first
// cycle completes, or when the state is left earlier. To await a single end, use ZQAnimatorExt.
namespace ZQAnimationManager
{
void SetAnimationLisitener(Animator& animator, OnAnimationEventListener listener); // replaces the last one
void RemoveAnimationLisitener(Animator& animator);
void DispatchAnimationEvent(const Animator& animator, const Animator::StateInfo& stateInfo, ZQAnimatorEvent eventType);

// asleep
std::string GetAnimatorUniqueId(const Animator& animator);
Clip* GetAnimationClip(const Animator* animator, std::string_view animationClipName); // null if there is none
} // namespace ZQAnimationManager

// Holds the listener of the animator on its node, so that the listener dies with the node. ZQAnimationManager adds it.
class ZQAnimatorState final : public Component
{
public:
    OnAnimationEventListener listener;
};
