/*
 * Adds the schedule table to the catalogue and supplies the levels at which its rows become
 * available, leaving out rows without one.
 */
#include "config/AddressableAssetManager.h"
#include "player/PlayerHooks.h"
#include "popups/PopupDataConfig.h"

PLUG_IN(Schedule)
{
    AddToCatalogue<PopupDataConfig>();
    PlayerHooks::unlockLevels.Add("Schedule", [] {
        std::vector<std::string> levels;
        for (const PopupDataConfig& row : AddressableAssetManager::Instance().GetRows<PopupDataConfig>())
            if (!row.availableLevel.empty()) levels.push_back(row.availableLevel);
        return levels;
    });
}
