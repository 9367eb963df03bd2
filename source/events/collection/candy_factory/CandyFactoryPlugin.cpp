#include "config/AddressableAssetManager.h"
#include "events/collection/candy_factory/CDFRewardConfig.h"

PLUG_IN(CandyFactory) { AddToCatalogue<CDFRewardConfig>(); }
