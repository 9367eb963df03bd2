#include "config/AddressableAssetManager.h"
#include "events/passes/win_streak/WinStreakConfig.h"

PLUG_IN(WinStreak) { AddToCatalogue<WinStreakConfig>(); }
