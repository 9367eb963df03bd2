/*
 * Animates a food for about 0.3 seconds by scaling and moving its node. Init sets the first pose
 * at once, Update advances m_Tick and poses again, and at 1 the node gets its plain scale and
 * position back before the component goes.
 */
#include "level/view/kitchen/ZQ_MonoFoodAni.h"

#include "engine/time/Clock.h"
#include "framework/math/ZQBezier.h"

#include <numbers>

void ZQ_MonoFoodAni::Init()
{
    m_Tick = 0;
    Pose();
}

void ZQ_MonoFoodAni::Update()
{
    constexpr float TimeSpeed = 3.33f; // 0.3 seconds in all
    m_Tick += Clock::Delta() * TimeSpeed;
    if (m_Tick < 1) return Pose();
    Restore();
    Destroy();
}

void ZQ_MonoFoodAni::Pose() const
{
    constexpr float Squash = 0.13f, HeightShare = 0.6f;
    constexpr float Drop = 0.1f, BaseBelowCenter = 0.75f; // the squash is about a point below the food

    const float wave = std::sin(std::numbers::pi_v<float> * ZQBezier::Bezier3(0, 1.8f, 1, m_Tick)) * Squash;
    const float height = 1 - HeightShare * wave;
    GetNode().SetScale(Vec2{1 + wave, height});
    // At the full wave of 0.13 the height is 0.922, so the node sinks by 0.75 * 0.078 = 0.0585 and
    // the base stays in place.
    GetNode().SetAt({0, ZQBezier::Bezier3(Drop, 0, 0, 2 * m_Tick) - BaseBelowCenter * (1 - height)});
}

void ZQ_MonoFoodAni::Restore() const
{
    GetNode().SetScale(1);
    GetNode().SetAt({});
}
