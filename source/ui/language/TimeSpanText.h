#pragma once

#include <cstdint>
#include <string>

// A span of time in the player's language: "1h30m", "1 h 30 min", "1時間30分". Count-downs are alike in all languages:
// ZQTimeSystem writes them.
namespace TimeSpanText
{
std::string OfSeconds(std::int64_t seconds); // from a day on without minutes

// Energy's time. From an hour on it is in hours: "1h" for 90 minutes, or "1.5h" where there is room.
enum class Hours { Whole, Exact };
std::string OfMinutes(int minutes, Hours hours);
} // namespace TimeSpanText
