#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

// A kitchen upgrade, bought with coins up to three stars. Each star raises its devices and foods by one level.
struct CF6
{
    int id = 0;
    int lid = 0;                          // the text id of its name
    int d = 0;                            // the device whose unlock makes it available
    int o = 0;                            // reserved
    int c1 = 0, c2 = 0;                   // prices of the second and third star
    int p11 = 0, p12 = 0, p13 = 0;        // the first value that is shown, at 1, 2 and 3 stars
    int p31 = 0, p32 = 0, p33 = 0;        // the second
    int p21 = 0, p22 = 0, p23 = 0;        // the third
    std::vector<int> UpgradeDeviceIdList; // column u1
    std::vector<int> UpgradeFoodIdList;   // column u2
    std::string dp1, dp2, dp3;            // the parameters of each star: "sc_4030:3" stacks that food three high

    std::vector<int> UpgradeIdList() const;      // devices and foods
    const std::string& ParamsAt(int star) const; // one of dp1 to dp3, or empty

    void Describe(Columns& has);

    class Helper;
};

class CF6::Helper final : public LevelTable<CF6>
{
public:
    void CacheData() override;
    const CF6* GetUpgradeConfigById(int id) const; // or null
};
