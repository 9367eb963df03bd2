#pragma once

#include "engine/base/Action.h"

// What is done about a season when events are settled.
namespace SeasonSettlement
{
// Warns on its last day that the wheel still has prizes.
void CheckSeasonWheelExpireStatus(Action<> complete);
// After its end, pays the final rank and makes room for the next. A tap on the season's icon does so, too.
void CheckSeasonActivityRakingStatus(Action<> complete);
} // namespace SeasonSettlement
