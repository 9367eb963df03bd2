#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace ZQStringExtensions
{
// The integers in "1, 2, -3". Parts that don't parse are skipped.
std::vector<int> SplitToIntList(std::string_view value, char param = ',');

// The reverse: "1,2,-3". With a projection, of a number that each item has.
template <class List, class Projection = std::identity>
std::string JoinIntList(const List& items, char separator = ',', Projection numberOf = {})
{
    std::string text;
    for (const auto& item : items)
    {
        if (!text.empty()) text += separator;
        text += std::to_string(std::invoke(numberOf, item));
    }
    return text;
}
} // namespace ZQStringExtensions
