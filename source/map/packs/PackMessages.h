#pragma once

#include "engine/base/Action.h"

// What the player is told after a tap on something whose asset pack isn't installed yet.
namespace PackMessages
{
// That there is no network, no room on the disk, or that the download is running. After a time-out it calls `showTimeOut` instead.
void ShowWhyMissing(bool hasTimedOut, const Action<>& showTimeOut);
void ShowTimeOut(const Action<>& retry); // retries when the player confirms it
} // namespace PackMessages
