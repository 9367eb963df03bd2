#include "events/season/popups/SeasonActivityPurchaseItem.h"

#include "shop/products/ShopDataManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(SeasonActivityPurchaseItem);

void SeasonActivityPurchaseItem::Bind(Binder& b)
{
    b.Node("", m_offer);
    b.Node("btn_price", _btnPurchase);
    b.Node("btn_purchased", _btnPurchased);
}

const ShopDataConfig* SeasonActivityPurchaseItem::Config() const
{
    return ShopDataManager::Instance().GetProductByID(m_productId);
}

PackOffer& SeasonActivityPurchaseItem::UpdateView()
{
    BindNode(*this, GetNode());
    const bool isSold = !Config() || Config()->IsPurchased();
    _btnPurchase->SetActive(!isSold);
    _btnPurchased->SetActive(isSold);
    return *m_offer;
}
