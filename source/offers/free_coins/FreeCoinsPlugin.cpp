/*
 * Connects the free coins to the screens that offer them. The coin counter opens MoreCoinDialog,
 * the upgrade screen gets a button, and closing that screen without an upgrade may bring up the
 * popup.
 */
#include "engine/scene/ComponentClass.h"
#include "level/popups/upgrades/UpgradeFloat.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "offers/free_coins/FreeCoinsPopup.h"
#include "offers/free_coins/MoreCoinDialog.h"
#include "popups/currency/CurrencyHooks.h"

// The button of the free coins on the upgrade screen.
class ZQ_Popup_UpgradeFreeCoinFloatItem final : public UpgradeFloat
{
public:
    void Bind(Binder& b) override
    {
        b.Button("Node", [] { FreeCoinsPopup::ShowFromUpdatePage(); });
    }

private:
    // Asked again on a timer, so the button follows the ad's availability while the screen is
    // open.
    bool OnTimerUpdate() override { return FreeCoinsPopup::CanShowFreeCoinIcon(); }
};
REGISTER_COMPONENT(ZQ_Popup_UpgradeFreeCoinFloatItem);

PLUG_IN(FreeCoins)
{
    CurrencyHooks::openCoinDialog.Add("FreeCoins", MoreCoinDialog::Show);
    UpgradeFloat::templates.Add("FreeCoins", "Assets/Duviriz/Offers/FreeCoins/upgrade_button.prefab");
    ZQ_Popup_Upgrade::onClosedOnMap.Add("FreeCoins", [](bool hasUpgraded) {
        // Show checks for itself whether an offer is due, so this may be called after any visit
        // without an upgrade.
        if (!hasUpgraded) FreeCoinsPopup::Show();
    });
}
