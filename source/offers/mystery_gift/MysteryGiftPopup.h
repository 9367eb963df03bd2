#pragma once

#include "popups/PopupBase.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "shop/ads/ZQRewardAdsDelegate.h"

class Animator;

// A closed box, which opens for an ad.
class MysteryGiftPopup final : public PopupBase, public ZQRewardAdsDelegate
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/MysteryGift.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("MysteryGift"); }
    static Task<> SetStage(); // a player who may watch the ad

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnAnimationIn() override;
    void OnShow() override;
    void OnAdsRewarded(AdPosition position) override;

private:
    void OnRemoved() override;
    void OnAdsBtnClicked();

    Ref<Animator> m_animator;
};

// Only for a queue that has nothing else to show, and after every third level that is won.
class ZQMysteryGiftPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("MysteryGift", this); }
    bool CanShowPopup(Row& row) const override;
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<MysteryGiftPopup>(std::move(resourcePath));
    }
};
