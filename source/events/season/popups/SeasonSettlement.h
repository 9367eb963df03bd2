#pragma once

#include "engine/base/Action.h"

// What is done about a season on each arrival at the world map.
namespace SeasonSettlement
{
// Warns on its last day that the wheel still has prizes.
void CheckSeasonWheelExpireStatus(Action<> complete);
// After its end, pays the final rank and makes room for the next.
void CheckSeasonActivityRakingStatus(Action<> complete);
} // namespace SeasonSettlement
