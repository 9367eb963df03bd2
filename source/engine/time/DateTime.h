#pragma once

#include <chrono>
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// A duration in ticks of 100 ns. std::chrono durations convert to it implicitly, and `(end - now) / 1s` counts whole
// seconds.
using TimeSpan = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;

// A local date and time, without a time zone. Counted from the first day of the year 1, which is also its default.
class DateTime
{
public:
    constexpr DateTime() = default;
    constexpr explicit DateTime(TimeSpan sinceYear1) : m_sinceYear1(sinceYear1) {}
    constexpr DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0)
        : m_sinceYear1(std::chrono::sys_days(std::chrono::year(year) / month / day) - FirstDay +
                       std::chrono::hours(hour) + std::chrono::minutes(minute) + std::chrono::seconds(second))
    {
    }

    // Patterns are like "yyyy-MM-dd HH:mm:ss"; other characters are literal. None when the text doesn't match exactly,
    // or there is no such day.
    static std::optional<DateTime> Parse(std::string_view text, std::string_view pattern);
    std::string ToText(std::string_view pattern) const;

    int Year() const { return static_cast<int>(YearMonthDay().year()); }
    int Month() const { return static_cast<int>(static_cast<unsigned>(YearMonthDay().month())); }
    int Day() const { return static_cast<int>(static_cast<unsigned>(YearMonthDay().day())); }
    // 1 Monday to 7 Sunday
    int DayOfWeek() const { return static_cast<int>(std::chrono::weekday(Days()).iso_encoding()); }
    int WeekDayIndex() const { return DayOfWeek() % 7; } // 0 Sunday to 6 Saturday

    constexpr TimeSpan SinceYear1() const { return m_sinceYear1; }
    constexpr TimeSpan TimeOfDay() const { return m_sinceYear1 % std::chrono::days(1); }
    constexpr DateTime Date() const { return *this - TimeOfDay(); } // the same day at 0:00
    DateTime MonthStart() const { return {Year(), Month(), 1}; }

    friend constexpr DateTime operator+(DateTime time, TimeSpan span) { return DateTime(time.m_sinceYear1 + span); }
    friend constexpr DateTime operator-(DateTime time, TimeSpan span) { return DateTime(time.m_sinceYear1 - span); }
    friend constexpr TimeSpan operator-(DateTime a, DateTime b) { return a.m_sinceYear1 - b.m_sinceYear1; }
    friend constexpr auto operator<=>(const DateTime&, const DateTime&) = default;

private:
    static constexpr std::chrono::sys_days FirstDay{std::chrono::year(1) / 1 / 1};

    std::chrono::sys_days Days() const { return FirstDay + std::chrono::floor<std::chrono::days>(m_sinceYear1); }
    std::chrono::year_month_day YearMonthDay() const { return Days(); }

    TimeSpan m_sinceYear1{0};
};

// The epoch of time stamps.
constexpr DateTime Year1970{1970, 1, 1};
