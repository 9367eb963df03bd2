#pragma once

#include <cstddef>

namespace Audio
{
// Once a frame: looks for a device while there is none. The sound server may have restarted, or somebody plugs one in.
void KeepDevice();
std::size_t DecodedBytes(); // the memory that all sounds take which have been played
} // namespace Audio
