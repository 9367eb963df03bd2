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
    // Only the first counts: what is noted later was granted in this run, and has run its time.
    void Note(std::int64_t start, std::int64_t end)
    {
        if (m_longest > 0) return;
        m_end = end - static_cast<std::int64_t>(Clock::Now());
        m_longest = std::max<std::int64_t>(end - start, 0);
    }
    // What was left at that moment, by the server's time `now`. Forgets it. A clock that was ahead may also have dated the end, so
    // no more is left than the whole time.
    std::int64_t TakeSecondsLeft(std::int64_t now)
    {
        const std::int64_t left = m_end + static_cast<std::int64_t>(Clock::Now()) - now;
        return std::clamp<std::int64_t>(left, 0, std::exchange(m_longest, 0));
    }

private:
    std::int64_t m_end = 0; // as if it had been noted when the game started
    std::int64_t m_longest = 0;
};
