#pragma once

#include "engine/base/PlugList.h"

// What the product rows ask of the features above them.
namespace ProductHooks
{
inline Hook<bool()> passHasUnclaimedReward;
inline Hook<std::vector<int>()> seasonHighPriceAvatars; // of the current season's two dearer packs
// Whether a free offer is in the shop now. Each member is named like the `description` of its row.
inline PlugList<std::function<bool()>> freeOffers;
} // namespace ProductHooks
