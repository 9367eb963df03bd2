#include "shop/products/ShopDataManager.h"

#include "config/AddressableAssetManager.h"

#include <algorithm>

void ShopDataManager::Init()
{
    constexpr int LastPriority = 99;
    m_table = AddressableAssetManager::Instance().GetAssets<ShopDataConfig>();
    if (m_table) m_shopDataConfigs = m_table->data;
    for (ShopDataConfig& product : m_shopDataConfigs)
        if (product.priority == 0) product.priority = LastPriority;
    remoteCurrencyCode = ZQGameConfigManager::Instance().IsChannelCN() ? "CNY" : "USD";
}

ShopDataConfig* ShopDataManager::GetProductByID(int configID) const
{
    const auto found = std::ranges::find(m_shopDataConfigs, configID, &ShopDataConfig::id);
    return found == m_shopDataConfigs.end() ? nullptr : &*found;
}

ShopDataConfig* ShopDataManager::GetProductByProductID(std::string_view productID) const
{
    if (productID.empty()) return nullptr; // it would match the free offers
    for (ShopDataConfig& product : m_shopDataConfigs)
        if (product.product_id_internal == productID) return &product;
    for (ShopDataConfig& product : m_shopDataConfigs)
        if (product.GetChannelProductID() == productID) return &product;
    for (ShopDataConfig& product : m_shopDataConfigs)
        for (const std::string* storeId :
             {&product.product_id_android_oversea, &product.product_id_ios_oversea, &product.product_id_ios_cn,
              &product.product_id_android_cn, &product.product_id_android_wx})
            if (*storeId == productID) return &product;
    return nullptr;
}

std::vector<ShopDataConfig*> ShopDataManager::GetProductByProductIDSubstring(std::string_view text) const
{
    std::vector<ShopDataConfig*> products;
    for (ShopDataConfig& product : m_shopDataConfigs)
        if (product.product_id_internal.find(text) != std::string::npos) products.push_back(&product);
    return products;
}

void ShopDataManager::AddDelegate(const OnPayResult& listener)
{
    if (std::ranges::count(m_delegate, listener) == 0) m_delegate.push_back(listener);
}

void ShopDataManager::Delegate(const std::string& page, bool success, const std::string& productID,
                               const std::string& message) const
{
    // A copy, because a page that closes removes its listener.
    for (const OnPayResult& listener : std::vector(m_delegate)) listener(page, success, productID, message);
}
