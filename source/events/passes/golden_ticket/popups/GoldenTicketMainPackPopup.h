#pragma once

#include "events/passes/golden_ticket/popups/PassPopup.h"

// Sells the pass and the super pass. A purchase also claims the paid track's first row.
class GoldenTicketMainPackPopup final : public PassPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_GoldenTicket/map/Prefab/1001/GoldenTicketPack.prefab";
    static constexpr const char* ResourceName = "GoldenTicketMainPack";

    // Where it was opened from, for analytics.
    static constexpr const char *FromQueue = "地图页主动弹出", *FromLevel = "战斗页", *FromPage = "活动主界面",
                                *FromPhasePack = "阶段礼包弹窗", *FromShop = "商店页";
    // The callback runs when the player is through with it: after the thanks, if they have bought.
    static Task<> ShowMainPack(std::string page, Action<> completeCallback = {});

    static PopupDataConfig* SampleRow() { return RowNamed(ResourceName); }

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnAnimationIn() override;

private:
    void OnDataAssigned() override;
    void OnBought(const ShopDataConfig& product) override;

    std::string m_fromPage = FromPage;
    Ref<PackOffer> m_normal, m_super;
    Ref<class Animator> m_animator;
};
