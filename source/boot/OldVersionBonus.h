#pragma once

#include "engine/time/Task.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

// The gift for a player who has played an old version of the game, whose save can't be carried over.
namespace OldVersionBonus
{
// Grants what the old save has earned, once, and then deletes that save. None when nothing was granted.
std::optional<RewardReceipt> Claim();
// Claims the bonus, and tells the player of it.
Task<> CheckOldVersionData();
} // namespace OldVersionBonus
