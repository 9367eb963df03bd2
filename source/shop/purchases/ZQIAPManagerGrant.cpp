// How ZQIAPManager grants the products of an answer.

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/Guarded.h"
#include "framework/database/SaveStep.h"
#include "framework/math/ZQMath.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/EnergySystem.h"
#include "player/PlayerHooks.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserStore.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/schedule/PopupManager.h"
#include "services/InAppBillingManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/purchases/PurchaseHooks.h"
#include "shop/purchases/ZQIAPManager.h"

namespace
{
// Like any reward, except that unlimited energy is recorded as paid for.
RewardReceipt GrantContents(const CommomRewardData& contents)
{
    constexpr Props::Item Energy = Props::Item::UnlimitedEnergyOneMinute;
    const CommomRewardData goods = CommomRewardData::BuildRewardData(contents);
    if (const int minutes = goods.PropsDictionary.Count(Energy); minutes > 0)
        TheEnergy().AddIthewTime(ZQMath::Saturate(minutes * ZQTimeSystem::SecondsPerMinute),
                                 /*fromPurchase=*/true);
    CommomRewardData rest = goods;
    rest.PropsDictionary.Remove(Energy);
    return RewardReceipt::AlreadyGranted(goods, RewardClaim::Grant(rest).ExchangedAvatars());
}

RewardReceipt Together(const RewardReceipt& a, const RewardReceipt& b)
{
    std::vector<int> exchanged = a.ExchangedAvatars();
    exchanged.insert(exchanged.end(), b.ExchangedAvatars().begin(), b.ExchangedAvatars().end());
    return RewardReceipt::AlreadyGranted(a.Reward() + b.Reward(), exchanged);
}

void RecordPayment(const ShopDataConfig& product)
{
    if (!ZQTimeSystem::IsNetworkTimeValid()) return;
    PurchaseHooks::recordPayment({.latestLevel = PlayerHooks::latestLevel(),
                                  .usCents = ShopDataConfig::Cents(product.price_us),
                                  .productRowId = product.id,
                                  .date = ZQTimeSystem::GetCurrentDateTime()});
}

void ReportGoods(const PayResult& result)
{
    const CommomRewardData& goods = result.receipt.Reward();
    if (goods.diamond + goods.coin < 1 && goods.AvatarIds.empty() && goods.PropsDictionary.empty()) return;
    using enum QTRParam::Get;
    QTRParam record;
    record.SetResSourcePosition(result.origin.isCDKey ? RedeemCode : InAppPurchase).PurchaseID(result.productId);
    QTRPro_SGameEvent::AddBundle(record, goods);
    QTRPro_SGameEvent::SendEvent_ResourceGet(record);
    ZQIAPManager::AdjustUserData();
}

// Remembers the products of an answer whose goods are saved, until their orders are confirmed. So an order that the store
// repeats, because the game died in between, only needs to be confirmed.
constexpr std::string_view GrantedOrderPrefix = "GrantedOrder_";
std::string GrantedOrder(std::string_view sku) { return std::string(GrantedOrderPrefix) + std::string(sku); }

bool SkipsContents(const ShopDataConfig& product, PayOrigin origin)
{
    return origin.isRestore && ProductFamilies::Has(&ProductFamily::isRestoredWithoutContents, product);
}
} // namespace

PLUG_IN(GrantedOrders)
{
    // Another phone would take its own orders for delivered.
    PlayerHooks::trimCloudUser.Add("GrantedOrders", [](ZQKVDataBase& copy) { copy.DeleteAll(GrantedOrderPrefix); });
}

void ZQIAPManager::ProcessProductObtain(const std::string& productId, PayOrigin origin)
{
    ZQDebug::Log(Format("ProcessProductObtain productId:{0},isCDKey:{1},isRestore:{2}", productId, origin.isCDKey,
                        origin.isRestore));
    const CurrencyFreeze freeze; // a page that shows the goods takes the bar over before this ends
    const bool isPaidOrder = !origin.isCDKey && !origin.isRestore;
    PayResult result{.productId = productId, .origin = origin};
    std::string delivered;
    for (const std::string_view entry : SplitList(productId, ','))
    {
        const std::string id(entry);
        const ShopDataConfig* product = FindDeliverable(id);
        if (!product) continue; // unconfirmed, so that the store offers the order again
        delivered += (delivered.empty() ? "" : ",") + id;
        if (isPaidOrder && IsRepeated(id)) continue;
        if (!origin.isCDKey && !GrantOnce(id)) continue;
        // The mark of a paid one comes from elsewhere: another pack of its family, a code, the save of another phone.
        if (!isPaidOrder && product->IsPurchased())
        {
            SkipOwned(id, *product, origin);
            continue;
        }
        result.receipt = Together(result.receipt, Deliver(id, *product, origin));
        result.granted.push_back(product);
    }
    Guarded([&] { ReportGoods(result); });
    if (origin.isCDKey) return;
    Guarded([&] { ShopDataManager::Instance().OnNativePayResult(result); });
    if (!result.granted.empty()) Guarded([] { PlayerHooks::saveForCloud(); }); // now with the marks
    // An order is only confirmed once its goods survive a power cut. Else the store repeats it at the next launch.
    if (!delivered.empty() && SaveStep::SyncToDisk()) FinishOrders(delivered);
}

// True when the store answers twice. While its sheet is open, that product isn't paid for again.
bool ZQIAPManager::IsRepeated(const std::string& sku)
{
    if (!IsPaying()) m_confirmed.erase(std::exchange(m_onSheet, {}));
    return m_confirmed.contains(sku);
}

// False for an order whose goods the player has already.
bool ZQIAPManager::GrantOnce(const std::string& sku)
{
    ZQKVDataBase& store = UserStore();
    if (store.HasKey(GrantedOrder(sku))) return false;
    store.WriteBool(GrantedOrder(sku), true);
    return true;
}

void ZQIAPManager::FinishOrders(const std::string& skus)
{
    if (!NotifySkuFinished(skus)) return;
    for (const std::string_view sku : SplitList(skus, ','))
    {
        UserStore().Delete(GrantedOrder(sku));
        m_confirmed.emplace(sku);
    }
}

void ZQIAPManager::Purchase(const std::string& productId)
{
    // An earlier order that couldn't be confirmed yet: the new one must neither be refused nor taken for it. While its goods
    // can't be saved, the store refuses: else they would be lost, and paid for twice.
    const bool isEarlierOpen = UserStore().HasKey(GrantedOrder(productId));
    if (isEarlierOpen && SaveStep::SyncToDisk()) FinishOrders(productId);
    // After a power cut, the note of an order that was confirmed just now would pass the new one off as delivered.
    SaveStep::SyncToDisk();
    if (!IsPaying())
    {
        m_confirmed.erase(m_onSheet);
        m_onSheet = productId;
    }
    JavaIAPInstance().purchaseInApp(productId);
}

const ShopDataConfig* ZQIAPManager::FindDeliverable(const std::string& id)
{
    const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(id);
    if (const ShopDataConfig* variant = product ? ProductFamilies::VariantOf(*product) : nullptr) return variant;
    const std::string error = "ProcessProductObtain 错误的productId:" + id;
    ZQDebug::LogError(error);
    LogPaymentInfo(ProductLogType::INFO, id, "msg:" + error);
    return nullptr;
}

void ZQIAPManager::SkipOwned(const std::string& id, const ShopDataConfig& product, PayOrigin origin)
{
    ZQDebug::Log("当前商品已经解锁!");
    if (!SkipsContents(product, origin)) return;
    const std::string note = "ProcessProductObtain 当前商品已经解锁,跳过发货-->:" + id;
    ZQDebug::LogError(note);
    LogPaymentInfo(ProductLogType::INFO, id, "msg:" + note);
}

RewardReceipt ZQIAPManager::Deliver(const std::string& id, const ShopDataConfig& product, PayOrigin origin)
{
    const auto log = [&](ProductLogType type, const std::string& text) {
        if (!origin.isCDKey) LogPaymentInfo(type, id, text);
    };
    log(ProductLogType::TypeBeforePay, GetIapLogData());
    RewardReceipt receipt;
    if (SkipsContents(product, origin))
        log(ProductLogType::INFO, "msg:skip reward," + id + " restore action!");
    else
        receipt = GrantContents(ProductFamilies::ContentsOf(product, origin));
    ProductFamilies::Run(&ProductFamily::afterContents, product, origin);
    Guarded([&] { RecordPayment(product); });
    product.Purchase(/*needProcessRemoveAds=*/true);
    ProductFamilies::Run(&ProductFamily::afterMark, product, origin);
    log(ProductLogType::TypeAfterPay, GetIapLogData());
    return receipt;
}

void ZQIAPManager::ProcessRevivepackPurchase(const ShopDataConfig& bought)
{
    for (const ShopDataConfig* pack :
         ShopDataManager::Instance().GetProductByProductIDSubstring("com.velkomarun.revivepack"))
        if (pack->id != bought.id) pack->Purchase(/*needProcessRemoveAds=*/false);
}

void ZQIAPManager::AdjustUserData()
{
    ZQKVDataBase& store = UserStore();
    if (store.ReadLong(EnergySystem::KEY_THEW_LAST_UPDATE_TIME) > ZQTimeSystem::GetTimeStamp())
    {
        store.Delete(EnergySystem::KEY_THEW_LAST_UPDATE_TIME);
        QTRPro_SGameEvent::SendEvent_LifeErrorInfo("用户付费,检测到调了时间,清除上次恢复时间");
    }
    PopupManager::Instance().AdjustUserData();
}
