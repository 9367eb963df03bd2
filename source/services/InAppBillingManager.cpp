/*
 * Acts out a store that quotes prices, opens a payment sheet and keeps its orders on disk. A
 * confirmed payment is saved as waiting before it is answered; the game's confirmation then takes
 * it out of waiting and, unless it is a consumable, into owned. m_answered isn't saved: it tells
 * which waiting orders this run has answered, so that restorePurchase repeats just those without
 * an entry. setupBilling has to come before a purchase, since a product that isn't listed is
 * refused.
 */
#include "services/InAppBillingManager.h"

#include "engine/assets/Assets.h"
#include "engine/base/Format.h"
#include "engine/scene/FieldValue.h"
#include "engine/time/Clock.h"
#include "services/StoreSheet.h"

#include <cmath>
#include <fstream>

using nlohmann::json;
using Phone::Service;

namespace libmediation
{
// A product must have both fields, or the parse throws. The two saved types below fall back to
// defaults, so a file that lacks a field still loads.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(InAppBillingManager::Product, sku, type)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(InAppBillingManager::Purchases, owned, waiting, orderIds, paid)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(InAppBillingManager::Market, currency, perDollar)

namespace
{
constexpr const char *PurchasesFile = "purchases", *MarketFile = "market", *LogFile = "payments.log";
constexpr const char* Unavailable = "2"; // an error code

// Gives "a,b" for a and b, and an empty text for no skus. notifySkuFinished splits such a list
// again, so a sku can't contain a comma.
std::string Joined(const std::vector<std::string>& skus)
{
    std::string list;
    for (const std::string& sku : skus) list += (list.empty() ? "" : ",") + sku;
    return list;
}

Phone::Message Positive(const std::vector<std::string>& skus, const char* isRestore)
{
    return {"HandleIABPositive", json{{"msg", Joined(skus)}, {"freeRestore", isRestore}}.dump()};
}

Phone::Message Negative(const std::string& sku, const char* errorCode)
{
    const json data{{"sku", sku}, {"errorCode", errorCode}};
    return {"HandleIABNegative", json{{"type", "json"}, {"data", data}}.dump()};
}

bool IsSilent() { return Phone::HowAnswers(Service::Purchase) == Phone::Answers::Silent; }
bool HasNoCents(const std::string& currency) { return currency == "JPY" || currency == "KRW" || currency == "CNY"; }
} // namespace

InAppBillingManager::InAppBillingManager()
    : m_market(Phone::LoadState<Market>(MarketFile)), m_purchases(Phone::LoadState<Purchases>(PurchasesFile))
{
}

// ---- products and prices

void InAppBillingManager::setupBilling(const std::string& products)
{
    // Replaces the earlier list. Malformed text throws here, unlike in LoadPrices.
    m_products = json::parse(products).get<std::vector<Product>>();
    LoadPrices();
}

void InAppBillingManager::SetMarket(const Market& market)
{
    // The market is assigned before the save is tried, so the new prices apply in this run even if
    // it can't be stored.
    Phone::SaveState(MarketFile, m_market = market);
    LoadPrices();
}

// A real store has its own copy of the price list.
void InAppBillingManager::LoadPrices()
{
    // A missing or broken table ends as a discarded value that contains nothing, and the earlier
    // prices stay.
    const std::string text = Assets::LoadText("Assets/Duviriz/CD/Assets/ShopDataConfig.asset").value_or("");
    const json table = json::parse(text, nullptr, /*allow_exceptions=*/false);
    if (!table.contains("data")) return;
    // Prices are rounded to 1/steps of a unit. At 0.9 per dollar, 1.99 becomes 1.791 and then
    // 1.79; in JPY at 140 it becomes 278.6 and then 279.
    const double steps = HasNoCents(m_market.currency) ? 1 : 100;
    for (const json& row : table["data"])
    {
        const double price =
            m_market.currency == "CNY" ? row.value("price_cn", 0.0) : row.value("price_us", 0.0) * m_market.perDollar;
        // A row may name several products in its product_id_ columns; they share the row's price.
        for (const auto& [column, sku] : row.items())
            if (column.starts_with("product_id_") && sku.is_string()) m_prices[sku] = std::round(price * steps) / steps;
    }
}

// Prices go out as whole millionths, so 1.79 becomes 1790000; rounding removes the error of the
// floating-point product. A listed product without a price in the table is quoted at 0.
void InAppBillingManager::queryPurchase()
{
    constexpr double MicrosPerUnit = 1'000'000;
    json prices = json::array();
    for (const Product& product : m_products)
        prices.push_back({{"productId", product.sku},
                          {"price_currency_code", m_market.currency},
                          {"price_amount_micros", std::llround(m_prices[product.sku] * MicrosPerUnit)}});
    Phone::Answer(Service::Purchase, {{"HandleIABQueryResult", Phone::Msg(prices)}});
}

// ---- paying

void InAppBillingManager::purchaseInApp(const std::string& sku)
{
    constexpr const char *NotForSale = "4", *AlreadyOwned = "7";
    if (!m_productOnSheet.empty()) return; // the open sheet will answer
    // The last check that applies wins: an owned product is refused with 7 even if it is no longer
    // listed, and a failing service turns either code into 2.
    const char* refusal = nullptr;
    if (std::ranges::find(m_products, sku, &Product::sku) == m_products.end()) refusal = NotForSale;
    if (IsOwned(sku)) refusal = AlreadyOwned;
    if (Phone::Fails(Service::Purchase)) refusal = Unavailable;
    if (refusal) return Phone::Answer(Service::Purchase, {Negative(sku, refusal)});

    m_productOnSheet = sku;
    m_sheet = StoreSheet::Show({.product = sku,
                                .confirm = {this, &InAppBillingManager::ConfirmPayment},
                                .cancel = {this, &InAppBillingManager::CancelPayment}});
    // Without a sheet no button could end the purchase, and m_productOnSheet would block all later
    // ones.
    if (!m_sheet) CancelPayment();
}

// Hands out the product once. A second press, or a cancel after a confirm, gets an empty text, and
// its caller then does nothing.
std::string InAppBillingManager::CloseSheet()
{
    if (m_sheet) m_sheet->Destroy();
    return std::exchange(m_productOnSheet, {});
}

void InAppBillingManager::CancelPayment()
{
    constexpr const char* Cancelled = "100";
    if (const std::string sku = CloseSheet(); !sku.empty())
        Phone::Answer(Service::Purchase, {Negative(sku, Cancelled)});
}

void InAppBillingManager::ConfirmPayment()
{
    const std::string sku = CloseSheet();
    if (sku.empty()) return;
    // The change is made to a copy, so a failed save leaves the orders in memory as they were.
    Purchases purchases = m_purchases;
    purchases.waiting.push_back(sku);
    purchases.paid++;
    const auto now = static_cast<std::int64_t>(Clock::WallClock() * 1000);
    // The running number keeps two ids apart within one millisecond: the third order at
    // 1700000000000 is sandbox-1700000000000-3.
    purchases.orderIds[sku] = Format("sandbox-{0}-{1}", now, purchases.paid);
    // On a full disk it would take the money, and know nothing of the order after a restart.
    if (!Phone::SaveState(PurchasesFile, purchases))
        return Phone::Answer(Service::Purchase, {Negative(sku, Unavailable)});
    m_purchases = std::move(purchases);
    // A silent service leaves no entry, so restorePurchase later finds the order lost and repeats
    // it.
    if (!IsSilent()) m_answered[sku] = false;

    Phone::Answer(Service::Purchase, {{"HandleIABPaySuccessAction", ""}, AnswerTo({sku}), DetailsOf(sku)});
}

// ---- orders

Phone::Message InAppBillingManager::AnswerTo(const std::vector<std::string>& orders)
{
    // The order may be finished or reset before the answer arrives. The callback therefore looks
    // each sku up anew, and doesn't create an entry that has been erased.
    Phone::Message answer = Positive(orders, "no");
    answer.onArrival = [this, orders] {
        for (const std::string& sku : orders)
            if (const auto order = m_answered.find(sku); order != m_answered.end()) order->second = true;
    };
    return answer;
}

Phone::Message InAppBillingManager::DetailsOf(const std::string& order) const
{
    const auto id = m_purchases.orderIds.find(order); // older files have none
    const json info{{"sku", order},
                    {"orderId", id == m_purchases.orderIds.end() ? "sandbox-" + order : id->second},
                    {"sandbox", "1"}};
    return {"HandleIABPositiveInfo", json{{"data", info}}.dump()};
}

void InAppBillingManager::restorePurchase()
{
    const Phone::Message nothing{"HandleIABNegative", json{{"type", "restore"}, {"isRestore", "true"}}.dump()};
    if (Phone::Fails(Service::Purchase) || IsSilent()) return Phone::Answer(Service::Purchase, {nothing});

    // Not an order whose answer is still on its way: the game would hear of it twice.
    std::vector<std::string> lost;
    // emplace succeeds just for orders without an entry, and marks them as answered but not yet
    // heard in the same step. With a and b waiting and an entry for a, only b is lost. After a
    // restart there are no entries, so all waiting orders are.
    for (const std::string& sku : m_purchases.waiting)
        if (m_answered.emplace(sku, false).second) lost.push_back(sku);

    std::vector<Phone::Message> answer;
    if (!lost.empty()) answer.push_back(AnswerTo(lost));
    for (const std::string& sku : lost) answer.push_back(DetailsOf(sku));
    if (!m_purchases.owned.empty()) answer.push_back(Positive(m_purchases.owned, "yes"));
    if (answer.empty()) answer.push_back(nothing);
    Phone::Answer(Service::Purchase, std::move(answer));
}

// An unconfirmed order counts as owned, so that it can't be paid twice.
bool InAppBillingManager::IsOwned(const std::string& sku) const
{
    const auto has = [&sku](const std::vector<std::string>& skus) {
        return std::ranges::find(skus, sku) != skus.end();
    };
    return has(m_purchases.owned) || has(m_purchases.waiting);
}

// Works on the caller's copy, which the caller must save. A sku that isn't waiting is ignored, so
// a repeated confirmation doesn't add it to owned twice. A product missing from the list counts as
// lasting and is kept as owned.
void InAppBillingManager::Finish(const std::string& sku, Purchases& purchases) const
{
    const auto order = std::ranges::find(purchases.waiting, sku);
    if (order == purchases.waiting.end()) return;
    purchases.waiting.erase(order);
    purchases.orderIds.erase(sku);
    const auto product = std::ranges::find(m_products, sku, &Product::sku);
    const bool isConsumable = product != m_products.end() && product->type == 1;
    if (!isConsumable) purchases.owned.push_back(sku);
}

bool InAppBillingManager::notifySkuFinished(const std::string& skus)
{
    Purchases purchases = m_purchases;
    // The whole list is confirmed with one save: either all its orders are finished or none is.
    for (const std::string_view sku : SplitList(skus, ',')) Finish(std::string(sku), purchases);
    if (!Phone::UpdateState(PurchasesFile, purchases)) return false;
    m_purchases = std::move(purchases);
    // A leftover entry could make restorePurchase pass over a later order for the same consumable.
    std::erase_if(m_answered, [this](const auto& order) {
        return std::ranges::find(m_purchases.waiting, order.first) == m_purchases.waiting.end();
    });
    return true;
}

// An order whose answer is lost, or still on its way, stays open: the game can't have delivered it.
bool InAppBillingManager::consumeOrder()
{
    // Collected first, because notifySkuFinished erases from m_answered.
    std::vector<std::string> heard;
    for (const auto& [sku, hasArrived] : m_answered)
        if (hasArrived) heard.push_back(sku);
    return notifySkuFinished(Joined(heard));
}

void InAppBillingManager::resetManagedOrders()
{
    // The count of paid orders restarts as well, so the next order id ends in 1; its time part
    // sets it apart from earlier ones.
    m_purchases = {};
    m_answered.clear();
    Phone::SaveState(PurchasesFile, m_purchases);
}

void InAppBillingManager::logProductInfo(int type, const std::string& product, const std::string& text)
{
    std::ofstream(Phone::LogFile(LogFile), std::ios::app) << type << ' ' << product << ' ' << text << '\n';
}

void InAppBillingManager::forgetProductInfo() { Files::Remove(Phone::File(LogFile)); }
} // namespace libmediation
