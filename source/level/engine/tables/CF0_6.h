#pragma once

#include "config/Rules.h"
#include "level/engine/tables/LevelTable.h"

// The animation names of a customer's figure.
struct CF0_6
{
    int id = 0;
    std::string p1;            // walk
    std::string p2, p3;        // walk away happy, and angry
    std::string p11;           // idle
    std::string p12;           // random idles: "wave,look"
    std::string p21, p22;      // turn angry, and the angry loop
    std::string p31, p32, p41; // happy reaction; start of a happy leave, and of an angry one
    std::string p23, p42;      // reserved

    std::string RandomIdle() const; // one of p12; empty when it names none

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
