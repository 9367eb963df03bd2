/*
 * Checks what an arrival at a map does with a season that may have ended: it wipes the progress,
 * pays the gift and the rank still due, starts a lost board again or warns about the wheel. A test
 * enters the Fair, changes the clock, the board or the stored time of joining, and then runs the
 * settlement. The result is read from the score, the diamonds or the state left behind.
 */
#include "events/season/popups/SeasonSettlement.h"

#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonWheel.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
class SeasonSettlementTest : public ScheduleFixture
{
protected:
    SeasonSettlementTest()
    {
        Load("PopupDataConfig", R"(
            {"id":1,"resourceName":"Fair","availableDate":"20260101","expireDate":"20260131"},
            {"id":2,"resourceName":"Market","availableDate":"20260201","expireDate":"20260228"})");
        Load("SeasonActivityRewardConfig",
             R"({"id":1,"index":1,"score":30,"activityName":"Fair","diamond_string":"7"})");
        Load("DecorationConfig", "");
        Load("SeasonWheelConfig", R"({"id":1,"wheelLevel":3,"phase":1,"probability":1})");
        Load("CDRN", R"({"id":1,"n":"Ann"},{"id":2,"n":"Bob"})");
        Load("CDRankC", R"({"id":1,"pt":0,"pv":0},{"id":1,"pt":100,"pv":100})");
        Load("CDRank", R"({"id":5001,"c":2,"p1":1,"h":1,"t1":"1-2-100-100","ct":1})");
        Load("RankingRewardConfig",
             R"({"id":1,"rankID":5001,"rankName":"Fair","rankScope":"1","RewardType":1001,"diamond_string":"5"})");
        At("2026-01-10");
    }

    static void Enter()
    {
        TheSeason().SetCurrentSeasonActivityName("Fair");
        Row("Fair").IsAvailable();
        TheSeasonRace().SetOpenedRankingName("Fair");
        TheSeasonRace().StartLocalRank();
    }
    // The arrival at a map goes on in any case.
    static void Arrive()
    {
        // A count, unlike a flag, also catches a callback that is called twice.
        int arrivals = 0;
        SeasonSettlement::CheckSeasonActivityRakingStatus([&] { arrivals++; });
        EXPECT_EQ(arrivals, 1);
    }
};

TEST_F(SeasonSettlementTest, ASeasonIsWipedOnlyWhenItIsOverForCertain)
{
    // In doubt the progress is kept: a missing board, the phone's own clock or a raised level
    // doesn't prove that the season has ended.
    struct
    {
        const char* what;
        std::function<void()> happens;
        bool isKept;
    } const cases[] = {
        {"it runs", [] {}, true},
        {"its board is lost", [] { ZQLocRank::Instance().CloseRank(5001); }, true},
        {"its board can't start again",
         [this] {
             ZQLocRank::Instance().CloseRank(5001);
             Load("CDRank", "");
         },
         true},
        {"a journey leads back to the day before it began",
         [this] {
             // The clock is now 10 hours behind the time of joining and 4 hours before the
             // season's start, as a change of time zone can make it. In the next case it is 8 days
             // before the start, and the progress goes.
             user.GetDataBase().WriteString("KEY_RANKING_REAL_OPEN_TIME", "20260101060000");
             At("2025-12-31 20:00");
         },
         true},
        {"a wrong clock has led into it", [] { At("2025-12-24"); }, false},
        {"only the phone's clock says that it is over",
         [this] {
             // The date is the same as in the case "it is over"; the missing network time alone
             // keeps the score.
             hasNetworkTime = false;
             At("2026-02-02");
         },
         true},
        {"an update has raised its level", [] { Row("Fair").availableLevel = "1-9-9-1"; }, true},
        {"it is over", [] { At("2026-02-02"); }, false},
        {"the player was in it a year ago",
         [this] { user.GetDataBase().WriteString("KEY_RANKING_REAL_OPEN_TIME", "20250110120000"); }, false},
        {"the player has never entered its map", [] { TheSeasonRace().SetOpenedRankingName(""); }, false},
    };
    for (const auto& [what, happens, isKept] : cases)
    {
        Enter();
        TheSeason().IncreaseCurrentUserScore(12);
        happens();
        Arrive();
        EXPECT_EQ(TheSeason().GetCurrentUserScore(), isKept ? 12 : 0) << what;

        // Brings back the network time, the date and the board's config before the progress is
        // cleared, so that the next Enter can join anew.
        hasNetworkTime = true;
        At("2026-01-10");
        Load("CDRank", R"({"id":5001,"c":2,"p1":1,"h":1,"t1":"1-2-100-100","ct":1})");
        TheSeason().ResetData();
        Row("Fair").ResetActivityFinishStatus();
    }
}

TEST_F(SeasonSettlementTest, AGiftThatWasNeverFetchedIsPaidAtTheEnd)
{
    Enter();
    TheSeason().IncreaseCurrentUserScore(30);
    // The settlement has to find the season that was joined, whatever the current name says, or
    // the Fair's gift of 7 for 30 points would be lost.
    TheSeason().SetCurrentSeasonActivityName("Market"); // its icon is shown already
    At("2026-02-02");
    SeasonSettlement::CheckSeasonActivityRakingStatus({});
    EXPECT_EQ(OwnedDiamonds(), 30 + 7);
}

TEST_F(SeasonSettlementTest, OnlyTheRankOfTheSeasonThatHasJustEndedIsPaid)
{
    Write("Assets/Duviriz/Act_Season/map/Prefab/Fair/ranking_popup.prefab", "<node/>");
    for (const auto& [joined, diamonds] : {std::pair("20260110120000", 30 + 5), {"20250110120000", 30}})
    {
        At("2026-01-10");
        Enter();
        // These points go to the board and not to the season's score, so the first place pays 5
        // and the gift of 7 stays out of the sum.
        TheSeasonRace().IncreaseUserScore(1000);
        user.GetDataBase().WriteString("KEY_RANKING_REAL_OPEN_TIME", joined);
        // The first pass leaves 35 diamonds, which would spoil the second sum.
        user.SetConfigValueIntP1(Key::S_Diamond, 30);
        At("2026-02-02");
        Arrive();
        EXPECT_EQ(OwnedDiamonds(), diamonds) << joined;
    }
}

TEST_F(SeasonSettlementTest, ALostBoardStartsAgain)
{
    Enter();
    ZQLocRank::Instance().CloseRank(5001);
    Arrive();
    EXPECT_EQ(TheSeasonRace().GetCurrentRankState(), ZQLocRankState::Running);
}

TEST_F(SeasonSettlementTest, TheWheelWarnsOnTheLastDay)
{
    Enter();
    // The last day begins at midnight of the expire date. The earlier time must come first, as
    // nothing clears the flag between the passes.
    for (const auto& [time, isWarned] : {std::pair{"2026-01-30 23:59:59", false}, {"2026-01-31", true}})
    {
        At(time);
        SeasonSettlement::CheckSeasonWheelExpireStatus({});
        EXPECT_EQ(TheSeasonWheel().IsWheelExpireDialogShownThisSession(), isWarned) << time;
    }
}
} // namespace
