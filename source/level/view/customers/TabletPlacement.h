#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Node.h"

// Gives a node of the level's HUD another place on a tablet. On a phone it keeps the one that its template gives it. Its rotation is
// left to its animations, unless the tablet's differs.
class TabletPlacement final : public Component
{
public:
    static void Describe(Description<TabletPlacement>& is);

    void Created() override;
    void Update() override; // the screen may have been resized

private:
    struct Placement
    {
        Node::Anchors anchors;
        Vec2 pivot, at;
        float rotation = 0;
    };
    void Apply(const Placement& placement) const;

    Vec2 m_anchor{0.5f, 0.5f}, m_pivot{0.5f, 0.5f}, m_at;
    float m_rotation = 0;
    Placement m_onPhone;
    bool m_isOnTablet = false;
};
