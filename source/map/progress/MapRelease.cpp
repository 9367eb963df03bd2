/*
 * Decides whether a world or kitchen is released, from its date column and the openings stored in
 * GUserMapData.
 */
#include "map/progress/MapRelease.h"

#include "framework/time/ZQTimeSystem.h"
#include "map/progress/GUserMapData.h"

constexpr std::string_view ReleaseDateFormat = "yyyyMMdd";

bool MapRelease::IsOpenWithoutDateTest(int world, int kitchen) const
{
    return availableDate.empty() || GUserMapData::Instance().IsOpened(world, kitchen);
}

// Tests the length alone; HasDatePassed does the parsing.
bool MapRelease::HasValidDate() const { return availableDate.size() == ReleaseDateFormat.size(); }

bool MapRelease::HasDatePassed(int world, int kitchen) const
{
    const std::optional<DateTime> date = DateTime::Parse(availableDate, ReleaseDateFormat);
    if (!date || *date >= ZQTimeSystem::GetCurrentDateTime()) return false;
    // From now on IsOpenWithoutDateTest answers true for this place, without asking the clock.
    GUserMapData::Instance().SetOpened(world, kitchen);
    return true;
}
