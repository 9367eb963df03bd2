#pragma once

#include <nlohmann/json.hpp>

#include <optional>
#include <string>

// Parses native messages, whose text is a JSON object with the answer in one of its members.
namespace NativeMessage
{
// Logs an error and returns nothing if the text is no object with that member.
std::optional<nlohmann::json> Read(const std::string& text, const char* member);
// A string's value, or the JSON text of anything else.
std::string ToText(const nlohmann::json& value);
inline std::optional<std::string> ReadMsg(const std::string& text)
{
    const std::optional<nlohmann::json> msg = Read(text, "msg");
    return msg ? std::optional(ToText(*msg)) : std::nullopt;
}
} // namespace NativeMessage
