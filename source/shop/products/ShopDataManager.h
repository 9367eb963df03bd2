#pragma once

#include "engine/base/Action.h"
#include "engine/tables/Table.h"
#include "framework/core/SingleTon.h"
#include "shop/products/ShopDataConfig.h"

#include <span>

// Owns the product rows, which live as long as the game, and passes the results of purchases to the pages.
class ShopDataManager final : public SingleTon<ShopDataManager>
{
public:
    // ---- finding products; null when there is none

    std::span<ShopDataConfig> ShopDataConfigs() const { return m_shopDataConfigs; }
    ShopDataConfig* GetProductByID(int configID) const;
    // By its internal id, else by its id in this build's store, else by its id in any store.
    ShopDataConfig* GetProductByProductID(std::string_view productID) const;
    std::vector<ShopDataConfig*> GetProductByProductIDSubstring(std::string_view text) const;

    const std::string& GetCurrencyCode() const { return remoteCurrencyCode; }
    std::string remoteCurrencyCode; // the market's usual one, until the store has answered

    // ---- results of purchases

    // Every listener gets every result, and must compare the page with its own name.
    using OnPayResult = Action<const std::string& /*page*/, bool /*success*/, const std::string& /*productID*/,
                               const std::string& /*message*/>;
    void AddDelegate(const OnPayResult& listener); // at most once
    void RemoveDelegate(const OnPayResult& listener) { std::erase(m_delegate, listener); }
    void Delegate(const std::string& page, bool success, const std::string& productID,
                  const std::string& message) const;

private:
    void Init() override;

    std::shared_ptr<TableAsset<ShopDataConfig>> m_table;
    std::span<ShopDataConfig> m_shopDataConfigs;
    std::vector<OnPayResult> m_delegate;
};
