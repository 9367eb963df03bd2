#pragma once

#include "engine/tables/NamedEnum.h"

// clang-format off

// Items: boosters, tools, tickets and packs.
NAMED_ENUM(Enum_CD0_GConfig_data,
    UltraCooker = 109101,
    DoubleProfit = 109102,
    InstantCook = 109103,
    AutoServing = 109104,
    UltraCookerUnlimited = 109111, // these four are counted in seconds
    DoubleProfitUnlimited = 109112,
    InstantCookUnlimited = 109113,
    AutoServingUnlimited = 109114,
    Cake = 109121,
    MagicWand = 109122,
    Candy = 109123,
    MagicHat = 109124,
    SecondChance = 109131,
    ThreeCustomers = 109132,
    ThirtySeconds = 109133,
    OneCustomer = 109134,
    FifteenSeconds = 109135,
    UnlimitedEnergyOneMinute = 109140,
    SkipAd = 109141,
    DoubleScoreSeconds = 109150,
    TreasureCopperTicket = 109160,
    TreasureSilverTicket = 109161,
    TreasureGoldTicket = 109162,
    ChallengeLevelExp = 109200,
    UltraCookerTimed = 109201, // seconds again; there is no timed double profit
    InstantCookTimed = 109203,
    AutoServingTimed = 109204,
    CardPack1Star = 109901,
    CardPack2Star = 109902,
    CardPack3Star = 109903,
    CardPack4Star = 109904,
    CardPack5Star = 109905)
