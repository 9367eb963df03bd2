/*
 * Keeps the chances as the player's count of the SkipAd item, and the mark of an earlier purchase
 * as a flag in the user store. No state lives in the manager itself, which is why even its setters
 * are const.
 */
#include "offers/skip_ads/SkipAdsPackManager.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserStore.h"
#include "shop/products/ShopDataManager.h"
#include "shop/strategy/OfferStrategy.h"

namespace
{
using Item = UserItems::Item;

const ShopDataConfig* MiddleOrLargest(bool largest)
{
    return ShopDataManager::Instance().GetProductByProductID(largest ? "com.velkomarun.skipadspack3"
                                                                     : "com.velkomarun.skipadspack2");
}
} // namespace

int SkipAdsPackManager::GetSkipRewardAdsChanceCount() const { return TheItems().GetItemCount(Item::SkipAd); }

void SkipAdsPackManager::AddSkipRewardAdsChanceCount(int count) const
{
    // A count of 0 or less is ignored, so a negative one can't take chances away.
    if (count > 0) TheItems().AddItemCount(Item::SkipAd, count);
}

void SkipAdsPackManager::ReduceSkipRewardAdsChanceCount(int count) const
{
    if (count > 0) TheItems().AddItemCount(Item::SkipAd, -count); // which stops at 0
}

bool SkipAdsPackManager::IsUserPurchasedSkipads() const { return UserStore().ReadBool(KEY_FLAG_PAY_SKIPADSPACK); }

void SkipAdsPackManager::SetUserPurchasedSkipAds(bool purchased) const
{
    UserStore().WriteBool(KEY_FLAG_PAY_SKIPADSPACK, purchased);
}

const ShopDataConfig* SkipAdsPackManager::GetShopDisplayPackConfig() const
{
    // A buyer who also paid in the last week gets skipadspack3; if either is missing, it is
    // skipadspack2.
    return MiddleOrLargest(IsUserPurchasedSkipads() && OfferStrategy::PaidInLastWeek() > 0);
}

const ShopDataConfig* SkipAdsPackManager::GetCurrentDisplaySinglePackConfig() const
{
    return MiddleOrLargest(OfferStrategy::PaidInLastWeek() > 0);
}
