#include "config/AddressableAssetManager.h"
#include "events/passes/daily_bonus/DailyAwardConfig.h"

PLUG_IN(DailyBonus) { AddToCatalogue<DailyAwardConfig>(); }
