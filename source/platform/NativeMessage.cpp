#include "platform/NativeMessage.h"

#include "framework/core/ZQDebug.h"
#include "framework/util/OutsideJson.h"

std::optional<nlohmann::json> NativeMessage::Read(const std::string& text, const char* member)
{
    const nlohmann::json message = OutsideJson::Parse(text);
    if (message.is_object() && message.contains(member)) return message[member];
    // Without the text, which may hold an account id or a redeem code.
    ZQDebug::LogError("A native message has no member \"" + std::string(member) + "\"");
    return std::nullopt;
}

std::string NativeMessage::ToText(const nlohmann::json& value)
{
    return value.is_string() ? value.get<std::string>() : value.dump();
}
