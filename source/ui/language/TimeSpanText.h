#pragma once

#include <string>

// Energy's time, with a unit from the language's table. From an hour on it is in hours: "1h" for 90 minutes, or "1.5h" where
// there is room.
namespace TimeSpanText
{
enum class Hours { Whole, Exact };
std::string OfMinutes(int minutes, Hours hours);
} // namespace TimeSpanText
