/*
 * Prepares nine packs, three price tiers with three variants each, and keeps the state of a single
 * offer in the user store. The pay tier and the kitchen choose the pack on sale, while a purchase
 * under way can hold on to an earlier variant. UpdateCountDownStartTime begins an offer and notes
 * its kitchen; once the player has settled in a later one, the start time reads as 0. Settle then
 * has to run, since it clears the displayed and purchased marks for the next offer.
 */
#include "offers/new_restaurant/NewRestaurantDataManager.h"

#include "engine/base/Format.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "framework/util/ZQStringExtensions.h"
#include "map/progress/MapDataManager.h"
#include "player/stores/UserStore.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/strategy/OfferStrategy.h"

namespace
{
struct Tier
{
    const char* productId;
    int diamond;
    int coins[3]; // by variant
    int unlimitedBoosterSeconds;
};
// The position plus 1 is the tier number that PackOf takes, and the pay tier is cast to that same
// number. The order therefore matters, and the dearest must stay last, because unlisted products
// fall back to it.
constexpr Tier AllTiers[] = {
    {"com.velkomarun.newrestaurantspecial1.299", 60, {3000, 5000, 8000}, 1200},
    {"com.velkomarun.newrestaurantspecial2.999", 300, {8000, 10000, 12000}, 5400},
    {"com.velkomarun.newrestaurantspecial3.1999", 600, {10000, 15000, 20000}, 14400},
};
constexpr int Discounts[] = {50, 60, 70}; // by variant

// Players' stores hold these names, so a renamed key would lose the state of a running offer.
constexpr const char *TimeKey = "NewRestaurantTimeKey", *KitchenKey = "NewRestaurantKitchenKey",
                     *DisplayedKey = "NewRestaurantDisplayedKey", *PurchasedKey = "NewRestaurantPurchasedKey",
                     *VariantKey = "NewRestaurantVariantInSaleKey";

ZQKVDataBase& Store() { return UserStore(); }

bool HasBegun(LevelPlace place)
{
    constexpr int FirstLevel = 1;
    return MapDataManager::Instance().GetLevelStarNum(place.world, place.kitchen, FirstLevel) > 0;
}

// From 1. Until its first level is won, a new kitchen has the pack of the one before.
int CurrentVariant()
{
    constexpr int Last = 3;
    const LevelPlace latest = MapDataManager::Instance().GetLatestPlace();
    const int variant = std::clamp(latest.kitchen, 1, Last);
    if (HasBegun(latest)) return variant;
    // An unstarted kitchen 3 gives variant 2. An unstarted kitchen 1 gives 3, the last variant, as
    // its predecessor belongs to the world before.
    return variant == 1 ? Last : variant - 1;
}

LevelPlace SettledKitchen()
{
    const LevelPlace latest = MapDataManager::Instance().GetLatestPlace();
    // The level is left out, so that a comparison with the stored place depends on world and
    // kitchen alone.
    if (HasBegun(latest)) return {.world = latest.world, .kitchen = latest.kitchen};
    if (latest.kitchen > 1) return {.world = latest.world, .kitchen = latest.kitchen - 1};
    // An unstarted kitchen 1 of world 2 counts as world 1, kitchen 1. That isn't later than an
    // offer made in world 1, so the offer goes on until the first level of the new world is won.
    return {.world = std::max(latest.world - 1, 1), .kitchen = 1};
}

// "2_3". None when it was never written, or is damaged.
std::optional<LevelPlace> OfferedKitchen()
{
    const std::vector<int> parts = ZQStringExtensions::SplitToIntList(Store().ReadString(KitchenKey), '_');
    if (parts.size() != 2) return std::nullopt;
    return LevelPlace{.world = parts[0], .kitchen = parts[1]};
}
} // namespace

// ---- the pack

void NewRestaurantDataManager::Init()
{
    for (int tier = 0; tier < Tiers; tier++)
        for (int variant = 0; variant < Variants; variant++)
        {
            const ShopDataConfig* row = ShopDataManager::Instance().GetProductByProductID(AllTiers[tier].productId);
            if (!row) continue; // the build checks that the table has all three
            // A clone takes the changes, so the row in the shop's table keeps its own amounts.
            ShopDataConfig& pack = m_newRestaurantPacks[tier][variant] = row->Clone();
            pack.diamond = AllTiers[tier].diamond;
            pack.coin = AllTiers[tier].coins[variant];
            pack.discount = static_cast<float>(Discounts[variant]);
            // Props are added to those of the row, whereas diamonds, coins and discount replace
            // its values. The first tier gets 109111_1200 at the end, after a comma if the row has
            // props already.
            pack.props +=
                Format("{0}109111_{1}", pack.props.empty() ? "" : ",", AllTiers[tier].unlimitedBoosterSeconds);
        }
}

const ShopDataConfig* NewRestaurantDataManager::PackOf(int tier, int variant) const
{
    // Both numbers count from 1, and at() throws for one outside 1 to 3. An id of 0 marks a slot
    // that Init left empty, for which the answer is null.
    const ShopDataConfig& pack = m_newRestaurantPacks.at(tier - 1).at(variant - 1);
    return pack.id == 0 ? nullptr : &pack;
}

const ShopDataConfig* NewRestaurantDataManager::GetCurrentNewRestaurantPackConfig() const
{
    return PackOf(static_cast<int>(OfferStrategy::CurrentPayTier()), CurrentVariant());
}

const ShopDataConfig*
NewRestaurantDataManager::GetCurrentNewRestaurantPackConfigByProductId(const std::string& productId) const
{
    // A product that isn't listed counts as the dearest.
    const Tier* tier = std::ranges::find(AllTiers, productId, &Tier::productId);
    // An unknown product gives the index 3, hence number 4, which is cut to 3.
    const int number = std::min<int>(static_cast<int>(tier - std::begin(AllTiers)) + 1, Tiers);
    const int inSale = Store().ReadInt(VariantKey);
    // A stored number outside 1 to 3 counts as no promise, and the current variant is used.
    return PackOf(number, inSale >= 1 && inSale <= Variants ? inSale : CurrentVariant());
}

// The answer may come days later, when the player stands in another kitchen, and has tapped its pack.
void NewRestaurantDataManager::RememberVariantInSale() const
{
    ProductFamilies::KeepPromise(VariantKey, CurrentVariant());
}
void NewRestaurantDataManager::ForgetVariantInSale() const { Store().Delete(VariantKey); }

void NewRestaurantDataManager::UpdateProductRemotePrice(const std::string& productId, float price)
{
    const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(productId);
    // The variants of a tier are clones of one row and share its id, so one price update reaches
    // all three.
    for (auto& packs : m_newRestaurantPacks)
        for (ShopDataConfig& pack : packs)
            if (product && pack.id == product->id) pack.UpdateRemotePrice(price);
}

// ---- the offer

bool NewRestaurantDataManager::HasMovedOn()
{
    const std::optional<LevelPlace> offered = OfferedKitchen();
    return offered && SettledKitchen() > *offered;
}

std::int64_t NewRestaurantDataManager::GetCountDownStartTime() { return HasMovedOn() ? 0 : Store().ReadLong(TimeKey); }

void NewRestaurantDataManager::Settle() const
{
    // This comes before the clock is looked at, so an offer that is over gets cleared and isn't
    // begun anew.
    if (HasMovedOn()) return ResetData();
    if (StoredMoment(Store().ReadLong(TimeKey)).IsFromWrongClock())
        Store().WriteLong(TimeKey, ZQTimeSystem::GetTimeStamp());
}

void NewRestaurantDataManager::UpdateCountDownStartTime() const
{
    const LevelPlace latest = MapDataManager::Instance().GetLatestPlace();
    Store().WriteLong(TimeKey, ZQTimeSystem::GetTimeStamp());
    // The latest kitchen is written even if its first level isn't won yet. The settled kitchen is
    // never later than that one, so HasMovedOn is false right after an offer begins.
    Store().WriteString(KitchenKey, Format("{0}_{1}", latest.world, latest.kitchen));
}

void NewRestaurantDataManager::ResetData() const
{
    // The kitchen stays in the store, so HasMovedOn remains true and the start time reads as 0
    // until the next offer writes its own kitchen.
    Store().WriteLong(TimeKey, 0);
    SetNewRestaurantPackDisplayed(false);
    SetNewRestaurantPackPurchased(false);
    // All three tiers have the family's id in their product ids, so the bought mark comes off
    // whichever one was sold.
    for (const ShopDataConfig* product : ShopDataManager::Instance().GetProductByProductIDSubstring(FamilyId))
        product->UnPurchase();
}

void NewRestaurantDataManager::SetNewRestaurantPackDisplayed(bool displayed) const
{
    Store().WriteBool(DisplayedKey, displayed);
}
bool NewRestaurantDataManager::IsNewRestaurantPackDisplayed() const { return Store().ReadBool(DisplayedKey); }

void NewRestaurantDataManager::SetNewRestaurantPackPurchased(bool purchased) const
{
    Store().WriteBool(PurchasedKey, purchased);
}
bool NewRestaurantDataManager::IsNewRestaurantPackPurchased() const { return Store().ReadBool(PurchasedKey); }
