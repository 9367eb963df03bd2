/*
 * Checks that the rows of a leaderboard show the same ranks and scores as the race behind them, at
 * once and after the animated change of ranks. The fixtures start a sprint at noon in which the
 * player leads with 10 points. The tests build a board from markup, call Show and then
 * ShowRankChange, and let time run. Seen reads the rows from the scene and Race reads the manager,
 * both in one format, so that the two can be compared directly.
 */
#include "engine/scene/Template.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/races/lightning_sprint/LightningSprintManager.h"
#include "events/races/screens/Leaderboard.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
// Two opponents who begin after ten minutes.
class RankingRowsTest : public ScheduleFixture
{
protected:
    RankingRowsTest()
    {
        Load("PopupDataConfig", R"({"id":1,"resourceName":"LightningSprint","count_down":24})");
        Load("RankingRewardConfig", "");
        Load("CDRN", R"({"id":1,"n":"Ann","t":1},{"id":2,"n":"Bob","t":1})");
        // The curve stays at 0 up to 33 percent of the race. With a length of 30 minutes that is
        // about ten minutes, and after 30 minutes the opponents have their full 50 points.
        Load("CDRankC", R"({"id":1,"pt":0,"pv":0},{"id":1,"pt":33,"pv":0},{"id":1,"pt":100,"pv":100})");
        Load("CDRank", R"({"id":4001,"c":3,"p1":1,"h":30,"ht":1,"t1":"1-2-50-50","ct":1})");
        At("2026-01-07 12:00");
        TheSprint().StartLocalRank();
        TheSprint().IncreaseUserLightning(10);
    }

    // "RANK SCORE" of each row, from the top down.
    static Story Seen(const Node& board)
    {
        std::vector<Node*> rows(board.Children().begin(), board.Children().end());
        // The order on the screen is what counts, not the order of the children. The largest y is
        // the top row.
        std::ranges::sort(rows, std::greater(), [](const Node* row) { return row->At().y; });
        Story seen;
        for (const Node* node : rows)
        {
            // Each child must hold a RankingUserItem somewhere below it, since the result is
            // dereferenced unchecked.
            const auto& row = *node->GetBelow<RankingUserItem>();
            seen.push_back(std::to_string(row.Rank()) + " " +
                           row.GetNode().Find("score/count")->Get<Text>()->GetText());
        }
        return seen;
    }
    static Story Race()
    {
        Story race;
        for (const ZQLocRankDataAI& one : TheSprint().GetRankData())
            race.push_back(std::to_string(one.Rank) + " " + std::to_string(one.Score));
        return race;
    }
};

// Fifty cooks, of whom the player is now the first.
class RankingListTest : public RankingRowsTest
{
protected:
    RankingListTest()
    {
        Load("CDRank", R"({"id":4001,"c":50,"p1":1,"h":30,"ht":1,"t1":"1-49-50-50","ct":1})");
        // The base constructor has already started a race of three, so the race is started anew
        // under the larger board and the player scores again. The 49 opponents still stand at 0.
        TheSprint().StartLocalRank();
        TheSprint().IncreaseUserLightning(10);
    }
    static Node& Board()
    {
        return Template::Parse("list.prefab", R"(<use template="kit/list" size="900,384" add="RankingList">
            <use template="Assets/Duviriz/UI_Race/Prefab/row.prefab" active="false"/></use>)")
            ->Instantiate();
    }
};
} // namespace

TEST_F(RankingRowsTest, AllRowsFollowTheRace)
{
    Node& board = Template::Parse("board.prefab", R"(<node add="RankingRows">
        <node name="1" at="0,200"><use template="Assets/Duviriz/UI_Race/Prefab/row.prefab"/></node>
        <node name="2" at="0,100"><use template="Assets/Duviriz/UI_Race/Prefab/row.prefab"/></node>
        <node name="3" at="0,0"><use template="Assets/Duviriz/UI_Race/Prefab/row.prefab"/></node></node>)")
                      ->Instantiate();
    auto& rows = *board.Get<Leaderboard>();
    rows.Show(TheSprint(), {});
    EXPECT_EQ(Seen(board), (Story{"1 10", "2 0", "3 0"}));

    // The race is at its end: both opponents have 50 points against the player's 10.
    At("2026-01-07 12:30");
    rows.ShowRankChange();
    Run(2);
    EXPECT_EQ(Seen(board), Race());
    EXPECT_NE(Race().front(), "1 10") << "one has overtaken the player";
    for (const RankingUserItem* row : board.AllBelow<RankingUserItem>())
        EXPECT_EQ(row->GetNode().At(), Vec2()) << "at home in its place, which follows the window";
}

TEST_F(RankingRowsTest, AnOpponentHasANameAfterAMoveToAStoreWithFewer)
{
    // The name table has just two rows, so the number 3 lies beyond it and must still give a name.
    EXPECT_EQ(TheSprint().NameOf({.Name = 3}), "Bob");
}

TEST_F(RankingListTest, AClimbTakesAsLongAsItsRanks)
{
    const struct
    {
        int from;
        // A climb to the first rank takes 0.05 seconds for each rank, but at least 0.5. From 50 it
        // is 49 * 0.05 = 2.45, about 3.05 in all; from 5 it would be 0.2, so 0.5 counts and the
        // total is 1.1.
        float seconds;
    } cases[] = {{50, 0.3f + 49 * 0.05f + 0.3f}, {5, 0.3f + 0.5f + 0.3f}, {3, 0.3f + 0.5f + 0.35f}};
    for (const auto& [from, seconds] : cases)
    {
        TheSprint().UpdateLastUserRank(from);
        auto& list = *Board().Get<Leaderboard>();
        list.Show(TheSprint(), {});
        EXPECT_EQ(list.PlayerItem()->Rank(), from);
        const Task<> climb = list.ShowRankChange();
        // Stops 0.1 seconds short of the end, and the next run goes 0.1 past it, so the length is
        // checked to a tenth of a second either way.
        Run(seconds - 0.1f);
        EXPECT_FALSE(climb.IsOver()) << from;
        EXPECT_EQ(TheSprint().GetLastUserRank(), from) << "who leaves now sees it again";
        Run(0.2f);
        EXPECT_TRUE(climb.IsOver()) << from;
        EXPECT_EQ(Seen(*list.GetNode().Get<ScrollView>()->Content()), Race()) << from;
        EXPECT_EQ(TheSprint().GetLastUserRank(), 1);
    }
}
