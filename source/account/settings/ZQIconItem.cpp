/*
 * Connects an icon choice to its background node and tap handler.
 */
#include "account/settings/ZQIconItem.h"

REGISTER_COMPONENT(ZQIconItem);

void ZQIconItem::Bind(Binder& b)
{
    b.Node("bg", m_bgNode);
    b.Button("", this, &ZQIconItem::OnItemClicked);
}
