#pragma once

#include "engine/tables/NamedEnum.h"

// Ids shared by the global key table and the player's stores. The numbers and the flags' names are storage keys, so they
// never change.
// clang-format off

// Keys of the global key table. Those that begin with S_ are the player's own values; the table has their defaults.
NAMED_ENUM(Enum_CD0_GConfig_k,
    LatestEnabledWorldId = 110300,
    WorldLevelConfig = 110301, // one row per world
    ChallengeMaxShownWorldId = 110302,
    ChallengeDailyLimit = 110303,
    OpenYachtKitchen_Id = 110310,
    OpenDiningCarKitchen_World1_Kitchen2 = 110311, // p1 is the world, p2 the kitchen
    OpenSeasonKitchen_World1_Kitchen2 = 110315,
    OpenEndlessChallengeKitchen_World1_Kitchen2 = 110316,
    RemoteStorageKey = 118901,
    S_Coin = 119001, // per world
    S_Star = 119002,
    S_Diamond = 119003,
    S_Energy = 119004,
    S_Banknote = 119005,
    S_CurrentMainKitchen = 119010,
    S_CurrentMainLevel = 119011,
    S_KitchenRecommendIndex = 119012,
    S_KitchenUpgradeUnlockState = 119013,
    S_KitchenUpgradeTimestamp = 119014,
    S_KitchenUpgradeState = 119015,
    S_KitchenUpgradeDoneCache_DroneShow = 119016,
    S_CurrentLanguage = 119020,
    S_MistapMode = 119021, // the discard gesture: 0 double tap, 1 triple tap
    S_PropState = 119100,  // this and the following have one row per item
    PropList = 119101,
    S_PropCount = 119102,
    PropPrice = 119103,
    PropUnlockLevel = 119104,
    PropTimedParams = 119105,
    PropUnlimitedParams = 119106,
    PropUnlimitedTimestamp = 119107,
    UltraCookerDuration = 119111,
    DoubleProfitDuration = 119112,
    InstantCookDuration = 119113,
    AutoServingDuration = 119114,
    UnlimitedEnergyState = 119120,
    UnlimitedEnergyExpireTimestamp = 119121,
    UnlimitedEnergyRefreshTime = 119123)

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

NAMED_ENUM(Enum_CD0_GEnum_flags,
    LevelSelectButtonState = 1001,
    GoldenTicketScoreLevel = 2001,
    GoldenTicketChristmasScoreLevel = 2011)
