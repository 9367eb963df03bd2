#pragma once

#include "engine/base/PlugList.h"

// What events add to the column of drops. A schedule row needs none of it for its drop to show: `pn` names the template,
// and `ps1`, `ps2` and `ps3` the popups. Members are called in the order of their rows in the schedule.
namespace DropHooks
{
// The event of this schedule row has its drop in the start popup only while `isAvailable`.
struct Condition
{
    int rowId = 0;
    std::function<bool()> isAvailable;
};
inline PlugList<Condition> startConditions;

// An event that counts blue levels won in a row.
struct WinStreak
{
    int rowId = 0;
    std::function<void()> countWin;     // while its row is active for the latest level; `ps2` isn't asked
    std::function<void()> rememberLoss; // while its row is available: the last moment to read the count
    std::function<void()> clearCount;   // after that, whether its row is available or not
};
inline PlugList<WinStreak> winStreaks;
} // namespace DropHooks
