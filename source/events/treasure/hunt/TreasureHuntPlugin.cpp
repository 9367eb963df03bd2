#include "config/AddressableAssetManager.h"
#include "events/treasure/hunt/TreasureHuntManager.h"
#include "player/PlayerHooks.h"

PLUG_IN(TreasureHunt)
{
    AddToCatalogue<TreasureHuntTypeConfig, TreasureHuntRewardConfig>();
    PlayerHooks::isTreasureHuntRunning.Add("TreasureHunt", TreasureHuntManager::IsTreasureHuntActivityAvailable);
}
