/*
 * Groups what stands ready at a level's start, customers and foods, by the level's row id.
 * Describe gives the same columns two meanings, depending on the kind of row. CacheData builds the
 * index of pointers that GetLvCfgList reads, so it must run first, and again whenever the rows
 * move.
 */
#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <array>
#include <map>

NAMED_ENUM(Enum_CF2_2_p, CustomerOrderingInShop = 1, FoodInDeviceAtStart = 2, FixedOrderCustomer = 11)

// What is there when a level begins: a customer or a food. Rows of the kind FixedOrderCustomer have no effect.
struct CF2_2
{
    int id = 0; // the level's row in CF2_1
    Enum_CF2_2_p kind{};
    int device = 0, food = 0;
    int seat = 0, patience = 0; // seconds that are left
    std::array<int, 3> order{};
    int p6 = 0; // reserved

    void Describe(Columns& has)
    {
        const Rule isFood = InTable("CF4");
        has.Column("id", id, InTable("CF2_1.id"));
        has.Column("p", kind);
        // `kind` has to be filled before this line, since p1 is a seat from 1 to 4 for a customer
        // but otherwise a device.
        const bool isCustomer = kind == Enum_CF2_2_p::CustomerOrderingInShop;
        has.Column("p1", isCustomer ? seat : device, isCustomer ? Between(1, 4) : InTable("CF3"));
        has.Column("p2", isCustomer ? patience : food, isCustomer ? Between(1, 600) : isFood);
        has.Optional("p3", order[0], isFood);
        has.Optional("p4", order[1], isFood);
        has.Optional("p5", order[2], isFood);
        has.Optional("p6", p6);
    }

    class Helper;
};

class CF2_2::Helper final : public LevelTable<CF2_2>
{
public:
    using Rows = std::vector<const CF2_2*>;

    void CacheData() override
    {
        m_Cfg.clear();
        for (const CF2_2& row : data)
            if (row.id > 0) m_Cfg[row.id].push_back(&row);
    }
    const Rows& GetLvCfgList(int levelRowId) const
    {
        // Static, because a level without rows also gets a reference that must outlive the call.
        static const Rows none;
        const auto found = m_Cfg.find(levelRowId);
        return found == m_Cfg.end() ? none : found->second;
    }

private:
    std::map<int, Rows> m_Cfg;
};
