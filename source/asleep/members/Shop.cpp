/*
 * Looks up shop data and tolerates missing rows: a product without one has no popup config, and an
 * ad position without one reports 0 as its latest watch time.
 */
#include "shop/ads/ZQRewardAdsManager.h"
#include "shop/products/IAPItem.h"
#include "shop/products/ShopDataConfig.h"

PopupDataConfig* IAPItem::GetRefPopupDataConfig()
{
    const ShopDataConfig* product = GetShopDataConfig();
    return product ? product->RefPopupDataConfig() : nullptr;
}

std::int64_t ZQRewardAdsManager::GetRewardPositionLatestWatchTime(AdPosition position) const
{
    const RewardAdsDataConfig* row = FindPosition(position);
    return row ? row->GetLatestWatchTime() : 0;
}
