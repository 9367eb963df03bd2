#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <array>
#include <map>

// A level whose win restores the difficulty score (see CF0_8) to p5.
struct CF0_9
{
    int id = 0;
    int p1 = 0, p2 = 0, p3 = 0, p4 = 0; // world, kitchen, level, star
    int p5 = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("p1", p1, Between(1, 99));
        has.Column("p2", p2, Between(1, 99));
        has.Column("p3", p3, Between(1, 99));
        has.Column("p4", p4, Between(1, 3));
        has.Column("p5", p5, Between(-999, 999));
    }

    class Helper;
};

class CF0_9::Helper final : public LevelTable<CF0_9>
{
public:
    static Helper& DataInstance() { return Singletons::The<Helper>(); }

    void CacheData() override;
    const CF0_9* Get(int worldId, int kitchenId, int level, int star) const; // or null

private:
    std::map<std::array<int, 4>, const CF0_9*> m_Cfg;
};
