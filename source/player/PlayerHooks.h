#pragma once

#include "config/Ids.h"
#include "engine/base/PlugList.h"
#include "framework/database/ZQKVDataBase.h"
#include "player/LevelPlace.h"

#include <string>
#include <vector>

// What the player's stores ask of the features above them, and what they report to them. A query that nobody answers
// describes a new player while no event runs.
namespace PlayerHooks
{
// ---- the map
inline Hook<LevelPlace()> latestLevel; // the furthest unlocked level
inline Hook<GlobalLevel()> latestGlobalLevel;
inline Hook<int(int world, int kitchen, int level)> levelStars;
inline Hook<void()> updateExitTime; // the player leaves the app
// For a world's number that may be 0, which means the player's latest.
inline int WorldOrLatest(int world) { return world != 0 ? world : latestLevel().world; }

// ---- schedule, passes and events
inline Hook<std::vector<std::string>()> unlockLevels; // of all schedule rows: "1-2-10-3"
inline Hook<bool()> isPassBought, isPassRunning;
inline Hook<bool()> isSeasonRunning, isSeasonWheelComplete;
inline Hook<bool(Enum_CD0_GConfig_data item)> isEventRunning; // one that uses this item
inline Hook<void(int score)> addPassScore, addSeasonScore;
inline Hook<void(Enum_DailyTaskConfig_TaskType task, int count)> countForTask;

// ---- the shop and its offers
inline Hook<void()> skipChancesChanged;
inline Hook<void(int item, int before, int after)> itemUsed; // for the purchase manager's prop-use statistics
inline Hook<void(int before, int after)> diamondsSpent;

// ---- cloud save and analytics
inline Hook<void()> saveForCloud; // writes the slots in the next frame, without uploading them
// Deletes a feature's keys that stay on this device from the copy of the main or the statistics store that goes into the cloud.
inline Hook<void(ZQKVDataBase&)> trimCloudUser, trimCloudStatistics;
// By a wipe, an erase or a restore: drop what is cached of the old one.
inline Hook<void()> onSaveReplaced{"Statistics"};
inline Hook<void()> onDataErased; // the player erases all their data: delete what is kept outside the save folder
inline Hook<void(const std::string& text)> reportEnergy; // the life-error analytics event
} // namespace PlayerHooks
