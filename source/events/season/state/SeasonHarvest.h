#pragma once

#include "framework/core/SingleTon.h"
#include "framework/events/GameEvents.h"
#include "framework/time/ZQTimeSystem.h"

// The season's own currency, the placement score, which pays for the wheel. A crop on the map brings some of it each hour; a single
// one waits, however long the player is away.
class SeasonHarvest final : public SingleTon<SeasonHarvest>
{
public:
    static constexpr int PlacementScorePerUnit = 5, PlacementCycleSeconds = 3600;
    static constexpr int PlacementRipe = 3; // the highest level
    static constexpr int PlacementLevel0MaxSeconds = 3570, PlacementLevel1MaxSeconds = 1800;

    void InitPlacementBaseTimestamp(); // the first hour begins, unless it has
    bool HasPendingPlacement();
    int GetSecondsUntilNextPlacement();
    static int GetPlacementLevelFromSeconds(std::int64_t seconds); // how far the crop has grown: 0 to 2
    int GetCurrentPlacementLevel();
    void MarkPlacementPending();
    bool CollectPlacement(); // false: nothing is pending

    void StartPlacementTimer();
    void StopPlacementTimer() { m_timer.Close(); }
    static constexpr GameEvent<int> OnPlacementTick{"SeasonPlacementTick"}; // seconds left
    static constexpr GameEvent<> OnPlacementReady{"SeasonPlacementReady"};

    int GetCurrentPlacementScore() const;
    void IncreaseCurrentPlacementScore(int score); // a negative one spends; it doesn't fall below 0
    void ClearPlacementScore();
    static constexpr GameEvent<> OnPlacementScoreChanged{"SeasonPlacementScoreChanged"};
    // A run of a season level has taken the score that its win brings. After a loss the next run brings none.
    bool IsPlacementScoreConsumed() const;
    void SetPlacementScoreConsumed();
    void ClearPlacementScoreConsumedStatus();
    void ResetAllPlacementData();

private:
    Countdown m_timer;
};

inline SeasonHarvest& TheHarvest() { return SeasonHarvest::Instance(); }
