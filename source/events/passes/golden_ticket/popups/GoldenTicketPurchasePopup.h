#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class ZQRewardItem;

// Thanks for buying the pass. What it brings has been granted before.
class GoldenTicketPurchasePopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_GoldenTicket/map/Prefab/popup_golden_purchase.prefab";
    static constexpr const char* SuperPrefab =
        "Assets/Duviriz/Act_GoldenTicket/map/Prefab/popup_golden_purchase_super.prefab";
    static Task<> ShowUntilClosed();

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    Task<> OnContinue();

    Ref<ZQRewardItem> m_propsItem;
    Ref<Node> m_light, m_score; // the latter only with the super pass
    bool m_isCollected = false;
};
