#pragma once

#include "engine/base/Log.h"

// Keeps a line of the game's log with the running test. It is printed only if that test fails.
void KeepInTestLog(LogLevel level, std::string_view text);
// The warning that every new store logs. It is no fault, and isn't kept.
bool IsOfNewStore(std::string_view text);
