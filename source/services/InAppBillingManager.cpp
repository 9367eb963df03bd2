#include "services/InAppBillingManager.h"

#include "engine/scene/FieldValue.h"
#include "engine/time/Clock.h"
#include "services/Phone.h"

#include <fstream>

using nlohmann::json;
using Phone::Service;

namespace libmediation
{
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(InAppBillingManager::Product, sku, type)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(InAppBillingManager::Purchases, owned, waiting)

namespace
{
constexpr const char* PurchasesFile = "purchases";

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

// A product id ends with its price in cents, "com.velkomarun.piggybank2.499".
long PriceInCents(const std::string& sku) { return std::strtol(sku.c_str() + sku.rfind('.') + 1, nullptr, 10); }
} // namespace

InAppBillingManager::InAppBillingManager() : m_purchases(Phone::LoadState<Purchases>(PurchasesFile)) {}

void InAppBillingManager::setupBilling(const std::string& products)
{
    m_products = json::parse(products).get<std::vector<Product>>();
}

void InAppBillingManager::queryPurchase()
{
    constexpr long MicrosPerCent = 10'000;
    json prices = json::array();
    for (const Product& product : m_products)
        prices.push_back({{"productId", product.sku},
                          {"price_currency_code", "USD"},
                          {"price_amount_micros", PriceInCents(product.sku) * MicrosPerCent}});
    Phone::Answer(Service::Purchase, {{"HandleIABQueryResult", Phone::Msg(prices)}});
}

void InAppBillingManager::purchaseInApp(const std::string& sku)
{
    constexpr const char *Cancelled = "100", *NotForSale = "4", *AlreadyOwned = "7";
    const char* refusal = nullptr;
    if (std::ranges::find(m_products, sku, &Product::sku) == m_products.end()) refusal = NotForSale;
    if (IsOwned(sku)) refusal = AlreadyOwned;
    if (Phone::Fails(Service::Purchase)) refusal = Cancelled;
    if (refusal) return Phone::Answer(Service::Purchase, {Negative(sku, refusal)});

    m_purchases.waiting.push_back(sku);
    Phone::SaveState(PurchasesFile, m_purchases);
    const std::string order = "sandbox-" + std::to_string(static_cast<std::int64_t>(Clock::WallClock() * 1000));
    const json info{{"sku", sku}, {"orderId", order}, {"sandbox", "1"}};
    Phone::Answer(Service::Purchase, {{"HandleIABPaySuccessAction", ""},
                                      Positive({sku}, "no"),
                                      {"HandleIABPositiveInfo", json{{"data", info}}.dump()}});
}

void InAppBillingManager::restorePurchase()
{
    std::vector<Phone::Message> answer;
    if (!m_purchases.waiting.empty()) answer.push_back(Positive(m_purchases.waiting, "no"));
    if (!m_purchases.owned.empty()) answer.push_back(Positive(m_purchases.owned, "yes"));
    if (answer.empty() || Phone::Fails(Service::Purchase))
        answer = {{"HandleIABNegative", json{{"type", "restore"}, {"isRestore", "true"}}.dump()}};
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

void InAppBillingManager::Finish(const std::string& sku)
{
    const auto order = std::ranges::find(m_purchases.waiting, sku);
    if (order == m_purchases.waiting.end()) return;
    m_purchases.waiting.erase(order);
    const auto product = std::ranges::find(m_products, sku, &Product::sku);
    const bool isConsumable = product != m_products.end() && product->type == 1;
    if (!isConsumable) m_purchases.owned.push_back(sku);
}

bool InAppBillingManager::notifySkuFinished(const std::string& skus)
{
    for (const std::string_view sku : SplitList(skus, ',')) Finish(std::string(sku));
    Phone::SaveState(PurchasesFile, m_purchases);
    return true;
}

void InAppBillingManager::consumeOrder() { notifySkuFinished(Joined(m_purchases.waiting)); }

void InAppBillingManager::resetManagedOrders()
{
    m_purchases = {};
    Phone::SaveState(PurchasesFile, m_purchases);
}

void InAppBillingManager::logProductInfo(int type, const std::string& product, const std::string& text)
{
    std::ofstream(Phone::File("payments.log"), std::ios::app) << type << ' ' << product << ' ' << text << '\n';
}
} // namespace libmediation
