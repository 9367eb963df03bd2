/*
 * Adds two reward dialogs to the steps of the map's arrival, under names that MapEntry::steps
 * lists, and an exit-time update to the player's hooks.
 */
#include "map/gifts/EntryGifts.h"
#include "map/gifts/GiftDialog.h"
#include "map/hub/MapEntry.h"
#include "player/PlayerHooks.h"

PLUG_IN(EntryGifts)
{
    PlayerHooks::updateExitTime.Add("ReturnReward", ReturnReward::UpdateExitTime);
    MapEntry::steps.Add("NewVersionReward", {[](MapMainUI&) { return ZQNewVersionRewardDialog::Show(); }});
    MapEntry::steps.Add("ReturnReward", {[](MapMainUI&) { return RerunRewardDialog::Show(); }});
}
