#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

// A step of a recipe: what a food becomes on a device, and after how long.
struct CF5
{
    int id = 0;
    int food = 0;         // what it takes
    int device = 0;       // the device that takes it; 0: it needs none
    int deviceLevel = 0;  // the level that the device must have; 0: any
    int result = 0;       // the food that comes out
    int units = 0;        // how many of them
    int receiver = 0;     // the device that gets them; 0: they stay on the slot
    int milliseconds = 0; // cooking time

    int ft = 0, pi = 0, o = 0; // reserved

    void Describe(Columns& has)
    {
        const Rule isFood = InTable("CF4"), isDevice = InTable("CF3");
        has.Key("id", id);
        has.Column("f1", food, isFood);
        has.Optional("did", device, isDevice);
        has.Column("dv", deviceLevel, Between(0, 3));
        has.Column("fr", result, isFood);
        has.Optional("frc", units, Between(1, 99));
        has.Optional("td", receiver, isDevice);
        has.Column("ts1", milliseconds, Between(0, 60000));
        has.Optional("ft", ft);
        has.Optional("pi", pi);
        has.Optional("o", o);
    }

    class Helper;
};

// Has no index: recipes are searched in file order.
class CF5::Helper final : public LevelTable<CF5>
{
public:
    void CacheData() override;
};
