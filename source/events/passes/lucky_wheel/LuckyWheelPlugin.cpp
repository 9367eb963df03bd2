#include "config/AddressableAssetManager.h"
#include "events/passes/lucky_wheel/WheelRewardConfig.h"

PLUG_IN(LuckyWheel) { AddToCatalogue<WheelRewardConfig>(); }
