#pragma once

#include "level/engine/tables/CF9.h"

class ZQ_DeviceTool;

// The conditions of scripts, CF9 kinds 100 to 171. They read the running level and change nothing.
namespace ScriptConditions
{
struct Branches
{
    int yes = 0, no = 0; // jump targets
};
std::optional<Branches> BranchesOf(const CF9& row); // none when the row is no condition

// The number of a parameter that the condition can't do without, and that isn't set; else 0.
int MissingParameter(const CF9& row);

struct Choice
{
    int target = 0;                // not set: the chain ends
    ZQ_DeviceTool* slot = nullptr; // the current slot from here on
};
Choice Choose(const CF9& row, const ZQ_FightDataManager& run, ZQ_DeviceTool& slot);

// Whether the player can add this side dish yet: the food and the devices that it needs are unlocked.
bool IsVisualFoodUnlock(const ZQ_FightDataManager& run, int foodId);
} // namespace ScriptConditions
