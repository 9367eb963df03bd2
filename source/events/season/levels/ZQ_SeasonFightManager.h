#pragma once

#include "framework/core/ZQSingleton.h"
#include "level/engine/tables/CF2_1.h"

#include <optional>

class ZQ_FightConfig;

// Chooses the next level of the season: the kitchen, and the row of that kitchen's table. First come the normal levels, in
// their order. After the last one, each level is drawn from the rows behind them.
class ZQ_SeasonFightManager final : public ZQSingleton<ZQ_SeasonFightManager>
{
public:
    static constexpr int FightWorld = 902;

    int FightKitchen(); // of the season in use

    int GetUserLevel() const; // the next level's number; those without an end count anew
    int GetUserMaxLevel() const;

    // The next level as it will be played. A normal one stays the same until it was played, an endless one is drawn anew at
    // each call. None without a row for it.
    struct Next
    {
        int number = 1;
        CF2_1 row;
    };
    std::optional<Next> ChooseNext(const ZQ_FightConfig& fc);

    // ---- the steps of the choice

    void SetUserLevel(int lv); // wants that row
    void ResetLevelConfig();   // forgets the choice: the level was played
    const std::optional<CF2_1>& GetLevelConfig(const ZQ_FightConfig& fc);
    void CheckLevelConfig(const ZQ_FightConfig& fc, bool endless);
    void RandomLevelConfig(const ZQ_FightConfig& fc);

    // asleep
    int GetConfigLevel() const { return lvConfig ? lvConfig->lv : 1; }
    int FightKitchenDebug() const { return _FightKitchen; }
    // For debugging, until the game ends: keeps this one, or the last if it isn't open.
    void SetUserKitchen(int kitchen);

private:
    void Choose(const CF2_1& row);

    bool _FightKitchen_GMDebug = false;
    int _FightKitchen = 1;
    int CurrentLv = 0; // the row that is wanted; 0: none
    std::optional<CF2_1> lvConfig;
};

inline ZQ_SeasonFightManager& TheSeasonLevels() { return ZQ_SeasonFightManager::Instance(); }
