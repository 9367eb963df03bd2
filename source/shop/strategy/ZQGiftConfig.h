#pragma once

#include "config/Rules.h"
#include "engine/time/DateTime.h"
#include "player/LevelPlace.h"

#include <string>

// Only the first three have rules; a query for another type answers nothing.
NAMED_ENUM(Enum_ZQGiftConfig_t, None = 0, StarterPack = 1, RemoveAdsPack = 10, LimitedTimeOffer = 20, FestivalPack = 30,
           HolidayPack = 50, ProgressPack = 60)

// A row of ZQGiftConfig.json: when a product is offered.
struct ZQGiftConfig
{
    int id = 0; // of the product's row
    Enum_ZQGiftConfig_t t{};
    int l = 0;                                         // a limited offer's tier: 1 for those who pay most, to 4
    int a = 0;                                         // 1: this remove-ads row is offered on every day
    std::string lv;                                    // where it unlocks: "1-3-10"
    int m_WorldId = 0, m_KitchenId = 0, m_levelId = 0; // the same, for what `lv` doesn't say
    int cd1 = 0;                                       // hours for which it is shown
    int cd2 = 0;                                       // hours without a limited offer after that
    int cd3 = 0;                                       // days for which it isn't offered again once bought

    LevelPlace UnlockPlace() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("t", t);
        has.Column("l", l, Between(0, 4));
        has.Column("a", a, ZeroOrOne);
        has.Column("lv", lv);
        has.Column("m_WorldId", m_WorldId);
        has.Column("m_KitchenId", m_KitchenId);
        has.Column("m_levelId", m_levelId);
        has.Column("cd1", cd1, Between(0, 9999));
        has.Column("cd2", cd2, Between(0, 9999));
        has.Column("cd3", cd3, Between(0, 365));
    }
};

// An offer that is running.
struct DGift
{
    int id = 0;
    int lv = 0;   // a limited offer's tier
    DateTime exp; // its end; not set for remove-ads offers
};
