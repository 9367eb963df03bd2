#pragma once

#include "engine/scene/Node.h"
#include "framework/core/ZQSingleton.h"
#include "services/Phone.h"

#include <map>
#include <string>
#include <vector>

namespace libmediation
{
// The simulated store billing, a sandbox in which nothing is charged. phone/purchases.json lists what is owned, and the
// orders that the game hasn't confirmed yet; phone/market.json has the currency. Its prices follow the product table.
class InAppBillingManager final : public ZQSingleton<InAppBillingManager>
{
public:
    InAppBillingManager();

    void setupBilling(const std::string& products); // [{"sku": "…", "type": 1 for a consumable, else 0}, …]
    void queryPurchase();                           // asks for the prices
    void purchaseInApp(const std::string& sku);     // opens the payment sheet
    bool isSheetOpen() const { return !m_productOnSheet.empty(); }
    void restorePurchase(); // also repeats the orders whose answer was lost
    // These two confirm delivery. False when that would be forgotten, because the disk is full: then the orders stay open.
    bool notifySkuFinished(const std::string& skus); // comma-separated
    bool consumeOrder();                             // all orders whose answer has arrived
    void resetManagedOrders();                       // forgets all purchases
    // Appends to phone/payments.log, not to the game's log: the text may hold an order id.
    void logProductInfo(int type, const std::string& product, const std::string& text);
    void forgetProductInfo();

    struct Product
    {
        std::string sku;
        int type = 0;
    };
    struct Purchases
    {
        std::vector<std::string> owned, waiting;
        std::map<std::string, std::string> orderIds; // of those that wait, by sku
        int paid = 0;                                // orders, ever
    };
    struct Market
    {
        std::string currency = "USD";
        double perDollar = 1; // not for CNY, in which the table has prices of its own
    };

    // ---- the sheet's two buttons, which tests may press by these calls

    void ConfirmPayment();
    void CancelPayment();

    // ---- for tests and the headless driver

    const Purchases& GetPurchases() const { return m_purchases; }
    void SetMarket(const Market& market);

private:
    void LoadPrices();
    std::string CloseSheet(); // returns its product; empty when none was open
    bool IsOwned(const std::string& sku) const;
    Phone::Message AnswerTo(const std::vector<std::string>& orders);
    Phone::Message DetailsOf(const std::string& order) const;
    void Finish(const std::string& sku, Purchases& purchases) const;

    std::vector<Product> m_products;
    std::map<std::string, double> m_prices; // by sku
    Market m_market;
    Purchases m_purchases;
    std::map<std::string, bool> m_answered; // waiting orders that this run answers, and whether the game has heard it

    std::string m_productOnSheet;
    Ref<Node> m_sheet;
};
} // namespace libmediation
