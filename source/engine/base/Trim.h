#pragma once

#include <algorithm>
#include <string_view>

// The text without leading and trailing white space.
inline std::string_view Trim(std::string_view text)
{
    constexpr std::string_view Blanks = " \t\r\n";
    text.remove_prefix(std::min(text.find_first_not_of(Blanks), text.size()));
    return text.substr(0, text.find_last_not_of(Blanks) + 1);
}
