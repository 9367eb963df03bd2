#pragma once

#include <string_view>
#include <vector>

namespace ZQStringExtensions
{
// The integers in "1, 2, -3". Parts that don't parse are skipped.
std::vector<int> SplitToIntList(std::string_view value, char param = ',');
} // namespace ZQStringExtensions
