/*
 * Moves its node along a quadratic Bézier curve, then runs the callback and destroys the node.
 * SetTargetPosition fixes the curve and starts the flight, and Update advances it frame by frame.
 * A duration of 0 marks that no flight is running.
 */
#include "events/treasure/hunt/page/TreasureHuntItemBezierAni.h"

#include "engine/base/Random.h"
#include "engine/time/Clock.h"

REGISTER_COMPONENT(TreasureHuntItemBezierAni);

void TreasureHuntItemBezierAni::SetTargetPosition(Vec2 targetPosition, float duration)
{
    constexpr float Bend = 2;
    v_Duration = duration;
    m_Tick = 0;
    m_StartPos = GetNode().Position().xy();
    m_TargetPos = targetPosition;
    m_ControlPos = (m_StartPos + m_TargetPos) / 2;
    // The middle of the way is pushed 2 units to one side: from (0, 0) to (0, 4) the control point
    // is (-2, 2) or (2, 2).
    m_ControlPos.x += Random::visuals.Int(0, 100) > 50 ? -Bend : Bend;
}

Vec2 TreasureHuntItemBezierAni::CalculateBezierPoint(Vec2 from, Vec2 control, Vec2 to, float t)
{
    return from * (1 - t) * (1 - t) + control * 2 * (1 - t) * t + to * t * t;
}

void TreasureHuntItemBezierAni::Update()
{
    if (v_Duration <= 0) return;
    m_Tick += Clock::Delta();
    // With a power of 2, half the time covers a quarter of the way (0.5² = 0.25). The cap at 1
    // keeps a long frame from overshooting the target.
    const float way = std::pow(std::min(m_Tick / v_Duration, 1.0f), accelerationPower);
    GetNode().SetPosition(CalculateBezierPoint(m_StartPos, m_ControlPos, m_TargetPos, way));
    if (m_Tick < v_Duration) return;
    v_Duration = 0;
    std::exchange(m_OnCompletedCallback, {})();
    GetNode().Destroy();
}
