#include "map/gifts/EntryGifts.h"
#include "map/gifts/GiftDialog.h"
#include "map/hub/MapEntry.h"
#include "player/PlayerHooks.h"
#include "popups/schedule/ScreenTurn.h"

static Task<> ShowReturnReward(MapMainUI&)
{
    if (!ReturnReward::IsDue()) co_return;
    while (!ScreenTurn::IsScreenFree()) co_await NextFrame();
    co_await RerunRewardDialog::Show();
}

PLUG_IN(EntryGifts)
{
    PlayerHooks::updateExitTime.Add("ReturnReward", ReturnReward::UpdateExitTime);
    MapEntry::steps.Add("NewVersionReward", {[](MapMainUI&) { return ZQNewVersionRewardDialog::Show(); }});
    MapEntry::lastSteps.Add("ReturnReward", {ShowReturnReward});
}
