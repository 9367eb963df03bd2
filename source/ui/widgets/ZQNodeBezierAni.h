#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Node.h"

// Flies its node in an arc that drops onto a target, and scales it on the way. It removes itself on landing. Set the
// target in the frame in which you add it. A subclass can fly another arc.
class ZQNodeBezierAni : public Component
{
public:
    // The target is in the world. The way covered is the share of the time to the power of `acceleration`.
    void SetTargetPosition(Vec2 targetPosition, float acceleration, float duration, float targetScale);
    void SeCompletedCallback(Action<> callback) { m_OnCompletedCallback = std::move(callback); }
    static Vec2 CalculateBezierPoint(Vec2 start, Vec2 control, Vec2 end, float t);

    void Update() override;

protected:
    virtual Vec2 ControlPoint(Vec2 start, Vec2 target) const;

private:
    Action<> m_OnCompletedCallback;
    float m_Tick = 0, m_Duration = 0, m_accelerationPower = 2;
    Vec2 m_StartPos, m_TargetPos;
    float m_StartScale = 1, m_TargetScale = 1;
};
