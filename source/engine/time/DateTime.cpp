/*
 * Converts between text and DateTime by walking through a pattern one run of equal letters at a
 * time. Parse and ToText share TakeRun, which cuts off the next run, and Parts, which maps its
 * letter to a number or reports it as literal text. Parse fills the parts from the text and then
 * checks them as a whole, while ToText fills them from the date and writes them out.
 */
#include "engine/time/DateTime.h"

#include <algorithm>
#include <charconv>

namespace
{
// The fields of a pattern, each a letter that is repeated once per digit.
struct Parts
{
    // Parts that a pattern leaves out keep these values: "07:30" read with "HH:mm" is 7:30 on the
    // first day of year 1.
    unsigned year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0, millisecond = 0;

    unsigned* Named(char letter)
    {
        switch (letter)
        {
        case 'y': return &year;
        case 'M': return &month;
        case 'd': return &day;
        case 'H': return &hour;
        case 'm': return &minute;
        case 's': return &second;
        case 'f': return &millisecond; // "ss.fff"
        default: return nullptr;
        }
    }
};

// The run of equal characters at its beginning.
std::string_view TakeRun(std::string_view& pattern)
{
    // Needs a pattern that isn't empty. "yyyy-MM" gives "yyyy" and leaves "-MM"; a last run
    // reaches to the end.
    const std::string_view run = pattern.substr(0, pattern.find_first_not_of(pattern[0]));
    pattern.remove_prefix(run.size());
    return run;
}
} // namespace

std::optional<DateTime> DateTime::Parse(std::string_view text, std::string_view pattern)
{
    if (text.size() != pattern.size()) return std::nullopt;
    Parts parts;
    while (!pattern.empty())
    {
        const std::string_view run = TakeRun(pattern);
        const char* end = text.data() + run.size();
        unsigned* part = parts.Named(run[0]);
        // The digits must fill the whole run, so "2024-3-05" can't pass for "yyyy-M-ddd" by
        // shifting a field. A sign or a space stops from_chars early and is refused.
        if (part ? std::from_chars(text.data(), end, *part).ptr != end : !text.starts_with(run)) return std::nullopt;
        text.remove_prefix(run.size());
    }
    const auto [year, month, day, hour, minute, second, millisecond] = parts;
    // The calendar decides about the day, so February 29 passes only in leap years.
    const bool isDay = year >= 1 && std::chrono::year_month_day(std::chrono::year(year) / month / day).ok();
    if (!isDay || hour > 23 || minute > 59 || second > 59) return std::nullopt;
    return DateTime(year, month, day, hour, minute, second) + std::chrono::milliseconds(millisecond);
}

std::string DateTime::ToText(std::string_view pattern) const
{
    const std::chrono::hh_mm_ss time(TimeOfDay());
    const auto number = [](auto part) { return static_cast<unsigned>(part); };
    Parts parts{number(Year()),
                number(Month()),
                number(Day()),
                number(time.hours().count()),
                number(time.minutes().count()),
                number(time.seconds().count()),
                number(time.subseconds() / std::chrono::milliseconds(1))};
    std::string text;
    while (!pattern.empty())
    {
        const std::string_view run = TakeRun(pattern);
        const unsigned* part = parts.Named(run[0]);
        const std::string written = part ? std::to_string(*part) : std::string(run);
        // Pads with zeros but never cuts: month 3 becomes "03" for "MM", and month 12 stays "12"
        // for "M". The min keeps the unsigned difference from wrapping around.
        text.append(run.size() - std::min(run.size(), written.size()), '0') += written;
    }
    return text;
}
