/*
 * Checks the local race in which computed opponents climb along a curve until time, a target or a
 * clock set back ends it. The tests pass the time into each call as an offset from Noon, so no
 * waiting is needed. SetBoard replaces the rules and closes the board; Start then begins a race,
 * also in place of an earlier one. Asking for the board at a given time moves the opponents, so
 * the order of the calls matters.
 */
#include "events/races/ranking/ZQLocRank.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
using State = ZQLocRankState;
using namespace std::chrono_literals;

constexpr int Board = 7;

class ZQLocRankTest : public ScheduleFixture
{
protected:
    ZQLocRankTest()
    {
        // The first number is a percentage of the race time, the second a percentage of the final
        // score: at half of the ten hours an opponent due to end at 200 has at least 30 percent,
        // which is 60.
        Load("CDRankC", R"({"id":1,"pt":0,"pv":0}, {"id":1,"pt":10,"pv":0}, {"id":1,"pt":50,"pv":30},
            {"id":1,"pt":99,"pv":100}, {"id":1,"pt":100,"pv":100})");
        SetBoard(R"("c":10,"p1":1,"h":10,"t1":"1-9-200-200")");
    }
    void SetBoard(const std::string& columns)
    {
        Load("CDRank", R"({"id":7,"ct":1,)" + columns + "}");
        Boards().CloseRank(Board);
    }
    static ZQLocRank& Boards() { return ZQLocRank::Instance(); }
    static void Start(DateTime now = Noon)
    {
        Boards().StartRank(Board, {names, {8011}, {8012}, {9011}}, ZQLocRank::Begins::Now, now, now);
    }
    // The opponents' scores, from the best down.
    static std::vector<int> Scores(DateTime now)
    {
        std::vector<int> scores;
        // Without a board the list is empty. Asking also brings the opponents up to the given
        // time, and some tests call this for that effect alone.
        if (const ZQLocRankData* board = Boards().GetRank(Board, now))
            for (const ZQLocRankDataAI& row : board->RankList)
                if (!row.IsPlayer) scores.push_back(row.Score);
        return scores;
    }
    static int RankOfPlayer(DateTime now) { return Boards().GetRank(Board, now)->Player()->Rank; }

    static constexpr DateTime Noon{2026, 1, 5, 12};
    // Fewer names than the nine opponents of the usual board, and two that differ only in blanks.
    static inline const std::vector<std::string> names{"Ann", " Ann ", "Bob", "Cleo"};
};

TEST_F(ZQLocRankTest, OpponentsFollowTheCurveAndNeverFallBack)
{
    Start();
    int last = 0;
    for (const auto& [hours, lowest, highest] :
         {std::tuple{0, 0, 0}, {4, 0, 58}, {5, 60, 198}, {8, 60, 198}, {10, 200, 200}})
    {
        const std::vector<int> scores = Scores(Noon + std::chrono::hours(hours));
        ASSERT_EQ(scores.size(), 9u);
        EXPECT_GE(scores.back(), lowest) << hours;
        EXPECT_LE(scores.front(), highest) << hours;
        EXPECT_GE(scores.front(), last);
        last = scores.front();
    }
    EXPECT_EQ(Boards().State(Board, Noon + 11h), State::TimedOut);
    // Once the time is out, the scores stay as they are.
    EXPECT_EQ(Scores(Noon + 20h), Scores(Noon + 11h));
}

TEST_F(ZQLocRankTest, TheyMoveEveryHalfMinuteOrWhenThePlayerScores)
{
    Start();
    Boards().GetRank(Board, Noon);
    EXPECT_FALSE(Boards().GetRank(Board, Noon + 10s)->Updated);
    EXPECT_TRUE(Boards().GetRank(Board, Noon + 31s)->Updated);
    // The curve is flat for the first tenth, here one hour, so everyone still has 0 points.
    EXPECT_EQ(RankOfPlayer(Noon + 32s), 1) << "among equals the player comes first";
    const std::vector<int> scores = Scores(Noon + 6h);
    EXPECT_EQ(RankOfPlayer(Noon + 6h), 10);
    // Drawing level with the best opponent is enough for the first rank.
    Boards().AddScore(Board, scores.front());
    EXPECT_EQ(RankOfPlayer(Noon + 6h), 1);
}

TEST_F(ZQLocRankTest, ARaceEndsByTimeByATargetAndWhenTheClockIsSetBack)
{
    Start();
    EXPECT_EQ(Boards().State(Board, Noon + 10h - 1s), State::Running);
    EXPECT_EQ(Boards().State(Board, Noon + 10h), State::TimedOut);
    Boards().AddScore(Board, 5);
    // Points that come after the end are not counted.
    EXPECT_EQ(Boards().GetRank(Board, Noon + 10h)->Player()->Score, 0);

    Start();
    // A clock may go back by five minutes. One second more spoils the race for good: it stays
    // invalid even when the clock is right again.
    EXPECT_EQ(Boards().State(Board, Noon - 300s), State::Running);
    EXPECT_EQ(Boards().State(Board, Noon - 301s), State::Invalid);
    EXPECT_EQ(Boards().State(Board, Noon), State::Invalid);

    SetBoard(R"("c":3,"p1":1,"h":10,"t":20,"ta":90,"t1":"1-2-100-100")");
    Start();
    Scores(Noon);
    Boards().AddScore(Board, 20);
    EXPECT_EQ(Boards().State(Board, Noon), State::PlayerReachedTarget);
    EXPECT_EQ(Boards().GetRank(Board, Noon)->Player()->Score, 20) << "of the point that ended the race";
    Start();
    EXPECT_TRUE(Boards().SetRankCompleted(Board));
    EXPECT_FALSE(Boards().SetRankCompleted(Board));
    // Completing a race early gives the opponents their final scores at once, although no time has
    // passed.
    EXPECT_EQ(Scores(Noon), (std::vector{100, 100}));
    Start();
    // 599 of 600 minutes are more than 99 percent, where the curve is already at its top. The
    // opponents have 100 points, above their target of 90, before time runs out.
    Scores(Noon + 9h + 59min);
    EXPECT_EQ(Boards().State(Board, Noon + 9h + 59min), State::OpponentReachedTarget);
}

TEST_F(ZQLocRankTest, ABoardThatWasNeverStartedWritesNothing)
{
    // Looking at the board still shows nine opponents at 0, but must leave no row in the save.
    EXPECT_EQ(Scores(Noon + 20h), std::vector<int>(9));
    EXPECT_EQ(Boards().State(Board, Noon + 20h), State::Invalid);
    EXPECT_EQ(Boards().GetDataBase().DataCount(), 0u);
}

TEST_F(ZQLocRankTest, ARestoredSaveReplacesWhatIsInMemory)
{
    Start();
    Boards().AddScore(Board, 40);
    const std::vector<std::uint8_t> save = Boards().GetDataBase().GetBytes();
    Boards().AddScore(Board, 100);
    EXPECT_EQ(Boards().GetRank(Board, Noon)->Player()->Score, 140);
    // Bytes that are no save are refused and leave the running race untouched.
    EXPECT_FALSE(Boards().WriteFileFromMemory(std::vector<std::uint8_t>{1, 2, 3}));
    EXPECT_EQ(Boards().GetRank(Board, Noon)->Player()->Score, 140);
    EXPECT_TRUE(Boards().WriteFileFromMemory(save));
    EXPECT_EQ(Boards().GetRank(Board, Noon)->Player()->Score, 40);
}

TEST_F(ZQLocRankTest, AWrongTargetCostsNoRace)
{
    SetBoard(R"("c":4,"p1":1,"h":10,"t1":"1-2-100-100,3-x-50-50")");
    Start();
    EXPECT_EQ(Boards().State(Board, Noon), State::Running);
    // The readable entry gives the first two opponents their 100 points. The third one's entry has
    // an x for a number, so that opponent stays at 0 and the mistake is logged.
    EXPECT_EQ(Scores(Noon + 10h), (std::vector{100, 100, 0}));
    EXPECT_FALSE(logged.empty());
}
} // namespace
