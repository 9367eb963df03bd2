#include "config/AddressableAssetManager.h"
#include "events/treasure/quest/TreasureQuestConfig.h"
#include "events/treasure/quest/TreasureQuestEmptyReward.h"

PLUG_IN(TreasureQuest) { AddToCatalogue<TreasureQuestConfig, TreasureQuestEmptyReward>(); }
