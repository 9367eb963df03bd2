#pragma once

#include "level/engine/run/ZQ_FightManager.h"
#include "player/rewards/CommomRewardData.h"

// The energy check before a level, and the rewards after it.
namespace ZQ_FightHelper
{
// Shows a tip and returns false when the player lacks the energy.
bool CheckEnergy(const ZQ_FightManager::Level& level);

// Saves a win before any popup shows it: grants coins and diamonds, sets the star on the map, and releases the reserved
// energy. Returns the rewards to show.
CommomRewardData OnFightWin(const ZQ_FightManager::Level& level, const ZQ_FightDataManager& run);
} // namespace ZQ_FightHelper
