#pragma once

#include "framework/core/Singletons.h"

// How many levels the player had started, won or lost when a popup was last shown. It is forgotten when the game ends.
template <class Popup>
struct LastDisplay
{
    int levels = 0;

    static int& Levels() { return Singletons::The<LastDisplay>().levels; }
};
