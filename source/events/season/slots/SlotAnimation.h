#pragma once

#include "framework/scene/ZQAnimatorExt.h"

// Decoration slots and their clean masks move by one state, which a trigger of the same name starts.
inline constexpr const char* ANI_ID_ANIMATION = "animation";

// Completes in any case: at once without an animator or the state.
inline Task<> PlaySlotTransition(Ref<Animator> animator)
{
    if (!animator || !animator->HasState(ANI_ID_ANIMATION)) co_return;
    animator->SetTrigger(ANI_ID_ANIMATION);
    co_await ZQAnimatorExt::WhilePlaying(animator, ANI_ID_ANIMATION);
}
