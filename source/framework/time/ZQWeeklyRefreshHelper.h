#pragma once

#include "engine/time/DateTime.h"

#include <initializer_list>

// Whether a refresh on certain weekdays (1 Monday to 7 Sunday) is due by the game clock. `lastDateTime` may also be a
// "Since1970" value.
namespace ZQWeeklyRefreshHelper
{
// Due from 00:00 of the first such weekday after the date of `lastDateTime`.
bool CheckSingleDayWeeklyRefresh(DateTime lastDateTime, int targetDayOfWeek1To7);
// Due when that holds for any of the weekdays.
bool CheckMultiDayWeeklyRefresh(DateTime lastDateTime, std::initializer_list<int> targetDaysOfWeek1To7);
} // namespace ZQWeeklyRefreshHelper
