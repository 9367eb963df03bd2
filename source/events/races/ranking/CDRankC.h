#pragma once

#include "config/Rules.h"

// How simulated players come along: so much of the time, so much of their score. A curve has several such points.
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
