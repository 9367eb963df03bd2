/*
 * Moves a thrown food from start to end, driven by the elapsed time. Init may be called again to
 * start another flight; until the first call, Update does nothing.
 */
#include "level/view/scripted/ZQ_VisualFoodFly.h"

#include "engine/scene/Node.h"
#include "engine/time/Clock.h"
#include "framework/math/ZQMath.h"

#include <numbers>

REGISTER_COMPONENT(ZQ_VisualFoodFly);

void ZQ_VisualFoodFly::Init(const Arc& arc, Action<> completed)
{
    m_arc = arc;
    m_completed = std::move(completed);
    m_timeElapsed = 0;
    m_enableUpdate = true;
    GetNode().SetPosition(arc.startPoint);
}

void ZQ_VisualFoodFly::Update()
{
    if (!m_enableUpdate) return;
    if (m_timeElapsed >= m_arc.duration)
    {
        // The script puts the food there in the next frame, and until then this one is seen.
        if (!m_completed) return GetNode().Destroy();
        // The callback is taken out before it runs, so it runs once, and one that calls Init again
        // keeps its new callback.
        return std::exchange(m_completed, {})();
    }
    m_timeElapsed += Clock::Delta();
    const float smooth = ZQMath::SmoothStep(0, m_arc.duration, m_timeElapsed);
    // The lift is zero at both ends and greatest halfway: with the defaults, after 1 of 2 seconds
    // smooth is 0.5, the sine is 1 and the food is 1 above the straight line.
    const Vec2 lift{0, m_arc.height * std::sin(std::numbers::pi_v<float> * smooth)};
    GetNode().SetPosition(Lerp(m_arc.startPoint, m_arc.endPoint, smooth) + lift);
}
