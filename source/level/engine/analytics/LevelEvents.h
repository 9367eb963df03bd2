#pragma once

#include "config/Ids.h"
#include "level/engine/tables/CF2_1.h"
#include "platform/analytics/QTRParam.h"

#include <vector>

// The analytics events of what a level pays and costs.
namespace LevelEvents
{
void ReportWin(int coins, int diamonds);
void ReportLateCoins(int coins);                               // that have landed after the win
void ReportDoublingOffered();                                  // the win popup shows its ad button
void ReportAdCoins(QTRParam wonLevel, int worldId, int coins); // that ad has paid

// The run goes on after it has run out of customers or time. `diamonds` is 0 when the player owned the prop, and negative
// for the tutorial's free one.
struct Continue
{
    Enum_CF2_1_m mode{};
    bool watchedAd = false;
    int diamonds = 0;
};
void ReportContinue(const Continue& taken);
void ReportSecondChance(bool watchedAd, int diamonds); // the same after a broken lose condition

void ReportBoosters(const std::vector<Enum_CD0_GConfig_data>& boosters); // that have joined the run, in any form
void ReportProp(Enum_CD0_GConfig_data prop);
void OnCheckItemUseStatistics(); // the player has used some item, even a free one
} // namespace LevelEvents
