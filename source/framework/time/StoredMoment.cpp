/*
 * Compares a stored timestamp with a now that is read once, on construction, so the answers of one
 * object share the same time.
 */
#include "framework/time/StoredMoment.h"

#include "framework/time/ZQTimeSystem.h"

#include <algorithm>

StoredMoment::StoredMoment(std::int64_t timeStamp) : m_timeStamp(timeStamp), m_now(ZQTimeSystem::GetTimeStamp()) {}

bool StoredMoment::IsFarAhead() const
{
    constexpr std::int64_t LongestJourney = 26 * ZQTimeSystem::SecondsPerHour; // from UTC+14 to UTC-12
    return m_timeStamp > m_now + LongestJourney;
}

bool StoredMoment::IsAheadByJourney() const { return m_timeStamp > m_now && !IsFarAhead(); }
bool StoredMoment::IsFromWrongClock() const { return IsFarAhead() && ZQTimeSystem::IsNetworkTimeValid(); }
bool StoredMoment::IsInDoubt() const { return IsFarAhead() && !ZQTimeSystem::IsNetworkTimeValid(); }
// A moment up to 26 hours ahead counts as now, so SecondsSince gives 0; one further ahead stays as
// it is and makes SecondsSince negative.
std::int64_t StoredMoment::TimeStamp() const { return IsFarAhead() ? m_timeStamp : std::min(m_timeStamp, m_now); }
std::int64_t StoredMoment::SecondsSince() const { return m_now - TimeStamp(); }

bool StoredMoment::IsLongerAgoThan(std::int64_t seconds) const
{
    return IsFromWrongClock() || SecondsSince() > seconds;
}

bool StoredMoment::IsOnEarlierDay() const
{
    constexpr std::int64_t Day = ZQTimeSystem::SecondsPerDay;
    // Compares calendar days, not spans of 24 hours: 86399 and 86400 lie a second apart, but on
    // days 0 and 1.
    return IsFromWrongClock() || m_now / Day > m_timeStamp / Day;
}
