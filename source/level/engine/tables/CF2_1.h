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

// Whether a level's lose condition `rule` includes `what`, which is Angry, Burnt or Trash.
bool Forbids(Enum_CF2_1_lc rule, Enum_CF2_1_lc what);

// An upgrade that a level recommends to players who have at most this many stars of it.
struct UpgradeTipOrderCfg
{
    int Id = 0, Star = 0;
    int Lv = 0; // the level that lists it
};

// A level at one of its three star grades.
struct CF2_1
{
    int id = 0, lv = 0, s = 0;
    int tn = 0; // reserved

    // Keys of rows in CF1.
    int patienceKey = 0, burningKey = 0, arrivalsKey = 0, firstCustomerKey = 0, walkingSpeedKey = 0;
    int fixedGroupsKey = 0, randomGroupsKey = 0; // of customers
    int fastServeDelay = 0;      // seconds from a fast serve to the early arrival of the next customer; 0: never
    int hasSpecialCustomers = 0; // 1: they may come

    Enum_CF2_1_m m{}; // the mode, and its number of customers or seconds
    int m1 = 0, m2 = 0;
    Enum_CF2_1_t t{}; // the goal, and its value
    int t1 = 0, t2 = 0;
    Enum_CF2_1_lc lc{}; // the lose condition
    Enum_CF2_1_lt lt{};

    Enum_CF2_1_up showsTips{};
    std::string tips;                  // recommended upgrades, each with a star: "30_1;40_1"
    std::vector<int> UnlockDeviceList; // column u1: the devices that this level unlocks

    // The values in force. Event levels roll them with Init.
    int m1_Real = 0, t1_Real = 0;
    Enum_CF2_1_lc lc_Real{};

    // Rolls between m1 and m2, t1 and t2, and a random lose condition. The table's rows are shared: call it on a copy.
    void Init();

    std::string GetKey() const { return std::to_string(lv) + "_" + std::to_string(s); }
    std::vector<UpgradeTipOrderCfg> UpgradeOrderList() const;

    void Describe(Columns& has);

    class Helper;
};

class CF2_1::Helper final : public LevelTable<CF2_1>
{
public:
    void CacheData() override;

    const CF2_1* GetLevelCfg(int lv, int star) const; // or null

    std::vector<UpgradeTipOrderCfg> UpgradeTipOrderCfgList; // of all levels, in file order

    // asleep
    int GetDeviceUnlockLv(int deviceId) const; // 0 when no level unlocks it

private:
    std::map<std::pair<int, int>, const CF2_1*> m_Cfg;
    std::map<int, int> m_DeviceUnlockConfig;
};
