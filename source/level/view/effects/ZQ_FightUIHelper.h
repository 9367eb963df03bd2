#pragma once

#include "engine/scene/Node.h"

namespace ZQ_FightUIHelper
{
// The local scale at which a picture below `uiParent` is as large on screen as the same picture on `worldObject`.
inline float CalculateUIScale(const Node& worldObject, const Node& uiParent)
{
    constexpr float PixelsPerUnit = 100;
    const Vec2 size = worldObject.WorldScale();
    const float parent = uiParent.WorldScale().x;
    return parent > 0 ? std::max(size.x, size.y) / PixelsPerUnit / parent : 1;
}
} // namespace ZQ_FightUIHelper
