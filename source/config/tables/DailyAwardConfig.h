#pragma once

#include "config/Rules.h"

// What waits for who comes back on another day.
struct DailyAwardConfig
{
    int dayIndex = 0;
    std::string props, diamond_string;

    void Describe(Columns& has)
    {
        has.Key("dayIndex", dayIndex);
        has.Optional("props", props, ItemList);
        has.Optional("diamond_string", diamond_string, AmountText);
    }
};
