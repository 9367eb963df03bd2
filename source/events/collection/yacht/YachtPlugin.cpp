#include "config/AddressableAssetManager.h"
#include "events/collection/yacht/YachtRewardConfig.h"

// Adds the yacht event's level rewards to the config catalogue.
PLUG_IN(Yacht) { AddToCatalogue<YachtRewardConfig>(); }
