#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <array>
#include <map>

// How a level bends to who plays it. Whoever loses again and again has a low score, and the level gets easier; who
// always wins gets it harder. Rows for level 0 are for a whole kitchen, for kitchen 0 a world, for world 0 everywhere.
struct CF0_8
{
    // What is given, in seconds and in coins.
    struct Help
    {
        int Patience = 0, CookTime = 0, PatienceAdd = 0, ModeTime = 0, ComboTime = 0, CoinAdd = 0;
    };

    int id = 0;
    int i1 = 0, i2 = 0, i3 = 0; // world, kitchen, level
    int b1 = 0, b2 = 0;         // the score is never above b1 or below b2
    int b3 = 0, b6 = 0;         // up to b3 there is help, and a win gives b6 back
    int b4 = 0, b7 = 0;         // the same for more help
    int b5 = 0;                 // from here on it gets harder
    Help p, s;                  // columns p1 to p6 and s1 to s6
    int x1 = 0, x2 = 0;         // harder: less patience, and food burns earlier
    int d1 = 0, d2 = 0;         // never less than that of either

    void Describe(Columns& has);

    class Helper;
};

class CF0_8::Helper final : public LevelTable<CF0_8>
{
public:
    static Helper& DataInstance() { return Singletons::The<Helper>(); }

    void CacheData() override;
    const CF0_8* Get(int worldId, int kitchenId, int level) const; // none when there is none for everywhere either

private:
    std::map<std::array<int, 3>, const CF0_8*> m_Cfg;
};
