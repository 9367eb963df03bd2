/*
 * Checks that race prizes are paid in full and just once, whether the page opens after the end,
 * stands open as the race ends, is closed midway or never opens. The fixtures load a few table
 * rows, put up the UI root and then steer the time: At sets the date, Run lets seconds pass. The
 * tests score first, while the race is on, and then move past its end. Payment is read from the
 * player's cakes or diamonds, as a difference wherever a test repeats itself with the same player.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/scene/Template.h"
#include "events/races/tennis_match/TennisMatchPages.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/ranking/SeasonRankingPopup.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "platform/ZQBaseSDKManager.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/ScheduleTest.h"
#include "services/PelmarSDK.h"
#include "ui/sprites/ZQResourceLoader.h"

namespace
{
struct Prize
{
    const char* columns;
    bool hasBox;
};
// GoogleTest finds this overload through the namespace of Prize and prints the reward columns in
// its messages, which tell the three cases apart.
void PrintTo(const Prize& prize, std::ostream* out) { *out << prize.columns; }

class RacePrizeTest : public ScheduleFixture, public testing::WithParamInterface<Prize>
{
protected:
    // A match from Friday to Sunday.
    RacePrizeTest()
    {
        Load("PopupDataConfig", R"({"id":1,"resourceName":"TennisMatch","count_down":72,"autoTime":true,
            "DisplayRefreshType":1011,"adt":"5,6,7"})");
        // The board has three places and the scope 1_3 covers all of them, so the player wins this
        // row at any rank, even with a score of 0. The parameter supplies the last columns of the
        // JSON object, so it must be valid JSON members without a trailing comma.
        Load("RankingRewardConfig",
             R"({"id":1,"rankID":6001,"rankName":"TennisMatch","rankScope":"1_3","RewardType":1001,)" +
                 std::string(GetParam().columns) + "}");
        Load("CDRank", R"({"id":6001,"c":3,"p1":1,"h":72,"t1":"1-2-50-50","ct":1})");
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        ZQResourceLoader::Instance().LoadResourceAsync();
    }
};
} // namespace

TEST_P(RacePrizeTest, OnlyALonePropNeedsNoGiftBox)
{
    At("2026-01-09 10:00");
    TheMatch().IncreaseUserScore(0);
    At("2026-01-12 10:00");
    TennisMatchMainPage::Show();
    Run(3);
    EXPECT_EQ(user.GetItemCount(Item::Cake), 2);
    EXPECT_EQ(scene.Find<ZQGiftBoxRewardView>() != nullptr, GetParam().hasBox);
}
TEST_P(RacePrizeTest, AnOpenPagePaysAsTheRaceEndsAtAnyFractionOfASecond)
{
    for (int tenths = 0; tenths < 10; tenths++)
    {
        At("2026-01-09 10:00");
        TheMatch().IncreaseUserScore(0);
        // The page opens between 3.0 and 2.1 seconds before midnight, so the eight seconds below
        // carry it across the end of the race at ten different fractions.
        Clock::SetLocalTime(Time("2026-01-11 23:59:57") + std::chrono::milliseconds(100 * tenths));
        // Cakes of earlier rounds stay with the player, so each round counts only what it adds.
        const int before = user.GetItemCount(Item::Cake);
        TennisMatchMainPage::Show();
        Run(8);
        EXPECT_EQ(user.GetItemCount(Item::Cake) - before, 2) << tenths;
        ZQUIDialogManager::OnCloseAllDialog();
        Run(1);
    }
}
// The same two cakes are paid in each case. Alone they come without a box; five diamonds or a
// second prop beside them bring one.
INSTANTIATE_TEST_SUITE_P(, RacePrizeTest,
                         testing::Values(Prize{R"("props":"109121_2")", false},
                                         Prize{R"("props":"109121_2","diamond_string":"5")", true},
                                         Prize{R"("props":"109121_2,109133_1")", true}));

namespace
{
class RaceMilestonesTest : public ScheduleFixture
{
protected:
    static constexpr const char* Season = "Season_Shwarma";

    RaceMilestonesTest()
    {
        Load("PopupDataConfig",
             R"({"id":1,"resourceName":"Season_Shwarma","availableDate":"20260101","expireDate":"20260131"})");
        Load("CDRank", R"({"id":5001,"c":3,"p1":1,"h":1,"t1":"1-2-100-100","ct":1})");
        // The milestones pay 1, 2 and 4 diamonds and the first rank 100. No two sets of them have
        // the same sum, so a wrong total tells which was left out: 105 would lack the second
        // milestone.
        Load("RankingRewardConfig", R"(
            {"id":1,"rankID":5001,"rankName":"Season_Shwarma","rankScope":"1","RewardType":1001,"diamond_string":"100"},
            {"id":5002101,"rankID":5001,"rankName":"Season_Shwarma","target":5,"RewardType":1002,"diamond_string":"1"},
            {"id":5002102,"rankID":5001,"rankName":"Season_Shwarma","target":6,"RewardType":1002,"diamond_string":"2"},
            {"id":5002103,"rankID":5001,"rankName":"Season_Shwarma","target":7,"RewardType":1002,"diamond_string":"4"})");
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        ZQResourceLoader::Instance().LoadResourceAsync();
    }

    // Its first milestones are reached.
    static void BeginRace()
    {
        At("2026-01-16");
        TheSeason().SetCurrentSeasonActivityName(Season);
        Row(Season).IsAvailable();
        TheSeasonRace().SetOpenedRankingName(Season);
        TheSeasonRace().StartLocalRank();
        // Far above the targets 5, 6 and 7, and above the 100 points at which the opponents end,
        // so the player reaches each milestone and the first rank.
        TheSeasonRace().IncreaseUserScore(500);
    }
    // With impatient fingers: each gift box is opened at once.
    void Play(double seconds)
    {
        constexpr double Step = 0.05;
        for (double time = 0; time < seconds; time += Step)
        {
            // Looked for before each step of 0.05 seconds, so a box stays open for about one step
            // before the next prize can follow.
            if (scene.Find<ZQGiftBoxRewardView>()) ZQInputController::DispatchEscapePressedEvent();
            Run(Step);
        }
    }
};
} // namespace

TEST_F(RaceMilestonesTest, EachIsPaidOnceWheneverThePageCloses)
{
    constexpr double AllShown = 9;
    // Closing times run from 0.1 to about 8.9 seconds, so the page is cut off before, during and
    // after its payments.
    for (double closed = 0.1; closed < AllShown; closed += 0.4)
    {
        BeginRace();
        const int before = OwnedDiamonds();
        SeasonRankingPopup::Show({}, Season);
        Play(closed);
        ZQUIDialogManager::OnCloseAllDialog();
        // Boxes may still come up after the page is gone. They get the full time to appear and be
        // closed before the next line expects none.
        Play(AllShown);
        EXPECT_FALSE(scene.Find<ZQGiftBoxRewardView>());
        At("2026-02-01 00:00:01");
        TheSeasonRace().Settle();
        // 1 + 2 + 4 + 100, however the page and the settlement have shared the payments between
        // them.
        EXPECT_EQ(OwnedDiamonds() - before, 107) << "closed after " << closed;
    }
}

TEST_F(RaceMilestonesTest, ThoseThatNoPageHasPaidComeWithTheFinalRankAndAreReportedApart)
{
    ZQBaseSDKManager::Instance(); // which sends the reports
    BeginRace();
    At("2026-02-01 00:00:01");
    EXPECT_EQ(SeasonRankingPopup::PayRank()->Reward().diamond, 107);
    // The first call has taken the prize, so the second has nothing to give.
    EXPECT_FALSE(SeasonRankingPopup::PayRank());
    Story sent;
    for (const auto& [event, body] : libmediation::PelmarSDK::Instance().ReadLog())
        if (event == "activity_event")
        {
            const auto record = nlohmann::json::parse(body);
            sent.push_back(record["action_name"].get<std::string>() + " " + record["stage"].get<std::string>());
        }
    // The milestones keep an action name of their own and come before the rank, although a single
    // reward of 107 diamonds has paid them all.
    EXPECT_EQ(sent, (Story{"get_resource 1", "get_resource 2", "get_resource 3", "get_rank_resource 1"}));
}
