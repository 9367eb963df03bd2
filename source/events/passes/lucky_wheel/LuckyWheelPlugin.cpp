/*
 * Joins the lucky wheel to the rest of the game: its table, a step that restarts its prices, and
 * its entries in the shop. The hooks ask LuckWheelDataManager when they are called, so they keep
 * no state of their own.
 */
#include "config/AddressableAssetManager.h"
#include "events/passes/lucky_wheel/LuckWheelDialog.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "shop/page/ShopHooks.h"
#include "shop/products/ProductHooks.h"

// Whoever loses the connection before taking the new free spin pays the first price.
static void SettlePrices(Action<> complete)
{
    LuckWheelDataManager::Instance().RestartPrices();
    // Nothing above is awaited, so the step reports its end within the same call.
    complete();
}

PLUG_IN(LuckyWheel)
{
    AddToCatalogue<WheelRewardConfig>();
    ActivityStatusManager::steps.Add("CheckLuckyWheelPrices", {.run = SettlePrices, .needsNetworkTime = true});
    ProductHooks::freeOffers.Add("LuckyWheel", [] { return LuckWheelDataManager::Instance().LuckyWheelAvailable(); });
    ShopHooks::isWheelSpinFree.Add("LuckyWheel",
                                   [] { return LuckWheelDataManager::Instance().IsFreeChanceAvailable(); });
    ShopHooks::showLuckyWheel.Add("LuckyWheel", [](Action<> closed) { LuckWheelDialog::Show(closed); });
}
