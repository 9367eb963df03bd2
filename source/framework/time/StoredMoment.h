#pragma once

#include <cstdint>

// A moment that the game has stored, as a timestamp in the local time of then. It can lie ahead of now: after a journey west, or
// when the clock that wrote it was wrong. What follows from that is decided here alone:
//
//     ahead by             the server's time is
//     up to 26 hours       known or not           a journey: what runs goes on, and what was taken today isn't taken twice
//     more                 known                  a wrong clock: the moment is forgotten, but nothing that was paid or collected
//     more                 not known              in doubt: nothing begins, ends or is reset
//
//     const StoredMoment claimed(store.ReadLong(ClaimedKey));
//     if (claimed.IsOnEarlierDay()) OfferToday();
class StoredMoment
{
public:
    explicit StoredMoment(std::int64_t timeStamp); // 0: never

    bool IsAheadByJourney() const;
    bool IsFromWrongClock() const;
    bool IsInDoubt() const;
    // For sums with now: after a journey it is now.
    std::int64_t TimeStamp() const;
    std::int64_t SecondsSince() const; // negative only when it isn't to be trusted
    // Whether a day has begun since then, also for "never" and for a wrong clock's moment.
    bool IsOnEarlierDay() const;
    bool IsLongerAgoThan(std::int64_t seconds) const; // the same for a pause

private:
    bool IsFarAhead() const;

    std::int64_t m_timeStamp, m_now;
};
