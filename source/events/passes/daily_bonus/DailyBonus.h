#pragma once

#include "events/passes/daily_bonus/DailyAwardConfig.h"
#include "player/rewards/RewardReceipt.h"

#include <cstdint>
#include <optional>

// A calendar of seven bonus days. It goes on by a day with each claim, at most once a day, and never resets.
namespace DailyBonus
{
constexpr int Days = 7;
constexpr const char* ResourceName = "DailyBonus";
// In the main store.
constexpr const char* KEY_DAILY_AWARD_DAY = "KEY_DAILY_AWARD"; // the day to claim next
constexpr const char* KEY_LAST_GET_AWARD_TIMESTAMP = "KEY_LAST_GET_AWARD_TIMESTAMP";

int CurrentDay();                          // from 1 to 7
const DailyAwardConfig* AwardOf(int day);  // null without a row
std::int64_t GetLastGetAwardTimestamp();   // 0: never
bool IsDue();                              // not today yet, and the date is known
std::optional<RewardReceipt> ClaimBonus(); // none when it isn't due
} // namespace DailyBonus
