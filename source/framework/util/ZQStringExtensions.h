#pragma once

#include <string_view>
#include <vector>

namespace ZQStringExtensions
{
// The whole numbers in "1, 2, -3"; what is none is skipped.
std::vector<int> SplitToIntList(std::string_view value, char param = ',');
} // namespace ZQStringExtensions
