#pragma once

#include "offers/pack/PackPopup.h"

// Sells the game without interstitial ads: for less during the day's discount, and at its end for the normal price again.
class NoAdsPackPopup final : public PackPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/NoAdsPack.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("NoAdsPack"); }

    void Bind(Binder& b) override;
    void Init(Node* node) override;
    void OnShow() override;
    void OnShowed() override;

    // asleep
    static void ShowPopup();

private:
    void OnDataAssigned() override;
    void OnCountDownFinished();
    void OnBought(const ShopDataConfig& product) override;

    Ref<PackOffer> m_offer;
    Ref<Animator> m_animator; // of the price
    bool m_isDiscountActive = false;
    bool m_isFirstDiscount = false; // the day's discount has begun with this popup
};
