/*
 * Binds an item's nodes before its taps, and only once.
 */
#include "map/items/MapItem.h"

void MapItem::AssignProperty()
{
    if (std::exchange(m_isPropertyAssigned, true)) return;
    BindNode(*this, GetNode());
    ConnectTaps();
}
