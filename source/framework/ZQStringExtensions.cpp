/*
 * Turns separated text into integers and silently drops what isn't a whole number within int's
 * range.
 */
#include "framework/ZQStringExtensions.h"

#include "engine/scene/FieldValue.h"

#include <charconv>

std::vector<int> ZQStringExtensions::SplitToIntList(std::string_view value, char param)
{
    std::vector<int> numbers;
    for (std::string_view part : SplitList(value, param))
    {
        // from_chars takes no plus sign: "+5" becomes 5, while "+-5" keeps its plus and is
        // dropped.
        if (part.starts_with('+') && !part.starts_with("+-")) part.remove_prefix(1);
        int number = 0;
        const auto [stop, error] = std::from_chars(part.data(), part.data() + part.size(), number);
        // "12a" stops before its end, so it is left out.
        if (error == std::errc{} && stop == part.data() + part.size()) numbers.push_back(number);
    }
    return numbers;
}
