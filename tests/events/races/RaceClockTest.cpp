/*
 * Tests how the sprint, the tennis match and the delivery races behave when the clock is changed,
 * when their time is up and when prizes are still owed. The tests move two things: the local time
 * with its zone, through At, and hasNetworkTime, which tells whether the server's time is known.
 * The managers are shared and remember their race, so loops begin a new race or reset the old one
 * for each case.
 */
#include "events/races/lightning_sprint/LightningSprintManager.h"
#include "events/races/mini_leader_board/MiniLeaderBoardManager.h"
#include "events/races/tennis_match/TennisMatchManager.h"
#include "map/progress/MapDataManager.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
using State = ZQLocRankState;

// The half-hour sprint, begun at noon on a Wednesday, three hours ahead of UTC.
class RaceClockTest : public ScheduleFixture
{
protected:
    RaceClockTest()
    {
        Load("PopupDataConfig", R"({"id":1,"resourceName":"LightningSprint","count_down":24},
            {"id":2,"resourceName":"MiniLeaderBoard"})");
        Load("RankingRewardConfig",
             R"({"id":1,"rankID":6001,"rankName":"TennisMatch","target":1,"RewardType":1002,"diamond_string":"5"})");
        Load("CDRN", R"({"id":1,"n":"Ann"},{"id":2,"n":"Bob"})");
        Load("CDRankC", R"({"id":1,"pt":0,"pv":0},{"id":1,"pt":100,"pv":100})");
        // With ht at 1 the 30 of the sprint means minutes, which is the half hour that the tests
        // count on.
        Load("CDRank", R"({"id":4001,"c":3,"p1":1,"h":30,"ht":1,"t1":"1-2-50-50","ct":1},
            {"id":6001,"c":3,"p1":1,"h":72,"t1":"1-2-50-50","ct":1},
            {"id":1001,"c":3,"p1":1,"h":72,"t":2,"t1":"1-2-50-50","ct":1})");
    }
    // The offset is global and would otherwise shift the times of the tests that follow.
    ~RaceClockTest() override { Clock::SetSecondsAheadOfUtc(0); }

    // Hides the fixture's At. The offset comes first, because the time given is meant in that
    // zone: 12:00 at three hours ahead is 09:00 UTC.
    static void At(int hoursAheadOfUtc, const char* localTime)
    {
        Clock::SetSecondsAheadOfUtc(hoursAheadOfUtc * 3600);
        ScheduleFixture::At(localTime);
    }
};
} // namespace

TEST_F(RaceClockTest, ARaceKeepsItsPointsAndItsLengthWhateverTheClockSays)
{
    struct
    {
        const char* what;
        int zone;
        const char* localTime;
        bool hasServerTime;
        State state;
        int minutesLeft;
    } const cases[] = {
        {"ten minutes later", 3, "2026-01-07 12:10", true, State::Running, 20},
        {"the same, three zones west", 0, "2026-01-07 09:10", true, State::Running, 20},
        {"the same, three zones east", 6, "2026-01-07 15:10", true, State::Running, 20},
        {"half an hour later, three zones west", 0, "2026-01-07 09:30", true, State::TimedOut, 0},
        {"the phone is a week behind", 3, "2025-12-31 12:00", false, State::Running, 30},
        {"the phone is months ahead", 3, "2026-09-07 12:00", false, State::Running, 0},
        {"the server was months ahead when it began", 3, "2025-05-07 12:00", true, State::Running, 30},
    };
    for (const auto& [what, zone, localTime, hasServerTime, state, minutesLeft] : cases)
    {
        hasNetworkTime = true;
        At(3, "2026-01-07 12:00");
        TheSprint().StartLocalRank();
        TheSprint().IncreaseUserLightning(10);

        hasNetworkTime = hasServerTime;
        At(zone, localTime);
        // Brings the board up to the changed clock before its state, points and time are read.
        TheSprint().EnsureBoard();
        EXPECT_EQ(TheSprint().GetCurrentRankState(), state) << what;
        EXPECT_EQ(TheSprint().GetUserLightnings(), 10) << what;
        EXPECT_NEAR(static_cast<double>(TheSprint().SecondsLeft()), minutesLeft * 60, 1) << what;
    }
}

TEST_F(RaceClockTest, TheRedDotComesOnAtTheEndOfEachRaceUntilItsPageIsOpened)
{
    // Clears what may be left from before, so that the dot seen later comes from the race's end.
    TheSprint().ClearRedDot();
    for (const auto& [start, end] :
         {std::pair("2026-01-07 12:00", "2026-01-07 13:00"), {"2026-01-07 14:00", "2026-01-07 15:00"}})
    {
        At(3, start);
        TheSprint().StartLocalRank();
        EXPECT_FALSE(TheSprint().NeedRedDot());
        // An hour after the start, so the half-hour race is over.
        At(3, end);
        EXPECT_TRUE(TheSprint().NeedRedDot()) << end;
        TheSprint().ClearRedDot();
        EXPECT_FALSE(TheSprint().NeedRedDot());
    }
}

TEST_F(RaceClockTest, ALossHalvesOnlyTheNextLightnings)
{
    TheSprint().StartLocalRank();
    // A win is worth 10, or 5 after a loss. Adding the lightnings uses up the loss, so the second
    // round is back at 10.
    TheSprint().IncreaseUserFailedCount();
    for (const int lightnings : {5, 10})
    {
        EXPECT_EQ(TheSprint().GetCurrentLevelLightningCount(), lightnings);
        TheSprint().IncreaseUserLightning(lightnings);
    }
}

TEST_F(RaceClockTest, WhoCanWinNoLightningsIsntInvitedAndEndsWhatHasBegun)
{
    Load("MapWorldConfig", R"({"world_id":1})");
    PopupDataConfig& sprint = Row(LightningSprintManager::RowName);
    EXPECT_TRUE(sprint.Policy().CanShowPopup(sprint));
    // With 120 keys in the world the sprint is no longer offered. Once it has been opened, the
    // popup must show all the same, or the player couldn't end it.
    MapDataManager::Instance().GetWorldCfg(1)->IncreaseCurrentKeyCount(120);
    EXPECT_FALSE(sprint.Policy().CanShowPopup(sprint));
    TheSprint().SetLightningSprintOpened(true);
    EXPECT_TRUE(sprint.Policy().CanShowPopup(sprint));
}

TEST_F(RaceClockTest, EachMatchPaysItsMilestoneOnce)
{
    for (const char* match : {"the first", "the next"})
    {
        // Although it is given 0, this call begins the match and is enough for the milestone with
        // target 1.
        TheMatch().IncreaseUserScore(0);
        const RankingRewardConfig& milestone = *TheMatch().PhaseRewardConfigs().at(0);
        EXPECT_TRUE(TheMatch().Claim(milestone)) << match;
        EXPECT_FALSE(TheMatch().Claim(milestone)) << match;
        // Clears the claim along with the match, so the same row can be paid again in the next
        // one.
        TheMatch().ResetData();
    }
}

TEST_F(RaceClockTest, AWinWipesAnEndedMatchOnlyIfItOwesNothing)
{
    At(3, "2026-01-07 12:00");
    TheMatch().IncreaseUserScore(0);
    EXPECT_FALSE(TheMatch().ForgetEndedRace()) << "it runs";
    // A week on, the match is over, but the unclaimed milestone still keeps it from being
    // forgotten. It can be claimed after the end, and then the match may go.
    At(3, "2026-01-14 12:00");
    EXPECT_FALSE(TheMatch().ForgetEndedRace()) << "its milestone was never fetched";
    EXPECT_TRUE(TheMatch().Claim(*TheMatch().PhaseRewardConfigs().at(0)));
    EXPECT_TRUE(TheMatch().ForgetEndedRace());
}

TEST_F(RaceClockTest, OnlyTheServersTimeEndsTheDeliveryRaces)
{
    // A week later the phase can be claimed either way. Without the server's time the race is
    // taken as still running and goes on to phase 2; with it the race has ended and the phase is 1
    // again.
    for (const auto& [hasServerTime, nextPhase] : {std::pair(false, 2), {true, 1}})
    {
        hasNetworkTime = true;
        At(3, "2026-01-07 12:00");
        TheMiniBoard().Open();
        TheMiniBoard().IncreaseCurrentUserScore(2);
        hasNetworkTime = hasServerTime;
        At(3, "2026-01-14 12:00");
        EXPECT_TRUE(TheMiniBoard().ClaimPhase());
        EXPECT_EQ(TheMiniBoard().GetCurrentPhase(), nextPhase);
        TheMiniBoard().ResetData();
    }
}
