#pragma once

#include "engine/time/DateTime.h"

#include <cstdint>

// The time that everything in the game goes by. Whoever runs the game drives it, a frame at a time, so a headless minute
// takes milliseconds and a test can stop time.
namespace Clock
{
constexpr float FixedStep = 0.02f;
// Game time never jumps further than this in one frame, whatever kept the phone busy.
constexpr float LongestStep = 1.0f / 3;

double Now();          // real seconds since the start
double GameNow();      // the same, slowed and stopped with the game
float Delta();         // game seconds since the last frame
float UnscaledDelta(); // real seconds since the last frame, long pauses included
std::uint64_t Frame(); // counts frames

float Scale();
void SetScale(float scale); // 0 stops the game, not the clock

// The device's own clock and calendar: seconds since 1970 in UTC, how far local time is ahead of that, and local time.
double WallClock();
int SecondsAheadOfUtc();
DateTime LocalTime();
void SetWallClock(double secondsSince1970);
void SetSecondsAheadOfUtc(int seconds);
void SetLocalTime(DateTime time);

// For the one who drives: back to the beginning, and on by one frame.
void Start();
void Advance(double realSeconds);
} // namespace Clock
