/*
 * Connects the seasons to the reward rows by giving each season's name a score and a target to
 * compare, and resets the race along with the season's data.
 */
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"

// Milestones are further apart in a season of many levels.
static int TargetOf(const RankingRewardConfig& row)
{
    // A season of 40 normal levels still uses target; from 41 on it is target_1.
    constexpr int ManyLevels = 41;
    return TheSeason().GetTotalNormalLevel() < ManyLevels ? row.target : row.target_1;
}

PLUG_IN(SeasonRanking)
{
    for (const SeasonInfo& season : Seasons::All)
        RankingRewardConfig::races.Add(season.name,
                                       {.score = [] { return TheSeasonRace().GetUserScore(); }, .target = TargetOf});
    SeasonActivityDataManager::onReset.Add("Ranking", [] { TheSeasonRace().ResetData(); });
}
