#include "config/AddressableAssetManager.h"
#include "platform/achievements/AchievementConfig.h"

PLUG_IN(Achievements) { AddToCatalogue<AchievementConfig>(); }
