#pragma once

#include "engine/time/Task.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

// What events have paid, or the store has delivered, while no screen of theirs was there to show it: at the end of a run, at midnight, or
// after a silence. Who pays so hands the receipt over, and the next map shows it, except the season's:
//
//     if (const auto paid = Claim(milestone)) LateRewards::Add(*paid);
namespace LateRewards
{
void Add(const RewardReceipt& paid);
// For an answer that may come late: shown at once, unless the player has left the world map meanwhile, or is on the way.
void ShowOrAdd(const RewardReceipt& paid);
std::optional<RewardReceipt> Take(); // all of it, in one bundle
Task<> Show();
} // namespace LateRewards
