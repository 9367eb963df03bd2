#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"
#include "level/engine/run/ZQ_DynamicDifficultyData.h"

#include <optional>

class ZQKVDataBase;

// Adapts the main levels of the player's latest kitchen to how the player is doing there. Streaks of losses lower a score,
// streaks of wins raise it, and the bands of CF0_8 turn it into an adjustment.
class ZQ_DynamicDifficulty final : public ZQSingleton<ZQ_DynamicDifficulty>
{
public:
    bool Enable = true;

    // Before a run: reads the stored score, which starts over in a new kitchen and decays after days away.
    Task<> Init();
    // None outside the latest kitchen.
    std::optional<ZQ_DynamicDifficultyData> GetDDDData(int worldId, int kitchenId, int level, int star);

    // After a run, with its adjustment.
    void AddWinCount(const ZQ_DynamicDifficultyData& run);
    void AddLoseCount();

    int WinCount() const { return _WinCount; } // the streak; negative for losses
    int Score() const { return _Score; }
    void AddScore(int score); // within the bounds of the latest level
    void Save() const;
    static void SaveTime(ZQKVDataBase& db); // marks the player as active now; the cloud save does so in its copy

private:
    const CF0_8* LatestBands() const;
    void StartOver(int score);
    void Decay(std::int64_t idleMinutes);
    bool Restore(const ZQ_DynamicDifficultyData& run);

    int _WorldId = 0, _KitchenId = 0, _Level = 0; // the latest level
    int _WinCount = 0, _Score = 0;
    DifficultyRestore _DDFlag{};
};
