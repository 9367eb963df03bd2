/*
 * Keeps the daily calendar in two stored values, the day to claim next and the time of the last
 * claim. ClaimBonus reads the day, finds its reward and lets the claim write both values, provided
 * that the bonus is due.
 */
#include "events/passes/daily_bonus/DailyBonus.h"

#include "config/AddressableAssetManager.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"

#include <algorithm>

namespace
{
bool IsUnlimitedEnergyAlone(const CommomRewardData& reward)
{
    // Equal to a copy that has nothing but its props, so diamonds or anything else make it false.
    // An empty reward passes both tests and counts as true.
    return reward == CommomRewardData{.PropsDictionary = reward.PropsDictionary} &&
           std::ranges::all_of(reward.PropsDictionary,
                               [](const auto& prop) { return prop.first == Props::Item::UnlimitedEnergyOneMinute; });
}
} // namespace

// A stored value out of range is pulled in: 0 becomes 1, and 9 becomes 7.
int DailyBonus::CurrentDay() { return std::clamp(UserStore().ReadInt(KEY_DAILY_AWARD_DAY, 1), 1, Days); }

const DailyAwardConfig* DailyBonus::AwardOf(int day)
{
    const auto rows = AddressableAssetManager::Instance().GetRows<DailyAwardConfig>();
    const auto row = std::ranges::find(rows, day, &DailyAwardConfig::dayIndex);
    return row == rows.end() ? nullptr : &*row;
}

std::int64_t DailyBonus::GetLastGetAwardTimestamp() { return UserStore().ReadLong(KEY_LAST_GET_AWARD_TIMESTAMP); }

bool DailyBonus::IsDue()
{
    return ZQTimeSystem::IsNetworkTimeValid() && StoredMoment(GetLastGetAwardTimestamp()).IsOnEarlierDay();
}

std::optional<RewardReceipt> DailyBonus::ClaimBonus()
{
    // Read before the claim, which stores the following day.
    const int day = CurrentDay();
    const DailyAwardConfig* award = AwardOf(day);
    // Only logged: the claim goes on with an empty reward, so a gap in the table doesn't hold up
    // the calendar.
    if (!award) ZQDebug::LogError("The daily bonus has no day " + std::to_string(day));
    const auto receipt = RewardClaim::Claim(award ? award->GetRewardData() : CommomRewardData(), [&] {
        // Checked within the claim itself, so a second one on the same day writes nothing.
        if (!IsDue()) return false;
        UserStore().WriteLong(KEY_LAST_GET_AWARD_TIMESTAMP, ZQTimeSystem::GetTimeStamp());
        // Day 3 is followed by 4; for day 7, 7 % 7 + 1 leads back to 1.
        UserStore().WriteInt(KEY_DAILY_AWARD_DAY, day % Days + 1);
        return true;
    });
    if (receipt && !IsUnlimitedEnergyAlone(receipt->Reward()))
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::CheckIn, receipt->Reward());
    return receipt;
}
