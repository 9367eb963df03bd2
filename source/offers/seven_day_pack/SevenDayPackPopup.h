#pragma once

#include "offers/pack/PackPopup.h"
#include "offers/seven_day_pack/SevenDayPackItem.h"
#include "shop/ads/ZQRewardAdsDelegate.h"

class Animator;

// Sells the seven-day pack, and hands out its days.
class SevenDayPackPopup final : public PackPopup, public ZQRewardAdsDelegate
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/SevenDayPack_SpringFestival.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("SevenDayPack"); }
    static void ShowPurchase(); // if it is open, wherever the pack was bought

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnAnimationIn() override;
    void OnAdsRewarded(AdPosition position) override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

private:
    void OnRemoved() override;
    void OnClosed() override;
    void OnDataAssigned() override;
    void OnBought(const ShopDataConfig&) override {} // its goods come day by day, so the popup stays

    void UpdateView();
    void UpdateButtons();
    Task<> Claim(const SevenDayPackRewardData* day, int millisecondsUntilShown = 0);
    void OnGetBtnClicked();
    void OnBtnAdClicked();

    Ref<PackOffer> m_offer;
    std::array<Ref<SevenDayPackItem>, SevenDayPackDataManager::Days> m_days;
    Ref<Node> m_btnPurchase, m_btnGet, m_btnAd;
    Ref<Animator> m_animator, m_btnGetLook;
    Countdown m_nextDay;
    Ref<ZQUILangText> m_btnGetText, m_descriptionText;
    bool m_bTrackVuzEvent = true; // the ad's button hasn't been reported
};
