#pragma once

#include <compare>

// Where on the map a player stands. Of two players, the greater one is further.
struct LevelPlace
{
    int world = 1, kitchen = 1, level = 1, stars = 0;
    auto operator<=>(const LevelPlace&) const = default;
};

// The same, with the levels counted through the whole game.
struct GlobalLevel
{
    int level = 1, stars = 0;
    auto operator<=>(const GlobalLevel&) const = default;
};
