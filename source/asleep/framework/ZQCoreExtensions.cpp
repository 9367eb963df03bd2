#include "asleep/framework/ZQCoreExtensions.h"

#include "engine/drawing/Camera.h"

#include <cctype>
#include <cstdio>

std::string ZQCoreExtensions::AddSpaces(std::string_view value)
{
    const auto isLower = [](char c) { return c >= 'a' && c <= 'z'; };
    const auto isUpper = [](char c) { return c >= 'A' && c <= 'Z'; };
    std::string spaced;
    for (const char c : value)
    {
        if (isUpper(c) && !spaced.empty() && isLower(spaced.back())) spaced += ' ';
        spaced += c;
    }
    return spaced;
}

std::optional<std::string_view> ZQCoreExtensions::FindStringInsideBrackets(std::string_view value)
{
    for (std::size_t open = value.find('['); open != value.npos; open = value.find('[', open + 1))
    {
        const std::string_view inside = value.substr(open + 1, value.find(')', open) - open - 1);
        if (const std::size_t close = inside.rfind(']'); close != inside.npos) return inside.substr(0, close);
    }
    return std::nullopt;
}

std::optional<int> ZQCoreExtensions::ParseEnumMember(std::string_view members, std::string_view name)
{
    const auto lowered = [](std::string_view text) {
        std::string lower(text);
        for (char& c : lower) c = static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
        return lower;
    };
    const std::optional<int> number = MemberNumber(lowered(members), lowered(name));
    if (!number) Log::Error("ToEnum: no member is named \"" + std::string(name) + "\"");
    return number;
}

std::optional<Vec3> ZQCoreExtensions::ToWorldPosition(Vec3 v, float z)
{
    const Camera* camera = Camera::Main();
    if (!camera) return std::nullopt;
    return Vec3(camera->ToWorld(v.xy()), camera->GetNode().Position().z + z);
}

std::string ZQCoreExtensions::ToHex(Color color)
{
    const auto byte = [](float part) { return static_cast<int>(Clamp01(part) * 255); };
    char text[8];
    std::snprintf(text, sizeof text, "#%02X%02X%02X", byte(color.r), byte(color.g), byte(color.b));
    return text;
}
