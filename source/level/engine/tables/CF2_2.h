#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <map>

NAMED_ENUM(Enum_CF2_2_p, CustomerOrderingInShop = 1, FoodInDeviceAtStart = 2, FixedOrderCustomer = 11)

// A level's preset: a customer on seat p1 with p2 seconds of patience left and the dishes p3 to p5, or the food p2 on the
// device p1. Rows of the kind FixedOrderCustomer have no effect.
struct CF2_2
{
    int id = 0; // the level's row in CF2_1
    Enum_CF2_2_p p{};
    int p1 = 0, p2 = 0, p3 = 0, p4 = 0, p5 = 0;
    int p6 = 0; // reserved

    void Describe(Columns& has)
    {
        const bool isCustomer = p == Enum_CF2_2_p::CustomerOrderingInShop;
        const Rule food = InTable("CF4");
        has.Column("id", id, InTable("CF2_1.id"));
        has.Column("p", p);
        has.Column("p1", p1, isCustomer ? Between(1, 4) : InTable("CF3"));
        has.Column("p2", p2, isCustomer ? Between(1, 600) : food);
        has.Optional("p3", p3, food);
        has.Optional("p4", p4, food);
        has.Optional("p5", p5, food);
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
        static const Rows none;
        const auto found = m_Cfg.find(levelRowId);
        return found == m_Cfg.end() ? none : found->second;
    }

private:
    std::map<int, Rows> m_Cfg;
};
