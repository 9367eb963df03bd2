// Buying what the game sells at the moment, without looking for the page that sells it.

#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/giftbag/AlbumGiftBag.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/treasure/hunt/TreasureHuntManager.h"
#include "framework/driver/DriverLine.h"
#include "offers/endless_party/EndlessPartyDataManager.h"
#include "offers/new_restaurant/NewRestaurantDataManager.h"
#include "offers/piggy_bank/PiggyBankManager.h"
#include "offers/seven_day_pack/SevenDayPackDataManager.h"
#include "player/PlayerHooks.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/ShopDataManager.h"

namespace
{
using Product = const ShopDataConfig&;

// A name without a row counts as not available, so the products tied to it are left out of the
// choice.
bool IsRowAvailable(std::string_view name)
{
    PopupDataConfig* row = PopupManager::Instance().GetPopupDataConfigByResourceName(std::string(name));
    return row && row->IsAvailable();
}

// The party sells one step at a time: a product passes only if its internal id is that of the next
// step. When no step is left, the test stops before the id is read, and nothing passes.
bool IsNextStep(Product product)
{
    const auto& party = EndlessPartyDataManager::Instance();
    return IsRowAvailable("EndlessParty") && party.NextStep() &&
           party.NextStep()->ref_product_id == product.product_id_internal;
}

// Compares addresses, not ids, so a copy of the product's data would never match. The bank must
// also hold at least its target: with a target of 500, 499 diamonds are refused and 500 pass.
bool IsFullBank(Product product)
{
    return PiggyBankManager::GetCurrentAvailableShopData() == &product &&
           PiggyBankManager::GetCurrentStorageDiamond() >= PiggyBankManager::GetDiamondPurchaseTarget();
}

// Products that only some state of an event or offer sells, by a part of their ids.
constexpr struct
{
    // Matched through IsOf. A product that belongs to several families must meet the condition of
    // each.
    std::string_view family;
    bool (*isSold)(Product);
} conditions[] = {
    {"goldpass", [](Product) { return false; }}, // stands for a popup that sells several products
    {GoldenTicketManager::ProductText,
     [](Product) { return ThePass().IsActAvailable() && !ThePass().IsGoldenTicketPackPurchased(); }},
    {SevenDayPackDataManager::Product, [](Product) { return IsRowAvailable("SevenDayPack"); }},
    {NewRestaurantDataManager::FamilyId, [](Product) { return IsRowAvailable("NewRestaurantPack"); }},
    {"holidayoffer", [](Product) { return PlayerHooks::isSeasonRunning(); }},
    {"hunttickets", [](Product) { return TreasureHuntManager::IsTreasureHuntActivityAvailable(); }},
    {"albumcollection", [](Product product) { return TheGiftBag().IsOnOffer(product); }},
    {EndlessPartyDataManager::FamilyId, IsNextStep},
    {"piggybank", IsFullBank},
};

// A product of no listed family needs only the first test, so a new offer that depends on an
// event's state must get its own row above, or it would be bought out of season.
bool IsSold(Product product)
{
    if (product.IsPurchased() || !product.IsAvailable()) return false;
    return std::ranges::all_of(conditions, [&product](const auto& condition) {
        return !product.IsOf(condition.family) || condition.isSold(product);
    });
}

// The same number buys the same product in the same situation.
void BuyAny(DriverLine& line)
{
    ShopDataManager& shop = ShopDataManager::Instance();
    ShopDataManager::Products sold = shop.GetAllConfig();
    std::erase_if(sold, [](const ShopDataConfig* product) { return !IsSold(*product); });
    // Must come before the remainder below, which is undefined for a size of zero.
    if (sold.empty()) DriverLine::Fail("the game sells nothing now");
    // With three products left, 7 picks index 1. A negative number turns into a large unsigned one
    // and so still gives a valid index.
    const ShopDataConfig* product = sold[static_cast<std::size_t>(line.Int(0)) % sold.size()];
    shop.PurchaseItem(product, "Story");
    // The same number can hit another product once the list has changed, so the answer names the
    // one chosen.
    line.answer["product"] = product->product_id_internal;
}
} // namespace

PLUG_IN(StoreLines) { driverCommands.Add("store buy-any", {"NUMBER", BuyAny}); }
