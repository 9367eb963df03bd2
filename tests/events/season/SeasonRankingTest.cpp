/*
 * Runs the season's ranking board against fixed config rows and a clock that the tests set. A test
 * joins a season through the fixture and then works on one shared SeasonRankingManager, so scores,
 * claims and marks carry over from step to step. The Fair runs in January on board 5003 with plain
 * scores, the Market in February on board 5001 with win streaks. Sums of diamonds include the 30
 * that the player owns at the start.
 */
#include "events/season/levels/SeasonWin.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "player/rewards/RewardReceipt.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
constexpr const char *Fair = "Season_VelkoFair", *Market = "Season_Shwarma";

class SeasonRankingTest : public ScheduleFixture
{
protected:
    SeasonRankingTest()
    {
        Load("PopupDataConfig", R"(
            {"id":1,"resourceName":"Season_VelkoFair","availableDate":"20260101","expireDate":"20260131"},
            {"id":2,"resourceName":"Season_Shwarma","availableDate":"20260201","expireDate":"20260228"},
            {"id":3,"resourceName":"Season_Songkran"},
            {"id":4,"resourceName":"Season_VelkoFairDoublePack","availableDate":"20260101","expireDate":"20260131"})");
        Load("SeasonActivityRewardConfig", R"(
            {"id":1,"index":1,"score":41,"activityName":"Season_VelkoFair"},
            {"id":2,"index":1,"score":30,"activityName":"Season_Shwarma"})");
        Load("DecorationConfig", "");
        Load("CDRN", R"({"id":1,"n":"Ann"},{"id":2,"n":"Bob"},{"id":3,"n":"Cy"})");
        Load("CDRankC",
             R"({"id":1,"pt":0,"pv":0},{"id":1,"pt":40,"pv":40},{"id":1,"pt":60,"pv":60},{"id":1,"pt":100,"pv":100})");
        Load(
            "CDRank",
            R"({"id":5001,"c":3,"p1":1,"h":1,"t1":"1-2-100-100","ct":1},{"id":5003,"c":3,"p1":1,"h":1,"t1":"1-2-100-100","ct":1})");
        // Rows with a rankScope pay for the final place, rows with a target are milestones of the
        // score. Row 31 names the Fair with board 3001, which CDRank doesn't hold; the Fair is
        // still expected on 5003 and without win streaks.
        Load("RankingRewardConfig", R"(
            {"id":11,"rankID":5003,"rankName":"Season_VelkoFair","rankScope":"1","RewardType":1001,"diamond_string":"50"},
            {"id":12,"rankID":5003,"rankName":"Season_VelkoFair","rankScope":"2_3","RewardType":1001,"diamond_string":"20"},
            {"id":21,"rankID":5001,"rankName":"Season_Shwarma","rankScope":"1_2","RewardType":1001,"diamond_string":"60"},
            {"id":22,"rankID":5001,"rankName":"Season_Shwarma","target":8,"target_1":20,"RewardType":1002,"diamond_string":"7"},
            {"id":31,"rankID":3001,"rankName":"Season_VelkoFair","target":8,"RewardType":1002})");
    }

    static void Join(const char* season)
    {
        TheSeason().SetCurrentSeasonActivityName(season);
        Row(season).IsAvailable(); // as the map's icon asks first
        TheSeasonRace().SetOpenedRankingName(season);
        // Comes last, as it takes no argument and depends on the names set before it.
        TheSeasonRace().StartLocalRank();
    }
};

TEST_F(SeasonRankingTest, TheBoardFollowsTheSeasonWheneverThePlayerJoins)
{
    At("2026-01-16");
    Join(Fair);
    EXPECT_EQ(TheSeasonRace().GetCurrentRankID(), 5003);
    EXPECT_FALSE(TheSeasonRace().IsWinstreakMode());
    const auto rows = TheSeasonRace().GetRankData();
    ASSERT_EQ(rows.size(), 3);
    EXPECT_GT(rows.front().Score, 20) << "the others have been cooking for half the season";
    EXPECT_EQ(TheSeasonRace().GetCurrentUserRanking(), 3);

    TheSeasonRace().IncreaseUserScore(500);
    EXPECT_EQ(TheSeasonRace().GetCurrentUserRanking(), 1);
    // 500 - 900 would be -400, so the score stops at 0.
    TheSeasonRace().IncreaseUserScore(-900);
    EXPECT_EQ(TheSeasonRace().GetUserScore(), 0);
    At("2026-02-01 00:00:01");
    TheSeasonRace().IncreaseUserScore(500);
    EXPECT_EQ(TheSeasonRace().GetUserScore(), 0) << "it is over";
    EXPECT_EQ(TheSeasonRace().GetCurrentRankState(), ZQLocRankState::TimedOut);
}

TEST_F(SeasonRankingTest, APhonesClockNeitherEndsTheBoardNorMovesTheOthers)
{
    At("2026-01-16");
    Join(Fair);
    TheSeasonRace().IncreaseUserScore(70);
    // The three dates lie before, inside and after the season. Points are still booked on each, 70
    // + 3 = 73, but without network time the board neither ends nor costs the player the first
    // place.
    hasNetworkTime = false;
    for (const char* wrong : {"2025-12-24", "2026-01-30", "2026-09-24"})
    {
        At(wrong);
        EXPECT_EQ(TheSeasonRace().GetCurrentUserRanking(), 1) << wrong;
        EXPECT_FALSE(TheSeasonRace().Settle());
        TheSeasonRace().IncreaseUserScore(1);
    }
    hasNetworkTime = true;
    At("2026-01-17");
    EXPECT_EQ(TheSeasonRace().GetUserScore(), 73);
    EXPECT_EQ(TheSeasonRace().GetCurrentUserRanking(), 1);
}

TEST_F(SeasonRankingTest, WinsInARowAreWorthMoreAndOpenMilestones)
{
    At("2026-02-03");
    Join(Market);
    SeasonRankingManager& race = TheSeasonRace();
    ASSERT_TRUE(race.IsWinstreakMode());
    const RankingRewardConfig& milestone = *race.PhaseRewardConfigs().at(0);
    // The wins add 1, 2, 3, 4, 5, 5 and 5, so the score before each is 0, 1, 3, 6, 10, 15 and 20.
    // The milestone at 8 is therefore open from the fifth pass on.
    for (int win = 0; win < 7; win++)
    {
        EXPECT_EQ(race.GetUserMultipleLevel(), std::min(win + 1, 5));
        EXPECT_EQ(milestone.IsRewardAvailable(), race.GetUserScore() >= 8);
        // The score goes first, as a win is worth the multiplier reached before it.
        race.IncreaseUserScore(race.GetUserMultipleLevel());
        race.IncreaseUserMultipleLevel();
    }
    race.ResetMultipleLevel();
    EXPECT_EQ(race.GetUserMultipleLevel(), 1);

    EXPECT_TRUE(race.Claim(milestone));
    EXPECT_FALSE(race.Claim(milestone));
    EXPECT_EQ(race.GetObtainedRewardStage(), 1);
    EXPECT_EQ(OwnedDiamonds(), 37);
}

TEST_F(SeasonRankingTest, WhatLandsAfterTheWinCountsOnce)
{
    At("2026-01-16");
    Join(Fair);
    const auto kitchen = std::make_shared<ZQ_FightConfig>();
    kitchen->m_CF1_Cfg.data = {{.id = 1, .kind = Enum_CF1_p::PatienceDifficulty, .p1 = 1},
                               {.id = 2, .kind = Enum_CF1_p::CustomerRefreshDifficulty, .p1 = 1}};
    kitchen->m_CF1_Cfg.CacheData();
    const CF2_1 level{
        .patienceKey = 1, .arrivalsKey = 1, .m = Enum_CF2_1_m::CustomerMode, .t = Enum_CF2_1_t::EarnCoins};
    ZQ_FightDataManager run;
    ASSERT_EQ(run.Init(kitchen, 1, 1, {.type = LevelType::Season, .level = level}), ZQ_FightDataStatus::Success);

    SeasonWin win;
    // The coins come in as 30, 15 and 0, which makes 30, 45 and 45 in the run. Booking the whole
    // sum each time would give 30, 75 and 120, so only the growth since the last booking may
    // count.
    for (const int score : {30, 45, 45})
    {
        run.OnTriggerComboCoin(score - TheSeasonRace().GetUserScore());
        win.BookLateEarnings(run);
        EXPECT_EQ(TheSeasonRace().GetUserScore(), score);
    }
}

TEST_F(SeasonRankingTest, ASeasonOfManyLevelsHasFurtherMilestones)
{
    // The row names the Fair throughout. The current season picks the target, so the same row asks
    // for 20 and then for 8.
    const RankingRewardConfig row{.rankName = Fair, .target = 8, .target_1 = 20};
    TheSeason().SetCurrentSeasonActivityName(Fair);
    EXPECT_EQ(row.Target(), 20);
    TheSeason().SetCurrentSeasonActivityName(Market);
    EXPECT_EQ(row.Target(), 8);
}

TEST_F(SeasonRankingTest, TheFinalRankIsPaidOnceAndTheNextSeasonStartsClean)
{
    At("2026-01-16");
    Join(Fair);
    // This is the last place with a prize: 3 from the scope 2_3, and later 2 from the Market's
    // 1_2.
    EXPECT_EQ(TheSeasonRace().RankingRewardThreshold(), 3);
    // These two calls leave marks of the Fair that must be gone after the Market is joined.
    TheSeasonRace().SetShowRankingPopup(false);
    TheSeasonRace().UpdateLastUserRank(3);
    At("2026-02-01 00:00:01");
    // Without a point the player ends third, which row 12 pays with 20 on top of the first 30.
    EXPECT_EQ(TheSeasonRace().Settle()->Reward().diamond, 20);
    EXPECT_FALSE(TheSeasonRace().Settle());
    EXPECT_EQ(OwnedDiamonds(), 50);

    Join(Market);
    EXPECT_EQ(TheSeasonRace().RankingRewardThreshold(), 2);
    EXPECT_EQ(TheSeasonRace().GetLastUserRank(), 0);
    EXPECT_TRUE(TheSeasonRace().NeedShowGRankingPopup());
    EXPECT_EQ(TheSeasonRace().GetCurrentRankID(), 5001);

    TheSeasonRace().IncreaseUserScore(9);
    EXPECT_TRUE(TheSeasonRace().Claim(*TheSeasonRace().PhaseRewardConfigs().at(0)));
    // The reset drops the board and the milestone's mark, so whoever joins again finds the prize
    // unclaimed.
    TheSeason().ResetData();
    EXPECT_EQ(TheSeasonRace().GetCurrentRankState(), ZQLocRankState::Invalid);
    Join(Market);
    EXPECT_FALSE(TheSeasonRace().PhaseRewardConfigs().at(0)->IsAwardObtained());
}

TEST_F(SeasonRankingTest, LastYearsSeasonNeitherInvitesNorSellsBeforeItIsSettled)
{
    Load("ShopDataConfig", R"({"id":1200058,"product_id_internal":"com.velkomarun.holidayoffer1.299"})");
    At("2026-01-16");
    Join(Fair);
    TheSeason().SetCanShowDoublePack(true);
    // Both rows are in date, so the dates alone would let the popups through. What holds them back
    // is the stored time of joining, which in the second case belongs to the season of 2025.
    for (const auto& [joined, isSettled] : {std::pair{"20260110120000", true}, {"20250110120000", false}})
    {
        user.GetDataBase().WriteString("KEY_RANKING_REAL_OPEN_TIME", joined);
        for (const char* row : {Fair, "Season_VelkoFairDoublePack"})
            EXPECT_EQ(Row(row).Policy().CanShowPopup(Row(row)), isSettled) << row << " " << joined;
        EXPECT_TRUE(Row(Fair).Policy().CanShowFloat(Row(Fair))) << "a tap on the icon settles it";
    }
}

TEST_F(SeasonRankingTest, ASeasonWithoutPrizesHasNoBoard)
{
    // No reward row bears this name, so no board starts. Reading its rows and score must still
    // work.
    Join("Season_Songkran");
    EXPECT_EQ(Faults(), Story{"找不到对应的排行榜数据"});
    EXPECT_EQ(TheSeasonRace().GetRankData().size(), 0);
    EXPECT_EQ(TheSeasonRace().GetUserScore(), 0);
}
} // namespace
