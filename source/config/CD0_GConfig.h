#pragma once

#include "config/Enum_CD0_GConfig.h"
#include "config/Rules.h"

// One line of the global key table: a key, and what it stands for in up to eight texts. Keys that are about items,
// worlds or kitchens have a row for each.
struct CD0_GConfig
{
    int id = 0;
    Enum_CD0_GConfig_k k{};
    std::string p1, p2, p3, p4, p5, p6, p7, p8;

    // 0 when it is no number.
    int p1_vint() const { return Number(p1); }
    int p2_vint() const { return Number(p2); }
    int p3_vint() const { return Number(p3); }

    void Describe(Columns& has);

private:
    static int Number(const std::string& text);
};
