/*
 * Fits an animation clip to a cooking time by changing the animator's speed, and holds it still
 * while the level is paused.
 */
#include "level/view/kitchen/ZQ_FoodAni.h"

#include "engine/animation/Animator.h"
#include "level/engine/run/ZQ_FightManager.h"

REGISTER_COMPONENT(ZQ_FoodAni);

void StretchClip(const Node& node, float milliseconds)
{
    constexpr float SlowestSpeed = 0.01f;
    Animator* animator = node.Get<Animator>();
    const float length = animator ? animator->CurrentState().length : 0;
    // A clip of 0.5 s that must last 2000 ms gets speed 0.25. Callers must pass a duration above
    // zero.
    if (length > 0) animator->SetSpeed(std::max(SlowestSpeed, length * 1000 / milliseconds));
}

void ZQ_FoodAni::SetAnimationDuration(float milliseconds)
{
    constexpr float TwoFrames = 33; // better a little late than standing still before the food is done
    const Animator* animator = GetNode().Get<Animator>();
    if (!WithAni || !animator || milliseconds <= 0) return;
    StretchClip(GetNode(), milliseconds + TwoFrames);
    // Update sets the animator's speed anew each time, so the stretched speed must be kept here to
    // survive.
    m_speed = animator->Speed();
}

void ZQ_FoodAni::Update()
{
    if (Animator* animator = GetNode().Get<Animator>()) animator->SetSpeed(TheLevel().IsPause() ? 0 : m_speed);
}
