#pragma once

#include <compare>

// A position on the world map, ordered by progress.
struct LevelPlace
{
    int world = 1, kitchen = 1, level = 1, stars = 0;
    auto operator<=>(const LevelPlace&) const = default;
};

// The same position, with the levels numbered through the whole game.
struct GlobalLevel
{
    int level = 1, stars = 0;
    auto operator<=>(const GlobalLevel&) const = default;
};
