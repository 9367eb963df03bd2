#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"

class Node;

// What the currency bar and its flights ask of the features above them.
namespace CurrencyHooks
{
// ---- taps. Each member opens its screen, unless that is open already.
inline Hook<void()> openEnergyDialog, openCoinDialog, openShop;
inline Hook<bool()> isCoinTapIgnored; // on the yacht's map

// ---- values
inline Hook<int()> worldOnScreen; // without an answer: the player's latest world
inline Hook<int()> seasonStars, seasonScore;

inline Hook<Node*()> dailyTaskIcon; // where task points fly to
// Shows a tutorial step that points at `target`. Afterwards it calls `ended`, which hears whether the player has gone
// through it. False, and no call: it can't be shown now.
inline Hook<bool(int guide, Node& target, Action<bool> ended)> showGuide;
} // namespace CurrencyHooks
