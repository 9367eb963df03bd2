/*
 * Splits a text at the separator and keeps the parts that read as integers.
 */
#include "framework/util/ZQStringExtensions.h"

#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"

std::vector<int> ZQStringExtensions::SplitToIntList(std::string_view value, char param)
{
    std::vector<int> numbers;
    for (std::string_view part : SplitList(value, param))
    {
        // "+5" gives 5, but "+-5" keeps its plus and doesn't become -5.
        if (part.starts_with('+') && !part.starts_with("+-")) part.remove_prefix(1);
        int number = 0;
        if (ReadWhole(part, number)) numbers.push_back(number);
    }
    return numbers;
}
