/*
 * Describes a table row of the daily bonus, with the day as its key and two optional kinds of
 * reward.
 */
#pragma once

#include "player/rewards/RewardTexts.h"

// The daily bonus of one day.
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
