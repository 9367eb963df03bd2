/*
 * Counts open brackets before parsing, so text nested more than 32 deep is discarded without
 * reaching the recursive work.
 */
#include "framework/util/OutsideJson.h"

bool OutsideJson::IsTooDeep(std::string_view text)
{
    constexpr int Deepest = 32;
    int depth = 0;
    bool isInString = false;
    for (std::size_t i = 0; i < text.size(); i++)
    {
        const char letter = text[i];
        // Skips the escaped character, so that the quote in \" doesn't end the string.
        if (letter == '\\') i++;
        if (letter == '"') isInString = !isInString;
        if (isInString) continue;
        if (letter == '[' || letter == '{') depth++;
        if (letter == ']' || letter == '}') depth--;
        if (depth > Deepest) return true;
    }
    return false;
}

nlohmann::json OutsideJson::Parse(std::string_view text)
{
    using nlohmann::json;
    constexpr bool Throws = false;
    return IsTooDeep(text) ? json(json::value_t::discarded) : json::parse(text, nullptr, Throws);
}
