#pragma once

#include "config/Rules.h"

// A point on the progress curve of simulated players. The rows with one id form a curve.
struct CDRankC
{
    int id = 0;
    float pt = 0; // percent of the time
    int pv = 0;   // percent of the score

    void Describe(Columns& has)
    {
        has.Column("id", id);
        has.Key("pt", pt, id);
        has.Column("pv", pv);
    }
};
