#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "offers/pack/PackOffer.h"
#include "popups/PopupBase.h"

class ZQUILangText;

// The base of all popups that sell packs. It shows products, buys them, counts the time down, and shows the goods; the
// queue then goes on once. A subclass says what is on offer, in OnDataAssigned. README.md has an example.
class PackPopup : public PopupBase
{
public:
    void Bind(Binder& b) override;

protected:
    // The page of its purchases.
    virtual const char* PageName() const { return PayPage; }
    // Shows a product there, and buys it at a tap. Null is shown as sold.
    void Sell(PackOffer& place, const ShopDataConfig* product);
    void Buy(const ShopDataConfig* product);
    // A purchase that began here has been granted. A popup with more to sell overrides it, and calls ShowGoods instead.
    virtual void OnBought(const ShopDataConfig&) { CloseForGoods(); }
    // Over this popup, which stays or comes back afterwards, and then calls `next`, unless its time has run out meanwhile. Call it
    // at once: later the receipt is gone.
    Task<> ShowGoods(Action<> next, ZQUIDialogOptionsShow thisPopup = ZQUIDialogOptionsShow::HidePrevious);

    // Shows the time that is left, and closes the popup at its end. By default the row's, if it has any.
    void UpdateTime();
    void CloseIn(std::int64_t seconds);
    void CountDown(std::int64_t seconds, Action<> atEnd);
    void StopCountDown(); // and hides it

    void OnDataAssigned() override { UpdateTime(); }
    void OnRemoved() override;

private:
    void OnPayResult(const std::string& page, bool success, const std::string& productID,
                     const std::string& message) final;
    Task<> CloseOncePaid();

    Ref<Node> m_timeNode;
    Ref<ZQUILangText> m_timeLabel;
    Countdown m_timer;
    Task<> m_closing;            // at the end of the time
    std::string m_productInSale; // whose purchase has been started here, and not answered
};
