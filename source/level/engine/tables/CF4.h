#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <array>
#include <map>
#include <set>

NAMED_ENUM(Enum_CF0_5_csound, FryMeat = 1, FryChipsOnionRings = 2, FryEgg = 3, Burning = 4, FryDone = 5, PourDrink = 6,
           MakeCoffee = 7, CoffeeDone = 8, OvenBaking = 9, OvenDone = 10, DrinkMachineDone = 11, BoilSoup = 12,
           Steaming = 13, FreezerLoop = 14, CutMeat = 15, OvenWorking = 16)

// A food: an ingredient, an intermediate or a dish. Dish pools take the ids 1000 to 9999.
struct CF4
{
    int id = 0;
    int isDish = 0;                    // 1: customers order it
    int burnsTo = 0;                   // its burnt form; 0: it doesn't burn
    int isDiscardable = 0;             // 1: it may be thrown away
    std::array<int, 3> prices{};       // at its levels 1 to 3
    std::string effect;                // shown on it
    std::vector<int> MergeFoodList;    // column r: the parts it is merged from, sorted
    std::vector<int> UnlockDeviceList; // column u: it isn't ordered before these devices are unlocked
    float iconScale = 0;               // in an order
    Enum_CF0_5_csound sound{};         // played when it appears or moves on
    int loopsSound = 0;                // 1: asks for a loop; effects are always one-shots
    std::string suffixes;              // the suffix pattern of its templates' names
    int e01 = 0, e02 = 0;              // reserved

    int ServeFoodId = 0; // the dish it is served as, if that is another food

    int PriceAt(int lv) const { return lv == 3 ? prices[2] : lv == 2 ? prices[1] : prices[0]; }
    void Describe(Columns& has);

    class Helper;
};

class CF4::Helper final : public LevelTable<CF4>
{
public:
    void CacheData() override;
    const CF4* GetFoodById(int id) const; // logs an error and returns null for an unknown id

    // The fallback for a dish pool that yields nothing: all dishes, or only the unlocked ones.
    void InitRandomCustomerFood(bool haveFoodUnlock, const std::set<int>& foodUnlock);
    int GetRandomCustomerFood() const; // 0 when there is none

private:
    std::map<int, const CF4*> m_Cfg;
    std::vector<int> m_CustomerFood;
};
