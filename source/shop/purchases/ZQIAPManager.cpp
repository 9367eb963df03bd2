/*
 * Passes the game's requests to the native billing service and interprets the JSON answers that
 * come back. Requests go through JavaIAPInstance, which sets billing up on first use. Prices go to
 * ShopDataManager, successful purchases to ProcessProductObtain, which grants and confirms them,
 * and failures to ShopDataManager as a PayFailure. OnPurchaseSuccessInfo is separate from
 * granting: it only reports an order to analytics and commits the cloud save. Answers are read
 * leniently, so that a missing member becomes empty text, and the handlers decide what that means.
 */
#include "shop/purchases/ZQIAPManager.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/NativeMessage.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserLocalData.h"
#include "services/InAppBillingManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/purchases/PurchaseHooks.h"

using nlohmann::json;

// ---- calls to the store

libmediation::InAppBillingManager& ZQIAPManager::JavaIAPInstance()
{
    if (!m_isSetUp) InitManager();
    return libmediation::InAppBillingManager::Instance();
}

void ZQIAPManager::InitManager()
{
    json products = json::array();
    // Products without an id for this channel are left out of the list. Type 1 stands for a
    // consumable product and 0 for a lasting one.
    for (const ShopDataConfig* product : ShopDataManager::Instance().GetAllConfig())
        if (const std::string sku = product->GetChannelProductID(); !sku.empty())
            products.push_back({{"sku", sku}, {"type", product->is_consume_product ? 1 : 0}});
    // Must be set before the next line: JavaIAPInstance calls InitManager while it is false, so
    // the two would call each other without end.
    m_isSetUp = true;
    JavaIAPInstance().setupBilling(products.dump());
    QueryProductsInfo();
}

void ZQIAPManager::QueryProductsInfo()
{
    ZQDebug::Log("发起货币查询!");
    JavaIAPInstance().queryPurchase();
}

// Does nothing before setup, because InitManager asks for the prices itself. One price that was
// read is enough to stop further queries, even if others are still unknown.
void ZQIAPManager::QueryMissingPrices()
{
    if (m_isSetUp && !m_hasPrices) QueryProductsInfo();
}

bool ZQIAPManager::IsPaying() { return JavaIAPInstance().isSheetOpen(); }
void ZQIAPManager::Restore() { JavaIAPInstance().restorePurchase(); }

// FinishOrders passes a comma-separated list here, and keeps its notes of granted orders when this
// returns false. On the Chinese Android channel the ids aren't passed on, as consumeOrder takes
// none.
bool ZQIAPManager::NotifySkuFinished(const std::string& sku)
{
    return ZQGameConfigManager::Instance().IsAndroidCN() ? JavaIAPInstance().consumeOrder()
                                                         : JavaIAPInstance().notifySkuFinished(sku);
}

void ZQIAPManager::ResetManagedPurchase()
{
    if (!ZQGameConfigManager::Instance().IsAndroidCN()) JavaIAPInstance().resetManagedOrders();
}

// ---- its answers

namespace
{
// Empty when the member is absent, or `object` is no object.
std::string TextOf(const json& object, const char* member)
{
    // On anything but an object, find() returns end(), so arrays, plain values and failed parses
    // need no check of their own.
    const auto found = object.find(member);
    return found == object.end() || found->is_null() ? "" : NativeMessage::ToText(*found);
}

// Throws std::invalid_argument, not a json::exception, so callers must catch that type.
int IntegerOf(const json& object, const char* member)
{
    int number = 0;
    if (!ReadWhole(TextOf(object, member), number))
        throw std::invalid_argument(Format("\"{0}\" is no integer", member));
    return number;
}

// Unparsable text gives a discarded value instead of an exception. TextOf then reads every member
// of it as empty.
json ParseAnswer(const std::string& text) { return json::parse(text, nullptr, /*allow_exceptions=*/false); }

PayFailure FailureOf(std::string_view errorCode)
{
    constexpr std::string_view AlreadyOwned = "7", CancelledByPlayer = "100";
    // Examples: "100" is Cancelled, "7" is Unclear, and any other code, including an absent one,
    // is Refused.
    if (errorCode == CancelledByPlayer) return PayFailure::Cancelled;
    return errorCode == AlreadyOwned ? PayFailure::Unclear : PayFailure::Refused;
}

void ReportFailure(PayFailure failure, PayOrigin origin = {})
{
    ZQDebug::Log("找不到对应的商品！ productId = purchase failed with Unknow error!");
    ShopDataManager::Instance().OnNativePayFailed(failure, origin);
}

// Throws json::exception when a member is missing or has the wrong type. The members are all read
// before the shop is updated, so a bad entry changes nothing.
void TakeStorePrice(const json& details)
{
    constexpr double MicrosPerUnit = 1'000'000;
    const auto id = details.at("productId").get<std::string>();
    // For example, 4990000 micros become 4.99.
    const auto price = static_cast<float>(details.at("price_amount_micros").get<double>() / MicrosPerUnit);
    ShopDataManager& shop = ShopDataManager::Instance();
    shop.UpdateProductRemotePriceAndCurrencyCode(id, price, details.at("price_currency_code").get<std::string>());
    if (const ShopDataConfig* product = shop.GetProductByProductID(id))
        ProductFamilies::Run(&ProductFamily::onStorePrice, *product, price);
}

QTRParam PurchaseRecord(const std::string& sku, const std::string& handle)
{
    const ShopDataManager& shop = ShopDataManager::Instance();
    QTRParam record;
    record.PurchaseID(sku).AddParam("purchase_handle", handle);
    // For a product the shop doesn't know, the record goes without the price and dollar fields.
    if (const ShopDataConfig* product = shop.GetProductByProductID(sku))
        record.AddParam("purchase_price", product->GetPrice()).AddParam("dollar", product->price_us);
    return record.AddParam("purchase_currency", shop.GetCurrencyCode());
}

// False for one that was reported before. The store repeats an order until it is confirmed, also in a later run of the game, and
// sometimes once more.
bool MarkAsReported(const std::string& orderId)
{
    constexpr const char* Key = "ReportedOrders";
    constexpr std::size_t Remembered = 30; // the latest ones: no others can be repeated
    ZQKVDataBase& store = GUserLocalData::Instance().GetDataBase();
    std::string ids = store.ReadString(Key);
    const auto known = SplitList(ids, ',');
    if (std::ranges::count(known, orderId) > 0) return false;
    // New ids are appended, so the first one is the oldest: "a,b,c" becomes "b,c" before the new
    // id is added. This keeps the list at 30 entries.
    if (known.size() >= Remembered) ids.erase(0, ids.find(',') + 1);
    store.WriteString(Key, ids + (ids.empty() ? "" : ",") + orderId);
    return true;
}

void SendPayerProperties(const ShopDataConfig& product, int sandbox)
{
    using enum QTRPro_SGameEvent::QTR_USER_EVENT;
    // Expects the counter to include this purchase already: the first one is recognised by a count
    // of exactly 1.
    if (StatisticsManager::GetEventCount(StatisticsManager::Counter::PurchaseCount) == 1)
    {
        const LevelPlace latest = PlayerHooks::latestLevel();
        QTRParam first;
        first.AddParam("first_purcharse_date", ZQTimeSystem::GetTimeStamp())
            .AddParam("first_purcharse_world", latest.world)
            .AddParam("first_purcharse_kitchen", latest.kitchen)
            .AddParam("first_purcharse_level", latest.level)
            .AddParam("first_purcharse_name", product.description)
            .AddParam("first_purcharse_idollar", product.price_us)
            .AddParam("first_purchase_type", sandbox);
        QTRPro_SGameEvent::SendUserEvent(USER_SETONCE, first);
    }
    QTRPro_SGameEvent::SendUserEvent(
        USER_ADD, QTRParam().AddParam("total_pur_cnt", 1).AddParam("total_pur_dollar", product.price_us));
}
} // namespace

void ZQIAPManager::OnQueryResult(const std::string& data)
{
    const std::optional<json> list = NativeMessage::Read(data, "msg");
    if (!list || *list == "") return;
    for (const json& details : *list)
    {
        // Inside the loop, so that one malformed entry is logged and skipped while the remaining
        // prices are still taken.
        try
        {
            TakeStorePrice(details);
            m_hasPrices = true;
        }
        catch (const json::exception& error)
        {
            ZQDebug::LogError(Format("OnQueryResult error:{0}", error.what()));
        }
    }
}

void ZQIAPManager::OnPurchaseSucceed(const std::string& data)
{
    ZQDebug::Log("ZQIAPManager OnPurchaseSucceed :" + data);
    const json answer = ParseAnswer(data);
    // Unparsable data and a missing "msg" both end up as empty text, and are reported as Unclear,
    // not Refused.
    const std::string products = TextOf(answer, "msg");
    if (products.empty())
    {
        ZQDebug::Log("严重错误! 返回的json数据有误!");
        ZQDebug::LogError("OnPurchaseSucceed 严重错误! 返回的json数据有误! data is:" + data + " ");
        return ReportFailure(PayFailure::Unclear);
    }
    const std::string freeRestore = TextOf(answer, "freeRestore");
    // Any text except "no" and "false" counts as a restore. OnPurchaseFailed is stricter with its
    // own flag and accepts just "true" and "yes".
    const bool isRestore = !freeRestore.empty() && freeRestore != "no" && freeRestore != "false";
    ProcessProductObtain(products, {.isRestore = isRestore});
}

void ZQIAPManager::OnPurchaseSuccessInfo(const std::string& data)
{
    const std::optional<json> order = NativeMessage::Read(data, "data");
    if (!order) return;
    try
    {
        const std::string sku = TextOf(*order, "sku");
        // Read before MarkAsReported, as is the product: an order that fails here isn't
        // remembered, so a repeat of it can still be reported.
        const int sandbox = IntegerOf(*order, "sandbox");
        const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(sku);
        if (!product) throw std::invalid_argument("no product " + sku);
        const std::string orderId = TextOf(*order, "orderId");
        // An order without an id can't be recognised as a repeat, so it is reported each time it
        // arrives.
        if (!orderId.empty() && !MarkAsReported(orderId)) return;
        QTRPro_SGameEvent::SendEvent_Purchase(
            PurchaseRecord(sku, "success").AddParam("purchase_order_id", orderId).AddParam("purchase_type", sandbox));
        SendPayerProperties(*product, sandbox);
        PurchaseHooks::commitCloudSave();
    }
    catch (const std::invalid_argument& error)
    {
        ZQDebug::LogError(Format("OnPurchaseSuccessInfo error:{0}", error.what()));
    }
}

void ZQIAPManager::OnPurchaseFailed(const std::string& data)
{
    // Empty data stands for a failed restore.
    if (data.empty()) return ReportFailure(PayFailure::Refused, {.isRestore = true});
    const json answer = ParseAnswer(data);
    if (!answer.is_object()) ZQDebug::LogError("OnPurchaseFailed error:the answer is no JSON object");
    // Two shapes arrive here: with type "json" the error details lie in "data", otherwise the
    // answer holds at most a restore flag.
    if (TextOf(answer, "type") != "json")
    {
        const std::string flag = TextOf(answer, "isRestore");
        const bool isRestore = flag == "true" || flag == "yes";
        if (isRestore) ZQDebug::Log("OnPurchaseFailed isRestore");
        return ReportFailure(PayFailure::Refused, {.isRestore = isRestore});
    }

    // value() throws on anything but an object, but a type of "json" was just read from this
    // answer, so it is one. Without "data" the details are null and the failure counts as Refused.
    const json details = answer.value("data", json());
    const PayFailure failure = FailureOf(TextOf(details, "errorCode"));
    // Comes before the error code is read as a number, which may throw. A code that is no integer
    // then costs only the analytics event, and the shop still learns of the failure.
    ReportFailure(failure);
    try
    {
        const int code = IntegerOf(details, "errorCode");
        // Code 100 is recorded as "quit", code 7 as "failed7".
        const std::string handle = failure == PayFailure::Cancelled ? "quit" : Format("failed{0}", code);
        QTRPro_SGameEvent::SendEvent_Purchase(PurchaseRecord(TextOf(details, "sku"), handle));
    }
    catch (const std::invalid_argument& error)
    {
        ZQDebug::LogError(Format("OnPurchaseFailed error:{0}", error.what()));
    }
}
