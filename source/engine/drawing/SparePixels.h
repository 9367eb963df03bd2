#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

// The memory of large textures that are gone, for the next ones. To get fresh memory from the system takes longer than to
// decode an atlas page into it.
namespace SparePixels
{
// From any thread. They hold whatever was there before.
std::vector<std::uint32_t> Take(std::size_t count);
void Keep(std::vector<std::uint32_t>&& pixels);

std::size_t Bytes();
void DropDownTo(std::size_t bytes); // the oldest go first
} // namespace SparePixels
