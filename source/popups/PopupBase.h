#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "popups/schedule/ZQPopupPolicy.h"
#include "shop/products/ShopDataManager.h"

class Animator;

// The base of the popups that a schedule row opens. It counts the display, listens for the purchase of the row's product,
// and continues the automatic queue when it closes. The row is bound after OnStart: fill the view in OnDataAssigned.
class PopupBase : public ScheduledPopup
{
public:
    static constexpr const char* PayPage = "PopupBase"; // the page name for purchases that the base handles
    static constexpr int OverText = 9303194;            // stands in place of the time once an event is over

    PopupDataConfig* Config() const { return m_config; }
    void SetConfig(PopupDataConfig* config) final; // does nothing once the popup has closed
    // For a screen's `static PopupDataConfig* SampleRow()`, to which the gallery and the screen check bind it.
    static PopupDataConfig* RowNamed(const char* resourceName);
    const ShopDataConfig* RefShopDataConfig = nullptr; // the row's product

    // Opens one outside the automatic queue, bound to that row. `closed` runs when it has closed, also when it can't open.
    template <std::derived_from<PopupBase> Popup>
    static Task<std::shared_ptr<Popup>> Open(const char* resourceName, Action<> closed = {})
    {
        const auto popup = co_await ZQUIDialogManager::ShowDialog<Popup>();
        BindOutsideQueue(popup, resourceName, closed);
        co_return popup;
    }

    void Bind(Binder& b) override;
    void Init(Node* node) override;
    void OnShowed() override;
    void OnClosed() override;

protected:
    virtual void OnDataAssigned() {}
    virtual bool CountsDisplay() const { return true; } // for its row's limits
    // Closes it, drops the rest of the queue, and leads the player to the next level.
    virtual void OpenActivityLevelPopup();
    // The base shows the goods of a purchase on PayPage, and then continues the queue.
    virtual void OnPayResult(const std::string& page, bool success, const std::string& productID,
                             const std::string& message);
    // Without a product in its row, a popup asks for this itself.
    void ListenForPurchases() { ShopDataManager::Instance().AddDelegate(PayListener()); }
    // Closes, and continues the queue only when what `show` then opens is over.
    void CloseBefore(const std::function<Task<>()>& show);
    void CloseForGoods(); // before the goods of the purchase that is being answered
    void OnBtn_Close() { OnClose(); }
    void OnRemoved() override;
    virtual std::int64_t SecondsLeft() const { return m_config->GetLeftCountDownTime(); } // of the row
    // Writes these on the label. At their end the popup closes, or does what `atEnd` says.
    template <class Label>
    void CountDownOn(Label& label)
    {
        CountDownOn(label, {this, &PopupBase::OnBtn_Close});
    }
    template <class Label>
    void CountDownOn(Label& label, Action<> atEnd)
    {
        m_timeLeft =
            ZQTimeSystem::OpenCountdown(SecondsLeft(), std::move(atEnd), ZQTimeSystem::WriteTo(label), GetNode());
    }
    // For a Custom show animation: it comes in with one state of its animator, and may wait in another.
    Task<> ComeIn(Ref<Animator> animator, std::string comesIn, std::string waits = {});

    // Binds one that was opened outside the queue. Without a popup, `closed` runs at once.
    static void BindOutsideQueue(const std::shared_ptr<PopupBase>& popup, const char* resourceName, Action<> closed);
    // For a popup that leads to another: what should run when that has closed.
    Action<> TakeClosedCallback() { return std::exchange(m_closed, {}); }

    Ref<ZQUIButton> m_BtnClose;
    // False: it was opened outside the queue, or something else will continue that.
    bool m_invokeDismissDelegate = true;

private:
    ShopDataManager::OnPayResult PayListener() { return {this, &PopupBase::OnPayResult}; }

    PopupDataConfig* m_config = nullptr;
    Countdown m_timeLeft;
    Action<> m_closed;
    bool m_isRemoved = false;
};
