/*
 * Opens the rules dialog from the prefab folder of the given edition and passes the dismiss action
 * on.
 */
#include "events/treasure/hunt/TreasureHuntTips.h"

REGISTER_DIALOG(TreasureHuntTips);

Task<> TreasureHuntTips::ShowTips(std::string activityName, std::function<void()> dismissAction)
{
    co_await ZQUIDialogManager::ShowDialog<TreasureHuntTips>(
        "Assets/Duviriz/Act_TreasureHunt/Prefab/" + activityName + "/tips.prefab", {std::move(dismissAction)});
}
