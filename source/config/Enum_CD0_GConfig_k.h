#pragma once

#include "engine/tables/NamedEnum.h"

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
