#pragma once

#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "level/engine/run/ZQ_DynamicDifficultyData.h"
#include "level/engine/run/ZQ_FightActData.h"
#include "level/engine/run/ZQ_RewardType.h"
#include "level/engine/tables/LevelType.h"

#include <optional>

// What kind of run a level is, and what it is worth to the live events. Whoever chooses a level sets the first two fields;
// the controller fills in the rest at the start, and keeps the record until the next one (TheLevel().LevelParams()).
struct ZQ_FightLevelParams
{
    LevelType type = LevelType::Main;
    bool isFlagLevel = false;                   // a flag level of its world, or an event's level that counts as one
    bool isBlueLevel = false;                   // it was the next one to be won, or is of the star-chef show
    std::vector<ZQ_FightActData> m_ActDataList; // the events that collect in this run, with their counts at 0
    // None unless this is a main level of the player's latest kitchen.
    std::optional<ZQ_DynamicDifficultyData> DynamicDifficultyConfig;
    bool NeedAddStarSeasonActivity = false, NeedAddPlacementScore = false; // what a win adds to the season
    bool FlagScoreMore = false; // the score-doubling prop was running at the start: a win's event rewards are doubled

    void Clear(); // keeps the type, and what CheckAct sets
    void CheckAct();
    Task<> CheckFDDD(int worldId, int kitchenId, int level, int star, LevelType lt);
    void SetDynamicDifficulty(std::optional<ZQ_DynamicDifficultyData> data) { DynamicDifficultyConfig = data; }

    static int ScoreDoubleSecondsLeft(); // whole seconds of the score-doubling prop; 0 when it isn't running
};

namespace LevelHooks
{
// An event that collects something in flag levels: its counter on the top bar, and what a win makes of the count.
struct Collection
{
    ZQ_FightActType actType{};
    ZQEnum_ActCollectType countType{};
    std::function<bool()> isAvailable;
    bool canDouble = false;   // the score-doubling prop doubles it
    const char* counter = ""; // its template uses act_counter.prefab
    const char* icon = "";    // in the win popup, and in the warning before a quit
    ZQ_RewardType rewardType{};
    // Called with the win, and again for what a late dish has added. The count is doubled already, where that applies. False:
    // the win shows none.
    std::function<bool(int count)> credit;
};
inline PlugList<Collection> collections{"StarChefShow", "CookingCompetition", "CandyFactory"};
const Collection* FindCollection(ZQ_FightActType type);

// A run is about to be built, also a retry. The season sets its two flags here.
inline Hook<void(ZQ_FightLevelParams&)> prepareRun;
} // namespace LevelHooks
