#pragma once

#include "engine/ui/Text.h"
#include "level/popups/upgrades/KitchenUpgrades.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// Offers to pay an upgrade with all the player's coins, and diamonds for the rest.
class ZQDialog_popup_upgradeExchange final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_upgrade_exchange.prefab";
    struct Data
    {
        int worldId = 1, needCoin = 0;
        Action<UpgradeCost> upgradeCompleteCallback; // in the frame of the payment
    } data;
    static Data Sample() { return {.needCoin = 660}; }

    static void Show(int worldId, int needCoin, Action<UpgradeCost> upgradeCompleteCallback);

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

private:
    void OnUpdateUI();
    void OnBtn_Cost();

    UpgradeCost m_cost; // as it is shown
    Ref<Text> m_Coin, m_Diamond;
};
