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
    int world = 0, kitchen = 0, level = 0;
    int highestScore = 0, lowestScore = 0;
    int easierUpTo = 0, muchEasierUpTo = 0, harderFrom = 0; // the scores at which the bands apply
    int restoredByEasier = 0, restoredByMuchEasier = 0;     // the score that a win in the band gives back
    Help easier, muchEasier;                                // columns p1 to p6 and s1 to s6
    int harderPatience = 0, harderCookTime = 0;
    int leastPatience = 0, leastCookTime = 0;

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
