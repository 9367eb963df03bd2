#pragma once

#include "config/Rules.h"

// A slot of the season's wheel, which has three levels.
struct SeasonWheelConfig
{
    int id = 0, phase = 0, wheelLevel = 0;
    std::string props, diamond_string;
    bool upgrade = false;        // winning it upgrades the wheel
    int probability = 0;         // its weight in the draw
    int display_probability = 0; // the chance shown to the player, in percent

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("phase", phase, Between(1, 3));
        has.Column("wheelLevel", wheelLevel, Between(1, 3));
        has.Optional("props", props, ItemList);
        has.Optional("diamond_string", diamond_string, AmountText);
        has.Column("upgrade", upgrade);
        has.Column("probability", probability);
        has.Column("display_probability", display_probability, Between(0, 100));
    }
};
