/*
 * Runs the hen's day from a stored date, a count of eggs and the start of the current wait. Asking
 * for the count first checks the date, so the questions built on it can themselves begin a new
 * day. Collecting raises the count and restarts the wait, and the timer turns the remaining wait
 * into events for a view.
 */
#include "events/season/state/SeasonHen.h"

#include "engine/base/Random.h"
#include "events/season/state/SeasonTime.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"

namespace
{
constexpr const char *HenDateKey = "KEY_HEN_DAILY_DATE", *HenCountKey = "KEY_HEN_COLLECT_COUNT",
                     *HenStartKey = "KEY_HEN_STAGE_START_TIME";

// The first egg takes three hours and each later one four, so a day's three need at least 3 + 4 +
// 4 = 11 hours from its start.
int HenSeconds(int collected)
{
    return collected == 0 ? SeasonHen::HenFirstStageCDSeconds : SeasonHen::HenNormalStageCDSeconds;
}
} // namespace

void SeasonHen::CheckAndResetHenDailyData()
{
    const std::string today = SeasonTime::Now().ToText("yyyyMMdd");
    // Any other date begins a new day, even an earlier one. An egg still waiting from the day
    // before is lost with it.
    if (UserStore().ReadString(HenDateKey) == today) return;
    UserStore().WriteString(HenDateKey, today);
    UserStore().WriteInt(HenCountKey, 0);
    SeasonTime::Write(HenStartKey, SeasonTime::Now());
}

int SeasonHen::GetHenCollectCount()
{
    CheckAndResetHenDailyData();
    return UserStore().ReadInt(HenCountKey);
}

int SeasonHen::GetHenEggCDSeconds()
{
    // The count is read first because that may begin a new day and rewrite the start used below.
    // With one egg collected and 4000 seconds gone, 14400 - 4000 = 10400 are left.
    const int wait = HenSeconds(GetHenCollectCount());
    return std::max(0, wait - SeasonTime::SecondsSince(HenStartKey).value_or(wait));
}

std::optional<RewardReceipt> SeasonHen::CollectHenEgg()
{
    return RewardClaim::Claim(GenerateHenEggReward(), [this] {
        // This check also settles the date, so the count raised below is today's.
        if (!CanCollectHenEgg()) return false;
        UserStore().WriteInt(HenCountKey, UserStore().ReadInt(HenCountKey) + 1);
        SeasonTime::Write(HenStartKey, SeasonTime::Now());
        return true;
    });
}

CommomRewardData SeasonHen::GenerateHenEggReward()
{
    constexpr int All = 100;
    const int roll = Random::Int(0, All);
    if (roll < HenReward1DiamondWeight) return CommomRewardData::BuildRewardData({.diamond = 1});
    // Rolls of 70 to 94 end here; those below 70 gave one diamond, and 95 upwards gives two.
    if (roll < HenReward1DiamondWeight + HenReward100CoinWeight)
        return CommomRewardData::BuildRewardData({.coin = 100});
    return CommomRewardData::BuildRewardData({.diamond = 2});
}

void SeasonHen::ResetHenData()
{
    for (const char* key : {HenDateKey, HenCountKey}) UserStore().Delete(key);
    SeasonTime::Delete(HenStartKey);
}

void SeasonHen::StartHenTimer()
{
    // Comes before the early returns, so that no old countdown goes on ticking once the day is
    // done.
    StopHenTimer();
    if (IsHenDailyDone()) return;
    const int seconds = GetHenEggCDSeconds();
    if (seconds <= 0) return ZQEventDispatcher::DoEventAction(OnHenEggReady);
    const auto end = [this] {
        // Marked before the event, so that a listener asking for the egg finds it there.
        MarkHenEggReady();
        ZQEventDispatcher::DoEventAction(OnHenEggReady);
    };
    m_timer = ZQTimeSystem::OpenCountdown(seconds, end, [](std::int64_t left) {
        ZQEventDispatcher::DoEventAction(OnHenEggTick, static_cast<int>(left));
    });
}

// A countdown may run a little ahead of the clock, but its egg must be there when it ends. What is there already stays, as with the
// harvest.
void SeasonHen::MarkHenEggReady()
{
    // Reads the stored count directly, so that marking an egg doesn't itself begin a new day.
    const int wait = HenSeconds(UserStore().ReadInt(HenCountKey));
    if (SeasonTime::SecondsSince(HenStartKey).value_or(0) >= wait) return;
    SeasonTime::Write(HenStartKey, SeasonTime::Now() - std::chrono::seconds(wait));
}
