/*
 * Places an item's node, tests whether the item is near the view, and returns the node to its
 * pool.
 */
#include "ui/lists/ZQScrollViewItem.h"

void ZQScrollViewItemConfig::PutObject(Node& object)
{
    if (m_ObjectPool) m_ObjectPool->Put(object);
}

void ZQScrollViewItem::UpdateLinkedObject()
{
    if (!m_LinkedObject) return;
    m_LinkedObject->SetAt({x, y});
    m_LinkedObject->SetActive(true);
}

bool ZQScrollViewItem::IsVisiableY(float top, float bottom) const
{
    const auto reach = static_cast<float>(height);
    return top >= y - reach && bottom <= y + reach;
}

void ZQScrollViewItem::PutLinkedObject()
{
    // Unlinked first, so a second call returns nothing twice.
    if (Cfg && m_LinkedObject) Cfg->PutObject(*std::exchange(m_LinkedObject, nullptr));
}
