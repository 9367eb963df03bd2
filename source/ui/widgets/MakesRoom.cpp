/*
 * Adds one offset to the listed nodes when enabled and subtracts it when disabled, skipping empty
 * references.
 */
#include "ui/widgets/MakesRoom.h"

void MakesRoom::Describe(Description<MakesRoom>& is)
{
    is.Field("nodes", &MakesRoom::m_nodes);
    is.Field("way", &MakesRoom::m_way);
}
REGISTER_COMPONENT(MakesRoom);

void MakesRoom::Move(Vec2 way)
{
    for (const Ref<Node>& node : m_nodes)
        if (node) node->SetAt(node->At() + way);
}
