#pragma once

#include "engine/time/DateTime.h"

#include <initializer_list>

// Whether something that is renewed on certain days of the week (1 Monday to 7 Sunday) is due by the game's clock. The last
// time may also be given "since 1970".
namespace ZQWeeklyRefreshHelper
{
// Due from the first such day on that comes after the last time's.
bool CheckSingleDayWeeklyRefresh(DateTime lastDateTime, int targetDayOfWeek1To7);
// Due when any of these days has come since then.
bool CheckMultiDayWeeklyRefresh(DateTime lastDateTime, std::initializer_list<int> targetDaysOfWeek1To7);
} // namespace ZQWeeklyRefreshHelper
