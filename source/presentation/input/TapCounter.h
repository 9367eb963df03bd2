#pragma once

#include <utility>

// Tells single, double and treble taps apart. After a treble one it begins anew.
struct TapCounter
{
    float window = 0.3f; // seconds within which the next tap belongs to the last

    int count = 0;
    double last = 0;

    // The how-manieth tap in a row this is: 1, 2 or 3.
    int Count(double now)
    {
        const bool isQuick = now - std::exchange(last, now) < window;
        const int tap = isQuick ? count + 1 : 1;
        count = tap % 3;
        return tap;
    }
};
