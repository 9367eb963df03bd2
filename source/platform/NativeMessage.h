#pragma once

#include <nlohmann/json.hpp>

#include <optional>
#include <string>

// What a message of the phone says: an object in JSON with the answer in one of its members.
namespace NativeMessage
{
// None, and a line in the log, when the text isn't such an object.
std::optional<nlohmann::json> Read(const std::string& text, const char* member);
// A text as it is, all else as it is written.
std::string ToText(const nlohmann::json& value);
inline std::optional<std::string> ReadMsg(const std::string& text)
{
    const std::optional<nlohmann::json> msg = Read(text, "msg");
    return msg ? std::optional(ToText(*msg)) : std::nullopt;
}
} // namespace NativeMessage
