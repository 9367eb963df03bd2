/*
 * Routes an animator's state changes to the one listener held by the ZQAnimatorState on its node.
 * The hook in the animator doesn't hold the listener but looks it up for each event, so replacing
 * it takes effect at the next one.
 */
#include "presentation/animation/ZQAnimationManager.h"

#include "engine/scene/Node.h"

REGISTER_COMPONENT(ZQAnimatorState);

void ZQAnimationManager::SetAnimationLisitener(Animator& animator, OnAnimationEventListener listener)
{
    animator.GetNode().GetOrAdd<ZQAnimatorState>().listener = std::move(listener);
    animator.onState = [&animator](const Animator::StateInfo& state, Animator::Moment moment) {
        const bool begins = moment == Animator::Moment::Begins;
        DispatchAnimationEvent(animator, state, begins ? ZQAnimatorEvent::BEGIN : ZQAnimatorEvent::END);
    };
}

void ZQAnimationManager::RemoveAnimationLisitener(Animator& animator)
{
    // Only the listener is emptied; the component and the animator's hook stay.
    if (auto* state = animator.GetNode().Get<ZQAnimatorState>()) state->listener = nullptr;
}

void ZQAnimationManager::DispatchAnimationEvent(const Animator& animator, const Animator::StateInfo& stateInfo,
                                                ZQAnimatorEvent eventType)
{
    if (const auto* state = animator.GetNode().Get<ZQAnimatorState>()) state->listener(stateInfo, eventType);
}
