/*
 * Shows the wheel, lets the player pay for a spin or take one for an advert, and turns the wheel
 * to the slot that was won. Show opens it; LuckyWheelFloatItem passes an empty callback, the shop
 * hook its own. A result travels as a Spin value into ShowSpin, while DoWheelRotation needs
 * nothing but a slot. News about adverts arrives through the delegate's three methods, and a
 * status change redraws the view.
 */
#pragma once

#include "events/passes/lucky_wheel/LuckWheelDataManager.h"
#include "framework/time/ZQTimeSystem.h"
#include "popups/PopupBase.h"
#include "popups/currency/CurrencyGuards.h"
#include "shop/ads/SoleAdListener.h"
#include "shop/ads/ZQRewardAdsDelegate.h"

class Animator;
class LuckWheelRewardItemView;
class Text;
class ZQUILangText;

// The lucky wheel. What a spin wins is the player's before the wheel turns.
class LuckWheelDialog final : public PopupBase, public ZQRewardAdsStatusChangedDelegate
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/LuckyWheel.prefab";
    struct Data
    {
        Action<> dismissAction; // it begins to close
    } data;
    static Data Sample() { return {}; }
    static Task<> Show(Action<> completeCallback);

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnClose(std::function<void()> completed = {}) override;
    void OnDestory() override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;
    bool IsTurning() const { return m_isTurning; }

    void OnAdsRewarded(AdPosition position) override;
    void OnRewardAdsClosed(AdPosition position) override;
    void OnRewardAdsStatusChanged() override { UpdateView(); }

private:
    static constexpr const char* ID_ANI_ROTATE = "Rotate";

    void BuildSlots();
    void UpdateView();
    void UpdatePrice(); // and when the next free spin comes
    void UpdateCost();
    void UpdateFreeCountdown();
    void UpdateAdButton();

    void OnCostBtnClicked();
    void OnAdBtnClicked();
    // The spin is taken by value because the task can still be running after the caller's own
    // variable is gone.
    Task<> ShowSpin(LuckWheelDataManager::Spin spin);
    Task<> DoWheelRotation(int slot);

    Ref<Animator> m_btnCost, m_btnAd, m_arrow;
    Ref<Node> m_verb;
    Ref<ZQUILangText> m_costText, m_adText;
    Ref<Node> m_container, m_timeNode, m_btnOdds;
    Ref<Text> m_timeText;
    Ref<LuckWheelRewardItemView> m_yellow, m_purple, m_buff;
    std::vector<Ref<LuckWheelRewardItemView>> m_itemViews; // by slot
    LuckWheelDataManager::WheelCost m_shownPrice;
    bool m_enableAd = true, m_isTurning = false;
    Countdown m_freeChanceTimer, m_adTimer;
    // These three are optional so that they can begin and end within the dialog's life. One still
    // held is released with the dialog, in reverse order of declaration.
    std::optional<SoleAdListener> m_soleListener;
    std::optional<CurrencyTouchOff> m_touchOff;
    std::optional<CurrencyWorld> m_payingWorld;
};
