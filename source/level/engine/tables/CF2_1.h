#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <map>

NAMED_ENUM(Enum_CF2_1_m, CustomerMode = 100001, TimeMode = 100002)
NAMED_ENUM(Enum_CF2_1_t, EarnCoins = 100101, EarnLikes = 100102, ServeDishes = 100103)
NAMED_ENUM(Enum_CF2_1_up, None = 0, Tip = 1)
NAMED_ENUM(Enum_CF2_1_lc, None = 0, Angry = 1, Burnt = 2, Trash = 3, Angry_Burnt = 4, Angry_Trash = 5, Burnt_Trash = 6,
           Angry_Burnt_Trash = 7, RandomOne = 11, RandomTwo = 12, RandomAll = 13)
NAMED_ENUM(Enum_CF2_1_lt, Main = 0, MainHard = 1)

// Whether a level with that rule is lost when this happens: somebody angry, food burnt or thrown away.
bool Forbids(Enum_CF2_1_lc rule, Enum_CF2_1_lc what);

// An upgrade that helps with a level: who still has at most this star of it, is told.
struct UpgradeTipOrderCfg
{
    int Id = 0, Star = 0;
    int Lv = 0; // the level that says so
};

// A level, as it is for one of its three stars.
struct CF2_1
{
    int id = 0, lv = 0, s = 0;

    // Rows of the kitchen's CF1: how patient guests are, when food burns, how guests follow each other, when the first
    // one comes, who comes first and who then, and how fast they walk.
    int h1 = 0, h1a = 0, h2 = 0, h11 = 0, h3 = 0, h4 = 0, h21 = 0;
    int h12 = 0; // seconds until the next guest comes, after a fast serve; 0: never earlier
    int sc = 0;  // 1: special guests may come

    Enum_CF2_1_m m{}; // what ends the level: so many customers, or seconds
    int m1 = 0, m2 = 0;
    Enum_CF2_1_t t{}; // what has to be reached until then
    int t1 = 0, t2 = 0;
    Enum_CF2_1_lc lc{}; // what must not happen
    Enum_CF2_1_lt lt{};

    Enum_CF2_1_up up{};
    std::string up1;                   // upgrades that help, with a star each: "30_1;40_1"
    std::vector<int> UnlockDeviceList; // what is new in the kitchen from here on

    // What counts in a run. Events roll theirs anew.
    int m1_Real = 0, t1_Real = 0;
    Enum_CF2_1_lc lc_Real{};

    // Chooses between m1 and m2, t1 and t2, and one of the random lose conditions. Rows of the table belong to all runs,
    // so do it with a copy.
    void Init();

    std::vector<UpgradeTipOrderCfg> UpgradeOrderList() const;

    void Describe(Columns& has);

    class Helper;
};

class CF2_1::Helper final : public LevelTable<CF2_1>
{
public:
    void CacheData() override;

    const CF2_1* GetLevelCfg(int lv, int star) const; // none when there is no such level
    int GetDeviceUnlockLv(int deviceId) const;        // 0 when no level brings it

    std::vector<UpgradeTipOrderCfg> UpgradeTipOrderCfgList; // of all levels, in their order

private:
    std::map<std::pair<int, int>, const CF2_1*> m_Cfg;
    std::map<int, int> m_DeviceUnlockConfig;
};
