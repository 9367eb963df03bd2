#pragma once

#include <string>

// A disk that is "full" or "read-only" for this run of the game, or "fine" again.
namespace Disk
{
void Set(const std::string& state, const std::string& playerFolder);
}
