/*
 * Connects the revive pack to the rest of the game: its page in the left panel, its reset when a
 * level starts, and the handling of its payments.
 */
#include "level/engine/run/LevelHooks.h"
#include "level/popups/revive/RevivePack.h"
#include "level/popups/revive/ZQ_FightLeftPanelRestore.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/purchases/ZQIAPManager.h"

PLUG_IN(RevivePack)
{
    using Product = ProductFamily::Product;
    ZQ_FightLeftPanel::pages.Add("RevivePack", ZQ_FightLeftPanelRestore::AddPage);
    LevelHooks::levelStarted.Add("RevivePack", [] { RevivePack::Instance().FlagBuy = false; });
    // OnPayResult takes the receipt of the shop's contents, so it belongs in the late step, when
    // the shop has granted them.
    ProductFamilies::all.Add(
        "RevivePack",
        {.idText = "com.velkomarun.revivepack",
         .afterMark = [](Product bought, const PayOrigin&) { ZQIAPManager::ProcessRevivepackPurchase(bought); },
         .afterListeners = [](Product bought, const PayOrigin&) { RevivePack::Instance().OnPayResult(bought); },
         .afterRedeemed = ZQIAPManager::ProcessRevivepackPurchase});
}
