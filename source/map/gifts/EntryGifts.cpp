/*
 * Works out two gifts, one for a long absence and one for an installed update, and grants them
 * through RewardClaim. An absence is the network time since the stored exit time; before a new
 * exit time replaces that record, a due absence is saved in seconds under a second key, so a pause
 * doesn't lose the gift. The update gift depends on a recorded version, which is reset before the
 * grant.
 */
#include "map/gifts/EntryGifts.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/update/ZQUpdateCheck.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"
#include "popups/rewards/RewardQueue.h"

#include <algorithm>

namespace
{
constexpr const char *ExitTimeFormat = "yyyyMMdd_HHmmss", *SecondsAwayKey = "KEY_RETURN_GIFT_SECONDS_AWAY";

std::optional<TimeSpan> TimeAway()
{
    if (!ZQTimeSystem::IsNetworkTimeValid()) return std::nullopt;
    const std::string record = UserStore().ReadString(ReturnReward::KEY_LATEST_EXIT_TIME_KEY);
    const std::optional<DateTime> exit = DateTime::Parse(record, ExitTimeFormat);
    if (!exit) return std::nullopt;
    return ZQTimeSystem::GetCurrentDateTime() - *exit;
}

// One that ends now, or that a pause has recorded. Zero if none is to be paid for.
std::chrono::seconds AbsenceToPayFor()
{
    constexpr std::chrono::days ShortestAbsence(3);
    const std::chrono::seconds recorded(UserStore().ReadLong(SecondsAwayKey));
    const std::optional<TimeSpan> away = TimeAway();
    // Without network time or a readable exit time, an absence saved earlier still counts.
    if (!away || *away < ShortestAbsence) return recorded;
    // The longer absence wins, they aren't added: 4 days saved and 3 days now give 345600 seconds.
    // Rounding up keeps 6 days and half a second above the 6-day limit in GiftAfter.
    return std::max(recorded, std::chrono::ceil<std::chrono::seconds>(*away));
}

// Unlimited energy counts minutes, the boosters seconds.
Props GiftAfter(TimeSpan away)
{
    using enum Props::Item;
    using std::chrono::days;
    if (away <= days(6)) return {{UnlimitedEnergyOneMinute, 30}};
    if (away <= days(14))
        return {{UnlimitedEnergyOneMinute, 30},
                {DoubleProfitUnlimited, 300},
                {UltraCookerUnlimited, 600},
                {InstantCookUnlimited, 600}};
    return {{UnlimitedEnergyOneMinute, 60},
            {DoubleProfitUnlimited, 600},
            {UltraCookerUnlimited, 2700},
            {InstantCookUnlimited, 1800}};
}
} // namespace

void ReturnReward::UpdateExitTime()
{
    if (!ZQTimeSystem::IsNetworkTimeValid()) return;
    // Must run before the new exit time is written, as the absence is measured from the old one.
    if (IsDue()) UserStore().WriteLong(SecondsAwayKey, AbsenceToPayFor().count());
    const std::string now = ZQTimeSystem::GetCurrentDateTime().ToText(ExitTimeFormat);
    UserStore().WriteString(KEY_LATEST_EXIT_TIME_KEY, now);
}

bool ReturnReward::IsDue() { return AbsenceToPayFor().count() > 0; }

std::optional<RewardReceipt> ReturnReward::Claim()
{
    // Read before UpdateExitTime moves the exit time. That call also saves a due absence again, so
    // the key is deleted after it, or the next claim would pay twice.
    const std::chrono::seconds away = AbsenceToPayFor();
    if (TimeAway())
        UpdateExitTime(); // also when nothing is due: in a window that stays open, the player may never leave
    if (away.count() == 0) return std::nullopt;
    UserStore().Delete(SecondsAwayKey); // with the exit time, the mark: this absence is paid for
    return RewardClaim::Grant({.PropsDictionary = GiftAfter(away)});
}

std::optional<RewardReceipt> NewVersionReward::Claim()
{
    const std::optional<ZQVersionConfig>& config = ZQUpdateCheck::Instance().CurrentVersionConfig;
    const std::string recorded = ZQUpdateCheck::getRecordedUpdatedVersion();
    if (!config || recorded.empty() || recorded != config->latestVersion) return std::nullopt;
    // A player who was sent to the update but still runs the old app gets nothing yet, and the
    // record stays for a later claim.
    if (recorded != ZQBaseSDKManager::Instance().GetVersionName()) return std::nullopt;

    const CommomRewardData gift{
        .diamond = config->diamond, .coin = config->coin, .PropsDictionary = config->PropsDictionary()};
    if (!RewardQueue::HasGoods(gift)) return std::nullopt;
    ZQUpdateCheck::SetUpdatedVersion(""); // the mark
    return RewardClaim::Grant(gift);
}
