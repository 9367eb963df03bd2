/*
 * Connects purchases and redeem codes to the rest of the game by plugging functions into hooks.
 * Answers from the native side go to ZQIAPManager or ZQCDKeyManager as the strings they arrive in,
 * and spent diamonds and items go to the payment log. It also adds the no-ads product family, the
 * sample store sheet and the driver commands. The plugged-in functions fetch their managers when
 * they are called, not when they are added.
 */
#include "framework/driver/DriverLine.h"
#include "framework/time/ClockHooks.h"
#include "platform/BootHooks.h"
#include "platform/NativeHooks.h"
#include "player/PlayerHooks.h"
#include "services/InAppBillingManager.h"
#include "services/StoreSheet.h"
#include "shop/products/CurrencyCodeUpdater.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/purchases/ZQCDKeyManager.h"
#include "shop/purchases/ZQIAPManager.h"
#include "shop/purchases/ZQNoAdsDiscountChecker.h"
#include "ui/registry/Screens.h"

namespace
{
ZQIAPManager& Billing() { return ZQIAPManager::Instance(); }

void NoteRestoredNoAdsPack(const ShopDataConfig& product, const PayOrigin& origin)
{
    // The family matches by a part of the id, so this narrows it to one exact product.
    // OnNativePayResult reads the flag for the restore summary and clears it.
    if (origin.isRestore && product.product_id_internal == ZQNoAdsDiscountChecker::ProductIdNormal)
        ShopDataManager::Instance().NeedRestoreRemoveAds = true;
}

std::string PriceOnButtons(const std::string& productID)
{
    const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(productID);
    return product ? CurrencyCodeUpdater::WithSymbol(product->GetPriceString()) : "";
}

// ---- for stories

void BuyByCommand(DriverLine& line)
{
    ShopDataManager& shop = ShopDataManager::Instance();
    // An unknown id gives null, which PurchaseItem answers with a failed result for the page
    // "Story".
    shop.PurchaseItem(shop.GetProductByProductID(line[0]), "Story");
}

void RestoreByCommand(DriverLine&) { ShopDataManager::Instance().RestorePurchase(/*needLoading=*/true); }
void ForgetByCommand(DriverLine&)
{
    // Every row is reset, including those that can be bought repeatedly, which ShopDataManager's
    // own ResetManagedPurchase leaves alone.
    for (const ShopDataConfig& product : ShopDataManager::Instance().ShopDataConfigs()) product.UnPurchase();
    Billing().ResetManagedPurchase();
}

void RedeemByCommand(DriverLine& line) { ZQCDKeyManager::Instance().VerifyCDKey(line[0]); }

void SetStoreCurrency(DriverLine& line)
{
    // "store currency EUR 0.9" sets EUR at 0.9 to the dollar. The prices must then be queried
    // again, or the rows would keep the old ones.
    libmediation::InAppBillingManager::Instance().SetMarket({.currency = line[0], .perDollar = line.Number(1)});
    Billing().QueryProductsInfo();
}

void ExpectOrders(DriverLine& line)
{
    const auto& purchases = libmediation::InAppBillingManager::Instance().GetPurchases();
    // The waiting orders are given as a number, so "expect orders unconfirmed=0" passes only when
    // none is left.
    const DriverLine::Json orders{{"paid", purchases.paid}, {"unconfirmed", purchases.waiting.size()}};
    if (!line.Matches(orders, 0)) DriverLine::Fail("the store has " + orders.dump());
}

Task<> ShowSampleSheet()
{
    ShopDataManager& shop = ShopDataManager::Instance();
    // Goes to the billing directly, so no page is noted and no wait for the answer begins. It
    // takes the first product with an internal id, so the table must be loaded and have one.
    Billing().Purchase(shop.GetAllConfig().front()->GetChannelProductID());
    // Makes this a coroutine, as its Task return type needs, though it waits for nothing.
    co_return;
}
} // namespace

PLUG_IN(Purchases)
{
    using Text = const std::string&;
    // The billing starts only after the tables are loaded, because the products come from them.
    BootHooks::onTablesLoaded.Add("Purchases", [] { Billing().InitManager(); });
    // After a start without a network, the first sign that there is one.
    ClockHooks::onServerTime.Add("Purchases", [] { Billing().QueryMissingPrices(); });
    NativeHooks::onQueryResult.Add("Purchases", [](Text data) { Billing().OnQueryResult(data); });
    NativeHooks::onPurchaseSucceed.Add("Purchases", [](Text data) { Billing().OnPurchaseSucceed(data); });
    NativeHooks::onPurchaseSuccessInfo.Add("Purchases", [](Text data) { Billing().OnPurchaseSuccessInfo(data); });
    NativeHooks::onPurchaseFailed.Add("Purchases", [](Text data) { Billing().OnPurchaseFailed(data); });
    NativeHooks::onUseCDKEYSucceed.Add("Codes", [](Text data) { ZQCDKeyManager::Instance().OnUseCDKEYSucceed(data); });
    NativeHooks::onUseCDKeyFailed.Add(
        "Codes", [](Text code, int error) { ZQCDKeyManager::Instance().OnUseCDKeyFailed(code, error); });

    // Deletes from the copy that is passed in, so the player's own database keeps its records of
    // used codes.
    PlayerHooks::trimCloudUser.Add("Codes",
                                   [](ZQKVDataBase& copy) { copy.DeleteAll(ZQCDKeyManager::CDKEY_USE_RECORD_PREFIX); });

    // The sheet asks for its price texts through this hook; an unknown product gets an empty one.
    libmediation::StoreSheet::priceOf.Add("Shop", PriceOnButtons);

    // Plugged in on every platform, since the log methods return early where no payment log is
    // kept.
    PlayerHooks::diamondsSpent.Add("PaymentLog", [](int before, int after) { Billing().LogDiamondUse(before, after); });
    PlayerHooks::itemUsed.Add("PaymentLog", [](int item, int before, int after) {
        Billing().LogPropUse(static_cast<Enum_CD0_GConfig_data>(item), before, after);
    });

    // hasOwnThanks stops the closing toast in OnNativePayResult.
    ProductFamilies::all.Add("NoAdsPack", {.idText = "velkomarun.noadspack",
                                           .isRestoredWithoutContents = true,
                                           .afterContents = NoteRestoredNoAdsPack,
                                           .hasOwnThanks = true});

    Screens::Add({.name = "StoreSheet",
                  .stage = Screens::Map,
                  .show = ShowSampleSheet,
                  .find = Screens::RootWith<libmediation::StoreSheet>,
                  .hide = [] { libmediation::InAppBillingManager::Instance().CancelPayment(); },
                  .secondsToSettle = 0.5f});
    driverCommands.Add("store buy", {"PRODUCT", BuyByCommand});
    driverCommands.Add("store restore", {"", RestoreByCommand});
    driverCommands.Add("store forget", {"", ForgetByCommand});
    driverCommands.Add("store currency", {"CODE PER_DOLLAR", SetStoreCurrency});
    driverCommands.Add("expect orders", {"[MEMBER=VALUE...]", ExpectOrders});
    driverCommands.Add("redeem", {"CODE", RedeemByCommand});
}
