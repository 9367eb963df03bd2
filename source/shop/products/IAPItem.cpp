/*
 * Looks up the product that a template names and keeps the answer for later calls.
 */
#include "shop/products/IAPItem.h"

#include "shop/products/ShopDataManager.h"

void IAPItem::Describe(Description<IAPItem>& is)
{
    is.Field("configID", &IAPItem::configID);
    is.Field("productID", &IAPItem::productID);
}
REGISTER_COMPONENT(IAPItem);

const ShopDataConfig* IAPItem::GetShopDataConfig()
{
    // The flag falls before the search, so an unknown product is searched for once and stays null.
    if (!std::exchange(m_needParseData, false)) return m_shopDataConfig;
    const ShopDataManager& shop = ShopDataManager::Instance();
    // The row's id goes first; the product id counts only if that finds nothing.
    m_shopDataConfig = shop.GetProductByID(configID);
    if (!m_shopDataConfig) m_shopDataConfig = shop.GetProductByProductID(productID);
    if (!m_shopDataConfig) return nullptr;
    configID = m_shopDataConfig->id;
    productID = m_shopDataConfig->product_id_internal;
    return m_shopDataConfig;
}
