#pragma once

#include "player/rewards/CommomRewardData.h"
#include "player/rewards/RewardObject.h"

#include <string_view>

// Gives the player what he has won, and lists it for the screens.
namespace ZQRewardHelper
{
// Everything is written before this returns. Coins go to the world, 0 for the latest one.
void GrantRewards(const CommomRewardData& reward, int worldId = 0);
inline void GrantCurrency(int diamond, int coin) { GrantRewards({.diamond = diamond, .coin = coin}); }
void GrantProps(const Props& props);
void GrantSingleProp(Props::Item item, int count);
void GrantGoldenTicketScore(int score);

// The most remarkable first.
std::vector<RewardObject> BuildRewardList(const CommomRewardData& reward);
int GetRewardSortWeight(const RewardObject& reward);

std::vector<int> ParseAvatarIds(std::string_view text); // "8011,9012"; what is no number is logged
} // namespace ZQRewardHelper
