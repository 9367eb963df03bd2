// How ShopDataManager starts purchases, and tells the player and the pages how they ended.

#include "engine/scene/FieldValue.h"
#include "engine/system/Device.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/stores/UserSettings.h"
#include "popups/rewards/RestoreRewardDialog.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/purchases/PurchaseHooks.h"
#include "shop/purchases/PurchaseTexts.h"
#include "shop/purchases/ZQIAPManager.h"
#include "ui/tips/AnswerInTime.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"

namespace
{
void ShowFailure(int message)
{
    using namespace PurchaseTexts;
    CharacterMessageTips::ShowMessage({.title = Failed, .message = message, .confirm = Ok});
}
} // namespace

// ---- starting

void ShopDataManager::PurchaseItem(const ShopDataConfig* product, const std::string& page)
{
    using namespace PurchaseTexts;
    if (!Device::IsNetworkReachable()) return ShowFailure(PleaseConnect);
    m_sPurchasePage = page;
    const auto refuse = [&](const std::string& productId, const char* reason) {
        Delegate(page, /*success=*/false, productId, reason);
    };
    if (!product) return refuse("error productInfo", "支付数据不能为空!");
    if (PurchaseHooks::isOverPayLimit(ShopDataConfig::Cents(product->GetPrice())))
        return refuse(product->product_id_internal, "超过用户支付上限!");
    // The store would take the money for a consumable that still counts as bought, and a second pass brings nothing more.
    if (product->IsPurchased())
    {
        refuse(product->product_id_internal, "当前商品已经解锁!");
        return ShowFailure(NotCompleted);
    }

    // What is bought may run for a time. The answer comes while the player pays; the purchase doesn't wait for it.
    if (!ZQTimeSystem::IsNetworkTimeValid()) ZQBaseSDKManager::Instance().updateServerTime();
    ProductFamilies::Run(&ProductFamily::onPurchaseStarted, *product);
    ZQIAPManager::Instance().Purchase(product->GetChannelProductID());
    AwaitStore(Awaited::Purchase);
}

void ShopDataManager::RestorePurchase(bool needLoading)
{
    ZQIAPManager::Instance().Restore();
    if (needLoading) AwaitStore(Awaited::Restore);
}

// A later answer still pays.
Task<> ShopDataManager::AwaitStore(Awaited what)
{
    m_awaited = what;
    const auto isOnSheet = [] { return ZQIAPManager::Instance().IsPaying(); };
    if (!co_await IsAnsweredInTime(m_isAnswered, isOnSheet)) ShowFailure(PurchaseTexts::Unanswered);
}

void ShopDataManager::EndWait(const PayOrigin& answer)
{
    if (answer.isRestore && m_awaited == Awaited::Purchase) return; // the automatic restore's
    m_isAnswered.Set(true);
    m_awaited = Awaited::Nothing;
}

void ShopDataManager::ResetManagedPurchase()
{
    for (const ShopDataConfig& product : m_shopDataConfigs)
        if (!product.is_consume_product && product.IsPurchased()) product.UnPurchase();
    ZQIAPManager::Instance().ResetManagedPurchase();
}

// ---- results

namespace
{
RewardReceipt RestoreSummary(const PayResult& restore)
{
    CommomRewardData goods = restore.receipt.Reward();
    for (const ShopDataConfig* product : restore.granted)
        ProductFamilies::ForEachOf(*product, [&](const ProductFamily& family) {
            if (family.restoredExtras) goods = goods + family.restoredExtras(*product);
        });
    return RewardReceipt::AlreadyGranted(goods, restore.receipt.ExchangedAvatars());
}

Task<> ShowRestored(RewardReceipt summary, bool hasRemovedAds)
{
    const CommomRewardData& goods = summary.Reward();
    const bool hasGoods = RewardQueue::HasGoods(goods) || goods.seasonPlacementScore + goods.goldenTicketScore > 0;
    if (hasGoods)
        co_await RestoreRewardDialog::ShowReward(summary, PurchaseTexts::Translated(PurchaseTexts::Restored),
                                                 RewardPanel::Collection::Automatic);
    const auto continueQueue = [hasGoods] {
        if (hasGoods) PopupManager::Instance().OnGiftPackPopupDismissed();
    };
    if (!hasRemovedAds || !PurchaseHooks::showAdsRemoved(continueQueue)) continueQueue();
}

void CountPurchase(const ShopDataConfig& product, const PayOrigin& origin)
{
    using Statistics = StatisticsManager;
    if (!origin.isRestore) PurchaseHooks::addToPayTotal(ShopDataConfig::Cents(product.GetPrice()));
    Statistics::IncreaseEventCount(Statistics::Counter::PurchaseCount);
    const int count = Statistics::GetEventCount(Statistics::Counter::PurchaseCount);
    if (count == 1) Statistics::SendEvent(Statistics::Event::PaidUser);
    if (count == 2) Statistics::SendEvent(Statistics::Event::PaidTwiceUser);
}

// None for the run's first restore that has found nothing: as a rule nobody has asked for it.
std::optional<int> ClosingText(const PayResult& result)
{
    if (!result.origin.isRestore) return PurchaseTexts::ThankYou;
    if (!result.granted.empty()) return PurchaseTexts::Restored;
    if (ZQIAPManager::Instance().IsFirstRestoreAction()) return std::nullopt;
    return PurchaseTexts::NothingToRestore;
}

void ShowClosingToast(const PayResult& result)
{
    if (const std::optional<int> text = ClosingText(result)) FloatTips::ShowTips(*text);
}
} // namespace

void ShopDataManager::OnNativePayResult(const PayResult& result)
{
    EndWait(result.origin);
    const bool isRestore = result.origin.isRestore;
    const ShopDataConfig* product = GetProductByProductID(result.productId.substr(0, result.productId.find(',')));
    if (!product && !result.granted.empty()) product = result.granted.front();
    if (!product)
    {
        if (!isRestore) ShowFailure(PurchaseTexts::Unanswered);
        return ZQDebug::Log("找不到对应的商品！ productId = " + result.productId);
    }
    TheSettings().UpdateLastPurchaseTime(ZQTimeSystem::GetCurrentDateTime());

    if (isRestore)
        ShowRestored(RestoreSummary(result), std::exchange(NeedRestoreRemoveAds, false));
    else
    {
        m_payReceipt = result.receipt;
        Delegate(m_sPurchasePage, /*success=*/true, product->product_id_internal, "success!");
        m_payReceipt = {};
    }
    // The restore at each launch repeats what the player owns, which is no further purchase.
    if (!result.granted.empty()) CountPurchase(*product, result.origin);
    for (const ShopDataConfig* granted : result.granted)
        ProductFamilies::Run(&ProductFamily::afterListeners, *granted, result.origin);
    if (!product->is_consume_product && !ProductFamilies::Has(&ProductFamily::hasOwnThanks, *product))
        ShowClosingToast(result);
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

// Pages don't hear of it, and a phone's store tells the player by itself why it took no money.
void ShopDataManager::OnNativePayFailed(PayFailure failure, PayOrigin origin)
{
    EndWait(origin);
    if (origin.isRestore) return ShowClosingToast({.origin = origin});
    if (failure == PayFailure::Unclear) ShowFailure(PurchaseTexts::Unanswered);
}
