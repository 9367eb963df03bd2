#pragma once

#include <optional>
#include <string>
#include <string_view>

// Bytes as plain letters, for where only text may go.
namespace Base64
{
std::string Encode(std::string_view bytes);
std::optional<std::string> Decode(std::string_view text); // none unless it is exactly what Encode writes
} // namespace Base64
