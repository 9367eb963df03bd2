#pragma once

#include "engine/time/Task.h"

struct PopupDataConfig;

// Albums for the gallery and the screen check.
namespace AlbumSamples
{
Task<> InTheMiddle();       // some cards of each set, some of them new, and stars for a chest
Task<> InTheSecondSummer(); // the same in the other album, and in its second phase
Task<> WithFullSet();
Task<> Full();
// An album's schedule row, which is made to run: the gallery's day is before both albums.
PopupDataConfig* RunningRow(const char* album);
} // namespace AlbumSamples
