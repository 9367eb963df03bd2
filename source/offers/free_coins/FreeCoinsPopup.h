#pragma once

#include "shop/ads/ZQRewardAdsDelegate.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class ZQUILangText;

// Offers coins for an ad.
class FreeCoinsPopup final : public ZQ47UIDialog, public ZQRewardAdsDelegate
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/FreeCoins.prefab";

    // Both complete when it has closed, or at once when it doesn't open.
    static Task<> Show(); // only when an offer is due
    static Task<> ShowFromUpdatePage();
    static bool CanShowFreeCoinIcon();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnAdsRewarded(AdPosition position) override;

private:
    void OnRemoved() override;
    void OnBtn_Play();

    Ref<ZQUILangText> m_message;
};
