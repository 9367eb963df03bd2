#pragma once

#include <string>

// The release columns that worlds and kitchens share. "Opened" means released, whether or not the player has come that far.
struct MapRelease
{
    std::string availableDate; // empty: released with the game
    int closed = 0;

protected:
    // A kitchen of 0 is the world itself.
    bool IsOpenWithoutDateTest(int world, int kitchen) const;
    bool HasValidDate() const;
    // By the game's clock. Writes down a date that has passed, so that the place stays open offline.
    bool HasDatePassed(int world, int kitchen) const;
};
