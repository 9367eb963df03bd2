#pragma once

#include "engine/drawing/SpriteRenderer.h"

enum class ZQ2DSortEntity_Type : unsigned char { SinglePoint, TwoPoints };
constexpr std::string_view NamesOf(ZQ2DSortEntity_Type) { return "point line"; }

// Something that stands on a map seen from above at an angle. Where its foot is decides what it hides: a tree has one
// point, a wall the line between two.
class ZQ2DSortEntity : public Component
{
public:
    static void Describe(Description<ZQ2DSortEntity>& is);

    ZQ2DSortEntity_Type SortType = ZQ2DSortEntity_Type::SinglePoint;
    Vec2 m_Point1, m_Point2; // from its node
    Rect m_BoundsRect;       // around its node, where its picture doesn't tell how far it reaches

    // Where it stands in the world right now.
    struct Footprint
    {
        Rect bounds;
        Vec2 point1, point2;
        bool isLine = false; // from one point to the other, else just the first one

        friend bool operator==(const Footprint&, const Footprint&) = default;
        float CenterY() const { return (point1.y + point2.y) / 2; }
        // Two points at the same height are each behind the other; the order in which they were collected decides.
        bool IsBehind(const Footprint& other) const
        {
            return isLine || other.isLine ? IsBehindByLine(other) : other.point1.y <= point1.y;
        }

    private:
        bool IsBehindByLine(const Footprint& other) const;
    };
    Footprint GetFootprint() const;

    // In front of this many others: its picture, and what hangs on it.
    void SetOrder(int order);

    void Created() override;
    void Enabled() override { s_changes++; }
    void Disabled() override { s_changes++; }
    void ChildrenChanged() override { m_hasLookedBelow = false; }
    static unsigned Changes() { return s_changes; } // grows whenever one appears or goes

private:
    void LookBelow();

    inline static unsigned s_changes = 0;

    Ref<SpriteRenderer> m_SpriteRenderer;
    std::vector<Ref<SpriteRenderer>> m_pictures;
    std::vector<Ref<Canvas>> m_canvases;
    bool m_hasLookedBelow = false;
};
