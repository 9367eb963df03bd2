#pragma once

#include <optional>
#include <string>
#include <string_view>

// Makes bytes fewer, and many again.
namespace Gzip
{
constexpr std::size_t Plenty = 64 << 20;

std::string Compress(std::string_view bytes);
// None for what Compress didn't write whole, and for what would become more than `most` bytes.
std::optional<std::string> Uncompress(std::string_view bytes, std::size_t most = Plenty);
} // namespace Gzip
