/*
 * Scores the wins of a match: a win adds the current level's points and then raises the level, and
 * the first one opens the board beforehand.
 */
#include "events/races/tennis_match/TennisMatchManager.h"

#include "popups/schedule/PopupDataConfig.h"

TennisMatchManager::TennisMatchManager()
    : RaceManager({.board = TennisMatchRankId, .row = RowName, .keys = "KEY_TENNIS_", .soundKey = "SOUND_PLAYED"})
{
}

void TennisMatchManager::IncreaseUserScore(int score)
{
    if (!TennisMatchOpened())
    {
        if (Row()) Row()->ClearDailyDisplayCount();
        SetTennisMatchOpened(true);
        StartLocalRank();
    }
    // At level 5 the win adds 5 points and the level becomes 10. At level 0 nothing is added or
    // raised.
    if (score == 0) score = GetUserLevel();
    AddScore(score);
    if (score > 0) IncreaseUserLevel();
}

// A value that isn't one of them is worth nothing until the streak breaks.
void TennisMatchManager::IncreaseUserLevel()
{
    constexpr int Levels[] = {1, 5, 10, 20, 100, 100}; // the highest one follows itself
    // The search stops at the first 100, so there is a next entry for each level found.
    const auto* level = std::ranges::find(Levels, GetUserLevel());
    Store().WriteInt(Key("LEVEL"), level == std::end(Levels) ? 0 : *std::next(level));
}

void TennisMatchManager::ResetData()
{
    RaceManager::ResetData();
    // With its key gone, a level reads as 1 again.
    for (const char* name : {"STARTED", "REWARD_OBTAINED", "LEVEL", "LAST_LEVEL_MAIN", "LAST_LEVEL_FLOAT"})
        Store().Delete(Key(name));
    if (Row()) Row()->ClearDailyDisplayCount();
}
