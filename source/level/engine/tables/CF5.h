#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

// A step of a recipe: what a food becomes on a device, and after how long.
struct CF5
{
    int id = 0;
    int f1 = 0;  // the input food
    int did = 0; // the device that takes it; 0: it needs none
    int dv = 0;  // the level that the device must have; 0: any
    int fr = 0;  // the result
    int frc = 0; // units of the result
    int td = 0;  // the device that receives them; 0: they stay on the slot
    int ts1 = 0; // cooking time in milliseconds

    int ft = 0, pi = 0, o = 0; // reserved

    void Describe(Columns& has)
    {
        const Rule food = InTable("CF4"), device = InTable("CF3");
        has.Key("id", id);
        has.Column("f1", f1, food);
        has.Optional("did", did, device);
        has.Column("dv", dv, Between(0, 3));
        has.Column("fr", fr, food);
        has.Optional("frc", frc, Between(1, 99));
        has.Optional("td", td, device);
        has.Column("ts1", ts1, Between(0, 60000));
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
