#pragma once

#include "engine/tables/NamedEnum.h"
#include "framework/time/ZQTimeSystem.h"

#include <initializer_list>

NAMED_ENUM(Enum_PopupDataConfig_DisplayRefreshType, DailyAtMidnight = 1001, WeeklySaturday = 1002,
           MonthlyFirstDay = 1003, DailyAtEight = 1004, WeeklyMonday = 1005, WeeklySunday = 1006, WeeklyThursday = 1007,
           WeeklyWednesday = 1008, AfterThreeDays = 1009, Every24Hours = 1010, WeeklyFriday = 1011,
           WeeklyTuesdaySaturday = 1012, WeeklyTuesdaySunday = 1013, WeeklyMondayFriday = 1014,
           WeeklyMondayWednesday = 1015, EverySevenDays = 1016, WeeklyWednesdaySaturday = 1017,
           MonthlyFirstFriday = 1018)

// The refresh rules of the schedule: which calendar boundary restarts a count-down that has run out, and which clears a
// finished state. They store nothing. Weekday indexes go from 0 for Sunday to 6 for Saturday.
namespace ZQActivityRefreshHelper
{
using RefreshType = Enum_PopupDataConfig_DisplayRefreshType;

struct RefreshResult
{
    bool NeedRefresh = false;
    std::int64_t RefreshTimestamp = 0;         // the new start; 0: now
    bool IsAlwaysAvailable = false;            // the row outlives its count-down
    bool RecheckCountDownAfterRefresh = false; // no rule sets it: a row's policy decides
};

// `lastTimestamp` is the count-down's start, or 0. With `autoTime` the new start is the boundary itself.
RefreshResult CheckRefreshByCountDownStart(RefreshType refreshType, std::int64_t lastTimestamp, bool autoTime,
                                           DateTime now = ZQTimeSystem::GetCurrentDateTime());
// Under the rules 1004, 1006, 1008 to 1010 and 1016 to 1018 a finished row stays finished.
bool CheckRefreshByFinishedTime(RefreshType refreshType, std::int64_t finishedTimestamp,
                                DateTime now = ZQTimeSystem::GetCurrentDateTime());

// Whether the first such weekday after that date has begun.
bool CheckPassedWeekday(DateTime lastDateTime, int targetWeekDayIndex,
                        DateTime now = ZQTimeSystem::GetCurrentDateTime());
// Counts periods of 24 hours, not midnights: from Monday 10:00, Tuesday has come at 10:00.
bool CheckPassedMultipleWeekdays(DateTime lastDateTime, std::initializer_list<int> targetWeekDayIndexes,
                                 DateTime now = ZQTimeSystem::GetCurrentDateTime());

// For a table's list of weekdays, "6,7", which counts from 1 for Monday. An empty list means every day.
bool IsTodayListed(std::string_view weekDays);
int GetDayOffset(std::int64_t lastTimestamp); // midnights since then; 0 for a timestamp below 1
bool IsCountDownActive(std::int64_t countDownStartTimestamp, int countDownHours); // at least a second is left
} // namespace ZQActivityRefreshHelper
