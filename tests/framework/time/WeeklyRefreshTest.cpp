/*
 * Checks when a weekly refresh is due, given the last one and a list of weekdays, and how
 * ZQTimeUtils counts seconds since 1970. Both tests set the local time by hand and compare with
 * dates worked out beforehand.
 */
#include "asleep/framework/ZQTimeUtils.h"
#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "framework/time/ZQTimeSystem.h"
#include "framework/time/ZQWeeklyRefreshHelper.h"

#include <gtest/gtest.h>

using namespace ZQWeeklyRefreshHelper;

TEST(WeeklyRefreshTest, IsDueFromTheNextListedWeekday)
{
    const Singletons singletons;
    const DateTime monday(2026, 3, 9, 23), wednesday(2026, 3, 11, 23), saturday(2026, 3, 14, 1);
    constexpr int Mon = 1, Wed = 3, Sat = 6;
    // A refresh is due at midnight when the next listed weekday begins, and the day of the last
    // one doesn't count: after Wednesday the 11th, {Wed} means the 18th. The order of the list
    // doesn't matter, and the last case gives its date as time since 1970 with the same result.
    const struct
    {
        DateTime last;
        std::initializer_list<int> days;
        DateTime due;
    } cases[] = {
        {wednesday, {Wed}, {2026, 3, 18}},
        {saturday, {Mon}, {2026, 3, 16}},
        {monday, {Wed, Sat}, {2026, 3, 11}},
        {wednesday, {Wed, Sat}, {2026, 3, 14}},
        {ZQTimeSystem::TimeSince1970(saturday), {Sat, Wed}, {2026, 3, 18}},
    };
    // Tries each case one second before midnight, at midnight, and 30 days late, when the refresh
    // is still due.
    for (const auto& [last, days, due] : cases)
        for (const auto& [now, isDue] :
             {std::pair(due - std::chrono::seconds(1), false), {due, true}, {due + std::chrono::days(30), true}})
        {
            Clock::SetLocalTime(now);
            const std::string when = last.ToText("yyyy-MM-dd") + " now " + now.ToText("yyyy-MM-dd HH:mm:ss");
            EXPECT_EQ(CheckMultiDayWeeklyRefresh(last, days), isDue) << when;
            if (days.size() == 1)
            {
                EXPECT_EQ(CheckSingleDayWeeklyRefresh(last, *days.begin()), isDue) << when;
            }
        }
    EXPECT_FALSE(CheckMultiDayWeeklyRefresh(monday, {}));
}

TEST(TimeUtilsTest, CountsSecondsOnTheDeviceClock)
{
    Clock::SetSecondsAheadOfUtc(3600);
    Clock::SetLocalTime(DateTime(1970, 1, 2, 0, 0, 30) + std::chrono::milliseconds(250));
    // One day and 30.25 seconds of local time; the hour ahead of UTC isn't taken off.
    EXPECT_EQ(ZQTimeUtils::GetCurrentUnixTimestamp(), 86430.25);
    EXPECT_EQ(ZQTimeUtils::GetCurrentDayUnixTimestamp(), 86400);
    // The arguments are weeks, days, hours, minutes and seconds: 7 + 2 = 9 days, 3 hours and 4 *
    // 60 + 5 = 245 seconds.
    EXPECT_EQ(ZQTimeUtils::GetCurrentUnixTimestampWithExtraTime(1, 2, 3, 4, 5), 86430.25 + 9 * 86400 + 3 * 3600 + 245);
    EXPECT_EQ(ZQTimeUtils::GetDateTimeFromUnixTime(86430.25), Clock::LocalTime());
    Clock::Start();
}
