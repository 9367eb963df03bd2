#pragma once

#include "framework/time/ZQTimeSystem.h"

#include <algorithm>

// For what comes again on the same days of each year.
namespace Yearly
{
inline DateTime Later(DateTime day, int years) { return {day.Year() + years, day.Month(), day.Day()}; }

// How many years after its first run the latest one has begun; 0 before the first.
inline int LatestRun(DateTime firstDay, DateTime now = ZQTimeSystem::GetCurrentDateTime())
{
    const int years = now.Year() - firstDay.Year();
    return std::max(0, Later(firstDay, years) > now ? years - 1 : years);
}
} // namespace Yearly
