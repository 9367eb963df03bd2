/*
 * Writes a number of minutes as a short text, choosing the unit by size and taking its name from
 * the current language.
 */
#include "ui/language/TimeSpanText.h"

#include "engine/base/Format.h"
#include "framework/time/ZQTimeSystem.h"
#include "ui/language/ZQLanguageManager.h"

std::string TimeSpanText::OfMinutes(int minutes, Hours hours)
{
    constexpr int PerHour = ZQTimeSystem::MinutesPerHour, HoursUnit = 9302010, MinutesUnit = 9302015;
    const auto unit = [](int text) { return ZQLanguageManager::Instance().GetLanString(text); };
    if (minutes < PerHour) return std::to_string(minutes) + unit(MinutesUnit);
    // Integer division drops the rest, so 119 minutes are one hour; the exact form below divides
    // as double.
    if (hours == Hours::Whole) return std::to_string(minutes / PerHour) + unit(HoursUnit);
    return Format("{0}", static_cast<double>(minutes) / PerHour) + unit(HoursUnit);
}
