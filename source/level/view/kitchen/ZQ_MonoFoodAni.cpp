#include "level/view/kitchen/ZQ_MonoFoodAni.h"

#include "engine/time/Clock.h"
#include "framework/math/ZQBezier.h"

void ZQ_MonoFoodAni::Update()
{
    constexpr float TimeSpeed = 3.33f; // 0.3 seconds in all
    constexpr float Squash = 0.13f, Flatter = 0.6f;
    constexpr float Drop = 0.1f, BelowMiddle = 0.4f; // where its foot stands, which doesn't move

    const float wave = std::sin(3.14159265f * ZQBezier::Bezier3(0, 1.8f, 1, m_Tick)) * Squash;
    const float height = 1 - Flatter * wave;
    Node& node = GetNode();
    node.SetScale(Vec2{1 + wave, height});
    node.SetAt({0, ZQBezier::Bezier3(Drop, 0, 0, 2 * m_Tick) - BelowMiddle * (1 - height)});

    const bool isOver = m_Tick >= 1;
    m_Tick += Clock::Delta() * TimeSpeed;
    if (isOver) Destroy();
}
