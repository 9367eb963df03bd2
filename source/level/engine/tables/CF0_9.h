/*
 * Holds the score that follows from winning a certain level at a certain star, with a lookup by
 * world, kitchen, level and star.
 */
#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <array>
#include <map>

// A level whose win restores the difficulty score (see CF0_8).
struct CF0_9
{
    int id = 0;
    int world = 0, kitchen = 0, level = 0, star = 0;
    int score = 0; // after the win

    void Describe(Columns& has)
    {
        has.Key("id", id);
        // From 1, as 0 is no wildcard here: Get matches all four numbers exactly.
        has.Column("p1", world, Between(1, 99));
        has.Column("p2", kitchen, Between(1, 99));
        has.Column("p3", level, Between(1, 99));
        has.Column("p4", star, Between(1, 3));
        has.Column("p5", score, Between(-999, 999));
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
    // Points into the table's rows, so CacheData must run again when these change.
    std::map<std::array<int, 4>, const CF0_9*> m_Cfg;
};
