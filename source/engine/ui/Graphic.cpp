/*
 * Describes the fields that graphics share and tests touches against the node's box, in the node's
 * own coordinates.
 */
#include "engine/ui/Graphic.h"

void Graphic::Describe(Description<Graphic>& is)
{
    is.Field("color", &Graphic::m_color);
    is.Field("grey", &Graphic::m_isGrey);
    is.Field("touch", &Graphic::m_catchesTouches);
}

bool Graphic::IsTouched(Vec2 point) const
{
    return m_catchesTouches && !GetNode().HasShrunkAway() && GetNode().Box().Contains(GetNode().ToLocal(point));
}
