#pragma once

#include "config/Rules.h"
#include "engine/time/DateTime.h"

#include <stdexcept>

NAMED_ENUM(Enum_CDRank_ht, Hours = 0, Minutes = 1)

// A malformed `t1`. The build refuses such a row.
struct ZQLocRankException : std::runtime_error
{
    using runtime_error::runtime_error;
};

// An opponent who is to finish between these ranks aims at a score of this range.
struct CDRankScore
{
    int RStart = 0, REnd = 0, SStart = 0, SEnd = 0; // all included
};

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
    int ct = 0;         // the curve of CDRankC on which the opponents get there

    int Opponents() const { return p1 == 1 ? c - 1 : c; }
    int StartScore() const { return p4 == 1 && p5 >= 1 ? p5 : p2; }
    TimeSpan Duration() const
    {
        return ht == Enum_CDRank_ht::Minutes ? std::chrono::minutes(h) : std::chrono::hours(h);
    }
    // Null when no range holds the rank. The first call may throw a ZQLocRankException; the ranges before the fault stay.
    const CDRankScore* GetTargetScore(int rank) const;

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
        has.Column("ct", ct, InTable("CDRankC.id"));
    }

private:
    void ParseTargets() const;

    mutable std::vector<CDRankScore> list;
    mutable bool m_isParsed = false;
};
