/*
 * Checks how the game's clock tells sleep from a changed clock, and that it follows the time zone.
 */
#include "engine/time/Clock.h"
#include "engine/time/SystemClock.h"

#include <cstdlib>
#include <gtest/gtest.h>

TEST(ClockTest, FollowsTheSystemsClockAndTimeZone)
{
    constexpr int TwoHours = 7200;
    Clock::Start();
    const double now = Clock::WallClock();
    Clock::SetWallClock(now - TwoHours);
    // Two hours of sleep explain the whole gap; with none, it is a change of the clock.
    EXPECT_EQ(Clock::FollowSystem(TwoHours), 0) << "the machine has slept";
    EXPECT_NEAR(Clock::FollowSystem(0), TwoHours, 1) << "the player has set the clock";
    EXPECT_NEAR(Clock::WallClock(), now, 1);

    const char* const home = std::getenv("TZ");
    const std::string zone = home ? home : "";
    // The sign is reversed in TZ: -2 means two hours ahead of UTC.
    setenv("TZ", "AWAY-2", 1);
    Clock::FollowSystem(0);
    EXPECT_EQ(Clock::SecondsAheadOfUtc(), TwoHours);
    home ? setenv("TZ", zone.c_str(), 1) : unsetenv("TZ");
}
