#pragma once

#include "map/progress/MapWorldConfig.h"
#include "player/rewards/RewardReceipt.h"

// The steps that lead the player on through a world. Each unlocks, grants and reports in one call, before anything is shown,
// and does nothing the second time.
namespace MapUnlocks
{
// The keys in a stage's box. One that has yet to fly there from a level of this world isn't counted.
int CountKeysInBox(const MapWorldConfig& world, const MapStageConfig& stage);
// Opens the box, and unlocks the world's next stage. That stage's kitchen has a step of its own.
std::optional<RewardReceipt> OpenStageBox(const MapWorldConfig& world, const MapStageConfig& stage);

// In version 1.0.1 the game could die between opening a box and unlocking the stage behind it, and the stage was gone.
void UnlockLostStages(const MapWorldConfig& world);

// The released kitchen that is next, once all boxes before it are open; else null.
const MapKitchenConfig* FindKitchenToUnlock(const MapWorldConfig& world);
// Also unlocks its first stage, unless a box has done that. Refused unless that kitchen is due: the save may have been replaced
// while the player was looking at it.
std::optional<RewardReceipt> UnlockKitchen(const MapWorldConfig& world, const MapKitchenConfig& kitchen);

// The released world that is next, once the one before it is complete; else null.
const MapWorldConfig* FindWorldToUnlock();
void UnlockWorld(const MapWorldConfig& world); // with the coins that it starts with
} // namespace MapUnlocks
