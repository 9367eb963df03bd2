#pragma once

#include "events/collection/drink_mixer/DrinkMixerConfig.h"

// A slot of a round.
struct DrinkMixerSlot
{
    enum State { Empty, Right, Wrong, Placed }; // Placed: it hasn't been judged yet, and can be taken back
    State state = Empty;
    DrinkMixerConfig::BottleColor color{};
};

// A round, which is saved as a code for each slot: "103,204,306" is a right yellow bottle, a broken green one, and a blue one
// that has been placed.
class DrinkMixerRound : public std::vector<DrinkMixerSlot>
{
public:
    using vector::vector;
    static DrinkMixerRound Parse(const std::string& record); // what is no code reads as an empty slot
    std::string Record() const;

    DrinkMixerSlot* FirstEmpty();
    DrinkMixerSlot* Find(DrinkMixerConfig::BottleColor color); // null if it isn't in a slot
    bool IsFull() { return !empty() && !FirstEmpty(); }
};
