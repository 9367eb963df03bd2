#pragma once

#include <string>

// A disk that is "full", "read-only" or "unreadable" for this run of the game, or "fine" again. A full one still takes what lies
// within the files' old lengths. On an unreadable one it is the save that can't be read.
namespace Disk
{
void Set(const std::string& state);
void RefuseWrites(); // all of this process, from here on
} // namespace Disk
