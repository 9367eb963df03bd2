#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <map>
#include <set>

NAMED_ENUM(Enum_CF0_5_csound, FryMeat = 1, FryChipsOnionRings = 2, FryEgg = 3, Burning = 4, FryDone = 5, PourDrink = 6,
           MakeCoffee = 7, CoffeeDone = 8, OvenBaking = 9, OvenDone = 10, DrinkMachineDone = 11, BoilSoup = 12,
           Steaming = 13, FreezerLoop = 14, CutMeat = 15, OvenWorking = 16)

// Anything that can lie in a kitchen: an ingredient, what becomes of it, a dish. Guests may order the ids 1000 to 9999.
struct CF4
{
    int id = 0;
    int s = 0;                         // 1: guests order it, and it can be served like this
    int d = 0;                         // what it burns to; 0: it doesn't burn
    int t = 0;                         // 1: it may be thrown away
    int p1 = 0, p2 = 0, p3 = 0;        // its price at its levels 1 to 3
    std::string cef;                   // the effect that it is shown with
    std::vector<int> MergeFoodList;    // column r: what it is put together from, the lowest id first
    std::vector<int> UnlockDeviceList; // column u: nobody orders it before these are there
    float us = 0;                      // how large it is in an order
    Enum_CF0_5_csound cs{};            // heard while it cooks
    int cs1 = 0;                       // 1: over and over again
    std::string ri;                    // what the names of its looks end in

    int ServeFoodId = 0; // what it is served as, when that is something else

    void Describe(Columns& has);

    class Helper;
};

class CF4::Helper final : public LevelTable<CF4>
{
public:
    void CacheData() override;
    const CF4* GetFoodById(int id) const; // none, with an error, when there is none

    // What guests order when their pool of dishes has nothing for them: any dish, or only those that are unlocked.
    void InitRandomCustomerFood(bool haveFoodUnlock, const std::set<int>& foodUnlock);
    int GetRandomCustomerFood() const; // 0 when there is none

private:
    std::map<int, const CF4*> m_Cfg;
    std::vector<int> m_CustomerFood;
};
