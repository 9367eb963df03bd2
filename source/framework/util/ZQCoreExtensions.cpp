/*
 * Builds or searches short texts, one character or bracket at a time.
 */
#include "framework/util/ZQCoreExtensions.h"

#include <cstdio>

std::string ZQCoreExtensions::AddSpaces(std::string_view value)
{
    const auto isSmall = [](char c) { return c >= 'a' && c <= 'z'; };
    const auto isCapital = [](char c) { return c >= 'A' && c <= 'Z'; };
    std::string spaced;
    for (const char c : value)
    {
        // Only a capital after a small letter gets a space: "MyHTMLPage" becomes "My HTMLPage".
        if (isCapital(c) && !spaced.empty() && isSmall(spaced.back())) spaced += ' ';
        spaced += c;
    }
    return spaced;
}

std::optional<std::string_view> ZQCoreExtensions::FindStringInsideBrackets(std::string_view value)
{
    for (std::size_t open = value.find('['); open != value.npos; open = value.find('[', open + 1))
    {
        // Without a ")" the length is huge and substr stops at the end of the text. In "[a)b[c]"
        // the first "[" finds no "]", so the next one gives "c".
        const std::string_view inside = value.substr(open + 1, value.find(')', open) - open - 1);
        if (const std::size_t close = inside.rfind(']'); close != inside.npos) return inside.substr(0, close);
    }
    return std::nullopt;
}

std::string ZQCoreExtensions::ToHex(Color color)
{
    // Cuts and doesn't round: 0.5 gives 127, or 7F.
    const auto byte = [](float part) { return static_cast<int>(Clamp01(part) * 255); };
    char text[8];
    std::snprintf(text, sizeof text, "#%02X%02X%02X", byte(color.r), byte(color.g), byte(color.b));
    return text;
}
