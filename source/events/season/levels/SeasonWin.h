#pragma once

#include "level/engine/run/ZQ_FightDataManager.h"

// What a won season level brings.
struct SeasonWin
{
    static constexpr int PlacementScore = 10;

    bool hasStar = false;           // or a point of the season's score
    bool hasPlacementScore = false; // for the wheel
    int points = 0;                 // in the season's race
    int multiple = 0;               // of these points, in a season with a win streak; 0 in others

    // Books the running level's win, in one step.
    static SeasonWin Book();
    // Adds what the run has earned since: a dish may land after the level has been won.
    void BookLateEarnings(const ZQ_FightDataManager& run);

    static int PointsOf(const ZQ_FightDataManager& run); // so far, outside a win streak
};
