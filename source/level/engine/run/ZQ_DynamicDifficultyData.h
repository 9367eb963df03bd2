#pragma once

#include "level/engine/tables/CF0_8.h"

enum class DifficultyBand { None = 0, Easier = 1, MuchEasier = 2, Harder = 3 };

// The last one-time restore of the score that the player has had.
enum class DifficultyRestore { None = 0, OfEasier = 11, OfMuchEasier = 21 };

// How one run is adjusted to the player's score. The easier bands add the seconds and coins; the harder one takes them away.
struct ZQ_DynamicDifficultyData : CF0_8::Help
{
    DifficultyRestore Flag{};
    int WinCount = 0, Score = 0; // at the start of the run
    DifficultyBand DiffType{};
    int ScoreRestore = 0;                // a win adds this once
    bool ScoreRestoreTargetFlag = false; // a win sets the score to the target instead
    int ScoreRestoreTarget = 0;
    int PatienceLimit = 0, CookTimeLimit = 0; // the least seconds of patience, and until food burns

    bool IsEasier() const { return DiffType == DifficultyBand::Easier || DiffType == DifficultyBand::MuchEasier; }
};
