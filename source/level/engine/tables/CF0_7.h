#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <map>
#include <tuple>

NAMED_ENUM(Enum_CF0_7_t, Undefined = 0, CustomerDefault = 1, CustomerKitchen = 2, ComboDefault = 11, ComboKitchen = 12,
           SpecialCustomer = 21)

// Customer lists, combo rewards and special customers by world and kitchen. A kitchen without a row uses the default.
struct CF0_7
{
    int id = 0;
    Enum_CF0_7_t kind{};
    int world = 0, kitchen = 0;
    std::vector<int> CustomerIdList; // column s1

    // Special customers: the percentage of runs that get some, and how many.
    int level = 0; // 0: all
    int specialPercent = 0, leastSpecial = 0, mostSpecial = 0;
    const std::vector<int>& SpecialCustomerIdList() const { return CustomerIdList; }

    // Combos, in coins. They share their columns with the special customers.
    int Combo3 = 0, Combo4 = 0, Combo5 = 0;
    int FoodPrice = 0; // per dish when dishes are the goal
    int GoodPrice = 0; // per like when likes are the goal

    int p8 = 0, p9 = 0;         // reserved
    std::string s2, s3, s4, s5; // reserved

    void Describe(Columns& has);

    class Helper;
};

class CF0_7::Helper final : public LevelTable<CF0_7>
{
public:
    static Helper& DataInstance() { return Singletons::The<Helper>(); }

    void CacheData() override;

    // Null when the table has no default either.
    const CF0_7* GetComboConfig(int worldId, int kitchenId) const;
    const CF0_7* GetCustomerConfigById(int worldId, int kitchenId) const;
    // The level's row, else the kitchen's, else the world's, else null.
    const CF0_7* GetSpecialCustomerConfigById(int worldId, int kitchenId, int level) const;

private:
    using Place = std::tuple<Enum_CF0_7_t, int, int, int>; // kind, world, kitchen, level

    const CF0_7* Find(const Place& place) const;

    std::map<Place, const CF0_7*> m_Cfg;
};
