#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"

#include <string>

// The screens that come before or after a rewarded ad. They belong to features above.
namespace AdsHooks
{
// Opens the tracking guide for that page if it is due, and calls `closed` after it. False, and no call, if it isn't due.
inline Hook<bool(const std::string& page, Action<> closed)> showTrackingGuide;

// Offers a pack of skip chances in place of an ad, if its tips are due. The task says whether the player has bought one.
inline PlugList<std::function<Task<bool>()>> offerSkipPack;
} // namespace AdsHooks
