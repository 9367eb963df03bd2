/*
 * Follows the cooking show through its ladder of levels, its changing kitchens, the daily gifts
 * and the weekly ranking. The three run on clocks of their own: gifts change at midnight, the
 * ranking on Monday, and the show ends on its last day. The tests move the clock across these
 * borders with At and switch hasNetworkTime, because an end may be settled by the server's time
 * alone. Progress is kept in the managers and the player's save, so the order of the steps within
 * a test matters.
 */
#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "events/ladders/star_chef/EndlessChallengeRankingManager.h"
#include "events/ladders/star_chef/run/ZQ_FightManager_EndlessChallenge.h"
#include "level/engine/run/ZQ_FightLevelParams.h"
#include "level/engine/tables/ZQ_FightConfig.h"
#include "map/progress/MapDataManager.h"
#include "player/stores/UserStore.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
// A player who has completed the only world, on Wednesday 7 January 2026. The show has two kitchens.
class StarChefTest : public ScheduleFixture
{
protected:
    StarChefTest()
    {
        // The clock is set before the tables are loaded and anything is begun, as the days in the
        // tests are counted from this Wednesday.
        At("2026-01-07 10:00");
        Load("MapWorldConfig", R"({"world_id":1})");
        Load("PopupDataConfig", R"({"id":1400028,"resourceName":"EndlessChallenge","count_down":744,"autoTime":true,
            "DisplayRefreshType":1003,"expireDate":"20260228"})");
        Load("CDRankC", R"({"id":1,"pt":0,"pv":0}, {"id":1,"pt":100,"pv":100})");
        Load("CDRank", R"({"id":7001,"c":10,"p1":1,"h":168,"ct":1,"t1":"1-9-50-50"})");
        Load("RankingRewardConfig", R"({"id":1,"rankID":7001,"rankName":"EndlessChallenge","rankScope":"1_3",
            "RewardType":1001,"diamond_string":"40"})");
        // Rows 2 and 3 name world 1 with kitchens 2 and 4, between which the show can change.
        Load("CD0_GConfig", R"({"id":1,"k":119003,"p1":"30"}, {"id":2,"k":110316,"p1":"1","p2":"2"},
            {"id":3,"k":110316,"p1":"1","p2":"4"})");
        // The helper answers from a cache of its own, which has to be filled from the rows just
        // loaded.
        CD0_GConfig_Helper::Instance().CacheGConfig(AddressableAssetManager::Instance().GetAssets<CD0_GConfig>());
        Load("AvatarConfig", R"({"id":8010,"Type":1001}, {"id":9010,"Type":1002})");
        MapDataManager::Instance().GetWorldCfg(1)->IncreaseCurrentKeyCount(120);
    }
    static bool Open(std::size_t gift) { return TheShow().Claim(TheShow().GetRewardConfigs()[gift]).has_value(); }
    static bool IsAvailable() { return TheShow().IsActAvailable(/*checkRemoteResource=*/true); }
};

// A level table whose number of guests tells where a row came from: 8 is the diner, 12 the sushi
// bar. It has levels 4 and 5 alone, so asking for level 9 finds nothing.
struct Kitchen : ZQ_FightConfig
{
    explicit Kitchen(int guests)
    {
        for (const int level : {4, 5}) m_CF2_1_Level.data.push_back({.lv = level, .m1 = guests});
    }
};
} // namespace

TEST_F(StarChefTest, TenLevelsCompleteTheLadder)
{
    for (int won = 1; won <= 25; won++)
    {
        // Cleared on each turn, so that the flag checked below can only come from this win.
        TheShow().SetNeedReloadAnimation(false);
        TheShow().IncreaseCurrentPassLevelCount(1);
        // The ninth win leads to level 10, and the tenth back to level 1.
        EXPECT_EQ(TheShowLevel().GetUserLevel(), won % 10 + 1);
        EXPECT_EQ(TheShow().NeedReloadAnimation(), won == 10 || won == 20) << won;
    }
}

TEST_F(StarChefTest, ALevelKeepsItsRowUntilTheKitchenChanges)
{
    ZQ_FightManager_EndlessChallenge& show = TheShowLevel();
    const Kitchen diner(8), sushi(12);
    EXPECT_EQ(std::pair(show.FightWorld(), show.FightKitchen()), std::pair(1, 2));
    EXPECT_EQ(show.GetLevelConfig(diner, 4)->m1, 8);
    EXPECT_EQ(show.GetLevelConfig(diner, 9), nullptr);
    // The order matters, as ChangeKitchen(1, 4) has to find the show in kitchen 2. With two
    // kitchens, each step goes to the other one: from 2 to 4, to 2, to 4 and back to 2.
    const std::function<void()> changes[] = {[&] { show.ChangeRandomKitchen(); }, [&] { show.ChangeNextKitchen(); },
                                             [&] { EXPECT_TRUE(show.ChangeKitchen(1, 4)); },
                                             [&] { show.StartAct(true); }};
    for (const auto& change : changes)
    {
        const Kitchen& before = show.FightKitchen() == 2 ? diner : sushi;
        // Asking for the row makes the manager keep it. If the change didn't drop it, the table of
        // the new kitchen would still give the old number of guests.
        const int guests = show.GetLevelConfig(before, 4)->m1;
        change();
        EXPECT_NE(show.GetLevelConfig(show.FightKitchen() == 2 ? diner : sushi, 4)->m1, guests);
    }
    const int kitchen = show.FightKitchen();
    // An unknown kitchen is refused and reported as a single fault, and the show stays where it
    // was.
    EXPECT_FALSE(show.ChangeKitchen(7, 7));
    EXPECT_EQ(show.FightKitchen(), kitchen);
    EXPECT_EQ(Faults().size(), 1u);
}

TEST_F(StarChefTest, AnotherSaveBringsItsOwnKitchenAndLevel)
{
    const Kitchen diner(8), sushi(12);
    EXPECT_EQ(TheShowLevel().GetLevelConfig(diner, 4)->m1, 8);
    // The manager still remembers the old kitchen and its row; onSaveReplaced has to make it
    // forget both, or the new save would go on with them.
    UserStore().WriteInt("KEY_ENDLESS_FK", 4);
    PlayerHooks::onSaveReplaced();
    EXPECT_EQ(TheShowLevel().FightKitchen(), 4);
    EXPECT_EQ(TheShowLevel().GetLevelConfig(sushi, 4)->m1, 12);
}

TEST_F(StarChefTest, EachGiftOpensOnceADay)
{
    TheShow().IncreaseCurrentPassLevelCount(19);
    EXPECT_TRUE(Open(0));
    EXPECT_FALSE(Open(0));
    EXPECT_FALSE(Open(1)) << "it takes 20 levels";
    // The first gift brings 2 diamonds, and the refused ones nothing.
    EXPECT_EQ(OwnedDiamonds(), 32);

    At("2026-01-08 00:01");
    TheShow().IncreaseCurrentPassLevelCount(1); // begun yesterday
    // The level counts for the day on which it is won: the new day starts with 1, while the total
    // goes on from 19 to 20.
    EXPECT_EQ(TheShow().GetCurrentDailyPassLevelCount(), 1);
    EXPECT_EQ(TheShow().GetCurrentPassLevelCount(), 20);
    TheShow().IncreaseCurrentPassLevelCount(9);
    EXPECT_TRUE(Open(0));
    EXPECT_NEAR(static_cast<double>(TheShow().GetDailyLeftCountDownTime()), 86400 - 60, 1);
    // This makes 20 levels in one day, enough for the second gift, which stays unopened.
    TheShow().IncreaseCurrentPassLevelCount(10);

    At("2026-01-09 09:00");
    TheShow().CheckNewDay();
    EXPECT_EQ(LateRewards::Take().value().Reward().diamond, 3) << "nobody has opened the second one";
    // From 32, the first gift of the second day adds 2 and the late one 3.
    EXPECT_EQ(OwnedDiamonds(), 37);

    // Waiting for the clock to pass the stored day would block the gifts for two months, so a day
    // that lies ahead counts as another day.
    At("2025-11-01");
    TheShow().CheckNewDay();
    EXPECT_EQ(TheShow().GetCurrentDailyPassLevelCount(), 0) << "the stored day is two months ahead";
}

TEST_F(StarChefTest, ItEndsByTheServersTimeOnly)
{
    TheShow().IncreaseCurrentPassLevelCount(3);
    // On each of these days the show goes on, and Settle must leave its progress alone.
    for (const char* day : {"2026-01-31 23:59:59", "2026-02-01", "2026-01-01"}) // a clock may also be set back
    {
        At(day);
        EXPECT_TRUE(IsAvailable()) << day;
        TheShow().Settle();
    }
    // The day after the expireDate of the show's row.
    At("2026-03-01 09:00");
    hasNetworkTime = false;
    EXPECT_FALSE(IsAvailable());
    TheShow().Settle();
    EXPECT_EQ(TheShow().GetCurrentPassLevelCount(), 3);
    TheShow().SetFinishedPopupDisplayed(true);
    hasNetworkTime = true;
    EXPECT_FALSE(IsAvailable());
    // Asking whether the show is available changes nothing; clearing the levels is left to Settle.
    EXPECT_EQ(TheShow().GetCurrentPassLevelCount(), 3) << "nobody has settled it yet";
    TheShow().Settle();
    EXPECT_EQ(TheShow().GetCurrentPassLevelCount(), 0);
    EXPECT_TRUE(Row("EndlessChallenge").IsActivityFinished());
    EXPECT_TRUE(TheShow().IsFinishedPopupDisplayed());

    At("2026-02-20");
    // Takes back the mark of the end, so that the show can run again.
    Row("EndlessChallenge").ResetActivityFinishStatus();
    EXPECT_TRUE(IsAvailable());
    TheShow().Settle();
    EXPECT_FALSE(TheShow().IsFinishedPopupDisplayed()) << "the next show's end is told, too";
}

TEST_F(StarChefTest, AJourneyBackToSundayKeepsTheWeekThatBeganOnMonday)
{
    At("2026-01-12 01:00");
    TheShowRanking().StartLocalRank();
    TheShowRanking().IncreaseUserBadge(8);
    At("2026-01-11 22:00");
    // The Sunday belongs to the week before, but a clock that goes back must not end the week that
    // was begun.
    EXPECT_FALSE(TheShowRanking().NeedProcessLastCycleRewards());
    At("2026-01-12 04:00");
    EXPECT_EQ(TheShowRanking().GetUserBadge(), 8);
}

TEST_F(StarChefTest, AWeekIsPaidFromAHundredBadges)
{
    const struct
    {
        int badges;
        bool hasNetwork, isPaid;
    } cases[] = {{99, true, false}, {100, true, true}, {100, false, false}};
    EndlessChallengeRankingManager& ranking = TheShowRanking();
    for (const auto& [badges, hasNetwork, isPaid] : cases)
    {
        hasNetworkTime = true;
        At("2026-01-07 10:00");
        // Starting has to clear the badges of the case before, or the third would reach 200.
        ranking.StartLocalRank();
        // From Wednesday at ten, 14 hours are left of the day, and four whole days follow until
        // Monday.
        EXPECT_EQ(ranking.GetRankingLeftCountDownTime(), (4 * 24 + 14) * 3600) << "it began on Monday";
        ranking.IncreaseUserBadge(badges);
        EXPECT_FALSE(ranking.NeedProcessLastCycleRewards());
        At("2026-01-12 00:00:01");
        hasNetworkTime = hasNetwork;
        EXPECT_EQ(ranking.NeedProcessLastCycleRewards(), isPaid) << badges;
        // With 99 badges the old week is dropped unpaid. Without the server's time even the 99 or
        // 100 would have to be kept, as the week can't be closed yet.
        EXPECT_EQ(ranking.GetUserBadge(), isPaid || !hasNetwork ? badges : 0) << "else the next week has begun";
    }
    hasNetworkTime = true;
    // The third case left its 100 badges waiting, and they are paid now that the server's time is
    // back.
    EXPECT_EQ(ranking.Settle()->Reward().diamond, 40);
    EXPECT_FALSE(ranking.IsRankingOpened());
    EXPECT_EQ(OwnedDiamonds(), 70);
}

TEST_F(StarChefTest, TheWeekLastsUntilMidnightToTheFractionOfASecond)
{
    At("2026-01-11 23:59:59");
    TheShowRanking().StartLocalRank();
    TheShowRanking().IncreaseUserBadge(100);
    for (const int tenths : {2, 5, 9, 10})
    {
        Clock::SetLocalTime(Time("2026-01-11 23:59:59") + std::chrono::milliseconds(100 * tenths));
        // The rest is rounded up, so 0.1 seconds still show as 1. The countdown reaches 0 at the
        // very moment the reward is due, and neither runs ahead of the other.
        EXPECT_EQ(TheShowRanking().GetRankingLeftCountDownTime(), tenths < 10 ? 1 : 0) << tenths;
        EXPECT_EQ(TheShowRanking().NeedProcessLastCycleRewards(), tenths == 10) << tenths;
    }
}

TEST_F(StarChefTest, BadgesOfALevelThatMidnightInterruptsCountForTheNewWeekUnlessTheOldOneWaits)
{
    const LevelHooks::Collection& badges = *LevelHooks::FindCollection(ZQ_FightActType::StarChefShow);
    // 99 badges bring no reward, so the old week makes room and the 4 open the new one. 100 are
    // still to be paid, and adding to them would change a finished week, so the 4 are refused. In
    // the last case Monday hasn't come, and they are added to their own week.
    struct
    {
        const char *begun, *won;
        int before, after;
    } const cases[] = {{"2026-01-11 23:59", "2026-01-12 00:02", 99, 4},
                       {"2026-01-11 23:59", "2026-01-12 00:02", 100, 100},
                       {"2026-02-28 23:59", "2026-03-01 00:02", 100, 104}}; // only the show has ended
    for (const auto& [begun, won, before, after] : cases)
    {
        At(begun);
        TheShowRanking().StartLocalRank();
        TheShowRanking().IncreaseUserBadge(before);
        At(won);
        // The result tells whether the badges were counted, which here is the same as whether the
        // number has changed.
        EXPECT_EQ(badges.credit(4), after != before) << before;
        EXPECT_EQ(TheShowRanking().GetUserBadge(), after);
    }
}

TEST_F(StarChefTest, AShowThatStopsWithinItsWeekPaysTheRankOfThatMomentOnce)
{
    EndlessChallengeRankingManager& ranking = TheShowRanking();
    // When the show itself ends, 60 badges are enough, though a whole week asks for 100. With
    // none, there is still something to settle, but nothing to pay.
    for (const auto& [badges, diamonds] : {std::pair(0, 0), {60, 40}})
    {
        At("2026-02-28 23:00");
        ranking.StartLocalRank();
        ranking.IncreaseUserBadge(badges);
        EXPECT_FALSE(ranking.NeedProcessLastCycleRewards());
        At("2026-03-01 09:00"); // a Sunday
        hasNetworkTime = false;
        EXPECT_FALSE(ranking.NeedProcessLastCycleRewards()) << "by the phone's clock alone";
        hasNetworkTime = true;
        EXPECT_TRUE(ranking.NeedProcessLastCycleRewards()) << badges;
        const auto paid = ranking.Settle();
        EXPECT_EQ(paid ? paid->Reward().diamond : 0, diamonds);
        // Settling closes the ranking also when it paid nothing, or it would be due again and
        // again.
        EXPECT_FALSE(ranking.NeedProcessLastCycleRewards());
    }
}

TEST_F(StarChefTest, ARankThatCantBeWasNeverSeen)
{
    TheShowRanking().StartLocalRank();
    for (const int damaged : {-4, 900})
    {
        // Neither number is a place in the list, so the last rank falls back to the current one,
        // and the rows show no change of place.
        TheShowRanking().UpdateLastUserRank(damaged);
        const auto rows = TheShowRanking().RowsAsLastSeen();
        const int rank = TheShowRanking().GetCurrentUserRanking();
        EXPECT_EQ(TheShowRanking().GetLastUserRank(), rank);
        // Ranks count from 1 and rows from 0. at() would throw if a damaged rank got through to
        // here.
        EXPECT_TRUE(rows.at(static_cast<std::size_t>(rank - 1)).IsPlayer);
    }
}
