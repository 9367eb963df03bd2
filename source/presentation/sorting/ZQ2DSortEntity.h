#pragma once

#include "engine/drawing/SpriteRenderer.h"

#include <optional>

enum class ZQ2DSortEntity_Type : unsigned char { SinglePoint, TwoPoints };
constexpr std::string_view NamesOf(ZQ2DSortEntity_Type) { return "point line"; }

// A box by its four sides: either their world coordinates, or their distances from a position.
struct EntityBounds
{
    float left = 1, top = 1, right = 1, bottom = 1;

    Rect ToRect() const { return {{left, bottom}, {right, top}}; } // of world coordinates
};

// The depth-sort key of an object on a map that is seen from above at an angle. Its foot decides what it hides: a tree
// has one foot point, a wall a segment between two.
class ZQ2DSortEntity : public Component
{
public:
    static void Describe(Description<ZQ2DSortEntity>& is);

    ZQ2DSortEntity_Type SortType = ZQ2DSortEntity_Type::SinglePoint;
    Vec2 m_Point1, m_Point2;      // offsets from the node
    bool UseCustomBounds = false; // m_BoundsRect instead of the sprite's bounds
    EntityBounds m_BoundsRect;    // distances from the node

    // Written by each ordering pass.
    int id = 0;                         // position in the input, from 1
    std::vector<ZQ2DSortEntity*> group; // the entities to be drawn behind this one

    // All that a pass compares, in world coordinates.
    struct Footprint
    {
        Rect bounds; // touches nothing if there is neither a sprite nor a custom box
        Vec2 position, point1, point2;
        bool isLine = false;

        friend bool operator==(const Footprint&, const Footprint&) = default;
        Vec2 Center() const { return isLine ? (point1 + point2) / 2 : point1; }
        // Two points at the same height are each behind the other.
        bool IsBehind(const Footprint& other) const
        {
            return isLine || other.isLine ? IsBehindByLine(other) : other.point1.y <= point1.y;
        }

    private:
        bool IsBehindByLine(const Footprint& other) const;
    };
    // These are computed on first use, and cached until the next pass calls SetUpdateStart.
    const Footprint& GetFootprint() const;
    EntityBounds OutBounds() const; // the custom box in the world
    void SetUpdateStart() { m_footprint.reset(); }

    // Sets the sorting order of its sprite, and of the sprites and canvases below it.
    void SetOrder(int order);
    // Grows whenever an entity is enabled or disabled.
    static unsigned ChangeCount();

    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void ChildrenChanged() override { m_hasCollectedParts = false; }

    // asleep
    Vec2 SortingPoint1() const { return GetFootprint().point1; }
    Vec2 SortingPoint2() const { return GetFootprint().point2; }
    Vec2 CenterPoint() const { return GetFootprint().Center(); }
    float CenterY() const { return CenterPoint().y; }
    // -1 if the first is drawn behind the second, else 1.
    static int SortEntity(const ZQ2DSortEntity& e1, const ZQ2DSortEntity& e2);
    static int ComparePoint1(Vec2 point, const ZQ2DSortEntity& line);
    static int ComparePoint2(const ZQ2DSortEntity& line1, const ZQ2DSortEntity& line2);
    static int CompareCenter(const ZQ2DSortEntity& line1, const ZQ2DSortEntity& line2);

private:
    // Templates give the custom box as a rectangle around the node; an empty one means none.
    Rect CustomBox() const;
    void SetCustomBox(Rect box);
    void CollectParts();

    mutable std::optional<Footprint> m_footprint;
    Ref<SpriteRenderer> m_SpriteRenderer;
    std::vector<Ref<SpriteRenderer>> m_sprites;
    std::vector<Ref<Canvas>> m_canvases;
    bool m_hasCollectedParts = false;
};
