#pragma once

#include "engine/base/PlugList.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/LevelPlace.h"

#include <string>
#include <vector>

// What the player's stores ask of the features above them, and what they report to them. A query that nobody answers
// describes a new player while no event runs.
namespace PlayerHooks
{
// ---- the map
inline Hook<LevelPlace()> latestLevel; // the furthest one that is open
inline Hook<GlobalLevel()> latestGlobalLevel;
inline Hook<int(int world, int kitchen, int level)> levelStars;
inline Hook<void()> updateExitTime; // the player leaves the app

// ---- schedule, passes and events
inline Hook<std::vector<std::string>()> unlockLevels; // of all schedule rows: "1-2-10-3"
inline Hook<bool()> isPassBought, isPassRunning, isTreasureHuntRunning, isAlbumRunning;
inline Hook<bool()> isSeasonRunning; // and its wheel still has something to give
inline Hook<void(int score)> addPassScore, addSeasonScore;
inline Hook<void(Enum_DailyTaskConfig_TaskType task, int count)> countForTask;

// ---- the shop and its offers
inline Hook<void()> skipChancesChanged;
inline Hook<void(int item, int before, int after)> itemUsed;
inline Hook<void(int before, int after)> diamondsSpent;

// ---- cloud save and analytics
inline Hook<void()> saveForCloud;
inline Hook<void(const std::string& what)> reportEnergy;
} // namespace PlayerHooks
