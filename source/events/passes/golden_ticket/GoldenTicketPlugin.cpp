/*
 * Ties the monthly pass into the game by adding its callbacks to shared hook tables, most of them
 * under the key "GoldenTicket". The state they read and change lives in ThePass(), so the shop,
 * the energy dialog, the schedule and the player hooks all see the same pass. A purchase arrives
 * through the product family and is recorded there, after an old month has been settled where
 * needed. On arrival, a schedule step deals with a month that is over before the new one can
 * begin.
 */
#include "config/AddressableAssetManager.h"
#include "events/passes/golden_ticket/GoldenTicketActivityConfig.h"
#include "events/passes/golden_ticket/GoldenTicketFinalRewardConfig.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/ZQGoldenTicketPopupPolicy.h"
#include "events/passes/golden_ticket/page/GoldenTicketPage.h"
#include "events/passes/golden_ticket/popups/GoldenTicketFinishedPopup.h"
#include "events/passes/golden_ticket/popups/GoldenTicketMainPackPopup.h"
#include "offers/energy/ThewDialog.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserEnergy.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "shop/page/ShopHooks.h"
#include "shop/products/ProductHooks.h"
#include "shop/purchases/ProductFamily.h"
#include "ui/registry/Screens.h"

namespace
{
void OnBought(ProductFamily::Product product)
{
    // An order can be delivered months later. What the old month still owes comes first, so that the pass is for this one. But if
    // the old month was bought, too, the next arrival pays all of it, and keeps the pass.
    const bool isMonthOver = ZQTimeSystem::IsNetworkTimeValid() && ThePass().MonthsSinceStart() > 0;
    // Without a valid network time the month can't be judged, so isMonthOver is false and the
    // purchase is recorded with nothing settled first.
    if (isMonthOver && !ThePass().IsBoughtForOldMonth()) (void)ThePass().SettleMonth();
    ThePass().SetGoldenTicketPackPurchased(product.product_id_internal);
}

// Restored and redeemed purchases share this path. It records the pass as a normal purchase does,
// then sets the energy store to full as well.
void OnBoughtElsewhere(ProductFamily::Product product)
{
    OnBought(product);
    TheEnergy().SetFullIthew();
}

// On the first arrival of a new month. Only the month just past is still paid out.
void CheckGoldenTicketFinishUnObtainedAward(Action<> complete)
{
    ThePass().RestorePaidMonth(); // or one that a wrong clock has interrupted would end
    PopupDataConfig* row = ThePass().ScheduleRow();
    const int months = ThePass().MonthsSinceStart();
    // Every path has to call complete, or hand it on, because the steps after this one wait for
    // it. A month count below 1 covers the running month and also a clock that stands before the
    // start.
    if (!row || !ActivityStatusManager::RequirePack(*row) || months < 1) return complete();
    // With a count of 1 and an owned reward left, the popup takes over and gets the callback, and
    // EndMonth isn't called here. With a count of 2 the month ends at once, even if rewards are
    // left.
    if (months == 1 && ThePass().ExsitNotObtainedAward(GoldenTicketManager::Tracks::Owned))
    {
        GoldenTicketFinishedPopup::Show(complete);
        return;
    }
    ThePass().EndMonth();
    complete();
}

// For the gallery: a player in the middle of the month.
Task<> ShowPageSample()
{
    constexpr int SomeScore = 465;
    // This works on the live pass, not on a copy, so the sample replaces whatever progress was
    // there. The reset has to come first, or the score below would be added to the old one.
    ThePass().ResetAllGoldenTicketData(false);
    ThePass().SetShowGuidePopup(false);
    ThePass().IncreaseScore(SomeScore, /*isDifficultLevel=*/false);
    // Rows at the current level stay unclaimed. At level 4, say, the free rows below 4 are claimed
    // and the one for 4 can still be collected on the page.
    for (const auto* row : ThePass().GetCurrentActivityFreeRewardConfigs())
        if (row->level < ThePass().GetCurrentActLevel()) (void)ThePass().Claim(*row);
    // Both remembered levels are set one behind the current one, 3 at level 4, so that the page
    // opens with a step of progress still to show.
    const int shownBefore = ThePass().GetCurrentActLevel() - 1;
    ThePass().UpdateLastLevel(shownBefore);
    ThePass().UpdateMainProgressLastLevel(shownBefore);
    co_await GoldenTicketPage::Show();
}

// Gives an empty string for every other product, and for the pack itself while the pass isn't
// available.
std::string ShopItem(const ShopDataConfig& product)
{
    const bool isPass = product.product_id_internal == GoldenTicketManager::PackId && ThePass().IsActAvailable();
    return isPass ? ThePass().MonthAsset("ShopGoldenTicketItem") + ".prefab" : "";
}
} // namespace

PLUG_IN(GoldenTicket)
{
    AddToCatalogue<GoldenTicketActivityConfig, GoldenTicketRewardConfig, GoldenTicketFinalRewardConfig>();
    AddPopupPolicy<ZQGoldenTicketPopupPolicy>();
    ActivityStatusManager::steps.Add("CheckGoldenTicketFinishUnObtainedAward",
                                     {.run = CheckGoldenTicketFinishUnObtainedAward, .needsNetworkTime = true});
    Screens::Add({.name = "GoldenTicketPage",
                  .stage = Screens::Map,
                  .show = ShowPageSample,
                  .find = Screens::RootWith<GoldenTicketPage>,
                  .secondsToSettle = 5});
    ScheduleHooks::isScreenTaken.Add("GoldenTicket", EventPage::IsOpen<GoldenTicketPage>);

    PlayerHooks::isPassBought.Add("GoldenTicket", [] { return ThePass().IsGoldenTicketPackPurchased(); });
    PlayerHooks::isPassRunning.Add("GoldenTicket", [] { return ThePass().IsActAvailable(); });
    // Score that comes through this hook counts as score from an ordinary level, whatever its
    // source.
    PlayerHooks::addPassScore.Add("GoldenTicket",
                                  [](int score) { ThePass().IncreaseScore(score, /*isDifficultLevel=*/false); });

    // Asks about both tracks, unlike the check at the end of a month, which asks only about what
    // the player owns.
    ProductHooks::passHasUnclaimedReward.Add(
        "GoldenTicket", [] { return ThePass().ExsitNotObtainedAward(GoldenTicketManager::Tracks::Both); });
    ThewDialog::showPassSales.Add("GoldenTicket",
                                  [](const std::string& page) { GoldenTicketMainPackPopup::ShowMainPack(page); });
    ShopHooks::itemPrefab.Add("GoldenTicket", ShopItem);
    ProductFamilies::all.Add("GoldenTicket",
                             {.idText = GoldenTicketManager::ProductText,
                              .onPurchaseStarted = [](ProductFamily::Product) { ThePass().NotePurchaseStarted(); },
                              .afterContents =
                                  [](ProductFamily::Product product, const PayOrigin& origin) {
                                      origin.isRestore ? OnBoughtElsewhere(product) : OnBought(product);
                                  },
                              .afterRedeemed = OnBoughtElsewhere});
}
