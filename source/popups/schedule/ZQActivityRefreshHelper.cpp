/*
 * Works out which calendar boundary, if any, a refresh rule has passed between two times. Both
 * refresh checks go through PassedBoundary: one reads the count-down's start and can hand the
 * boundary back as the new start, the other reads the finished time and only answers yes or no.
 * For weekly rules the test of passage and the date of the boundary are computed separately, by
 * the CheckPassed functions and by MostRecent.
 */
#include "popups/schedule/ZQActivityRefreshHelper.h"

#include "framework/util/ZQStringExtensions.h"

#include <algorithm>

namespace ZQActivityRefreshHelper
{
namespace
{
using std::chrono::days;
// Sunday must stay first, as the values are compared with WeekDayIndex; DaysPerWeek comes out as
// 7.
enum WeekDay { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday, DaysPerWeek };

// Gives 0 to 6, and 0 if `from` already falls on that weekday. Adding a week keeps the remainder
// from going negative: Friday to Monday is (1 - 5 + 7) % 7 = 3.
int DaysUntil(int weekDay, DateTime from) { return (weekDay - from.WeekDayIndex() + DaysPerWeek) % DaysPerWeek; }
DateTime MostRecent(int weekDay, DateTime now)
{
    // Today counts as the most recent one. On a Wednesday, Monday lies (3 - 1 + 7) % 7 = 2 days
    // back.
    return now.Date() - days((now.WeekDayIndex() - weekDay + DaysPerWeek) % DaysPerWeek);
}

// The boundary that a rule has passed between the two times, if any.
std::optional<DateTime> PassedBoundary(RefreshType type, DateTime last, DateTime now)
{
    const DateTime today = now.Date();
    // Compares dates, not elapsed hours: from 23:00 to 01:00 the next day is already 1.
    const auto dayDiff = (today - last.Date()) / days(1);
    const auto when = [](bool hasPassed, DateTime start) { return hasPassed ? std::optional(start) : std::nullopt; };
    const auto weekly = [&](int day) { return when(CheckPassedWeekday(last, day, now), MostRecent(day, now)); };
    const auto twiceWeekly = [&](int a, int b) {
        // Of the two weekdays the later date is the boundary: on a Thursday, the pair Monday and
        // Wednesday gives Wednesday.
        return when(CheckPassedMultipleWeekdays(last, {a, b}, now), std::max(MostRecent(a, now), MostRecent(b, now)));
    };
    constexpr std::chrono::hours Eight(8);

    switch (type)
    {
    case RefreshType::DailyAtMidnight: return when(dayDiff >= 1, today);
    // From Monday 10:00, Tuesday 07:59 isn't enough, but Tuesday 08:00 is.
    case RefreshType::DailyAtEight: return when(dayDiff >= 1 && now >= today + Eight, today + Eight);
    // Three whole days must lie between the dates: from a Monday, Thursday gives 3 and doesn't
    // pass, Friday gives 4 and does.
    case RefreshType::AfterThreeDays: return when(dayDiff > 3, today);
    case RefreshType::EverySevenDays: return when(dayDiff >= DaysPerWeek, today);
    case RefreshType::WeeklyMonday: return weekly(Monday);
    case RefreshType::WeeklyWednesday: return weekly(Wednesday);
    case RefreshType::WeeklyThursday: return weekly(Thursday);
    case RefreshType::WeeklyFriday: return weekly(Friday);
    case RefreshType::WeeklySaturday: return weekly(Saturday);
    case RefreshType::WeeklySunday: return weekly(Sunday);
    case RefreshType::WeeklyMondayWednesday: return twiceWeekly(Monday, Wednesday);
    case RefreshType::WeeklyMondayFriday: return twiceWeekly(Monday, Friday);
    case RefreshType::WeeklyTuesdaySaturday: return twiceWeekly(Tuesday, Saturday);
    case RefreshType::WeeklyTuesdaySunday: return twiceWeekly(Tuesday, Sunday);
    case RefreshType::WeeklyWednesdaySaturday: return twiceWeekly(Wednesday, Saturday);
    // Month starts carry the year, so the same month of another year counts as different.
    case RefreshType::MonthlyFirstDay: return when(now.MonthStart() != last.MonthStart(), now.MonthStart());
    case RefreshType::MonthlyFirstFriday:
    {
        // In a month that starts on a Wednesday, DaysUntil gives 2, so the first Friday is the
        // 3rd.
        const DateTime friday = now.MonthStart() + days(DaysUntil(Friday, now.MonthStart()));
        // A start on that Friday or later in the month has had its refresh, so the rule waits for
        // the next month.
        return when(today >= friday && last < friday, friday);
    }
    case RefreshType::Every24Hours: break; // left to the row's policy
    }
    return std::nullopt;
}
} // namespace

RefreshResult CheckRefreshByCountDownStart(RefreshType refreshType, std::int64_t lastTimestamp, bool autoTime,
                                           DateTime now)
{
    const auto boundary = PassedBoundary(refreshType, ZQTimeSystem::DateTimeOf(lastTimestamp), now);
    // The timestamp is also 0 when nothing was passed, so NeedRefresh has to be read first.
    // IsAlwaysAvailable follows from the rule alone, with or without a refresh.
    return {.NeedRefresh = boundary.has_value(),
            .RefreshTimestamp = boundary && autoTime ? ZQTimeSystem::TimeStampOf(*boundary) : 0,
            .IsAlwaysAvailable = refreshType == RefreshType::MonthlyFirstDay};
}

bool CheckRefreshByFinishedTime(RefreshType refreshType, std::int64_t finishedTimestamp, DateTime now)
{
    using enum RefreshType;
    constexpr RefreshType Clearing[] = {
        DailyAtMidnight, MonthlyFirstDay,       WeeklyMonday,       WeeklyThursday,        WeeklyFriday,
        WeeklySaturday,  WeeklyMondayWednesday, WeeklyMondayFriday, WeeklyTuesdaySaturday, WeeklyTuesdaySunday};
    // A timestamp of 0 or less means that there is no finished state to clear.
    return finishedTimestamp > 0 && std::ranges::count(Clearing, refreshType) > 0 &&
           PassedBoundary(refreshType, ZQTimeSystem::DateTimeOf(finishedTimestamp), now);
}

bool CheckPassedWeekday(DateTime lastDateTime, int targetWeekDayIndex, DateTime now)
{
    // Counting starts on the day after, so a start on the target weekday itself waits a full week.
    const DateTime nextDay = lastDateTime.Date() + days(1);
    // From a Monday to the next Monday it is 1 + 6 days; that midnight itself is one second too
    // early, and 00:00:01 passes.
    return now - (nextDay + days(DaysUntil(targetWeekDayIndex, nextDay))) >= std::chrono::seconds(1);
}

bool CheckPassedMultipleWeekdays(DateTime lastDateTime, std::initializer_list<int> targetWeekDayIndexes, DateTime now)
{
    const auto elapsed = (now - lastDateTime) / days(1);
    // From Monday 10:00 with target Wednesday, DaysUntil counts 1 from Tuesday, so more than 1
    // whole day, that is 2, must have elapsed.
    const auto isReached = [&](int target) { return elapsed > DaysUntil(target, lastDateTime + days(1)); };
    // DaysUntil is at most 6, so after seven days any listed weekday has been reached; the first
    // test matters only for an empty list.
    return elapsed >= DaysPerWeek || std::ranges::any_of(targetWeekDayIndexes, isReached);
}

bool IsTodayListed(std::string_view weekDays)
{
    if (weekDays.empty()) return true;
    const DateTime now = ZQTimeSystem::GetCurrentDateTime();
    // The second comparison also lets the index 0 stand for Sunday.
    const auto isToday = [now](int day) { return day == now.DayOfWeek() || day == now.WeekDayIndex(); };
    return std::ranges::any_of(ZQStringExtensions::SplitToIntList(weekDays), isToday);
}

int GetDayOffset(std::int64_t lastTimestamp)
{
    constexpr std::int64_t Day = ZQTimeSystem::SecondsPerDay;
    // Each timestamp is divided before the subtraction, so that day borders are counted: one
    // second before a border and one second after it give 1.
    return lastTimestamp < 1 ? 0 : static_cast<int>(ZQTimeSystem::GetTimeStamp() / Day - lastTimestamp / Day);
}

bool IsCountDownActive(std::int64_t countDownStartTimestamp, int countDownHours)
{
    if (countDownStartTimestamp < 1 || countDownHours < 1) return false;
    const DateTime end = ZQTimeSystem::DateTimeOf(countDownStartTimestamp) + std::chrono::hours(countDownHours);
    // A count-down of 2 hours from 10:00 is still active at 11:59:59 and over at 12:00:00.
    return end - ZQTimeSystem::GetCurrentDateTime() >= std::chrono::seconds(1);
}
} // namespace ZQActivityRefreshHelper
