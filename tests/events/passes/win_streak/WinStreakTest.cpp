/*
 * Tests the three win streak events, Cake, IceCream and Music, from counting wins to the prizes,
 * the popup's bar and the tag that shows a result. Wins and losses go into the shared
 * WinStreakDataManager, which keeps a phase and a count for a streak. Cake and Music prizes are
 * fetched with Claim, while the ice cream pays at the win itself. StartCycle puts a streak back to
 * its beginning, which the tests that loop over several cases rely on.
 */
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"
#include "events/passes/win_streak/WinStreakIceCreamPopup.h"
#include "level/popups/drops/ZQ_ActFightDrop.h"
#include "player/stores/SGameLevelStats.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
using Streaks = WinStreakDataManager;

class WinStreakTest : public ScheduleFixture
{
protected:
    WinStreakTest()
    {
        Load("PopupDataConfig", R"({"id":1,"resourceName":"WinStreakCake"},
            {"id":2,"resourceName":"WinStreakIceCream","count_down":24}, {"id":3,"resourceName":"WinStreakMusicFestival"})");
        // ActivityType 101 is the cake, 102 the ice cream and 103 the festival. A row's level is
        // the number of wins within its phase, so the cake needs 4 wins for phase 1 and then 5 new
        // ones for phase 2.
        Load("WinStreakConfig", R"(
            {"id":1,"ActivityType":101,"phase":1,"level":2,"diamond_string":"1"},
            {"id":2,"ActivityType":101,"phase":1,"level":4,"diamond_string":"2"},
            {"id":3,"ActivityType":101,"phase":2,"level":5,"diamond_string":"4"},
            {"id":11,"ActivityType":102,"phase":1,"level":1,"diamond_string":"10"},
            {"id":12,"ActivityType":102,"phase":1,"level":3,"diamond_string":"30"},
            {"id":13,"ActivityType":102,"phase":1,"level":5,"diamond_string":"50"},
            {"id":21,"ActivityType":103,"phase":1,"level":2,"diamond_string":"5","props":"109121_2"},
            {"id":22,"ActivityType":103,"phase":2,"level":3,"diamond_string":"7"})");
    }

    void Win(Streaks::Type type, int times)
    {
        for (int win = 0; win < times; win++) The().CountWin(type);
    }
    // "phase:wins", and how many rows can be claimed.
    std::string State(Streaks::Type type) const
    {
        // Rows of earlier phases count too, which is why a cake in phase 2 with no wins can still
        // show 2.
        const auto claimable = std::ranges::count_if(The().GetActivityData(type), [](const WinStreakConfig* row) {
            return row->isAwardAvailable() && !row->IsAwardObtained();
        });
        return Format("{0}:{1} {2}", The().GetCurrentActivityPhase(type), The().WinCount(type), claimable);
    }
    // Tries all rows of the event. Claim gives an empty receipt for a row that is not reached or
    // already taken, so a second call adds up to 0.
    int ClaimAll(Streaks::Type type)
    {
        int diamonds = 0;
        for (const WinStreakConfig* row : The().GetActivityData(type))
            if (const auto receipt = The().Claim(*row)) diamonds += receipt->Reward().diamond;
        return diamonds;
    }

    static Streaks& The() { return Streaks::Instance(); }
};

TEST_F(WinStreakTest, TheCakeMovesOnWhenItsPhaseIsBuiltAndKeepsWhatWasReached)
{
    Win(Streaks::Cake, 3);
    EXPECT_EQ(State(Streaks::Cake), "1:3 1");
    The().ClearWinCount(Streaks::Cake);
    EXPECT_EQ(State(Streaks::Cake), "1:0 1") << "a loss doesn't take the first gift";
    // The fourth win completes phase 1, so the phase goes up and the count starts again at 0.
    Win(Streaks::Cake, 4);
    EXPECT_EQ(State(Streaks::Cake), "2:0 2");
    The().ClearWinCount(Streaks::Cake);
    EXPECT_EQ(State(Streaks::Cake), "2:0 2") << "a finished phase survives a loss";
    EXPECT_EQ(The().GetCurrentActivityLevel(Streaks::Cake, 2), 2);

    // 1 diamond for two wins and 2 for four.
    EXPECT_EQ(ClaimAll(Streaks::Cake), 3);
    EXPECT_EQ(ClaimAll(Streaks::Cake), 0);
    EXPECT_FALSE(Row("WinStreakCake").IsActivityFinished());
    // One win more than phase 2 asks for; the surplus must neither pay again nor open another
    // phase.
    Win(Streaks::Cake, 6);
    EXPECT_EQ(ClaimAll(Streaks::Cake), 4);
    // The player starts with 30 diamonds: 30 + 3 + 4 = 37.
    EXPECT_EQ(OwnedDiamonds(), 37);
    EXPECT_TRUE(Row("WinStreakCake").IsActivityFinished());

    The().StartCycle(Streaks::Cake);
    EXPECT_EQ(State(Streaks::Cake), "1:0 0");
    EXPECT_FALSE(The().IsAllAwardObtained(Streaks::Cake));
}

TEST_F(WinStreakTest, OnAnotherPhoneAStreakGoesOnWithThePhaseThatStillPays)
{
    using enum SGameLevelStats::Stat;
    const struct
    {
        Streaks::Type type;
        SGameLevelStats::Stat phase, count;
        int firstPhase, diamonds, secondPhase, moreDiamonds;
    } cases[] = {{Streaks::Cake, CakeStreakStage, CakeStreakCount, 4, 3, 5, 4},
                 {Streaks::Music, MusicStreakStage, MusicStreakCount, 2, 5, 3, 7}};
    for (const auto& one : cases)
    {
        Win(one.type, one.firstPhase);
        EXPECT_EQ(ClaimAll(one.type), one.diamonds);
        for (const auto stat : {one.phase, one.count})
            SGameLevelStats::Instance().Delete(stat); // they stay on the old one
        // Phase and count are gone, but the claimed rows tell that phase 1 is done. If the cake
        // began again at phase 1, four of the five wins would go into it and one into phase 2, and
        // nothing would be paid.
        Win(one.type, one.secondPhase);
        EXPECT_EQ(ClaimAll(one.type), one.moreDiamonds);
    }
}

TEST_F(WinStreakTest, TheIceCreamPaysEveryWinByTheHeightOfTheStreak)
{
    // From 30 diamonds, wins one and two add 10 each, by the row for 1 win. Wins three and four
    // add 30 each, by the row for 3 wins. After the loss a win is worth 10 again: 110 + 10 = 120.
    for (const int diamonds : {40, 50, 80, 110})
    {
        Win(Streaks::IceCream, 1);
        EXPECT_EQ(OwnedDiamonds(), diamonds);
    }
    The().ClearWinCount(Streaks::IceCream);
    Win(Streaks::IceCream, 1);
    EXPECT_EQ(OwnedDiamonds(), 120);
}

TEST_F(WinStreakTest, TheIceCreamsBarEndsAtTheNumberOfWins)
{
    Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
    for (const auto& [wins, number] : {std::pair(1, "num_1"), {3, "num_2"}, {5, "num_3"}})
    {
        The().StartCycle(Streaks::IceCream);
        Win(Streaks::IceCream, wins);
        WinStreakIceCreamPopup::Show();
        // Gives the popup time to come up and the bar to fill before it is measured.
        Run(3);
        const Node& bar = *ZQUIDialogManager::GetDialog<WinStreakIceCreamPopup>()->Find("Bg/content/bar");
        // The fill's width less half the bar's is where the fill ends, measured from the bar's
        // middle: a half-full bar gives 0. That is compared with the position of the number, to
        // within 1.
        EXPECT_NEAR(bar.Child("bar_color")->Size().x - bar.Size().x / 2, bar.Child(number)->At().x, 1) << wins;
        ZQUIDialogManager::OnCloseAllDialog();
    }
}

TEST_F(WinStreakTest, TheFestivalStandsStillAfterItsLastPhase)
{
    // Two wins finish phase 1 and three finish phase 2. The other four change nothing, so the
    // count stays at 3 with both rows to claim.
    Win(Streaks::Music, 9);
    EXPECT_EQ(State(Streaks::Music), "2:3 2");
    EXPECT_EQ(The().GetAvailableAward(Streaks::Music)->GetDescription(), "5钻石_2Cake");
    EXPECT_EQ(ClaimAll(Streaks::Music), 12);
    EXPECT_TRUE(Row("WinStreakMusicFestival").IsActivityFinished());
}

// The tag's count before and after it has shown the result.
TEST_F(WinStreakTest, ADropShowsTheLastResultOnce)
{
    struct Case
    {
        Streaks::Type type;
        const char *row, *folder;
        int winsBefore;
        const char *win, *loss;
    };
    // A reached target gives way to the next: the second cake win goes from 1/2 to 2/4. After a
    // loss the cake keeps 4 as its target, since the row for 2 wins stays reached, but the ice
    // cream goes back to 1. The festival's second win ends phase 1, so the loss that follows finds
    // phase 2 at 0/3 and takes nothing.
    const Case cases[] = {
        {Streaks::Cake, "WinStreakCake", "WinStreakCake", 0, "0/2 1/2", "1/2 0/2"},
        {Streaks::Cake, "WinStreakCake", "WinStreakCake", 1, "1/2 2/4", "2/4 0/4"},
        {Streaks::Cake, "WinStreakCake", "WinStreakCake", 9, "5/5 5/5", "5/5 0/5"},
        {Streaks::IceCream, "WinStreakIceCream", "WinStreakIceCream", 0, "0/1 1/3", "1/3 0/1"},
        {Streaks::IceCream, "WinStreakIceCream", "WinStreakIceCream", 1, "1/3 2/3", "2/3 0/1"},
        {Streaks::Music, "WinStreakMusicFestival", "WinStreakMusicFestival", 1, "1/2 2/2", "0/3 0/3"},
        {Streaks::Music, "WinStreakMusicFestival", "WinStreakMusicFestival", 9, "2/3 3/3", "3/3 0/3"}};
    for (const Case& one : cases)
    {
        SCOPED_TRACE(Format("{0} {1}", one.row, one.winsBefore));
        const auto show = [&](ZQ_ActFightDropEntryType popup) {
            Node& tag = Assets::LoadTemplate(Format("Assets/Duviriz/Act_{0}/fight/Prefab/drop.prefab", one.folder))
                            ->Instantiate();
            auto& drop = *tag.Get<ZQ_ActFightDrop>();
            drop.SetActConfig(Row(one.row), popup);
            const Task<> filling = drop.OnInit();
            // Long enough for the old count to be filled in, which is read before OnShow moves it
            // to the new one.
            Run(0.1);
            const auto count = [&] { return tag.Find("Slider/Text")->Get<Text>()->GetText(); };
            const std::string before = count();
            drop.OnShow();
            Run(4);
            EXPECT_FLOAT_EQ(tag.Find("icon/ani/bql_0")->Scale().x, 1) << "the next picture is as large as the last one";
            return before + " " + count();
        };
        The().StartCycle(one.type);
        Win(one.type, one.winsBefore + 1);
        EXPECT_EQ(show(ZQ_ActFightDropEntryType::Win), one.win);
        // Must come before the count is cleared, as the tag has to start from the streak that was
        // lost, such as 1/2, and fall to 0/2 from there.
        The().RememberLoss(one.type);
        The().ClearWinCount(one.type);
        EXPECT_EQ(show(ZQ_ActFightDropEntryType::Lose), one.loss);
        // The same loss shown a second time starts at 0, so the first showing has used it up.
        const std::string again = show(ZQ_ActFightDropEntryType::Lose);
        EXPECT_EQ(again.substr(0, 2), "0/") << "it has fallen already";
    }
}
} // namespace
