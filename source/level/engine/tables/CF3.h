#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <map>

NAMED_ENUM(Enum_CF3_m, Manual = 0, AutoAllTogether = 11, AutoUntilDeviceID1Full = 12, AutoAllSeparately = 21)

// A device at one of its levels: which foods it creates, and whether on a tap or automatically.
struct CF3
{
    int id = 0, lv = 0;
    std::vector<int> CreateFoodList; // column f
    Enum_CF3_m production{};
    int fills = 0;           // the device that AutoUntilDeviceID1Full fills
    int triesOtherSlots = 0; // 1: a tap that its slot can't use is offered to the others
    int forwardsTapsTo = 0;  // the device that then gets it
    int alsoAnimates = 0;    // the device that shares this one's tap animation

    int m2 = 0, p21 = 0, p22 = 0, p23 = 0, e02 = 0; // reserved
    std::string e01;                                // reserved

    std::string GetKey() const { return std::to_string(id) + "_" + std::to_string(lv); }

    void Describe(Columns& has)
    {
        const Rule device = InTable("CF3");
        has.Key("id", id, lv);
        has.Column("lv", lv, Between(0, 3));
        has.Optional("f", CreateFoodList, InTable("CF4"));
        has.Column("m", production);
        has.Optional("m1", fills, device);
        has.Column("p11", triesOtherSlots, ZeroOrOne);
        has.Optional("p13", forwardsTapsTo, device);
        has.Optional("p61", alsoAnimates, device);
        has.Optional("m2", m2);
        has.Optional("p21", p21);
        has.Optional("p22", p22);
        has.Optional("p23", p23);
        has.Optional("e01", e01);
        has.Optional("e02", e02);
    }

    class Helper;
};

class CF3::Helper final : public LevelTable<CF3>
{
public:
    void CacheData() override;
    // The row of this level, or else of the highest lower one. Logs an error and returns null without any.
    const CF3* GetDeviceByIdLv(int id, int lv) const;

private:
    std::map<std::pair<int, int>, const CF3*> m_Cfg;
};
