#pragma once

#include "events/races/screens/RaceFloatItem.h"

// The competition's icon. Whoever sees it while the race is open takes part.
class CookingCompetitionFloatItem final : public RaceFloatItem
{
public:
    CookingCompetitionFloatItem();
    void UpdateItem(PopupDataConfig& config) override;
    static void SimulatedTouch(); // as a tap on the icon, which need not be there

private:
    Look CurrentLook() const override;
    void OpenRace() override { SimulatedTouch(); }
};
