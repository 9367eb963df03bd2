#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

// The animation names of a customer's figure.
struct CF0_6
{
    int id = 0;
    std::string walk, walkHappy, walkAngry; // in, and away
    std::string idle;
    std::string randomIdles; // "wave,look"
    std::string turnAngry, angry;
    std::string beHappy;
    std::string leaveHappy, leaveAngry; // once, before walking away
    std::string p23, p42;               // reserved

    std::string RandomIdle() const; // empty when there are none

    void Describe(Columns& has);

    class Helper;
};

class CF0_6::Helper final : public LevelTable<CF0_6>
{
public:
    static Helper& DataInstance() { return Singletons::The<Helper>(); }

    void CacheData() override;
    const CF0_6* GetConfigById(int id) const; // or null
};
