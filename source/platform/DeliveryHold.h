#pragma once

#include "framework/core/Singletons.h"

// Guard: while one lives, what the store or a code brings waits, unconfirmed, because the save in use may be given up. It then
// arrives in its order. If the game dies meanwhile, the next run gets it.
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
