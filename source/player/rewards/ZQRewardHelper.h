#pragma once

#include "player/rewards/CommomRewardData.h"
#include "player/rewards/RewardObject.h"

#include <string_view>

// Grants reward bundles, and builds their display lists.
namespace ZQRewardHelper
{
// Everything is written before this returns. Coins go to `worldId`; 0 is the player's latest world.
void GrantRewards(const CommomRewardData& reward, int worldId = 0);
void GrantProps(const Props& props);
void GrantSingleProp(Props::Item item, int count);
void GrantGoldenTicketScore(int score);

// Sorted by weight: card packs, items, energy, diamonds, coins, scores, avatars. The coins are those of `worldId`, as above.
std::vector<RewardObject> BuildRewardList(const CommomRewardData& reward, int worldId = 0);
int GetRewardSortWeight(const RewardObject& reward);

std::vector<int> ParseAvatarIds(std::string_view text); // "8011,9012"; a piece that is no number is logged and skipped

// asleep
inline void GrantCurrency(int diamond, int coin) { GrantRewards({.diamond = diamond, .coin = coin}); }
} // namespace ZQRewardHelper
