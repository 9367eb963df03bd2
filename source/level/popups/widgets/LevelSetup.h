#pragma once

#include "level/engine/run/ZQ_FightManager.h"

// The level that a popup is about: one that is on offer, or the one that runs.
struct LevelSetup
{
    ZQ_FightManager::Level place;
    CF2_1 row;
    ZQ_FightLevelParams params;

    static LevelSetup OfRun(); // the row is empty while no level runs

    LevelType Type() const { return params.type; }
    bool IsHard() const { return row.lt == Enum_CF2_1_lt::MainHard; }
};
