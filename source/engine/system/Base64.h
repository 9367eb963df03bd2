#pragma once

#include <optional>
#include <string>
#include <string_view>

// Standard base64, with padding.
namespace Base64
{
std::string Encode(std::string_view bytes);
std::optional<std::string> Decode(std::string_view text); // strict: none unless it is what Encode writes
} // namespace Base64
