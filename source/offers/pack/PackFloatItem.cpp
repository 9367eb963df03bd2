/*
 * Adds a discount badge to a map icon. Each update asks ReducedProduct for the product, which a
 * subclass may replace; without a product, or without a discount on it, the badge is hidden.
 */
#include "offers/pack/PackFloatItem.h"

#include "popups/schedule/PopupDataConfig.h"
#include "shop/products/DiscountText.h"
#include "shop/products/ShopDataManager.h"
#include "ui/binding/Binder.h"

void PackFloatItem::Bind(Binder& b)
{
    FloatItem::Bind(b);
    b.Node("discount_bg", m_discountNode);
    b.Node("discount_bg/discount", m_discountText);
}

void PackFloatItem::UpdateItem(PopupDataConfig& config)
{
    FloatItem::UpdateItem(config);
    const ShopDataConfig* product = ReducedProduct();
    m_discountNode->SetActive(product && product->IsDiscountProduct());
    if (product) m_discountText->Show(*product);
}

const ShopDataConfig* PackFloatItem::ReducedProduct()
{
    return ShopDataManager::Instance().GetProductByProductID(Config()->ref_product_id);
}
