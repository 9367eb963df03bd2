#pragma once

#include "level/engine/run/ZQ_FightManager.h"
#include "player/rewards/CommomRewardData.h"

// What a level costs, and what stays of it when it is over.
namespace ZQ_FightHelper
{
// False when the player hasn't the energy for it; then he is told.
bool CheckEnergy(const ZQ_FightManager::Level& level);

// Writes all that the player has won, before any popup shows it: coins, diamonds, the star on the map, and the energy that
// the level had reserved. Answers with what there is to show.
CommomRewardData OnFightWin(const ZQ_FightManager::Level& level, const ZQ_FightDataManager& run);
} // namespace ZQ_FightHelper
