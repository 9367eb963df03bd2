#include "engine/time/SystemClock.h"

#include "engine/time/Clock.h"

#include <chrono>
#include <cmath>
#include <ctime>

double Clock::FollowSystem(double nextStep)
{
    const std::chrono::duration<double> now = std::chrono::system_clock::now().time_since_epoch();
    const auto second = static_cast<std::time_t>(now.count());
    std::tm local{};
    tzset(); // a journey changes the system's file
    localtime_r(&second, &local);
    SetSecondsAheadOfUtc(static_cast<int>(local.tm_gmtoff));

    constexpr double OwnError = 0.5; // the two clocks aren't read at the same moment
    const double jump = now.count() - nextStep - WallClock();
    if (std::abs(jump) < OwnError) return 0;
    SetWallClock(WallClock() + jump);
    return jump;
}
