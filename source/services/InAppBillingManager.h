#pragma once

#include "framework/core/ZQSingleton.h"

#include <string>
#include <vector>

namespace libmediation
{
// The store's till, where nobody pays: a sandbox, as stores have for trying out. phone/purchases.json knows what was
// bought, and what of it the game has not yet confirmed to have handed over.
class InAppBillingManager final : public ZQSingleton<InAppBillingManager>
{
public:
    InAppBillingManager();

    void setupBilling(const std::string& products); // [{"sku": "…", "type": 1 for what is used up, else 0}, …]
    void queryPurchase();                           // asks for the prices
    void purchaseInApp(const std::string& sku);
    void restorePurchase();
    bool notifySkuFinished(const std::string& skus); // handed over; several are joined by commas
    void consumeOrder();                             // all are
    void resetManagedOrders();                       // nothing was ever bought
    void logProductInfo(int type, const std::string& product, const std::string& text);

    struct Product
    {
        std::string sku;
        int type = 0;
    };
    struct Purchases
    {
        std::vector<std::string> owned, waiting;
    };

private:
    bool IsOwned(const std::string& sku) const;
    void Finish(const std::string& sku);

    std::vector<Product> m_products;
    Purchases m_purchases;
};
} // namespace libmediation
