#include "level/view/kitchen/ZQ_FoodAni.h"

#include "engine/animation/Animator.h"

REGISTER_COMPONENT(ZQ_FoodAni);

void ZQ_FoodAni::SetAnimationDuration(float milliseconds) const
{
    Animator* animator = GetNode().Get<Animator>();
    const float length = animator ? animator->CurrentState().length : 0;
    if (milliseconds <= 0 || length <= 0) return;
    constexpr float TwoFrames = 33; // a little late, rather than standing still before the food is done
    constexpr float SlowestSpeed = 0.01f;
    animator->SetSpeed(std::max(SlowestSpeed, length * 1000 / (milliseconds + TwoFrames)));
}
