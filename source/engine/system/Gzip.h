#pragma once

#include <optional>
#include <string>
#include <string_view>

// The gzip format.
namespace Gzip
{
constexpr std::size_t DefaultLimit = 64 << 20;

std::optional<std::string> Compress(std::string_view bytes); // none without the memory for it
// None for corrupt or truncated input, and for output of more than `most` bytes.
std::optional<std::string> Uncompress(std::string_view bytes, std::size_t most = DefaultLimit);
} // namespace Gzip
