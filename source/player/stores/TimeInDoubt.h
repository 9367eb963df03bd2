#pragma once

#include "engine/time/Clock.h"

#include <algorithm>
#include <cstdint>
#include <optional>
#include <utility>
#include <vector>

// What runs until an end time, such as unlimited energy. In seconds on the game clock.
struct TimedPeriod
{
    std::int64_t start = 0, end = 0;
    std::int64_t Length() const { return std::max<std::int64_t>(end - start, 0); }
};

// A period that has changed in this run before the server's time was known. A wrong clock has dated what was granted since, and has
// misjudged what was left by then, which may have been paid for. So once the server tells the time, all of it is granted anew.
class TimeInDoubt
{
public:
    // Before the first change: the period as it was stored. Later calls do nothing.
    void Watch(const TimedPeriod& stored)
    {
        if (!m_first) m_first = {stored, Clock::SecondsAheadOfUtc()};
    }
    void NoteGrant(int seconds) { m_grants.push_back({Clock::Now(), seconds}); }

    // The period as it should be, by the server's time `now`. None if nothing was in doubt. Forgets it all.
    std::optional<TimedPeriod> Settle(std::int64_t now)
    {
        const TimeInDoubt noted = std::exchange(*this, {});
        if (!noted.m_first) return std::nullopt;
        const int journey = Clock::SecondsAheadOfUtc() - noted.m_first->secondsAheadOfUtc;
        TimedPeriod period{noted.m_first->stored.start + journey, noted.m_first->stored.end + journey};
        for (const Grant& grant : noted.m_grants)
        {
            const std::int64_t at = now - static_cast<std::int64_t>(Clock::Now() - grant.at);
            // A clock that was ahead may have dated the end, too, so no more is left than the whole time.
            const std::int64_t left = std::clamp<std::int64_t>(period.end - at, 0, period.Length());
            period = {at, at + left + grant.seconds};
        }
        return period;
    }

private:
    struct First
    {
        TimedPeriod stored;
        int secondsAheadOfUtc = 0;
    };
    struct Grant
    {
        double at = 0; // Clock::Now()
        int seconds = 0;
    };

    std::optional<First> m_first;
    std::vector<Grant> m_grants;
};
