#pragma once

#include "level/engine/tables/CF2_1.h"

// The analytics events of what a level pays and costs.
namespace LevelEvents
{
void ReportWin(int coins, int diamonds);

// The run goes on after it has run out of customers or time. `diamonds` is 0 when the player owned the prop, and negative
// for the tutorial's free one.
struct Continue
{
    Enum_CF2_1_m mode{};
    bool watchedAd = false;
    int diamonds = 0;
};
void ReportContinue(const Continue& taken);
} // namespace LevelEvents
