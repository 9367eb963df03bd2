#pragma once

#include "framework/database/ZQKVDataBase.h"

// The player's main store, for features that keep keys of their own there. What all share (coins, energy, items, settings) is
// GUserData's. Don't keep the reference: closing the store invalidates it.
ZQKVDataBase& UserStore();
