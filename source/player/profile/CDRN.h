/*
 * Describes one row of the name table: the text, whom it is for and its language, which
 * ZQRandomName uses to sort rows into its lists.
 */
#pragma once

#include "config/Rules.h"
#include "framework/assets/JsonLoader.h"

NAMED_ENUM(Enum_CDRN_t, None = 0, Player = 1, AI = 2)
NAMED_ENUM(Enum_CDRN_l, None = 0, Chinese = 1, English = 2, Japanese = 3, Korean = 4, Russian = 5, Arabic = 6,
           French = 7, Spanish = 8, Portuguese = 9, TraditionalChinese = 10)

// A ready-made name, for the player or for a simulated opponent.
struct CDRN
{
    int id = 0;
    std::string n;
    Enum_CDRN_t t{};
    Enum_CDRN_l l{};

    using Helper = JsonLoader<CDRN>;

    // Ties each column to its member; a new member needs a line here, or it keeps its default.
    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("n", n);
        has.Column("t", t);
        has.Column("l", l);
    }
};
