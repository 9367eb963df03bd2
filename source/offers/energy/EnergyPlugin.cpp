/*
 * Plugs the energy dialog into the hooks that ask for it, one of which passes on an action for
 * play, and counts each cheap pack granted through the shop.
 */
#include "level/popups/widgets/EnergyCheck.h"
#include "offers/energy/EnergyRefill.h"
#include "offers/energy/ThewDialog.h"
#include "popups/currency/CurrencyHooks.h"
#include "shop/purchases/ProductFamily.h"

PLUG_IN(Energy)
{
    CurrencyHooks::openEnergyDialog.Add("Energy", [] {
        // Asking again while the dialog is open doesn't stack a second one.
        if (!ZQUIDialogManager::GetDialog<ThewDialog>()) ThewDialog::Show();
    });
    EnergyCheck::showEnergyDialog.Add("Energy", [](Action<> play) {
        ThewDialog::Show(std::move(play));
        return true;
    });
    ProductFamilies::all.Add(
        "Energy", {.idText = EnergyRefill::CheapPack,
                   .afterMark = [](const ShopDataConfig&, const PayOrigin&) { EnergyRefill::CountCheapPack(); }});
}
