#pragma once

#include <string>

// When the page that opens card packs has gone, all that the player had as it came must have been opened: each reward says how many
// it has brought.
namespace CardPacks
{
void Look();             // in each frame
std::string TakeFault(); // empty if there was none
} // namespace CardPacks
