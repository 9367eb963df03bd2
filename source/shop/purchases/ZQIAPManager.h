#pragma once

#include "config/Ids.h"
#include "framework/core/SingleTon.h"
#include "shop/products/PayResult.h"

#include <set>

namespace libmediation
{
class InAppBillingManager;
}

// The game's side of the store's billing: it reads the store's answers, grants what was bought, and confirms the order.
// Screens don't call it: they buy through ShopDataManager.
//
// What an answer brings is saved in one step, with a note for each order until that is confirmed. The store repeats an order
// until then, so whenever the game dies, the player gets the goods exactly once.
class ZQIAPManager final : public SingleTon<ZQIAPManager>
{
public:
    // ---- calls to the store

    void InitManager(); // hands it the products, and asks for their prices
    void QueryProductsInfo();
    void QueryMissingPrices(); // asks again if the store hasn't told them yet
    void Purchase(const std::string& productId);
    bool IsPaying(); // the store's own sheet is open
    void Restore();
    bool NotifySkuFinished(const std::string& sku); // false when the store will repeat the order all the same
    void ResetManagedPurchase();

    // ---- its answers, as JSON

    void OnQueryResult(const std::string& data);
    void OnPurchaseSucceed(const std::string& data);
    void OnPurchaseSuccessInfo(const std::string& data);
    void OnPurchaseFailed(const std::string& data);

    // ---- granting

    // Grants a comma-separated list of products, tells ShopDataManager, and confirms the orders.
    void ProcessProductObtain(const std::string& productId, PayOrigin origin);
    // Marks the other revive packs bought. For that family's `afterMark` and `afterRedeemed`.
    static void ProcessRevivepackPurchase(const ShopDataConfig& bought);
    // Forgives a paying player a clock that was set ahead: drops the waiting times that lie in the future.
    static void AdjustUserData();

    // ---- the payment log, which only Android stores in China keep (PaymentLog.cpp)

    enum class ProductLogType { TypeBeforePay = 1, TypeAfterPay = 2, TypeOther = 3, INFO = 4 };
    void LogPaymentInfo(ProductLogType type, const std::string& productId, const std::string& text);
    void LogUserEnterMap();
    void LogPropUse(Enum_CD0_GConfig_data propType, int beforeUse, int afterUse);
    void LogDiamondUse(int beforeUse, int afterUse);
    static std::string GetIapLogData(); // what the player owns

private:
    libmediation::InAppBillingManager& JavaIAPInstance(); // set up on first use

    bool IsRepeated(const std::string& sku);
    bool GrantOnce(const std::string& sku);
    void FinishOrders(const std::string& skus);
    const ShopDataConfig* FindDeliverable(const std::string& id);
    void SkipOwned(const std::string& id, const ShopDataConfig& product, PayOrigin origin);
    RewardReceipt Deliver(const std::string& id, const ShopDataConfig& product, PayOrigin origin);

    std::set<std::string> m_confirmed; // in this run, and not paid for again since
    std::string m_onSheet;             // the latest purchase, until its sheet has closed
    bool m_isSetUp = false;
    bool m_hasPrices = false;
};
