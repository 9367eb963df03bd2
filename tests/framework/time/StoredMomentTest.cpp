/*
 * Checks how a StoredMoment is judged against the present: today, an earlier day, in doubt or from
 * a wrong clock, and how many seconds ago it was. The fixture replaces the clock hooks, and each
 * case sets whether the present time counts as the server's before it creates its moment.
 */
#include "framework/time/StoredMoment.h"

#include "SceneTest.h"
#include "framework/time/ClockHooks.h"
#include "framework/time/ZQTimeSystem.h"

namespace
{
class StoredMomentTest : public SceneTest
{
protected:
    StoredMomentTest()
    {
        Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
        // Reads the member on each call, so a case can change the answer after the hook is in
        // place.
        Replace(ClockHooks::networkTimeValid, [this] { return std::optional(isServersTime); });
    }
    bool isServersTime = true;
};

// It is 10:00 on a Monday.
TEST_F(StoredMomentTest, WhatLiesAheadWasAJourneyOrAWrongClock)
{
    // Nine hours before 10:00 is 01:00 today, eleven is 23:00 yesterday. A moment 26 hours ahead,
    // the gap between UTC+14 and UTC-12, still passes as today with 0 seconds since. At 27 hours
    // the seconds turn negative, and the moment is in doubt or, by the server's time, from a wrong
    // clock.
    const struct
    {
        double hoursAhead;
        bool isServersTime;
        const char* what;
        double hoursSince;
    } cases[] = {
        {-11, true, "earlier day", 11},
        {-9, true, "today", 9},
        {-11, false, "earlier day", 11},
        {3, true, "today", 0}, // a flight from Tokyo to Delhi
        {26, false, "today", 0},
        {27, false, "in doubt", -27},
        {27, true, "wrong clock, earlier day", -27},
        {24 * 300, true, "wrong clock, earlier day", -24 * 300},
    };
    for (const auto& [hoursAhead, isServers, what, hoursSince] : cases)
    {
        isServersTime = isServers;
        const auto seconds = static_cast<std::int64_t>(hoursAhead * 3600);
        const StoredMoment moment(ZQTimeSystem::GetTimeStamp() + seconds);
        const std::string found =
            std::string(moment.IsFromWrongClock() ? "wrong clock, " : "") + (moment.IsInDoubt()        ? "in doubt"
                                                                             : moment.IsOnEarlierDay() ? "earlier day"
                                                                                                       : "today");
        EXPECT_EQ(found, what) << hoursAhead;
        EXPECT_EQ(moment.SecondsSince(), static_cast<std::int64_t>(hoursSince * 3600)) << hoursAhead;
    }
    EXPECT_TRUE(StoredMoment(0).IsOnEarlierDay()) << "never";
}
} // namespace
