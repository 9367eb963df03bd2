#include "config/AddressableAssetManager.h"
#include "shop/ads/RewardAdsDataConfig.h"

PLUG_IN(Ads) { AddToCatalogue<RewardAdsDataConfig>(); }
