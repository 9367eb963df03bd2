#include "config/AddressableAssetManager.h"
#include "events/treasure/hunt/TreasureHuntRewardConfig.h"
#include "events/treasure/hunt/TreasureHuntTypeConfig.h"

PLUG_IN(TreasureHunt) { AddToCatalogue<TreasureHuntTypeConfig, TreasureHuntRewardConfig>(); }
