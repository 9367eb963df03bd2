#include "presentation/sorting/ZQ2DSortEntity.h"

#include "engine/ui/Canvas.h"

void ZQ2DSortEntity::Describe(Description<ZQ2DSortEntity>& is)
{
    is.Field("foot", &ZQ2DSortEntity::SortType);
    is.Field("point", &ZQ2DSortEntity::m_Point1);
    is.Field("point2", &ZQ2DSortEntity::m_Point2);
    is.Field("bounds", &ZQ2DSortEntity::m_BoundsRect);
}
REGISTER_COMPONENT(ZQ2DSortEntity);

namespace
{
using Footprint = ZQ2DSortEntity::Footprint;

enum class Side { Behind, InFront, Both };

Side SideOf(Vec2 point, const Footprint& line)
{
    const auto& [left, right] = std::minmax(line.point1, line.point2, [](Vec2 a, Vec2 b) { return a.x < b.x; });
    if (point.y > std::max(left.y, right.y)) return Side::Behind;
    if (point.y < std::min(left.y, right.y)) return Side::InFront;
    const float slope = left.x == right.x ? 0 : (right.y - left.y) / (right.x - left.x);
    return left.y + (point.x - left.x) * slope <= point.y ? Side::Behind : Side::InFront;
}

Side SideOf(const Footprint& line, const Footprint& other)
{
    const Side one = SideOf(line.point1, other), two = SideOf(line.point2, other);
    return one == two ? one : Side::Both;
}

bool IsLineBehind(const Footprint& line, const Footprint& other)
{
    const Side side = SideOf(line, other), otherSide = SideOf(other, line);
    if (side == otherSide) return other.CenterY() <= line.CenterY(); // they cross, or each hides the other
    return side == Side::Behind || otherSide == Side::InFront;
}
} // namespace

bool Footprint::IsBehindByLine(const Footprint& other) const
{
    if (isLine && other.isLine) return IsLineBehind(*this, other);
    if (other.isLine) return SideOf(point1, other) == Side::Behind;
    return SideOf(other.point1, *this) == Side::InFront;
}

// ---- in the scene

void ZQ2DSortEntity::Created() { m_SpriteRenderer = GetNode().Get<SpriteRenderer>(); }

Footprint ZQ2DSortEntity::GetFootprint() const
{
    constexpr float Nowhere = 1e9f;
    const Vec2 place = GetNode().Position().xy();
    Footprint foot{{{Nowhere, Nowhere}, {-Nowhere, -Nowhere}}, place + m_Point1, place + m_Point2};
    foot.isLine = SortType == ZQ2DSortEntity_Type::TwoPoints;
    if (!m_BoundsRect.IsEmpty())
        foot.bounds = {place + m_BoundsRect.min, place + m_BoundsRect.max};
    else if (m_SpriteRenderer)
        foot.bounds = m_SpriteRenderer->WorldBounds();
    return foot;
}

void ZQ2DSortEntity::SetOrder(int order)
{
    if (!std::exchange(m_hasLookedBelow, true)) LookBelow();
    for (const Ref<SpriteRenderer>& picture : m_pictures)
        if (picture) picture->order = order;
    for (const Ref<Canvas>& canvas : m_canvases)
        if (canvas) canvas->SetOrder(order);
}

// What lies on the ground, like shadows, is in another sorting layer and stays there.
void ZQ2DSortEntity::LookBelow()
{
    m_pictures.clear();
    m_canvases.clear();
    const SortingLayer layer = m_SpriteRenderer ? m_SpriteRenderer->sortingLayer : SortingLayer::Scene;
    for (SpriteRenderer* picture : GetNode().AllBelow<SpriteRenderer>(Node::Which::All))
        if (picture->sortingLayer == layer) m_pictures.emplace_back(picture);
    for (Canvas* canvas : GetNode().AllBelow<Canvas>(Node::Which::All))
        if (canvas->GetSortingLayer() == layer) m_canvases.emplace_back(canvas);
}
