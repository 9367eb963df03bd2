#pragma once

#include "events/races/screens/RaceFloatItem.h"

// The competition's icon.
class CookingCompetitionFloatItem final : public RaceFloatItem
{
public:
    CookingCompetitionFloatItem();
    static void SimulatedTouch(); // as a tap on the icon, which need not be there

private:
    Look CurrentLook() const override;
    void OpenRace() override { SimulatedTouch(); }
};
