#pragma once

#include "config/Rules.h"

NAMED_ENUM(Enum_CDRank_ht, Hours = 0, Minutes = 1)

// A race against simulated players.
struct CDRank
{
    int id = 0;
    int c = 0;  // participants
    int p1 = 0; // 1: the player is one of them
    int h = 0;  // duration, in the unit ht
    Enum_CDRank_ht ht{};
    int t = 0, ta = 0;  // the score at which the player, or an opponent, ends the race; 0: none
    int p2 = 0;         // the opponents' starting score
    int p3 = 0;         // 1: opponents start when the race is started, not at its official time
    int p4 = 0, p5 = 0; // p4 = 1: opponents start with the score p5
    int s1 = 0;         // an opponent's smallest score step
    std::string t1;     // "1-3-90-100,…": ranks 1 to 3 finish with a score of 90 to 100
    int ct = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("c", c, Between(1, 999));
        has.Column("p1", p1, ZeroOrOne);
        has.Column("h", h);
        has.Column("ht", ht);
        has.Column("t", t);
        has.Column("ta", ta);
        has.Column("p2", p2);
        has.Column("p3", p3, ZeroOrOne);
        has.Column("p4", p4, ZeroOrOne);
        has.Column("p5", p5);
        has.Column("s1", s1);
        has.Column("t1", t1, Like("1-3-90-100,…"));
        has.Column("ct", ct, InTable("CDRankC"));
    }
};
