#pragma once

#include "level/popups/win/LevelPay.h"
#include "level/popups/win/ZQ_Popup_WinBase.h"
#include "shop/ads/ZQRewardAdsDelegate.h"

class WinCoinCounter;
class WinRewardFlights;
class ZQUILangText;

// The win popup of the world map's levels. The stars pop up, the combo and the doubling are counted into the coins, an ad
// may double them, and Continue flies coins and diamonds into the currency bar. All of that is paid before it is shown.
class ZQ_Popup_Win final : public ZQ_Popup_WinBase, public ZQRewardAdsDelegate
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_win.prefab";
    using Data = LevelPay;
    Data data;
    static Data Sample() { return {.basicCoins = 184, .comboCoins = 35}; }

    static Data OnSaveWin() { return LevelPay::OnSaveWin(); }
    static void ReportWin(const Data& pay);
    static void OnWinEffectEnded(Data& pay);

    // For the tutorial step of WinHooks::explainCombo.
    Node& ComboObject() const;
    void PlayComboAnimationGuide() { m_comboExplained.Set(true); }

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnDestory() override;
    int CurrencyBarDisplayType() const override { return static_cast<int>(CurrencyType::COIN | CurrencyType::DIAMOND); }

    void OnAdsRewarded(AdPosition positionType) override;
    void OnRewardAdsClosed(AdPosition) override { m_WatchingAd.End(); }

private:
    const char* EntranceState() const override { return "popup_win_1"; }
    void OnEntered() override { m_count = PlayComboItemAnimationAsync(); }
    void OnButtonsShown() override;
    Task<> OnPlayAwardAnimation() override;

    Task<> PlayComboItemAnimationAsync();
    void OnBtn_btn_ad();
    Task<> OnAdOutTimeDelay();

    Ref<ZQUILangText> m_level_text;
    std::array<Ref<Node>, 3> m_stars;
    Ref<Node> m_coin, m_CoinText, m_BtnAdDouble;
    Ref<WinCoinCounter> m_counter;
    Ref<WinRewardFlights> m_flights;

    std::optional<CurrencyFreeze> m_freeze;
    int m_AnimationCoinCount = 0, m_AnimationDiamondCount = 0; // the player's, before the win
    Task<> m_count;
    Completion<bool> m_comboExplained;
    Task<> m_WatchingAd; // runs from the tap until the ad closes or times out
};
