/*
 * Works out what a product contains, what it costs, whether it counts as bought and whether it is
 * on offer. The purchase state is not in the row but in UserStore, under keys made from the id.
 * IsPurchased joins the stored flag with NeedResetPurchaseStatus, which goes by the refresh rule
 * and may clear the record, so a mere question can write. IsAvailable asks for the pass first,
 * then for a schedule row, then for a permanent pack, and last for the purchase state alone.
 */
#include "shop/products/ShopDataConfig.h"

#include "config/AddressableAssetManager.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "framework/time/StoredMoment.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/PlayerHooks.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserSettings.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/PermanentPackConfig.h"
#include "shop/products/ProductHooks.h"
#include "shop/products/ShopDataManager.h"
#include "ui/language/ZQLanguageManager.h"

#include <cmath>
#include <cstdio>

namespace
{
using PurchaseRefresh = Enum_ShopDataConfig_PurchaseRefreshType;
constexpr std::string_view PassProduct = "com.velkomarun.velkoticket.599";

std::string PriceText(double price)
{
    char text[64];
    std::snprintf(text, sizeof text, ShopDataConfig::GetPriceFormatString() == "f0" ? "%.0f" : "%.2f", price);
    return text;
}

bool IsDueForRelease(PurchaseRefresh rule, std::int64_t purchasedAt)
{
    constexpr int Saturday = 6;
    const DateTime now = ZQTimeSystem::GetCurrentDateTime(), then = ZQTimeSystem::DateTimeOf(purchasedAt);
    const int midnights = ZQActivityRefreshHelper::GetDayOffset(purchasedAt);
    switch (rule)
    {
    // Counts days of 24 hours from the moment of purchase: bought on Wednesday (3) at 18:00, it is
    // due after 3 of them, on Saturday at 18:00.
    case PurchaseRefresh::RefreshSaturday: return (now - then) / std::chrono::days(1) + then.WeekDayIndex() >= Saturday;
    case PurchaseRefresh::RefreshDaily: return midnights >= 1;
    case PurchaseRefresh::Refresh7Days: return midnights >= 7;
    case PurchaseRefresh::Refresh14Days: return midnights >= 14;
    case PurchaseRefresh::Refresh30Days: return midnights >= 30;
    // Goes by the calendar, not by a number of days: bought on 31 January, it is due on 1
    // February.
    case PurchaseRefresh::RefreshMonthly: return now.MonthStart() != then.MonthStart();
    case PurchaseRefresh::RefreshNever:
    case PurchaseRefresh::RefreshMonday: break;
    }
    return false;
}
} // namespace

ShopDataConfig ShopDataConfig::Clone() const
{
    ShopDataConfig copy = *this;
    // With 0 here, GetPrice falls back to the table's price for the copy.
    copy.remotePrice = 0;
    return copy;
}

// ---- contents

Props ShopDataConfig::PropsDictionary() const { return ZQPropHelper::ParsePropsDictionary(props); }

std::vector<int> ShopDataConfig::AvatarsList() const
{
    // For these two packs the avatars column is not read; the hook's list takes its place.
    const bool isHighPriceSeasonPack = product_id_internal == "com.velkomarun.holidayoffer2.1299" ||
                                       product_id_internal == "com.velkomarun.holidayoffer4.1599";
    return isHighPriceSeasonPack ? ProductHooks::seasonHighPriceAvatars() : ZQStringExtensions::SplitToIntList(avatars);
}

CommomRewardData ShopDataConfig::Contents() const
{
    return {.diamond = diamond,
            .coin = coin,
            .seasonPlacementScore = season_placement_score,
            .PropsDictionary = PropsDictionary(),
            .AvatarIds = AvatarsList()};
}

static std::string OrderedPropsKey(int product) { return "OrderedProps_" + std::to_string(product); }

// Keeps the raw text, which OrderedProps parses like the column. There is one note for each
// product, so a new order overwrites the last.
void ShopDataConfig::KeepPropsForOrder() const { UserStore().WriteString(OrderedPropsKey(id), props); }

// An order without a note is one of version 1.4.0, or was placed on another phone. Whichever version has sold it, its buyer gets no
// less than he was shown.
Props ShopDataConfig::OrderedProps() const
{
    if (const std::string noted = UserStore().ReadString(OrderedPropsKey(id)); !noted.empty())
        return ZQPropHelper::ParsePropsDictionary(noted);
    Props most = PropsDictionary();
    // Takes the greater count of each item: 3 now and 5 formerly add 2 and make 5, while 5 now and
    // 3 formerly stay 5.
    for (const auto& [item, count] : ZQPropHelper::ParsePropsDictionary(formerProps))
        if (const int more = count - most.Count(item); more > 0) most.Add(item, more);
    return most;
}

// ---- prices

std::string ShopDataConfig::GetChannelProductID(CHANNEL channel) const
{
    switch (channel)
    {
    case CHANNEL::ZQ_GOOGLEPLAY:
    case CHANNEL::ZQ_GOOGLEPLAY_PAD: return product_id_android_oversea;
    case CHANNEL::ZQ_IOS: return product_id_ios_oversea;
    case CHANNEL::ZQ_IOS_CN: return product_id_ios_cn;
    default: return product_id_android_cn;
    }
}

float ShopDataConfig::GetPrice() const
{
    // Zero or less counts as no answer from the store.
    if (remotePrice > 0) return remotePrice;
    return ZQGameConfigManager::Instance().IsChannelCN() ? price_cn : price_us;
}

// Rounding matters, as a float can lie just below its price: 4.35 is stored as about 4.3499999,
// and cutting off the rest would give 434, not 435.
int ShopDataConfig::Cents(float price) { return static_cast<int>(std::lrint(price * 100.0)); }

std::string ShopDataConfig::GetPriceFormatString()
{
    const std::string& currency = ShopDataManager::Instance().GetCurrencyCode();
    return currency == "JPY" || currency == "KRW" || currency == "CNY" ? "f0" : "f2";
}

int ShopDataConfig::GetThewTotalMinutes() const
{
    // One such item is one minute, so their count is the total.
    return PropsDictionary().Count(Props::Item::UnlimitedEnergyOneMinute);
}

std::string ShopDataConfig::GetPriceString() const { return PriceText(GetPrice()); }

// In whole hundredths: with floats, 0.60 at 40 percent off comes to a little more than 1, and would be rounded up to 2.
std::string ShopDataConfig::GetOrignalPriceString() const
{
    const long long price = std::llround(GetPrice() * 100.0);
    // At least 1, so that a discount of 100 percent does not divide by zero.
    const long long percentPaid = std::max(std::llround((100.0 - discount) * 100), 1LL);
    // Adding the divisor less one makes the division round up: 2.99 at 50 percent off is (29900 +
    // 4999) / 5000 = 6, from 5.98.
    const long long whole = (price * 100 + percentPaid - 1) / percentPaid;
    return PriceText(static_cast<double>(whole));
}

std::string ShopDataConfig::DiscountFigure(double percentOff)
{
    // For 25 percent off, 75 are left: the result is "25", or "7.5" in Chinese. For 20 percent
    // off, Chinese gets "8", without a decimal.
    const int percent = static_cast<int>(std::lround(percentOff)), left = 100 - percent;
    if (!ZQLanguageManager::Instance().IsChinese()) return std::to_string(percent);
    return std::to_string(left / 10) + (left % 10 == 0 ? "" : "." + std::to_string(left % 10));
}

// ---- purchase state

bool ShopDataConfig::IsPurchased() const
{
    // The flag is read first, so a product that is not flagged skips the release check and its
    // writes.
    return UserStore().ReadBool(std::to_string(id)) && !NeedResetPurchaseStatus();
}

void ShopDataConfig::Purchase(bool needProcessRemoveAds) const
{
    constexpr float HighestPriceWithAds = 4.98f;
    // Goes by the table's US price, whatever the store charges: 4.99 is above the limit, 3.99 is
    // not.
    if (needProcessRemoveAds &&
        (ZQGameConfigManager::Instance().IsChannelCN() || remove_ads || price_us > HighestPriceWithAds))
        TheSettings().RemoveInterstitial();

    const bool hasRule = PurchaseRefreshType != PurchaseRefresh{};
    // A consumable without a rule gets no flag and can be bought again at once. A product that is
    // not consumable is flagged even without a rule.
    if (is_consume_product && !hasRule) return;
    if (hasRule) UpdatePurchaseTimestamp(ZQTimeSystem::GetTimeStamp()); // first: a flag without a time is released
    UserStore().WriteBool(std::to_string(id), true);
}

void ShopDataConfig::UnPurchase() const
{
    UserStore().WriteBool(std::to_string(id), false);
    UpdatePurchaseTimestamp(0);
}

// What a wrong clock has dated was bought now.
void ShopDataConfig::ForgetWrongClock() const
{
    if (StoredMoment(GetPurchaseTimestamp()).IsFromWrongClock()) UpdatePurchaseTimestamp(ZQTimeSystem::GetTimeStamp());
}

// Some packs are handed out over days, so the phone's clock alone releases none.
bool ShopDataConfig::NeedResetPurchaseStatus() const
{
    // Holds also if the row has a refresh rule: what is not consumable stays bought.
    if (!is_consume_product) return false;
    if (PurchaseRefreshType == PurchaseRefresh{}) return true;
    if (const std::int64_t purchasedAt = GetPurchaseTimestamp(); purchasedAt != 0)
    {
        const StoredMoment purchase(purchasedAt);
        // Until the network time is valid the purchase stands, even if it looks due.
        if (purchase.IsFromWrongClock() || !ZQTimeSystem::IsNetworkTimeValid()) return false;
        if (!IsDueForRelease(PurchaseRefreshType, purchase.TimeStamp())) return false;
        // A pass from an earlier month stays bought until its rewards are claimed.
        if (product_id_internal == PassProduct && PurchaseRefreshType == PurchaseRefresh::RefreshMonthly &&
            ProductHooks::passHasUnclaimedReward())
            return false;
    }
    UnPurchase();
    return true;
}

std::int64_t ShopDataConfig::GetPurchaseTimestamp() const
{
    // The flag has the bare id as its key, the time has this prefix before it. With another key,
    // the times already stored would no longer be found.
    return UserStore().ReadLong(std::string(PurchaseRecordPrefix) + std::to_string(id));
}

void ShopDataConfig::UpdatePurchaseTimestamp(std::int64_t timestamp) const
{
    UserStore().WriteLong(std::string(PurchaseRecordPrefix) + std::to_string(id), timestamp);
}

// ---- when it is on offer

bool ShopDataConfig::IsAvailable() const
{
    // The pass is settled here: neither a schedule row nor a pack is asked about it.
    if (product_id_internal == PassProduct)
        return PlayerHooks::isPassRunning() && !PlayerHooks::isPassBought() && !IsPurchased();
    // A schedule row has the whole say if there is one; the purchase state is not asked here.
    if (PopupDataConfig* row = RefPopupDataConfig()) return row->IsAvailable();
    if (const PermanentPackConfig* pack = RefPermanentPackConfig()) return pack->IsAvailable();
    return !IsPurchased();
}

bool ShopDataConfig::IsCountDownProduct() const
{
    PopupDataConfig* row = RefPopupDataConfig();
    // A product without a schedule row has no countdown.
    return row && row->IsCountDownProduct();
}

PopupDataConfig* ShopDataConfig::RefPopupDataConfig() const
{
    return PopupManager::Instance().GetPopupDataConfig(product_id_internal);
}

const PermanentPackConfig* ShopDataConfig::RefPermanentPackConfig() const
{
    const auto packs = AddressableAssetManager::Instance().GetRows<PermanentPackConfig>();
    // If two packs name the same product, the first row counts.
    const auto found = std::ranges::find(packs, product_id_internal, &PermanentPackConfig::ref_product_id);
    return found == packs.end() ? nullptr : &*found;
}
