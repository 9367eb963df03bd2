#pragma once

#include "engine/time/Task.h"
#include "ui/widgets/ZQNodeBezierAni.h"

// The flight of a bottle between the table and a slot.
class DrinkMixerBezierAni final : public ZQNodeBezierAni
{
public:
    void SetTargetPosition(Vec2 targetPosition, float duration, float targetScale, bool isUp);

private:
    Vec2 ControlPoint(Vec2 start, Vec2 target) const override;
    bool m_isUp = false;
};

// The flight of a bottle from a slot to the container into which it is poured.
class DrinkMixerDumpBezierAni final : public ZQNodeBezierAni
{
public:
    void SetTargetPosition(Vec2 targetPosition, float duration, float targetScale, bool needFlip);

private:
    Vec2 ControlPoint(Vec2 start, Vec2 target) const override;
    bool m_needFlip = false;
};

// Sets a node on such a flight, and completes when it has landed.
template <class Flight>
Completion<bool> Fly(Node& node, Vec2 target, float duration, float scale, bool flag)
{
    const Completion<bool> landed;
    Flight& flight = node.Add<Flight>();
    flight.SetTargetPosition(target, duration, scale, flag);
    flight.SeCompletedCallback([landed] { landed.Set(true); });
    return landed;
}
