/*
 * Turns a won level into the season's rewards and books them in the race, the harvest and the
 * season's data. Book runs once per win and returns what was booked, which the win popup then
 * shows. BookLateEarnings may follow with the same object: it compares the run's points with those
 * booked before and adds the difference.
 */
#include "events/season/levels/SeasonWin.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "events/season/levels/ZQ_SeasonFightManager.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "level/engine/run/ZQ_FightManager.h"

SeasonWin SeasonWin::Book()
{
    const ZQ_FightLevelParams& params = TheLevel().LevelParams();
    SeasonWin win{.hasStar = params.NeedAddStarSeasonActivity, .hasPlacementScore = params.NeedAddPlacementScore};
    TheSeason().IncreaseCurrentUserStar(1);
    if (win.hasPlacementScore) TheHarvest().IncreaseCurrentPlacementScore(PlacementScore);
    TheHarvest().ClearPlacementScoreConsumedStatus();

    SeasonRankingManager& race = TheSeasonRace();
    if (race.IsWinstreakMode())
    {
        win.points = 1;
        // Read before it is raised below: this win counts with the old multiple, the next one with
        // the new. With a multiple of 3 the score grows by 3, while points stays 1.
        win.multiple = race.GetUserMultipleLevel();
        race.IncreaseUserScore(win.multiple);
        race.IncreaseUserMultipleLevel();
    }
    else if (const ZQ_FightDataManager* run = TheLevel().FightData())
        win.BookLateEarnings(*run);
    TheSeasonLevels().ResetLevelConfig();
    return win;
}

void SeasonWin::BookLateEarnings(const ZQ_FightDataManager& run)
{
    // In a streak a win has a fixed worth, so later dishes add nothing.
    if (multiple > 0) return;
    // If 120 points are booked and a late dish brings the run to 130, points becomes 130 and the
    // race gets the missing 10. In the call from Book, points is still 0, so the whole sum is
    // booked.
    const int before = std::exchange(points, PointsOf(run));
    if (points > before) TheSeasonRace().IncreaseUserScore(points - before);
}

int SeasonWin::PointsOf(const ZQ_FightDataManager& run)
{
    constexpr int PerServing = 10;
    const ZQ_FightDataManager::Progress& progress = run.GetProgress();
    if (run.LevelCfg().t != Enum_CF2_1_t::EarnCoins) return PerServing * progress.Reached;
    // A negative combo counts as 0 and can't eat into the basic coins. With 80 basic coins and a
    // combo of 12 this gives 92, or 184 with doubled profit. Other goals give 10 for each one
    // reached, without doubling.
    const int coins = progress.BasicCoin + std::max(0, progress.CoinCombo);
    return run.IsUsingItem(ZQ_FightDataManager::Item::DoubleProfit) ? 2 * coins : coins;
}
