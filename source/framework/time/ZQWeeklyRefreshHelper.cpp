/*
 * Works out the first midnight of the wanted weekday after the stored date and asks whether the
 * game clock has reached it.
 */
#include "framework/time/ZQWeeklyRefreshHelper.h"

#include "framework/time/ZQTimeSystem.h"

bool ZQWeeklyRefreshHelper::CheckSingleDayWeeklyRefresh(DateTime lastDateTime, int targetDayOfWeek1To7)
{
    if (lastDateTime < Year1970) lastDateTime = ZQTimeSystem::OrignalDateTime(lastDateTime);
    const int daysAhead = targetDayOfWeek1To7 - lastDateTime.DayOfWeek();
    // From Wednesday (3) to Monday (1) is -2, so 5 days ahead; the same weekday gives 0 and so a
    // full week.
    const DateTime due = lastDateTime.Date() + std::chrono::days(daysAhead >= 1 ? daysAhead : daysAhead + 7);
    return ZQTimeSystem::GetCurrentDateTime() >= due;
}

bool ZQWeeklyRefreshHelper::CheckMultiDayWeeklyRefresh(DateTime lastDateTime,
                                                       std::initializer_list<int> targetDaysOfWeek1To7)
{
    const auto isDue = [lastDateTime](int day) { return CheckSingleDayWeeklyRefresh(lastDateTime, day); };
    return std::any_of(targetDaysOfWeek1To7.begin(), targetDaysOfWeek1To7.end(), isDue);
}
