/*
 * Carries a sale from the tap to the goods, and runs the clock of a popup that sells packs. Sell
 * fills a place and leads its tap to Buy, which notes the product and starts the purchase.
 * OnPayResult picks out the answer that belongs to that note and passes it to OnBought. The clock
 * has one timer and one closing task, and StopCountDown ends both.
 */
#include "offers/pack/PackPopup.h"

#include "popups/rewards/CommonRewardDialog.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/OperationLoading.h"

void PackPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Optional("Bg/timeLimited", m_timeNode);
    b.Optional("Bg/timeLimited/time_text", m_timeLabel);
}

void PackPopup::OnRemoved()
{
    PopupBase::OnRemoved();
    // The callback at its end may hold a bare pointer to this popup, as that of CloseIn does.
    m_timer.Close();
}

// ---- the sale

void PackPopup::Sell(PackOffer& place, const ShopDataConfig* product)
{
    place.Show(product);
    place.onBuy = {this, &PackPopup::Buy};
}

void PackPopup::Buy(const ShopDataConfig* product)
{
    // Noted before the purchase starts, so that even an immediate answer finds it. Null leaves it
    // empty, and OnPayResult then ignores every answer.
    m_productInSale = product ? product->product_id_internal : "";
    ListenForPurchases();
    ShopDataManager::Instance().PurchaseItem(product, PageName());
}

void PackPopup::OnPayResult(const std::string& page, bool success, const std::string& productID, const std::string&)
{
    // A failed answer leaves the note in place, so a later success for the same product still
    // counts.
    if (!success || page != PageName() || m_productInSale.empty() || productID != m_productInSale) return;
    m_productInSale.clear(); // an answer may come twice
    if (const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(productID))
        OnBought(*product);
}

Task<> PackPopup::ShowGoods(Action<> next, ZQUIDialogOptionsShow thisPopup)
{
    co_await CommonRewardDialog::ShowRewardAnimation(ShopDataManager::Instance().TakeReceipt(),
                                                     {.autoCollection = true, .RewardDialogOptionsShow = thisPopup});
    // The popup may have been destroyed while the goods were shown, and `next` may point into it.
    if (!IsDestory()) next();
}

// ---- the time

void PackPopup::UpdateTime()
{
    // Also clears what an earlier row has left, in case the present one has no count-down.
    StopCountDown();
    if (Config()->IsCountDownProduct()) CloseIn(Config()->GetLeftCountDownTime());
}

void PackPopup::CloseIn(std::int64_t seconds)
{
    CountDown(seconds, [this] {
        // The pointer keeps the popup alive until the task has been stored in its member.
        const auto self = shared_from_this(); // it may close at once
        m_closing = CloseOncePaid();
    });
}

void PackPopup::CountDown(std::int64_t seconds, Action<> atEnd)
{
    // Without a label the time still runs and calls `atEnd`; it is just not written anywhere.
    if (m_timeNode) m_timeNode->SetActive(true);
    m_timer = ZQTimeSystem::OpenCountdown(seconds, std::move(atEnd),
                                          m_timeLabel ? ZQTimeSystem::WriteTo(*m_timeLabel) : Action<std::int64_t>());
}

void PackPopup::StopCountDown()
{
    m_timer.Close();
    m_closing.End(); // what was paid has given the popup more time
    if (m_timeNode) m_timeNode->SetActive(false);
}

// Who is paying at that moment must still be shown the goods.
Task<> PackPopup::CloseOncePaid()
{
    while (OperationLoading::IsShown()) co_await NextFrame();
    OnClose();
}
