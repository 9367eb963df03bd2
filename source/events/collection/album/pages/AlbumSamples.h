#pragma once

#include "engine/time/Task.h"

// Albums for the gallery and the screen check.
namespace AlbumSamples
{
Task<> InTheMiddle(); // some cards of each set, some of them new, and stars for a chest
Task<> WithFullSet();
Task<> Full();
} // namespace AlbumSamples
