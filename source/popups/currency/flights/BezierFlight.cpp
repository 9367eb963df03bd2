/*
 * Advances a node along a cubic curve, one step per call of Advance. Start must come first; it
 * sets the points and resets the time, but leaves a scale target from an earlier ScaleTo in force.
 */
#include "popups/currency/flights/BezierFlight.h"

#include "engine/time/Clock.h"
#include "framework/math/ZQBezier.h"

void BezierFlight::Start(const Node& node, Vec2 control1, Vec2 control2, Vec2 end, float delaySeconds)
{
    m_start = node.Position().xy();
    m_control1 = control1;
    m_control2 = control2;
    m_end = end;
    m_delay = delaySeconds;
    m_time = 0;
    m_isRunning = true;
}

void BezierFlight::ScaleTo(const Node& node, float scale)
{
    m_startScale = node.Scale().x;
    m_targetScale = scale;
}

bool BezierFlight::Advance(Node& node, float speed)
{
    if (!m_isRunning) return false;
    if (m_delay > 0)
    {
        m_delay -= Clock::Delta();
        return false;
    }
    // The exchange returns the old true and clears the flag, so later calls stop at the first
    // check.
    if (m_time >= 1) return std::exchange(m_isRunning, false);

    m_time = Clamp01(m_time + Clock::Delta() * speed);
    // Halfway in time the curve parameter is only 0.5 * 0.5 * 0.5 = 0.125.
    const float way = m_time * m_time * m_time;
    node.SetPosition(ZQBezier::BezierCurve(m_start, m_control1, m_control2, m_end, way));
    node.SetDepth(0);
    if (m_targetScale) node.SetScale(Lerp(m_startScale, *m_targetScale, m_scaling == Scaling::WithTime ? m_time : way));
    return false;
}
