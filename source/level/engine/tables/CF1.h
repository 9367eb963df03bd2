#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <algorithm>
#include <array>
#include <map>

NAMED_ENUM(Enum_CF1_p, DishPriceForDishGoal = 1, DishPriceForLikeGoal = 2, CustomerRefreshDifficulty = 11,
           FirstCustomerTime = 12, CustomerSpeed = 13, FastServeInterval = 15, FastServePatience = 16,
           PatienceDifficulty = 21, BurnDifficulty = 22, RandomDishPool = 31, CustomerPool = 32,
           InitialDeviceLevel = 201, InitialFoodLevel = 202, DeviceMinLevelAfterUnlock = 205,
           FoodMinLevelAfterUnlock = 206, NewDishStrongGuide = 290, NewDishWeakGuide = 291,
           SmartHint_OrderID1_IfDishID2_HintDishID3 = 301, SmartHint_OrderID1_IfDishID2_SkipOrder = 302,
           SmartHint_OrderID1_IfDeviceID2Full_SkipOrder = 303, SmartHint_OrderID1_IfDeviceID2Free_HintDeviceID3 = 304,
           SmartHint_OrderID1_IfDishID2_HintDeviceID3 = 305, SmartHint_OrderID1_HintDeviceID2 = 399)

// A kitchen's parameters: prices, patience, arrivals and orders. The kind decides what the other columns hold, so read them
// by the names below.
struct CF1
{
    int id = 0;
    Enum_CF1_p kind{};
    int p1 = 0, p2 = 0, p3 = 0, p4 = 0, p5 = 0, p6 = 0, p7 = 0, p8 = 0, p9 = 0, p10 = 0;

    int Key() const { return p1; } // in most kinds: by which levels and pools refer to the row
    // DishPriceForDishGoal, DishPriceForLikeGoal
    int Coins() const { return p1; }
    // FastServeInterval, FastServePatience
    float FastServeSeconds() const { return static_cast<float>(p1) / 1000; }
    // PatienceDifficulty, in seconds and in percent of these: what must be left for a like, and what a dish gives back.
    int PatienceSeconds() const { return p2; }
    int LikePercent() const { return p3; }
    int DishPercent() const { return p4; }
    bool PatienceMayOverflow() const { return p5 == 1; }
    // BurnDifficulty
    int BurnSeconds() const { return p2; }
    // CustomerRefreshDifficulty, in seconds. The next customer comes after a fixed delay, or without one after a random one.
    float FirstDelay() const { return static_cast<float>(p10); }
    void TakeFirstDelay(const CF1& firstCustomerTime) { p10 = firstCustomerTime.p2; }
    float FixedDelay() const { return static_cast<float>(p4) / 1000; }
    float LeastDelay() const { return static_cast<float>(p2); }
    float MostDelay() const { return static_cast<float>(std::max(p2, p3)); }
    // CustomerSpeed
    int LeastSpeed() const { return p2; }
    int MostSpeed() const { return p3; }
    // RandomDishPool: a dish or another pool, and how often it may be drawn.
    int DishOrPool() const { return p2; }
    int Servings() const { return p3; }
    // CustomerPool: so many customers in a row, and their dishes, of which the first may be drawn from a pool instead.
    int Customers() const { return p7; }
    float WalkingSpeed() const { return static_cast<float>(p3); }
    std::array<int, 3> Dishes() const { return {p4, p5, p6}; }
    int DishPool() const { return p8; }
    int DishesFromPool() const { return p8 > 0 ? std::min(p9, 3) : 0; }
    // Both pools: neighbouring rows with the same number are one group.
    int Group() const { return p10; }
    // InitialDeviceLevel, InitialFoodLevel, DeviceMinLevelAfterUnlock, FoodMinLevelAfterUnlock
    int DeviceOrFood() const { return p1; }
    int Level() const { return p2; }
    // NewDishStrongGuide, NewDishWeakGuide: a step points at a device, or else at a food.
    int GuidedDevice() const { return p2; }
    int GuidedFood() const { return p3; }
    int GuideText() const { return p4; }
    bool GuideHasCircle() const { return p5 == 1; }
    bool GuideHasHand() const { return p6 == 1; } // and the circle
    int AwaitedFood() const { return p7; }        // the step is over when it is there
    bool GuidesToAnySlot() const { return p8 == 1; }

    void Describe(Columns& has);

    class Helper;
};

// In a dish pool, an id outside the range of foods names another pool.
constexpr bool IsFoodIdPool(int id) { return id > 0 && (id < 1000 || id > 9999); }

class CF1::Helper final : public LevelTable<CF1>
{
public:
    using Row = const CF1*; // null when there is no such row
    using Rows = std::vector<Row>;
    using Groups = std::vector<Rows>; // consecutive rows of a pool with the same number

    void CacheData() override;

    // For kinds with a single row: the prices, and the fast-serve times.
    Row GetCfg(Enum_CF1_p kind) const { return Find(kind, 0); }

    // The rows that levels refer to.
    Row GetParam2(int key) const { return Find(Enum_CF1_p::CustomerRefreshDifficulty, key); }
    Row GetFirstCustomer(int key) const { return Find(Enum_CF1_p::FirstCustomerTime, key); }
    Row GetCustomerSpeedCfg(int key) const { return Find(Enum_CF1_p::CustomerSpeed, key); }
    Row GetParam1(int key) const { return Find(Enum_CF1_p::PatienceDifficulty, key); }
    Row GetOvercookParam(int key) const { return Find(Enum_CF1_p::BurnDifficulty, key); }

    const Groups& GetParamFood(int poolId) const { return GroupsOf(Enum_CF1_p::RandomDishPool, poolId); }
    const Groups& GetParam3(int poolId) const { return GroupsOf(Enum_CF1_p::CustomerPool, poolId); }

    // The steps that teach a level's new dish, with and without holding the level.
    const Rows& GetGuide1ListbyLv(int lv) const { return RowsOf(Enum_CF1_p::NewDishStrongGuide, lv); }
    const Rows& GetGuide2ListbyLv(int lv) const { return RowsOf(Enum_CF1_p::NewDishWeakGuide, lv); }

    // The initial levels of devices and foods, and their minimum levels once unlocked.
    Rows InitialDevices() const { return AllOf(Enum_CF1_p::InitialDeviceLevel); }
    Rows InitialFoods() const { return AllOf(Enum_CF1_p::InitialFoodLevel); }
    int GetDeviceMinLv(int deviceId) const { return LevelIn(Enum_CF1_p::DeviceMinLevelAfterUnlock, deviceId); }
    int GetFoodMinLv(int foodId) const { return LevelIn(Enum_CF1_p::FoodMinLevelAfterUnlock, foodId); }

private:
    using Kind = Enum_CF1_p;
    using Key = std::pair<Kind, int>; // and p1; 0 where the kind has a single row

    void Add(const CF1& row);
    void AddToPool(const CF1& row);
    Row Find(Kind kind, int key) const;
    const Rows& RowsOf(Kind kind, int key) const;
    const Groups& GroupsOf(Kind kind, int key) const;
    Rows AllOf(Kind kind) const;
    int LevelIn(Kind kind, int id) const;

    std::map<Key, Rows> m_Cfg;
    std::map<Key, Groups> m_Pools;
    std::map<Kind, int> m_LastGroup; // the number of each kind's last row
};
