#include "ui/language/TimeSpanText.h"

#include "engine/base/Format.h"
#include "framework/time/ZQTimeSystem.h"
#include "ui/language/ZQLanguageManager.h"

namespace
{
constexpr int HoursUnit = 9302010, MinutesUnit = 9302015, SecondsUnit = 9410401, DaysAndHours = 9410402;

std::string Localized(int text) { return ZQLanguageManager::Instance().GetLanString(text); }

// Where a space stands before the unit, one stands before the next number, too.
void Append(std::string& text, std::int64_t count, int unit)
{
    constexpr std::string_view Space = "\u00a0";
    if (count < 1) return;
    const std::string word = Localized(unit);
    if (!text.empty() && word.starts_with(Space)) text += Space;
    text += std::to_string(count) + word;
}
} // namespace

std::string TimeSpanText::OfSeconds(std::int64_t seconds)
{
    constexpr std::int64_t Day = ZQTimeSystem::SecondsPerDay, Hour = ZQTimeSystem::SecondsPerHour,
                           Minute = ZQTimeSystem::SecondsPerMinute;
    if (seconds >= Day) return Format(Localized(DaysAndHours), seconds / Day, seconds % Day / Hour);
    std::string text;
    Append(text, seconds / Hour, HoursUnit);
    Append(text, seconds % Hour / Minute, MinutesUnit);
    Append(text, seconds % Minute, SecondsUnit);
    return text;
}

std::string TimeSpanText::OfMinutes(int minutes, Hours hours)
{
    constexpr int PerHour = ZQTimeSystem::MinutesPerHour;
    if (minutes < PerHour) return std::to_string(minutes) + Localized(MinutesUnit);
    const std::string count = hours == Hours::Whole ? std::to_string(minutes / PerHour)
                                                    : Format("{0}", static_cast<double>(minutes) / PerHour);
    return ZQLanguageManager::Instance().WithDecimalMark(count) + Localized(HoursUnit);
}
