#pragma once

#include "framework/core/ZQSingleton.h"

#include <string>
#include <vector>

namespace libmediation
{
// The simulated store billing, a sandbox in which nothing is charged. phone/purchases.json lists what is owned, and the
// orders that the game hasn't confirmed yet.
class InAppBillingManager final : public ZQSingleton<InAppBillingManager>
{
public:
    InAppBillingManager();

    void setupBilling(const std::string& products); // [{"sku": "…", "type": 1 for a consumable, else 0}, …]
    void queryPurchase();                           // asks for the prices
    void purchaseInApp(const std::string& sku);
    void restorePurchase();
    bool notifySkuFinished(const std::string& skus); // confirms delivery; comma-separated
    void consumeOrder();                             // confirms all open orders
    void resetManagedOrders();                       // forgets all purchases
    // Appends to phone/payments.log, not to the game's log: the text may hold an order id.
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
