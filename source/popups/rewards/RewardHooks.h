#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "player/rewards/Props.h"

// What the reward views ask of the album, after a reward with card packs.
namespace RewardHooks
{
using CardPacks = std::vector<Props::Item>;

inline Hook<CardPacks()> ownedCardPacks; // one entry for each pack
// Lets the player open these packs. Calls `shown` once the page for that is on screen, unless it can't be shown, and `done`
// afterwards in any case. False: nothing is to be shown, and neither is called.
inline Hook<bool(const CardPacks& packs, Action<> shown, Action<> done)> openCardPacks;
} // namespace RewardHooks
