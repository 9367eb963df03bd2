/*
 * Converts between DateTime and a double count of seconds since 1970. The functions for the
 * current time pass the local clock through the same conversion, so their results differ from UTC
 * timestamps by the zone's offset.
 */
#pragma once

#include "engine/time/Clock.h"

// Fractional seconds since 1970 on the device's local clock. Game rules use ZQTimeSystem instead.
namespace ZQTimeUtils
{
using Seconds = std::chrono::duration<double>;
constexpr DateTime DEFAULT_DATE_UNIX = Year1970;

inline double GetUnixTimestampFromDateTime(DateTime target) { return Seconds(target - DEFAULT_DATE_UNIX).count(); }
inline DateTime GetDateTimeFromUnixTime(double unixTime)
{
    // Rounds to the nearest millisecond instead of cutting off: 1.0006 becomes 1.001 s.
    return DEFAULT_DATE_UNIX + std::chrono::round<std::chrono::milliseconds>(Seconds(unixTime));
}

inline double GetCurrentUnixTimestamp() { return GetUnixTimestampFromDateTime(Clock::LocalTime()); }
inline double GetCurrentUnixTimestampWithExtraTime(double weeks, double days, double hours, double minutes,
                                                   double seconds)
{
    // One week and one day make (1 * 7 + 1) * 24 * 60 * 60 = 691200 seconds.
    return GetCurrentUnixTimestamp() + (((weeks * 7 + days) * 24 + hours) * 60 + minutes) * 60 + seconds;
}
inline double GetCurrentDayUnixTimestamp() { return GetUnixTimestampFromDateTime(Clock::LocalTime().Date()); }
} // namespace ZQTimeUtils
