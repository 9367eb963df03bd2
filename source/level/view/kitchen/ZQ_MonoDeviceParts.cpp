/*
 * Registers the marker components of a device's look and describes the fields they read from it.
 * Most only mark a node for the slot view to find and switch; the cooking part also restarts its
 * clip and fits it to the cooking time.
 */
#include "level/view/kitchen/ZQ_MonoDeviceParts.h"

#include "framework/scene/ZQAnimatorExt.h"
#include "level/view/kitchen/ZQ_FoodAni.h"

REGISTER_COMPONENT(ZQ_MonoDevice_Status_Idle);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_Cooking);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_Cooking2);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_Cooking2Done);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_FoodReady);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_MoveFood);
REGISTER_COMPONENT(ZQ_MonoDevice_ShowFood);
REGISTER_COMPONENT(ZQ_MonoDevice_HideNoFood);
REGISTER_COMPONENT(ZQ_MonoDevice_ShowNoFood);
REGISTER_COMPONENT(ZQ_MonoDevice_HideFood);
REGISTER_COMPONENT(ZQ_MonoDevice_Storage);
REGISTER_COMPONENT(ZQ_MonoDevice_CookingProgressbar);
REGISTER_COMPONENT(ZQ_MonoDeviceToolLock);

void ZQ_MonoDevice_Status_Cooking::Describe(Description<ZQ_MonoDevice_Status_Cooking>& is)
{
    is.Field("animated", &ZQ_MonoDevice_Status_Cooking::WithAni);
}

void ZQ_MonoDevice_Status_Cooking::Init() const
{
    Animator* animator = GetNode().Get<Animator>();
    if (!animator) return;
    // Undoes the stretching of an earlier cooking, so SetAnimationDuration must come after this.
    animator->SetSpeed(1);
    // Playing the current state from 0 rewinds it, whatever its name is. An empty name leaves
    // nothing to play.
    if (const std::string state = animator->CurrentState().name; !state.empty()) animator->Play(state, 0);
}

void ZQ_MonoDevice_Status_Cooking::SetAnimationDuration(float milliseconds) const
{
    constexpr float FourFrames = 66; // the part stays for a few frames after the food is done
    // Cooking for 2000 ms stretches the clip to 2066 ms, so a clip of 1 s runs at about 0.48 of
    // its speed.
    if (WithAni && milliseconds > 0) StretchClip(GetNode(), milliseconds + FourFrames);
}

void ZQ_MonoDevice_Status_MoveFood::Describe(Description<ZQ_MonoDevice_Status_MoveFood>& is)
{
    is.Field("state", &ZQ_MonoDevice_Status_MoveFood::AniName);
}

void ZQ_MonoDevice_CookingProgressbar::Describe(Description<ZQ_MonoDevice_CookingProgressbar>& is)
{
    is.Field("type", &ZQ_MonoDevice_CookingProgressbar::PType);
}

void ZQ_MonoDeviceToolLock::Describe(Description<ZQ_MonoDeviceToolLock>& is)
{
    // Compared for equality with the built level, so a lock without this field keeps 0 and shows
    // only in a look built for level 0.
    is.Field("only-level", &ZQ_MonoDeviceToolLock::m_ShowLvEq);
}
