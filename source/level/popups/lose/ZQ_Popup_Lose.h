#pragma once

#include "level/popups/lose/LosePopup.h"

class ZQ_Popup_LoseUpgradeTipPop;

// Shown after a loss in a level of the world map. The player retries, upgrades the kitchen first, or leaves.
class ZQ_Popup_Lose final : public LosePopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_lose.prefab";

    ZQ_Popup_Lose() : LosePopup(Parts::Retry) {}

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    void ShowTip() override;
    void OnClickUpgrade();

    Ref<Node> m_BtnRetry, m_BtnUpgrade;
    Ref<ZQ_Popup_LoseUpgradeTipPop> m_hint_upgrade;
};
