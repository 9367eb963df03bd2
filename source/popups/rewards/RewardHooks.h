#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "player/rewards/Props.h"

// What the reward views ask of the album, after a reward with card packs.
namespace RewardHooks
{
using CardPacks = std::vector<Props::Item>;

inline Hook<CardPacks()> ownedCardPacks; // one entry for each pack
// Lets the player open these packs, and calls `done` afterwards. False: nothing is shown, and `done` isn't called.
inline Hook<bool(const CardPacks& packs, Action<> done)> openCardPacks;
} // namespace RewardHooks
