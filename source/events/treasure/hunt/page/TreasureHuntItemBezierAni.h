#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

// Flies its node along a curve to a target, faster and faster, and destroys it there.
class TreasureHuntItemBezierAni final : public Component
{
public:
    float accelerationPower = 2;

    void SetTargetPosition(Vec2 targetPosition, float duration); // from where it is
    void SeCompletedCallback(Action<> callback) { m_OnCompletedCallback = std::move(callback); }
    static Vec2 CalculateBezierPoint(Vec2 from, Vec2 control, Vec2 to, float t);

    void Update() override;

private:
    Action<> m_OnCompletedCallback;
    float m_Tick = 0, v_Duration = 0;
    Vec2 m_StartPos, m_ControlPos, m_TargetPos;
};
