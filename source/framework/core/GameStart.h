#pragma once

#include "engine/base/PlugList.h"

// Runs when a game is created, before its first frame and before any table is loaded. Only for listeners that must exist from
// the start: a feature that may be locked does no work here.
inline Hook<void()> onGameStart{"AssetDelivery", "Player"};
