#pragma once

#include "framework/core/Singletons.h"

// Guard: while one lives, what the store or a code brings waits, unconfirmed, because the save in use may be given up. If the game
// dies meanwhile, the store repeats the order in the next run, and the code can be typed again.
class DeliveryHold
{
public:
    DeliveryHold() { Alive().count++; }
    ~DeliveryHold() { Alive().count--; }
    DeliveryHold(const DeliveryHold&) = delete;
    DeliveryHold& operator=(const DeliveryHold&) = delete;

    static bool IsOn() { return Alive().count > 0; }

private:
    struct Holds
    {
        int count = 0;
    };
    static Holds& Alive() { return Singletons::The<Holds>(); }
};
