#pragma once

#include "engine/time/DateTime.h"

#include <cstdint>

// The frame clock. The main loop drives it, so a headless minute takes milliseconds and a test can stop time.
namespace Clock
{
constexpr float FixedStep = 0.02f;
// The longest step of game time in one frame, however long the frame took.
constexpr float LongestStep = 1.0f / 3;

double Now();          // real seconds since the start
double GameNow();      // the same, without long pauses: the phone may have been put away
float Delta();         // game seconds since the last frame
float UnscaledDelta(); // real seconds since the last frame, long pauses included
std::uint64_t Frame(); // counts frames

// The window shows at most this many frames a second; 60 at the start.
int TargetFrameRate();
void SetTargetFrameRate(int framesPerSecond);

// The device's wall clock: seconds since 1970 in UTC, the offset of local time, and local time.
double WallClock();
int SecondsAheadOfUtc();
DateTime LocalTime();
void SetWallClock(double secondsSince1970);
void SetSecondsAheadOfUtc(int seconds);
void SetLocalTime(DateTime time);
// The same for any moment.
DateTime ToLocalTime(double secondsSince1970);
double ToUtc(DateTime localTime);

// For the main loop: reset, and advance by one frame.
void Start();
void Advance(double realSeconds);
} // namespace Clock
