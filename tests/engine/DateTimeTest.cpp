/*
 * Checks dates from two sides: text written by a pattern must parse back to the same value while
 * malformed text gives none, and counts from fixed days must agree with the calendar.
 */
#include "engine/time/DateTime.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(DateTimeTest, ReadsAndWritesByPattern)
{
    const DateTime time(2024, 2, 29, 7, 5, 9);
    EXPECT_EQ((time + 45ms).ToText("ss.fff"), "09.045");
    for (const std::string_view pattern :
         {"yyyy-MM-dd HH:mm:ss", "yyyyMMddHHmmss", "ss.mm.HH dd/MM/yyyy", "yyyyMMdd HH:mm:ss.fff"})
        EXPECT_EQ(DateTime::Parse(time.ToText(pattern), pattern), time) << pattern;
    // Digits in a pattern are copied as they stand, so the time 07:05:09 doesn't show.
    EXPECT_EQ(time.ToText("yyyy-MM-dd 08:00:00"), "2024-02-29 08:00:00");

    for (const std::string_view wrong : {"2023-02-29", "2024-13-01", "0000-01-01", "2024-2-29", "2024-02-29 ",
                                         "2024-02- 9", "2024-02--9", "2024/02/29", ""})
        EXPECT_FALSE(DateTime::Parse(wrong, "yyyy-MM-dd")) << wrong;
    EXPECT_FALSE(DateTime::Parse("24", "HH"));
}

TEST(DateTimeTest, CountsAsTheCalendarDoes)
{
    // In ticks of 100 ns: 719,162 days of 86,400 s, times 10,000,000.
    EXPECT_EQ(Year1970.SinceYear1().count(), 621'355'968'000'000'000);
    const DateTime lastSecond(2025, 12, 31, 23, 59, 59);
    // A Wednesday; the count begins with Sunday as 0.
    EXPECT_EQ(lastSecond.DayOfWeek(), 3);
    EXPECT_EQ((lastSecond + 1s).ToText("yyyyMMdd"), "20260101");
    EXPECT_EQ((lastSecond.Date() - Year1970) / std::chrono::days(1), 20'453);
    EXPECT_EQ(DateTime().DayOfWeek(), 1);
}
