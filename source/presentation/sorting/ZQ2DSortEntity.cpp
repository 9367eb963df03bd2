/*
 * Computes where an entity stands on the ground, decides which of two entities is drawn behind the
 * other, and writes the resulting order to its sprites and canvases. A comparison works on
 * footprints, which GetFootprint builds from the node's position and then caches; movement within
 * a pass therefore goes unseen until SetUpdateStart drops the cache. A greater y means further
 * back. SetOrder reaches the parts through lists that are gathered on demand and renewed after the
 * children change.
 */
#include "presentation/sorting/ZQ2DSortEntity.h"

#include "engine/ui/Canvas.h"
#include "framework/core/Singletons.h"

void ZQ2DSortEntity::Describe(Description<ZQ2DSortEntity>& is)
{
    is.Field("foot", &ZQ2DSortEntity::SortType);
    is.Field("point", &ZQ2DSortEntity::m_Point1);
    is.Field("point2", &ZQ2DSortEntity::m_Point2);
    // Goes through the accessors because an empty box also has to switch UseCustomBounds off.
    is.Field("bounds", &ZQ2DSortEntity::CustomBox, &ZQ2DSortEntity::SetCustomBox);
}
REGISTER_COMPONENT(ZQ2DSortEntity);

// ---- comparing

namespace
{
using Footprint = ZQ2DSortEntity::Footprint;

struct EntityChanges
{
    unsigned count = 0;
};

// Where something lies relative to a segment. Both is for a segment whose ends lie on different
// sides; a point never gets it.
enum class Side { Behind, InFront, Both };

// A vertical segment has no slope, and counts as level with its first point.
Side SideOf(Vec2 point, const Footprint& line)
{
    const Vec2 a = line.point1, b = line.point2;
    if (point.y > std::max(a.y, b.y)) return Side::Behind;
    if (point.y < std::min(a.y, b.y)) return Side::InFront;
    const float slope = a.x == b.x ? 0 : (b.y - a.y) / (b.x - a.x);
    // Compares with the height of the line at the point's x. For a segment from (0,0) to (4,2) and
    // the point (2,1.5), that height is 1, so the point is behind. A point exactly on the line is
    // behind too.
    return a.y + (point.x - a.x) * slope <= point.y ? Side::Behind : Side::InFront;
}

Side SideOf(const Footprint& line, const Footprint& other)
{
    const Side first = SideOf(line.point1, other), second = SideOf(line.point2, other);
    return first == second ? first : Side::Both;
}

bool IsCenterBehind(const Footprint& line, const Footprint& other) { return other.Center().y <= line.Center().y; }

bool IsLineBehind(const Footprint& line, const Footprint& other)
{
    const Side side = SideOf(line, other), otherSide = SideOf(other, line);
    if (side == otherSide) return IsCenterBehind(line, other); // they cross, or the two answers contradict each other
    // One clear answer is enough when the other is Both. Take line (0,0)-(4,4) and other
    // (3,1)-(4,2): the ends of line fall on different sides of other, but both ends of other are
    // in front of line, so line is behind.
    return side == Side::Behind || otherSide == Side::InFront;
}

int ToComparison(bool isBehind) { return isBehind ? -1 : 1; }
} // namespace

bool Footprint::IsBehindByLine(const Footprint& other) const
{
    if (isLine && other.isLine) return IsLineBehind(*this, other);
    if (other.isLine) return SideOf(point1, other) == Side::Behind;
    // The same test as above with the roles swapped, so that of a point and a segment exactly one
    // is behind, even if they touch.
    return SideOf(other.point1, *this) == Side::InFront;
}

// Never returns 0, and gives -1 both ways round for two points at the same height, so it is no
// valid comparator for std::sort.
int ZQ2DSortEntity::SortEntity(const ZQ2DSortEntity& e1, const ZQ2DSortEntity& e2)
{
    return ToComparison(e1.GetFootprint().IsBehind(e2.GetFootprint()));
}

int ZQ2DSortEntity::ComparePoint1(Vec2 point, const ZQ2DSortEntity& line)
{
    return ToComparison(SideOf(point, line.GetFootprint()) == Side::Behind);
}

int ZQ2DSortEntity::ComparePoint2(const ZQ2DSortEntity& line1, const ZQ2DSortEntity& line2)
{
    return ToComparison(IsLineBehind(line1.GetFootprint(), line2.GetFootprint()));
}

int ZQ2DSortEntity::CompareCenter(const ZQ2DSortEntity& line1, const ZQ2DSortEntity& line2)
{
    return ToComparison(IsCenterBehind(line1.GetFootprint(), line2.GetFootprint()));
}

// ---- geometry

Rect ZQ2DSortEntity::CustomBox() const
{
    if (!UseCustomBounds) return {};
    return {{-m_BoundsRect.left, -m_BoundsRect.bottom}, {m_BoundsRect.right, m_BoundsRect.top}};
}

void ZQ2DSortEntity::SetCustomBox(Rect box)
{
    UseCustomBounds = !box.IsEmpty();
    // The sides are in the order left, top, right, bottom. A box from (-2,-1) to (3,4) gives the
    // distances 2, 4, 3, 1.
    if (UseCustomBounds) m_BoundsRect = {-box.min.x, box.max.y, box.max.x, -box.min.y};
}

EntityBounds ZQ2DSortEntity::OutBounds() const
{
    const Vec2 at = GetFootprint().position;
    return {at.x - m_BoundsRect.left, at.y + m_BoundsRect.top, at.x + m_BoundsRect.right, at.y - m_BoundsRect.bottom};
}

const Footprint& ZQ2DSortEntity::GetFootprint() const
{
    if (m_footprint) return *m_footprint;
    constexpr float Far = 1e9f;
    // Min lies above max, so this rectangle overlaps nothing.
    constexpr Rect Nowhere{{Far, Far}, {-Far, -Far}};
    const Vec2 at = GetNode().Position().xy();
    // Has to be stored before the bounds are known: OutBounds calls GetFootprint again, which
    // would recurse without end if the cache were still empty.
    m_footprint = Footprint{Nowhere, at, at + m_Point1, at + m_Point2, SortType == ZQ2DSortEntity_Type::TwoPoints};
    if (UseCustomBounds)
        m_footprint->bounds = OutBounds().ToRect(); // which reads the position set above
    else if (m_SpriteRenderer)
        m_footprint->bounds = m_SpriteRenderer->WorldBounds();
    return *m_footprint;
}

// ---- in the scene

unsigned ZQ2DSortEntity::ChangeCount() { return Singletons::The<EntityChanges>().count; }
void ZQ2DSortEntity::Created() { m_SpriteRenderer = GetNode().Get<SpriteRenderer>(); }
void ZQ2DSortEntity::Enabled() { Singletons::The<EntityChanges>().count++; }
void ZQ2DSortEntity::Disabled() { Singletons::The<EntityChanges>().count++; }

void ZQ2DSortEntity::SetOrder(int order)
{
    // The flag is set before collecting, and ChildrenChanged clears it, so the tree is searched
    // only after a change.
    if (!std::exchange(m_hasCollectedParts, true)) CollectParts();
    for (const Ref<SpriteRenderer>& sprite : m_sprites)
        if (sprite) sprite->order = order;
    for (const Ref<Canvas>& canvas : m_canvases)
        if (canvas) canvas->SetOrder(order);
}

// Parts in another sorting layer, such as shadows on the ground, keep their order.
void ZQ2DSortEntity::CollectParts()
{
    m_sprites.clear();
    m_canvases.clear();
    // Layers are compared only while collecting; a part that changes its layer later stays in or
    // out until the next collection.
    const SortingLayer layer = m_SpriteRenderer ? m_SpriteRenderer->sortingLayer : SortingLayer::Scene;
    for (SpriteRenderer* sprite : GetNode().AllBelow<SpriteRenderer>(Node::Which::All))
        if (sprite->sortingLayer == layer) m_sprites.emplace_back(sprite);
    for (Canvas* canvas : GetNode().AllBelow<Canvas>(Node::Which::All))
        if (canvas->GetSortingLayer() == layer) m_canvases.emplace_back(canvas);
}
