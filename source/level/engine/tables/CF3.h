#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <map>

NAMED_ENUM(Enum_CF3_m, Manual = 0, AutoAllTogether = 11, AutoUntilDeviceID1Full = 12, AutoAllSeparately = 21)

// A device of a kitchen at one of its levels: what it makes, and whether it waits for a tap to do so.
struct CF3
{
    int id = 0, lv = 0;
    std::vector<int> CreateFoodList; // column f
    Enum_CF3_m m{};
    int m1 = 0;  // the device that AutoUntilDeviceID1Full fills
    int p11 = 0; // 1: a tap that is of no use to its slot goes to the others
    int p13 = 0; // the device that then gets it
    int p61 = 0; // the device that moves with this one when it is tapped

    void Describe(Columns& has)
    {
        const Rule device = InTable("CF3");
        has.Key("id", id, lv);
        has.Column("lv", lv, Between(0, 3));
        has.Optional("f", CreateFoodList, InTable("CF4"));
        has.Column("m", m);
        has.Optional("m1", m1, device);
        has.Column("p11", p11, ZeroOrOne);
        has.Optional("p13", p13, device);
        has.Optional("p61", p61, device);
    }

    class Helper;
};

class CF3::Helper final : public LevelTable<CF3>
{
public:
    void CacheData() override;
    // The row of this level, or of the next lower one that there is. None, with an error, without any.
    const CF3* GetDeviceByIdLv(int id, int lv) const;

private:
    std::map<std::pair<int, int>, const CF3*> m_Cfg;
};
