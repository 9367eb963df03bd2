/*
 * Checks the statistics, which are kept twice: a total in ustats.ndb and a count for the session
 * in memory. Stored keys are the statistic's number followed by its ids, joined by dots. The tests
 * read both scopes with Get() and compare the file, because a change to one scope must not disturb
 * the other.
 */
#include "player/stores/SGameLevelStats.h"
#include "player/PlayerTest.h"

namespace
{
class SGameLevelStatsTest : public PlayerTest
{
protected:
    using enum Enum_CD0_GEnum_stats;
    using enum SGameLevelStats::Scope;
    SGameLevelStats& stats = SGameLevelStats::Instance();
};

TEST_F(SGameLevelStatsTest, KeysHaveTheShapeOfTheirIdAndTheSessionCountsApart)
{
    // A total from an earlier session: with the 2 added next, the total is 7 and the session's
    // count 2.
    stats.GetDataBase().WriteInt("2304.2", 5);
    stats.Add(CakeStreakStageCount, 2, 2);
    // Stored as 9101=109124, without ids in the key, unlike LevelStarts, whose ids 11003 and 2
    // follow its number.
    stats.Set(GiftedProp, 109124, 1, 1);
    stats.Add(LevelStarts, 11003, 2, 1);
    stats.Add(LevelLikes, 3);
    EXPECT_EQ(stats.Get(CakeStreakStageCount, Total, 2), 7);
    EXPECT_EQ(stats.Get(CakeStreakStageCount, Session, 2), 2);
    EXPECT_EQ(stats.Get(LevelLikes), 3);
    EXPECT_EQ(Content("ustats.ndb"), "2101.11003.2=1 2304.2=7 9101=109124");
}

TEST_F(SGameLevelStatsTest, DeletingHitsOnlyItsOwnStatistic)
{
    stats.GetDataBase().WriteInt("9022.1.1", 1);
    stats.Set(CurrentVersionCode, 4); // 901, a prefix of 9011
    stats.Set(ChallengeKitchenLevel, 1, 6);
    stats.Set(ChallengeKitchenLevel, 2, 8);
    stats.DeleteAll(YachtKitchenStageCount);
    stats.DeleteAll(CurrentVersionCode);
    // Limited to the total of kitchen 2; the session's value for kitchen 1 is checked next.
    stats.Delete(ChallengeKitchenLevel, Total, 2);
    EXPECT_EQ(stats.Get(ChallengeKitchenLevel, Session, 1), 6);
    // Clears the session's values but leaves the stored 9011.1=6.
    stats.DeleteAll(ChallengeKitchenLevel, Session);
    EXPECT_EQ(stats.Get(ChallengeKitchenLevel, Session, 1), 0);
    EXPECT_EQ(Content("ustats.ndb"), "9011.1=6");
}

TEST_F(SGameLevelStatsTest, ALevelIsAddedToTheTotalsOnce)
{
    stats.Add(LevelCoinsEarned, 50);
    stats.Add(LevelPropUses, 109121, 2);
    stats.Submit();
    // Empties the level's counts, so the second Submit() adds nothing: 50 coins, not 100.
    stats.ClearLvData();
    stats.Submit();
    EXPECT_EQ(Content("ustats.ndb"), "3103=50 3202.109121=2");
}

TEST_F(SGameLevelStatsTest, DailyStatisticsEndAtLocalMidnight)
{
    stats.Add(TodayLevelFails, 11003, 1, 2);
    Clock::SetLocalTime({2026, 1, 5, 23, 59});
    EXPECT_EQ(stats.Get(TodayLevelFails, Total, 11003, 1), 2);
    // From 23:59 to 00:01. No frame runs, so Get() itself has to notice the new day.
    Wait(120);
    EXPECT_EQ(stats.Get(TodayLevelFails, Total, 11003, 1), 0);
}

TEST_F(SGameLevelStatsTest, OldTotalsSurviveNeitherARestoreNorAnErase)
{
    stats.Set(TotalWins, 3);
    const std::vector<std::uint8_t> cloud = stats.GetDataBase().GetBytes();
    stats.Add(TotalWins, 40);
    ASSERT_TRUE(SGameLevelStats::WriteFileFromMemory(cloud));
    // The file must hold 3 + 1 = 4, not 44, and the session starts again at 1.
    stats.Add(TotalWins, 1);
    EXPECT_EQ(stats.Get(TotalWins, Session), 1);
    EXPECT_EQ(Content("ustats.ndb"), "2002=4");

    stats.ClearDataBase(); // the file is closed at this point
    stats.Add(TotalWins, 1);
    EXPECT_EQ(stats.Get(TotalWins, Session), 1);
    EXPECT_EQ(Content("ustats.ndb"), "2002=1");
}
} // namespace
