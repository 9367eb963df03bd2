#include "level/view/kitchen/ZQ_FoodAni.h"

#include "engine/animation/Animator.h"

REGISTER_COMPONENT(ZQ_FoodAni);

void StretchClip(const Node& node, float milliseconds)
{
    constexpr float SlowestSpeed = 0.01f;
    Animator* animator = node.Get<Animator>();
    const float length = animator ? animator->CurrentState().length : 0;
    if (length > 0) animator->SetSpeed(std::max(SlowestSpeed, length * 1000 / milliseconds));
}

void ZQ_FoodAni::SetAnimationDuration(float milliseconds) const
{
    constexpr float TwoFrames = 33; // better a little late than standing still before the food is done
    if (WithAni && milliseconds > 0) StretchClip(GetNode(), milliseconds + TwoFrames);
}
