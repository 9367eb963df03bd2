#pragma once

#include "popups/PopupBase.h"
#include "shop/ads/SoleAdListener.h"
#include "shop/ads/ZQRewardAdsDelegate.h"

#include <optional>

class ZQUISelectButton;

// Offers a few diamonds for an ad: from its icon on the map, and to a player who leaves the shop without buying. Now and then
// it comes by itself, so that whoever has told the icon to start the ad at once finds the toggle again.
class FreeDiamondsPopup final : public PopupBase, public ZQRewardAdsDelegate
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/FreeDiamonds.prefab";
    static constexpr const char* KEY_AUTO_PLAY = "KEY_AUTO_PLAY"; // in the main store: the icon starts the ad at once
    struct Data
    {
        bool isFromShop = false; // then it is outside the queue, and has no toggle
    } data;
    static Data Sample() { return {}; }
    static Task<> SetStage(); // a player who may watch the ad

    static Task<> Show(); // for the shop

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnAdsRewarded(AdPosition position) override;

private:
    void OnRemoved() override;
    void OnPlayBtnClicked();
    void OnCloseBtnClicked();

    Ref<ZQUISelectButton> m_autoPlayToggle;
    std::optional<SoleAdListener> m_soleAdListener; // the shop and the map offer this ad too
};
