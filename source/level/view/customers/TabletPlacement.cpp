/*
 * Switches a node between two placements as the screen changes between phone and tablet. Created
 * records the phone's from the node itself, and Update applies one of the two when the kind of
 * screen has changed.
 */
#include "level/view/customers/TabletPlacement.h"

#include "level/engine/run/ZQ_FightScreen.h"

void TabletPlacement::Describe(Description<TabletPlacement>& is)
{
    is.Field("anchor", &TabletPlacement::m_anchor);
    is.Field("pivot", &TabletPlacement::m_pivot);
    is.Field("at", &TabletPlacement::m_at);
    is.Field("rotation", &TabletPlacement::m_rotation);
}
REGISTER_COMPONENT(TabletPlacement);

void TabletPlacement::Created()
{
    const Node& node = GetNode();
    // Must be read before Update runs, which on a tablet overwrites these values at once.
    m_onPhone = {node.GetAnchors(), node.Pivot(), node.At(), node.Rotation().z};
    Update();
}

void TabletPlacement::Update()
{
    if (m_isOnTablet == ZQ_FightScreen::IsPad()) return;
    m_isOnTablet = !m_isOnTablet;
    Apply(m_isOnTablet ? Placement{{m_anchor, m_anchor}, m_pivot, m_at, m_rotation} : m_onPhone);
}

void TabletPlacement::Apply(const Placement& placement) const
{
    Node& node = GetNode();
    node.SetAnchors(placement.anchors);
    node.SetPivot(placement.pivot);
    node.SetAt(placement.at);
    // Tests the tablet's angle and not the one being applied, so that a return to the phone also
    // restores the rotation.
    if (m_rotation != 0) node.SetRotation(placement.rotation);
}
