#pragma once

#include <utility>

// Counts presses into single, double and treble taps. The count restarts after a treble tap.
struct TapCounter
{
    float window = 0.3f; // seconds; a press this long after the last one starts a new sequence

    int count = 0;
    double last = 0;

    // Returns the position of this press in its sequence: 1, 2 or 3.
    int Count(double now)
    {
        constexpr double Rounding = 1e-6; // keeps a press exactly at the limit outside the window
        const bool isQuick = now - std::exchange(last, now) < window - Rounding;
        const int tap = isQuick ? count + 1 : 1;
        count = tap % 3;
        return tap;
    }
};
