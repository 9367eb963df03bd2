#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <array>

// A kitchen upgrade, bought with coins up to three stars. Each star raises its devices and foods by one level.
struct CF6
{
    int id = 0;
    int name = 0;   // a text id
    int device = 0; // the device whose unlock makes it available
    int o = 0;      // reserved
    int priceOfSecondStar = 0, priceOfThirdStar = 0;
    std::array<int, 3> coins{}, seconds{}, portions{}; // what the upgrade screen shows, at 1, 2 and 3 stars
    std::vector<int> UpgradeDeviceIdList;              // column u1
    std::vector<int> UpgradeFoodIdList;                // column u2
    std::array<std::string, 3> params;                 // at 1, 2 and 3 stars: "sc_4030:3" stacks that food three high

    std::vector<int> UpgradeIdList() const;      // devices and foods
    const std::string& ParamsAt(int star) const; // empty without a star

    void Describe(Columns& has);

    class Helper;
};

class CF6::Helper final : public LevelTable<CF6>
{
public:
    void CacheData() override;
    const CF6* GetUpgradeConfigById(int id) const; // or null
};
