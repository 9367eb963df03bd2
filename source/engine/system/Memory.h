#pragma once

#include <cstddef>

// What the game uses of the device's memory, in bytes.
namespace Memory
{
std::size_t Resident(); // of the whole process
std::size_t Heap();     // what the code has allocated and not freed
} // namespace Memory
