#pragma once

#include "engine/tables/NamedEnum.h"

// What a daily task counts. Levels and the stores report these through PlayerHooks::countForTask.
NAMED_ENUM(Enum_DailyTaskConfig_TaskType, LevelsCompleted = 101, FirstTryWins = 102, CustomersServed = 103,
           DishesMade = 104, LikesEarned = 105, KeysEarned = 106, RewardedAdsWatched = 107, UltraCookerUses = 108,
           AutoServingUses = 109, InstantCookUses = 110, CandyUses = 111, CoinsEarned = 112, CoinsSpent = 113,
           DiamondsEarned = 114, DiamondsSpent = 115, CombosDone = 116, FiveCombos = 117, KitchenUpgrades = 118,
           StageReward = 999)
