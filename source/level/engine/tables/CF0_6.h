#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

// How a guest moves: the names of its figure's states.
struct CF0_6
{
    int id = 0;
    std::string p1;            // walks, also out again
    std::string p2, p3;        // walks away happy, and angry
    std::string p11;           // stands and waits
    std::string p12;           // something to do meanwhile: "wave,look"
    std::string p21, p22;      // gets angry, and is
    std::string p31, p32, p41; // is pleased; turns to go happy, and angry

    std::string RandomIdle() const; // one of p12; nothing when there is none

    void Describe(Columns& has);

    class Helper;
};

class CF0_6::Helper final : public LevelTable<CF0_6>
{
public:
    static Helper& DataInstance() { return Singletons::The<Helper>(); }

    void CacheData() override;
    const CF0_6* GetConfigById(int id) const; // none when there is none
};
