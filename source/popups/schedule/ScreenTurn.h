#pragma once

#include "engine/time/Task.h"

// The popup queue and the settlement give the screen to one feature after another.
namespace ScreenTurn
{
// Seconds for which the screen may stay empty before a turn counts as over, though its feature hasn't said so.
constexpr double Grace = 1;

bool IsCovered();    // a dialog is open or on its way, or a page that is none has taken the screen
bool IsScreenFree(); // it isn't covered, and input isn't blocked

// Ends when `done` is set and the screen is free. A dialog that failed to open, or was dropped without its close
// callback, never sets it: then it ends after the grace.
Task<> WaitForEnd(Completion<bool> done);
} // namespace ScreenTurn
