/*
 * Finds the configured product in the shop's data and hands out the PackOffer on its own node,
 * bound anew by each UpdateView.
 */
#include "events/season/popups/SeasonActivityPurchaseItem.h"

#include "shop/products/ShopDataManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(SeasonActivityPurchaseItem);

void SeasonActivityPurchaseItem::Bind(Binder& b) { b.Node("", m_offer); }

const ShopDataConfig* SeasonActivityPurchaseItem::Config() const
{
    return ShopDataManager::Instance().GetProductByID(m_productId);
}

PackOffer& SeasonActivityPurchaseItem::UpdateView()
{
    BindNode(*this, GetNode());
    return *m_offer;
}
