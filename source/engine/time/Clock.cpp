/*
 * Keeps the numbers of the frame clock in one shared state, which the getters only read. Start
 * resets it, then each Advance moves it on by a frame, so times and deltas stay the same within a
 * frame. The wall clock isn't counted separately: it is real time plus an offset, which the
 * setters change.
 */
#include "engine/time/Clock.h"

#include "engine/time/SystemClock.h"

#include <algorithm>

namespace Clock
{
namespace
{
struct State
{
    double now = 0, gameNow = 0;
    float delta = 0, unscaledDelta = 0;
    std::uint64_t frame = 0;
    int targetFrameRate = 60;
    double wallClockAtStart = 0;
    int secondsAheadOfUtc = 0;
};
State state;
} // namespace

double Now() { return state.now; }
double GameNow() { return state.gameNow; }
float Delta() { return state.delta; }
float UnscaledDelta() { return state.unscaledDelta; }
std::uint64_t Frame() { return state.frame; }

int TargetFrameRate() { return state.targetFrameRate; }
void SetTargetFrameRate(int framesPerSecond) { state.targetFrameRate = std::max(1, framesPerSecond); }

double WallClock() { return state.wallClockAtStart + state.now; }
int SecondsAheadOfUtc() { return state.secondsAheadOfUtc; }
DateTime LocalTime() { return ToLocalTime(WallClock()); }
// Stores only the offset: setting 1000 when Now is 5 keeps 995, so two seconds later WallClock
// gives 1002.
void SetWallClock(double secondsSince1970) { state.wallClockAtStart = secondsSince1970 - state.now; }
void SetSecondsAheadOfUtc(int seconds) { state.secondsAheadOfUtc = seconds; }
void SetLocalTime(DateTime time) { SetWallClock(ToUtc(time)); }

DateTime ToLocalTime(double secondsSince1970)
{
    const std::chrono::duration<double> local(secondsSince1970 + SecondsAheadOfUtc());
    return Year1970 + std::chrono::round<std::chrono::milliseconds>(local);
}

double ToUtc(DateTime localTime)
{
    return std::chrono::duration<double>(localTime - Year1970).count() - SecondsAheadOfUtc();
}

void Start()
{
    // Must come before FollowSystem, which writes the wall clock and the time zone into this
    // state.
    state = {};
    FollowSystem(0);
}

void Advance(double realSeconds)
{
    state.frame++;
    state.now += realSeconds;
    state.unscaledDelta = static_cast<float>(realSeconds);
    // After a frame of 2 s, now has grown by 2 but gameNow only by 1/3.
    state.delta = std::min(state.unscaledDelta, LongestStep);
    state.gameNow += state.delta;
}
} // namespace Clock
