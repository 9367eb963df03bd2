/*
 * Sets up the race for dishes and lets the player join it; the opened flag keeps a second Join
 * from starting the board again.
 */
#include "events/races/cooking_competition/CookingCompetitionManager.h"

CookingCompetitionManager::CookingCompetitionManager()
    : RaceManager({.board = CookingCompetitionRankId,
                   .row = RowName,
                   .keys = "KEY_COOKING_COMPETITION_",
                   .soundKey = "GIFTBOX_SOUND_PLAYED_PREFIX"})
{
}

void CookingCompetitionManager::Join()
{
    if (CookingCompetitionOpened()) return;
    SetCookingCompetitionOpened(true);
    StartLocalRank();
}
