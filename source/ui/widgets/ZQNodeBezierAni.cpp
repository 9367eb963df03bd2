/*
 * Moves and scales a node along a curve with one control point. SetTargetPosition records the
 * start and the goal; each Update then turns the elapsed time into one share of the way, which
 * drives both position and scale.
 */
#include "ui/widgets/ZQNodeBezierAni.h"

#include "engine/scene/ComponentClass.h"
#include "engine/time/Clock.h"
#include "framework/math/ZQBezier.h"

REGISTER_COMPONENT(ZQNodeBezierAni);

void ZQNodeBezierAni::SetTargetPosition(Vec2 targetPosition, float acceleration, float duration, float targetScale)
{
    m_Tick = 0;
    m_Duration = duration;
    m_accelerationPower = acceleration;
    m_StartPos = GetNode().Position().xy();
    m_TargetPos = targetPosition;
    m_StartScale = GetNode().Scale().x;
    m_TargetScale = targetScale;
}

Vec2 ZQNodeBezierAni::CalculateBezierPoint(Vec2 start, Vec2 control, Vec2 end, float t)
{
    return {ZQBezier::Bezier3(start.x, control.x, end.x, t), ZQBezier::Bezier3(start.y, control.y, end.y, t)};
}

Vec2 ZQNodeBezierAni::ControlPoint(Vec2, Vec2 target) const
{
    // A target at (2, 1) gets its control point at (2.5, 4).
    constexpr Vec2 AboveTarget{0.5f, 3};
    return target + AboveTarget;
}

void ZQNodeBezierAni::Update()
{
    m_Tick += Clock::Delta();
    // Tested before the division below, so a duration of 0 lands at once.
    const bool hasLanded = m_Tick >= m_Duration;
    // With a power of 2, half the time covers a quarter of the way.
    const float way = hasLanded ? 1 : Clamp01(std::pow(m_Tick / m_Duration, m_accelerationPower));
    GetNode().SetPosition(CalculateBezierPoint(m_StartPos, ControlPoint(m_StartPos, m_TargetPos), m_TargetPos, way));
    GetNode().SetScale(Lerp(m_StartScale, m_TargetScale, way));
    if (!hasLanded) return;
    Destroy(); // first, so that the callback can start another flight
    m_OnCompletedCallback();
}
