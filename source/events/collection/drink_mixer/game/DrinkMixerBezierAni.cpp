/*
 * Bends the two flights of a bottle by placing a control point near the target.
 */
#include "events/collection/drink_mixer/game/DrinkMixerBezierAni.h"

#include "engine/scene/ComponentClass.h"

REGISTER_COMPONENT(DrinkMixerBezierAni);
REGISTER_COMPONENT(DrinkMixerDumpBezierAni);

namespace
{
constexpr float Acceleration = 2, Aside = 0.5f;
}

void DrinkMixerBezierAni::SetTargetPosition(Vec2 targetPosition, float duration, float targetScale, bool isUp)
{
    // Set before the base call, so that a control point worked out during it has the right side.
    m_isUp = isUp;
    ZQNodeBezierAni::SetTargetPosition(targetPosition, Acceleration, duration, targetScale);
}

Vec2 DrinkMixerBezierAni::ControlPoint(Vec2 start, Vec2 target) const
{
    constexpr float Above = 1, Below = -0.5f;
    // On the side the bottle comes from: from x = 1 to (3, 2), it is (2.5, 3) going up and (2.5,
    // 1.5) going down.
    return target + Vec2{target.x > start.x ? -Aside : Aside, m_isUp ? Above : Below};
}

void DrinkMixerDumpBezierAni::SetTargetPosition(Vec2 targetPosition, float duration, float targetScale, bool needFlip)
{
    m_needFlip = needFlip;
    ZQNodeBezierAni::SetTargetPosition(targetPosition, Acceleration, duration, targetScale);
}

Vec2 DrinkMixerDumpBezierAni::ControlPoint(Vec2, Vec2 target) const
{
    constexpr float Height = 3;
    // The start doesn't matter here: a target at (0, 0) gives (0.5, 3) or (0.5, -3).
    return target + Vec2{Aside, m_needFlip ? Height : -Height};
}
