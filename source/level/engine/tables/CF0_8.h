#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

#include <array>
#include <map>

// The bands of dynamic difficulty. Losses lower the player's score and make levels easier; wins raise it and make them
// harder. A row of level 0 is the fallback of its kitchen, one of kitchen 0 of its world, one of world 0 of everything.
struct CF0_8
{
    // The bonuses of an easier band, in seconds and coins.
    struct Help
    {
        int Patience = 0, CookTime = 0, PatienceAdd = 0, ModeTime = 0, ComboTime = 0, CoinAdd = 0;
    };

    int id = 0;
    int i1 = 0, i2 = 0, i3 = 0; // world, kitchen, level
    int b1 = 0, b2 = 0;         // upper and lower bound of the score
    int b3 = 0, b6 = 0;         // band 1 applies up to score b3; a win in it restores b6
    int b4 = 0, b7 = 0;         // the same for the still easier band 2
    int b5 = 0;                 // the harder band 3 applies from this score on
    Help p, s;                  // columns p1 to p6 and s1 to s6
    int x1 = 0, x2 = 0;         // band 3: patience and burn time
    int d1 = 0, d2 = 0;         // the lower limits of those two

    void Describe(Columns& has);

    class Helper;
};

class CF0_8::Helper final : public LevelTable<CF0_8>
{
public:
    static Helper& DataInstance() { return Singletons::The<Helper>(); }

    void CacheData() override;
    const CF0_8* Get(int worldId, int kitchenId, int level) const; // null when there is no fallback either

private:
    std::map<std::array<int, 3>, const CF0_8*> m_Cfg;
};
