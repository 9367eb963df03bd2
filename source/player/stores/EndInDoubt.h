#pragma once

#include "engine/time/Clock.h"

#include <algorithm>
#include <cstdint>
#include <utility>

// When something ended that is over by the device's clock, before this run knows the server's time. If that clock is ahead, it
// still runs, and may have been paid for: what is granted meanwhile must not take its place.
class EndInDoubt
{
public:
    void Note(std::int64_t end) { m_end = std::max(m_end, end - static_cast<std::int64_t>(Clock::Now())); }
    // What was left at that moment, by the server's time `now`. Forgets it.
    std::int64_t TakeSecondsLeft(std::int64_t now)
    {
        return std::max<std::int64_t>(std::exchange(m_end, 0) + static_cast<std::int64_t>(Clock::Now()) - now, 0);
    }

private:
    std::int64_t m_end = 0; // as if it had been noted when the game started
};
