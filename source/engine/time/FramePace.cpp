#include "engine/time/FramePace.h"

#include "engine/time/Clock.h"

#include <algorithm>

namespace FramePace
{
namespace
{
constexpr double SmoothSeconds = 10;
double smoothUntil = SmoothSeconds; // of the clock
} // namespace

void StaySmooth() { smoothUntil = Clock::Now() + SmoothSeconds; }
void Relax() { smoothUntil = 0; }

int Wanted(double frameCost)
{
    if (Clock::Now() < smoothUntil) return Clock::TargetFrameRate();
    constexpr double Lowest = 10, Highest = 30;
    constexpr double Share = 0.1; // of one core; a graphics card leaves much room, a software renderer none
    const double affordable = frameCost > 0 ? Share / frameCost : Highest;
    return std::min(Clock::TargetFrameRate(), static_cast<int>(std::clamp(affordable, Lowest, Highest)));
}
} // namespace FramePace
