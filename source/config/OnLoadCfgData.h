#pragma once

#include "engine/time/Task.h"

// Loads all tables of the catalogue, anew if they were loaded before, and caches the global key table. False when that one
// is missing or broken.
Task<bool> OnLoadCfgData();
