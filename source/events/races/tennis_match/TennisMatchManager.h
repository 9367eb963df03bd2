#pragma once

#include "events/races/ranking/RaceManager.h"
#include "framework/core/SingleTon.h"

// The race for tennis points. Each blue level won in a row is worth more: 1, 5, 10, 20, and then 100 points. The player presses
// start, and the first win opens the board.
class TennisMatchManager final : public RaceManager, public SingleTon<TennisMatchManager>
{
public:
    static constexpr int TennisMatchRankId = 6001;
    static constexpr const char* RowName = "TennisMatch";

    TennisMatchManager();

    bool IsUserStartTennisMatch() const { return Store().ReadBool(Key("STARTED")); }
    void SetUserStartTennisMatch(bool isStarted) { Store().WriteBool(Key("STARTED"), isStarted); }
    bool TennisMatchOpened() const { return IsOpened(); }
    void SetTennisMatchOpened(bool isOpened) { SetOpened(isOpened); }
    bool IsRunning() const { return IsActAvailable() && IsUserStartTennisMatch(); }

    void IncreaseUserScore(int score); // 0: what the streak is worth

    // What the next win is worth, and as which it was last shown.
    int GetUserLevel() const { return ReadInt("LEVEL", 1); }
    void IncreaseUserLevel();
    void ResetUserLevel() { Store().WriteInt(Key("LEVEL"), 1); }
    int GetLastMainPageUserLevel() const { return ReadInt("LAST_LEVEL_MAIN", 1); }
    void UpdateLastMainPageUserLevel(int level) { Store().WriteInt(Key("LAST_LEVEL_MAIN"), level); }
    int GetLastFloatUserLevel() const { return ReadInt("LAST_LEVEL_FLOAT", 1); }
    void UpdateLastFloatUserLevel(int level) { Store().WriteInt(Key("LAST_LEVEL_FLOAT"), level); }

    // The gift for the first raise of a match.
    bool TennisMatchRewardObtained() const { return Store().ReadBool(Key("REWARD_OBTAINED")); }
    void SetTennisMatchRewardObtained(bool isObtained) { Store().WriteBool(Key("REWARD_OBTAINED"), isObtained); }

    int GetActivityCollectCount() const override { return ReadInt("COLLECT_COUNT"); }
    void SetActivityCollectCount(int count) override { Store().WriteInt(Key("COLLECT_COUNT"), count); }
    void ResetData() override;
};

inline TennisMatchManager& TheMatch() { return TennisMatchManager::Instance(); }
