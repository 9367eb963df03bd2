#pragma once

#include "player/rewards/RewardTexts.h"

// What waits for who comes back on another day.
struct DailyAwardConfig : RewardTexts
{
    int dayIndex = 0;

    void Describe(Columns& has)
    {
        has.Key("dayIndex", dayIndex);
        has.Optional("props", props, ItemList);
        has.Optional("diamond_string", diamond_string, AmountText);
    }
};
