// How ShopDataManager starts purchases, and tells the player and the pages how they ended.

#include "engine/scene/FieldValue.h"
#include "engine/system/Device.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/root/SMain.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/stores/UserSettings.h"
#include "popups/rewards/LateRewards.h"
#include "popups/rewards/RestoreRewardDialog.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/schedule/PopupManager.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/input/ZQInputController.h"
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
    if (ZQIAPManager::Instance().IsPaying()) return; // a second finger; the open sheet will answer
    m_sPurchasePage = page;
    const auto refuse = [&](const std::string& productId, const char* reason) {
        Delegate(page, /*success=*/false, productId, reason);
    };
    if (!product) return refuse("error productInfo", "支付数据不能为空!");
    if (PurchaseHooks::isOverPayLimit(ShopDataConfig::Cents(product->GetPrice())))
        return refuse(product->product_id_internal, "超过用户支付上限!");
    // What counts as bought isn't on sale, though an open page may still show its price. The store only knows that of what can
    // be bought once, and would take the money for anything else.
    if (product->IsPurchased())
    {
        refuse(product->product_id_internal, "当前商品已经解锁!");
        return ShowFailure(NotCompleted);
    }

    // What is bought may run for a time. The answer comes while the player pays; the purchase doesn't wait for it.
    if (!ZQTimeSystem::IsNetworkTimeValid()) ZQBaseSDKManager::Instance().updateServerTime();
    product->KeepPropsForOrder();
    ProductFamilies::Run(&ProductFamily::onPurchaseStarted, *product);
    m_awaitedProduct = product->GetChannelProductID();
    ZQIAPManager::Instance().Purchase(m_awaitedProduct);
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
    if (co_await IsAnsweredInTime(m_isAnswered, isOnSheet)) co_return;
    m_awaited = Awaited::Nothing;
    if (what == Awaited::Purchase)
        ReportUnclearPayment();
    else
        ShowFailure(PurchaseTexts::Unanswered);
}

void ShopDataManager::ReportUnclearPayment()
{
    m_unclearPayments.insert(m_awaitedProduct);
    ShowFailure(PurchaseTexts::Unanswered);
}

// True for a restore that the player has asked for, and not the game by itself. A purchase isn't answered by a restore, nor by an
// earlier order that comes late.
bool ShopDataManager::EndWait(const PayOrigin& answer, std::string_view products)
{
    const bool isForOther = !products.empty() && std::ranges::count(SplitList(products, ','), m_awaitedProduct) == 0;
    if (m_awaited == Awaited::Purchase && (answer.isRestore || isForOther)) return false;
    m_isAnswered.Set(true);
    return std::exchange(m_awaited, Awaited::Nothing) == Awaited::Restore && answer.isRestore;
}

// A restore comes after the orders that the store still holds, so it settles all. One that brings nothing may also have failed.
void ShopDataManager::SettlePayments(const PayResult& result)
{
    if (result.origin.isRestore) m_unclearPayments.clear();
    for (const std::string_view product : SplitList(result.productId, ','))
        m_unclearPayments.erase(std::string(product));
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
// By the map's entry, a loading screen, a lesson or an ad.
bool IsScreenInUse()
{
    return GlobalEventInterrupter::IsEventInterrupted() || !ZQInputController::EscapeEventEnable() ||
           ZQInputController::isEscapeBlocked();
}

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
    while (SMain::IsHidden() || IsScreenInUse()) co_await NextFrame();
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

Task<> ShowLateGoods()
{
    while (IsScreenInUse()) co_await NextFrame();
    if (SMain::Find()) co_await LateRewards::Show(); // else the next map does
}

void ShowClosingToast(const PayResult& result, bool isAskedFor)
{
    if (!result.origin.isRestore)
        FloatTips::ShowTips(PurchaseTexts::ThankYou);
    else if (!result.granted.empty())
        FloatTips::ShowTips(PurchaseTexts::Restored);
    else if (isAskedFor)
        FloatTips::ShowTips(PurchaseTexts::NothingToRestore);
}
} // namespace

void ShopDataManager::TellPages(const PayResult& result, const ShopDataConfig& product)
{
    m_payReceipt = result.receipt;
    m_isReceiptTaken = false;
    Delegate(m_sPurchasePage, /*success=*/true, product.product_id_internal, "success!");
}

// The page that sold them is closed, or they were paid for in an earlier run of the game.
void ShopDataManager::ShowUntakenGoods()
{
    const RewardReceipt receipt = std::exchange(m_payReceipt, {});
    if (!m_isReceiptTaken && receipt.Reward() != CommomRewardData{}) LateRewards::Add(receipt);
    ShowLateGoods();
}

void ShopDataManager::OnNativePayResult(const PayResult& result)
{
    const ShopDataConfig* product = GetProductByProductID(result.productId.substr(0, result.productId.find(',')));
    if (!product && !result.granted.empty()) product = result.granted.front();
    const bool isRestore = result.origin.isRestore, isPurchaseAwaited = m_awaited == Awaited::Purchase;
    const bool isAskedFor = EndWait(result.origin, product ? result.productId : "");
    if (!product)
    {
        if (!isRestore && isPurchaseAwaited)
            ReportUnclearPayment();
        else if (!isRestore)
            ShowFailure(PurchaseTexts::Unanswered); // a newer version's order, which comes whenever the store is asked
        return ZQDebug::Log("找不到对应的商品！ productId = " + result.productId);
    }
    SettlePayments(result);
    if (isRestore)
        ShowRestored(RestoreSummary(result), std::exchange(NeedRestoreRemoveAds, false));
    else
        TellPages(result, *product);
    // The restore at each launch repeats what the player owns, which is no further purchase.
    if (!result.granted.empty())
    {
        TheSettings().UpdateLastPurchaseTime(ZQTimeSystem::GetCurrentDateTime());
        CountPurchase(*product, result.origin);
    }
    for (const ShopDataConfig* granted : result.granted)
        ProductFamilies::Run(&ProductFamily::afterListeners, *granted, result.origin);
    if (!isRestore) ShowUntakenGoods();
    if (!product->is_consume_product && !ProductFamilies::Has(&ProductFamily::hasOwnThanks, *product))
        ShowClosingToast(result, isAskedFor);
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

// Pages don't hear of it, and a phone's store tells the player by itself why it took no money.
void ShopDataManager::OnNativePayFailed(PayFailure failure, PayOrigin origin)
{
    const bool isAskedFor = EndWait(origin);
    if (origin.isRestore) return ShowClosingToast({.origin = origin}, isAskedFor);
    if (failure == PayFailure::Unclear) ReportUnclearPayment();
}
