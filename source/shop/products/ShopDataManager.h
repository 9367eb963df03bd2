#pragma once

#include "engine/base/Action.h"
#include "engine/tables/Table.h"
#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"
#include "framework/events/GameEvents.h"
#include "shop/products/PayResult.h"
#include "shop/products/ShopDataConfig.h"

#include <set>
#include <span>

// The one place through which the game buys. It owns the product rows, which live as long as the game, starts purchases,
// and passes their results to the pages. ../purchases/README.md shows a page that sells.
class ShopDataManager final : public SingleTon<ShopDataManager>
{
public:
    using Products = std::vector<ShopDataConfig*>;

    // ---- finding products; null when there is none

    std::span<ShopDataConfig> ShopDataConfigs() const { return m_shopDataConfigs; }
    ShopDataConfig* GetProductByID(int configID) const;
    // By its internal id, else by its id in this build's store, else by its id in any store.
    ShopDataConfig* GetProductByProductID(std::string_view productID) const;
    Products GetProductByProductIDSubstring(std::string_view text) const;
    Products GetAllConfig() const; // without the free offers

    // ---- what the shop has on offer now

    static constexpr int MainPageProductCount = 6, BigSizeProductCount = 2;
    Products GetAllBigSizeProductConfig() const;   // by priority
    Products GetAllSmallSizeProductConfig() const; // by priority, with the free offers
    Products GetMainPageProducts() const;          // the big ones, then the small ones, by position; there may be fewer
    static bool ActivityAvailable(const ShopDataConfig& freeOffer);

    // ---- the store's prices

    const std::string& GetCurrencyCode() const { return remoteCurrencyCode; }
    std::string remoteCurrencyCode; // the market's usual one, until the store has answered
    void UpdateProductRemotePriceAndCurrencyCode(const std::string& productID, float price,
                                                 const std::string& currencyCode);
    static constexpr GameEvent<> OnCurrencyCodeChanged{"OnCurrencyCodeChanged"};

    // ---- buying (../purchases/ShopDataManagerPurchases.cpp)

    // `page` comes back with the result: usually the caller's class name. A purchase that is cancelled or fails in the
    // store has no result.
    void PurchaseItem(const ShopDataConfig* product, const std::string& page);
    void PurchaseItem(int configID, const std::string& page) { PurchaseItem(GetProductByID(configID), page); }
    void RestorePurchase(bool needLoading); // because the player asks for it, with the wait overlay; or unseen
    // The player may have paid for something that hasn't come. Each arrival at the map asks for it.
    bool IsPaymentUnclear() const { return !m_unclearPayments.empty(); }

    void OnNativePayResult(const PayResult& result); // from ZQIAPManager, as the next
    void OnNativePayFailed(PayFailure failure, PayOrigin origin);
    bool NeedRestoreRemoveAds = false; // from the grant of a restore until its summary

    // ---- results of purchases

    // Every listener gets every result, and must compare the page with its own name. The goods are granted by then.
    using OnPayResult = Action<const std::string& /*page*/, bool /*success*/, const std::string& /*productID*/,
                               const std::string& /*message*/>;
    void AddDelegate(const OnPayResult& listener); // at most once
    void RemoveDelegate(const OnPayResult& listener) { std::erase(m_delegate, listener); }
    void Delegate(const std::string& page, bool success, const std::string& productID, const std::string& message);
    // For a listener to show: what the purchase has granted. Empty when a repeated answer has granted nothing. What no listener
    // asks for is shown on the map.
    const RewardReceipt& TakeReceipt()
    {
        m_isReceiptTaken = true;
        return m_payReceipt;
    }

    // asleep
    Products GetGiftProducts() const; // those that popups sell
    Products GetProductsByType(Enum_ShopDataConfig_ProductType type) const;
    void ResetManagedPurchase(); // forgets the products that are owned for good, here and in the store

private:
    void Init() override;
    enum class Awaited { Nothing, Purchase, Restore };
    Task<> AwaitStore(Awaited what);
    bool EndWait(const PayOrigin& answer, std::string_view products = {});
    void SettlePayments(const PayResult& result);
    void TellPages(const PayResult& result, const ShopDataConfig& product);
    void ShowUntakenGoods();
    void ReportUnclearPayment();
    Products Where(const std::function<bool(const ShopDataConfig&)>& test) const;

    std::shared_ptr<TableAsset<ShopDataConfig>> m_table;
    std::span<ShopDataConfig> m_shopDataConfigs;
    std::vector<OnPayResult> m_delegate;
    Task<> m_priceNews;
    std::string m_sPurchasePage; // of the latest purchase
    RewardReceipt m_payReceipt;
    bool m_isReceiptTaken = false;
    Completion<bool> m_isAnswered; // of the latest request
    Awaited m_awaited = Awaited::Nothing;
    std::string m_awaitedProduct;            // of the latest purchase, as the store names it
    std::set<std::string> m_unclearPayments; // the same
};
