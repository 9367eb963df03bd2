#pragma once

#include "player/rewards/RewardReceipt.h"

#include <functional>
#include <optional>
#include <string>

class PlayerStore;

// The one way to hand out a reward. Marking, charging and granting happen in one call, before anything is shown, so the
// player has the reward exactly once, in whichever frame the game is killed:
//
//     std::optional<RewardReceipt> BakeSale::Claim(const Milestone& row)
//     {
//         if (!IsReached(row)) return std::nullopt;
//         return RewardClaim::Claim(row.GetRewardData(), RewardClaim::Once(GUserActivityData::Instance(), KeyOf(row)));
//     }
namespace RewardClaim
{
constexpr int DiamondsPerOwnedAvatar = 50;

struct Price
{
    int diamond = 0, coin = 0; // coins of the latest world
};
// For what is bought without a bundle. False, with nothing taken, when the player can't pay.
bool Charge(Price price);

// Records in a store that the reward is taken, and takes what else it costs (stars, a ticket). When it can't be taken, it
// writes nothing and returns false.
using Mark = std::function<bool()>;
// The usual mark: a flag that is set the first time.
Mark Once(PlayerStore& store, std::string key);
Mark Once(std::string key); // in the main store

// None, with nothing written, when the player can't pay the price or the mark refuses. What belongs to an event that isn't
// running is converted (BuildRewardData).
[[nodiscard]] std::optional<RewardReceipt> Claim(const CommomRewardData& reward, const Mark& mark, Price price = {});

// The last step of a claim, for a reward that needs no mark. It grants the bundle as it stands, and diamonds for each
// avatar that the player had already.
RewardReceipt Grant(CommomRewardData reward);
} // namespace RewardClaim
