/*
 * Sets depths on a season's map in world terms and lets linked things follow their entity. An
 * entity moves first and its linked things afterwards, as they are placed from its new position.
 * The background keeps to a fixed depth instead.
 */
#include "events/season/map/MapRendererEntity.h"

void MapRendererLinkedEntity::Describe(Description<MapRendererLinkedEntity>& is)
{
    is.Field("offset", &MapRendererLinkedEntity::m_ZOffset);
}
void MapRendererEntity::Describe(Description<MapRendererEntity>& is)
{
    is.Also<ZQ2DSortEntity>();
    is.Field("linked", &MapRendererEntity::m_LinkedEntityList);
}
REGISTER_COMPONENT(MapRendererLinkedEntity);
REGISTER_COMPONENT(MapRendererEntity);
REGISTER_COMPONENT(MapRendererEntityBackground);

namespace
{
// Leaves x and y alone, so that rounding can't make anything drift.
void SetWorldDepth(Node& node, float z)
{
    const float now = node.Position().z;
    // Shifts the node's own depth by the missing distance: at 500 in the world and 20 of its own,
    // a wish for 510 gives 30.
    if (now != z) node.SetDepth(node.Depth() + z - now);
}
} // namespace

void MapRendererEntity::SetDepth(float z)
{
    SetWorldDepth(GetNode(), z);
    UpdateLinkedEntity();
}

void MapRendererEntity::UpdateLinkedEntity()
{
    const float z = GetNode().Position().z;
    // An entity at 510 puts a thing with offset -5 at 505. Links to things that are gone are
    // skipped.
    for (const Ref<MapRendererLinkedEntity>& linked : m_LinkedEntityList)
        if (linked) SetWorldDepth(linked->GetNode(), z + linked->m_ZOffset);
}

void MapRendererEntityBackground::UpdateZ() { SetWorldDepth(GetNode(), BackgroundZLayer); }
