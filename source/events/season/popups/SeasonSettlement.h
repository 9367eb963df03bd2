#pragma once

#include "engine/base/Action.h"

// What is done about a season on each arrival at the world map.
namespace SeasonSettlement
{
void CheckSeasonWheelExpireStatus(Action<> complete); // warns on its last day that the wheel still has prizes
void CheckSeasonActivityRakingStatus(
    Action<> complete); // after its end, pays the final rank and makes room for the next
} // namespace SeasonSettlement
