#pragma once

#include "engine/scene/ComponentClass.h"

// A step of the ladder of rounds: to come, special, current or won.
class TreasureHuntRoundItem final : public Component
{
public:
    void SetRoundAndUpdateView(int round, int currentRound);
    void UpdateView(int currentRound);

    // asleep
    int Round() const { return _round; }

private:
    int _round = 0;
};
