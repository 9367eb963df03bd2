/*
 * Takes a scheduled popup from the binding of its row to its removal. SetConfig finds the product,
 * registers for purchases and lets the subclass fill its view; OnRemoved withdraws the
 * registration. On closing, m_invokeDismissDelegate decides whether OnClosed continues the
 * automatic queue.
 */
#include "popups/PopupBase.h"

#include "framework/scene/ZQAnimatorExt.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
// Holds nothing of the popup, which may be gone long before the view has closed.
Task<> ContinueQueueAfter(Task<> view)
{
    co_await view;
    PopupManager::Instance().OnGiftPackPopupDismissed();
}
} // namespace

void PopupBase::Bind(Binder& b)
{
    b.Node("Bg/btn_close", m_BtnClose);
    b.Button("Bg/btn_close", this, &PopupBase::OnBtn_Close);
}

void PopupBase::Init(Node* node)
{
    m_isRemoved = false;
    m_CanPlayDefaultSound = false;
    ScheduledPopup::Init(node);
    // The row is bound later. So only a popup that was kept has a product here: that of its last showing.
    const auto sound = RefShopDataConfig ? Enum_CD11_Sounds_gt::ShopPackPopupOpen : Enum_CD11_Sounds_gt::PopupOpen;
    ZQKitchenSoundsManager::Play(sound);
}

PopupDataConfig* PopupBase::RowNamed(const char* resourceName)
{
    PopupDataConfig* row = PopupManager::Instance().GetPopupDataConfigByResourceName(resourceName);
    if (!row) ZQDebug::LogError("There is no schedule row " + std::string(resourceName));
    return row;
}

void PopupBase::SetConfig(PopupDataConfig* config)
{
    // After OnRemoved, a late row would register a listener that nothing takes away again.
    if (m_isRemoved || !config) return;
    m_config = config;
    RefShopDataConfig = ShopDataManager::Instance().GetProductByProductID(config->ref_product_id);
    if (RefShopDataConfig) ListenForPurchases();
    // Comes after the lookup, so that the subclass can read both the row and the product.
    OnDataAssigned();
    if (CountsDisplay()) config->UpdateDailyDisplayTimestamp();
}

void PopupBase::BindOutsideQueue(const std::shared_ptr<PopupBase>& popup, const char* resourceName, Action<> closed)
{
    if (!popup) return closed();
    // The flag and the callback are set before the row, so they also hold if OnDataAssigned closes
    // the popup at once.
    popup->m_invokeDismissDelegate = false;
    popup->m_closed = std::move(closed);
    popup->SetConfig(RowNamed(resourceName));
}

Task<> PopupBase::ComeIn(Ref<Animator> animator, std::string comesIn, std::string waits)
{
    co_await ZQAnimatorExt::PlayAsync(*animator, comesIn);
    // The popup may have been destroyed during the animation, and then neither the animator nor a
    // member may be touched.
    if (IsDestory()) co_return;
    if (!waits.empty()) animator->Play(waits);
    OnShowed();
}

void PopupBase::OnShowed()
{
    ScheduledPopup::OnShowed();
    if (m_invokeDismissDelegate && m_config) m_config->UpdatePopupIntervalAvailable();
}

void PopupBase::OnClosed()
{
    if (IsDestory()) return;
    ScheduledPopup::OnClosed();
    if (m_invokeDismissDelegate) PopupManager::Instance().OnGiftPackPopupDismissed();
    m_closed();
}

void PopupBase::OnRemoved()
{
    ScheduledPopup::OnRemoved();
    m_isRemoved = true;
    m_timeLeft.Close();
    // Names the same object and method that ListenForPurchases added.
    if (m_config) ShopDataManager::Instance().RemoveDelegate(PayListener());
}

void PopupBase::OpenActivityLevelPopup()
{
    // Cleared before closing, because OnClosed would otherwise go on with the popups still queued.
    PopupManager::Instance().ClearAllPopup();
    OnClose(ScheduleHooks::LeadToWorldLevel);
}

void PopupBase::OnPayResult(const std::string& page, bool success, const std::string& productID, const std::string&)
{
    if (!success || page != PayPage || !RefShopDataConfig || productID != RefShopDataConfig->product_id_internal)
        return;
    CloseForGoods();
}

void PopupBase::CloseBefore(const std::function<Task<>()>& show)
{
    const auto self = shared_from_this(); // it may close at once
    // Keeps OnClosed from continuing the queue now; ContinueQueueAfter does it once the shown view
    // is over.
    m_invokeDismissDelegate = false;
    OnClose();
    ContinueQueueAfter(show());
}

void PopupBase::CloseForGoods()
{
    CloseBefore([] {
        return CommonRewardDialog::ShowRewardAnimation(ShopDataManager::Instance().TakeReceipt(),
                                                       {.autoCollection = true});
    });
}
