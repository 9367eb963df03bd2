#pragma once

#include "player/rewards/RewardReceipt.h"

#include <optional>

// The gift for a player who has been away for three days or more, by network time.
namespace ReturnReward
{
constexpr const char* KEY_LATEST_EXIT_TIME_KEY = "KEY_LATEST_EXIT_TIME_KEY"; // in the main store

void UpdateExitTime(); // keeps a gift that is due; does nothing without network time
bool IsDue();
std::optional<RewardReceipt> Claim(); // none when it isn't due
} // namespace ReturnReward

// The gift for a player who has installed the update that the game sent them to.
namespace NewVersionReward
{
std::optional<RewardReceipt> Claim(); // none when it isn't due
}
