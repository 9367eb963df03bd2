#pragma once

#include "engine/base/Log.h"

// Keeps a line of the game's log with the running test. It is printed only if that test fails.
void KeepInTestLog(LogLevel level, std::string_view text);
