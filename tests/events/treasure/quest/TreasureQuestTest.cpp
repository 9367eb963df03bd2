/*
 * Tests the digging quest from single bricks to whole weeks. The first fixture writes small tables
 * of its own, so that rewards can be added up exactly, and covers digging, claiming, damaged saves
 * and the weekly end. The second loads the game's tables and plays many random boards to check
 * their layout, the page's sockets and how far a number of pickaxes leads. In both,
 * PlaceGemsRandomly moves the quest on to its next phase, and LoadBoardState reads the board from
 * the saved records.
 */
#include "events/treasure/quest/TreasureQuestManager.h"
#include "player/stores/GUserActivityData.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
using Quest = TreasureQuestManager;

// With a quest of the test's own: two boards and the final scene.
class TreasureQuestTest : public ScheduleFixture
{
protected:
    TreasureQuestTest()
    {
        Load("PopupDataConfig",
             R"({"id":1,"resourceName":"TreasureQuest","count_down":168,"DisplayRefreshType":1005})");
        // A 3x3 board with two gems, a 4x4 board with one, and a last phase without a board. Their
        // 5, 7 and 20 diamonds differ, so a wrong or doubled payment shows in the sum.
        Load("TreasureQuestConfig", R"(
            {"id":1001,"boardSize":3,"gem_list":"2x1_A,2x1_A","diamond_string":"5"},
            {"id":1002,"boardSize":4,"gem_list":"cross5","diamond_string":"7"},
            {"id":1006,"diamond_string":"20"})");
        // Both finds lie under the first board; the second board has none.
        Load("TreasureQuestEmptyReward", R"(
            {"id":1,"phase_id":1001,"pickaxe":2,"diamond_string":"1"}, {"id":2,"phase_id":1001,"coin_string":"10"})");
        Quest::SetTreasureQuestOpened(true);
        Quest::UpdateOpenTime(ZQTimeSystem::GetCurrentDayStartDateTime());
    }

    // The name must be that of a placed gem, such as 2x1_A_1, as the result is used unchecked.
    // Loading also draws the first board if there is none yet.
    static std::vector<BoardCell> CellsOf(const std::string& gem)
    {
        return TheQuest().LoadBoardState().GetPlacedGemByName(gem)->Cells();
    }
    static void BreakAll()
    {
        // More than the 9 or 16 bricks of the test's boards can use up. Bricks that are already
        // broken are refused by Dig and do no harm.
        Quest::IncreasePickaxe(100);
        for (const BrickItemData& brick : TheQuest().LoadBoardState().BrickItems) TheQuest().Dig(brick);
    }
};

TEST_F(TreasureQuestTest, ABrickCostsAPickaxeAndGivesWhatLiesBelowAtOnce)
{
    EXPECT_EQ(Quest::GetActivityID(), 0);
    const std::vector<BoardCell> gem = CellsOf("2x1_A_1");
    EXPECT_EQ(Quest::GetActivityID(), 1001) << "the first use draws the first board";

    EXPECT_FALSE(TheQuest().Dig(gem[0])) << "without a pickaxe";
    EXPECT_FALSE(TheQuest().LoadBoardState().IsBrickBroken(gem[0]));
    Quest::IncreasePickaxe(3);
    // A negative amount must be ignored; the count at the end of the test depends on it.
    Quest::IncreasePickaxe(-1);
    // Columns run from 0 to 2 on this board, so column 3 lies outside.
    EXPECT_FALSE(TheQuest().Dig({3, 0}));
    // The brick breaks, but a gem is reported only with the last of its cells.
    EXPECT_FALSE(TheQuest().Dig(gem[0])->gem);
    EXPECT_FALSE(TheQuest().Dig(gem[0])) << "twice";
    EXPECT_EQ(TheQuest().Dig(gem[1])->gem->Name, "2x1_A_1");
    EXPECT_TRUE(TheQuest().LoadBoardState().GetPlacedGemByName("2x1_A_1")->Found);
    EXPECT_FALSE(TheQuest().IsPhaseComplete());

    const PlacedEmptyReward pickaxes = TheQuest().LoadBoardState().PlacedEmptyRewards.at(0);
    const auto found = TheQuest().Dig(pickaxes);
    EXPECT_EQ(found->reward->id, 1);
    EXPECT_EQ(found->receipt.Reward().diamond, 1);
    EXPECT_EQ(OwnedDiamonds(), 31);
    // Three pickaxes, less one for each of the three successful digs, plus the two found. The
    // refused digs cost nothing.
    EXPECT_EQ(Quest::GetPickaxeCount(), 2);
}

TEST_F(TreasureQuestTest, EachRewardIsPaidOnceAndTheLastEndsTheWeek)
{
    const auto claim = [](int phase) {
        return TheQuest().ClaimPhase(*TheQuest().GetPhaseConfigById(phase)).has_value();
    };
    EXPECT_FALSE(claim(1001)) << "before its gems are found";
    BreakAll();
    // One of two boards is finished, which counts before its reward is claimed.
    EXPECT_FLOAT_EQ(TheQuest().PhaseProgress(), 50);
    // The second phase isn't the current one yet, so its reward is refused.
    EXPECT_FALSE(claim(1002));
    EXPECT_TRUE(claim(1001));
    EXPECT_FALSE(claim(1001));
    // 30 at the start, 1 found under a brick and 5 for the first board.
    EXPECT_EQ(OwnedDiamonds(), 36);

    // Goes on to the second board, which must not inherit the finished state of the first.
    EXPECT_TRUE(TheQuest().PlaceGemsRandomly());
    EXPECT_FALSE(TheQuest().IsPhaseComplete());
    BreakAll();
    EXPECT_TRUE(claim(1002));
    EXPECT_FALSE(TheQuest().ClaimFinalReward()) << "before the final scene";
    // Without pickaxes, only the unclaimed treasure can make HasSomethingLeft true.
    Quest::ReducePickaxe(Quest::GetPickaxeCount());
    Quest::UpdateActivityID(Quest::FinalScene);
    EXPECT_TRUE(Quest::HasSomethingLeft()) << "the treasure waits, also when the week is over";
    EXPECT_TRUE(TheQuest().ClaimFinalReward());
    EXPECT_FALSE(TheQuest().ClaimFinalReward());
    // The 36 from above, 7 for the second board and 20 for the treasure, each paid once.
    EXPECT_EQ(OwnedDiamonds(), 63);
    EXPECT_TRUE(Quest::Row()->IsActivityFinished());
    EXPECT_FALSE(Quest::IsTreasureQuestOpened());
    EXPECT_EQ(Quest::GetPickaxeCount(), 0);
}

TEST_F(TreasureQuestTest, ATreasureThatIsFoundAWeekLateLeavesTheNextQuestOpen)
{
    At("2026-01-13");
    Quest::UpdateActivityID(Quest::FinalScene);
    EXPECT_TRUE(TheQuest().ClaimFinalReward());
    // A claim within the quest's own week marks the row as finished, as the test above shows. This
    // claim comes after that week, so it must not use up the new one.
    EXPECT_TRUE(Quest::Row()->IsAvailable());
}

TEST_F(TreasureQuestTest, ADamagedBoardIsDrawnAnewAndPaysNothing)
{
    // Among these are a record that is cut short, a 2x1 gem at column 2 whose second cell would be
    // in column 3 of a 3-wide board, and a shape that doesn't exist.
    for (const char* record : {"", "2x1_A|2x1_A|0", "2x1_A|2x1_A|2|0|False", "ruby|ruby|0|0|False"})
    {
        // Makes sure that a board exists, so that the record written next replaces a real one.
        TheQuest().LoadBoardState();
        GUserActivityData::Instance().GetDataBase().WriteString("KEY_TQ_BOARD_RECORD", record);
        EXPECT_FALSE(TheQuest().IsPhaseComplete()) << record;
        EXPECT_EQ(TheQuest().LoadBoardState().PlacedGems.size(), 2) << record;
    }
    // Only the first entry is usable. The others have a column outside the board, a row that isn't
    // a number, and a missing field; each is skipped without losing the rest.
    GUserActivityData::Instance().GetDataBase().WriteString("KEY_TQ_BRICK_RECORD", "0|0|True;9|0|True;1|x|True;1|1");
    const std::string bricks = TheQuest().LoadBoardState().BrickRecord();
    EXPECT_TRUE(bricks.starts_with("0|0|True;1|0|False;2|0|False;0|1|False;1|1|False;")) << bricks;
}

TEST_F(TreasureQuestTest, AGemWhoseBricksWereSavedWithoutItIsFoundOnLoading)
{
    TheQuest().LoadBoardState();
    // A 1x2 gem is one column wide and two rows high, so from 2|0 it covers 2|0 and 2|1. Its last
    // field says that it isn't found.
    GUserActivityData::Instance().GetDataBase().WriteString("KEY_TQ_BOARD_RECORD", "1x2|1x2|2|0|False");
    GUserActivityData::Instance().GetDataBase().WriteString("KEY_TQ_BRICK_RECORD", "2|0|True");
    EXPECT_FALSE(TheQuest().IsPhaseComplete());
    GUserActivityData::Instance().GetDataBase().WriteString("KEY_TQ_BRICK_RECORD", "2|0|True;2|1|True");
    // Both cells are broken although the gem is still saved as not found. Without the repair on
    // loading, the phase could never be completed, as no brick is left to dig there.
    EXPECT_TRUE(TheQuest().IsPhaseComplete());
}

TEST_F(TreasureQuestTest, ABoardThatCannotBeDrawnChangesNothing)
{
    const std::string board = TheQuest().LoadBoardState().GemRecord();
    // A failed draw must be all or nothing: phase and saved gems stay as they were, and the
    // failure is logged once.
    EXPECT_FALSE(TheQuest().PlaceGemsRandomly(0));
    EXPECT_EQ(Quest::GetActivityID(), 1001);
    EXPECT_EQ(TheQuest().LoadBoardState().GemRecord(), board);
    EXPECT_EQ(logged.size(), 1);
}

TEST_F(TreasureQuestTest, TheWeekEndsOnTheFirstMondayAfterItsOpening)
{
    struct Case
    {
        const char *opened, *lastDay, *over;
    };
    // Opened on a Monday, a Wednesday and a Sunday of the same week, the quest ends on the same
    // Monday, so the last one lasts a single day.
    for (const auto& [opened, lastDay, over] : {Case{"2026-01-05", "2026-01-11 23:59", "2026-01-12"},
                                                {"2026-01-07", "2026-01-11 23:59", "2026-01-12"},
                                                {"2026-01-11", "2026-01-11 23:59", "2026-01-12"}})
    {
        Quest::UpdateOpenTime(Time(opened));
        At(lastDay);
        EXPECT_FALSE(Quest::ActivityCrossesCycles()) << opened;
        At(over);
        EXPECT_TRUE(Quest::ActivityCrossesCycles()) << opened;
    }
    Quest::SetShowGuidePopup(false);
    Quest::ResetAllData();
    EXPECT_FALSE(Quest::ActivityCrossesCycles());
    EXPECT_FALSE(Quest::PickaxeCollectable());
    EXPECT_FALSE(Quest::NeedShowGuidePopup()) << "the rules are shown once, not each week";
}

TEST_F(TreasureQuestTest, AWeekOutlastsAJourneyWestAndAWrongClock)
{
    Load("PopupDataConfig", R"({"id":1,"resourceName":"TreasureQuest","WeeksControl":5001})");
    Quest::UpdateOpenTime(Time("2026-01-05")); // a Monday
    // Earlier than the opening itself, as after a flight west. A time before the start must not
    // count as another week.
    At("2026-01-04 20:00");
    EXPECT_FALSE(Quest::IsOver());

    Quest::UpdateOpenTime(Time("2026-09-07"));
    At("2026-01-05");
    // Brings an opening noted for September back to the present, so that the week ends on January
    // 12 and not months later.
    Quest::CheckOpenTime();
    At("2026-01-11");
    EXPECT_FALSE(Quest::IsOver());
    At("2026-01-12");
    EXPECT_TRUE(Quest::IsOver());
}

// On the map. The page, for what is left, is shown by treasure_quest_over.txt.
TEST_F(TreasureQuestTest, AWeekWithoutPickaxesMakesRoomForTheNext)
{
    const SettlementStep& step = *ActivityStatusManager::steps.Find("CheckTreasureQuestStatus");
    EXPECT_TRUE(step.needsNetworkTime);
    const auto isOpenedAfter = [&](const char* day) {
        At(day);
        bool isDone = false;
        // The step must call back before it returns: isDone is a local that is read at once, and
        // whoever waits for the callback would otherwise be stuck.
        step.run([&isDone] { isDone = true; });
        EXPECT_TRUE(isDone) << day;
        return Quest::IsTreasureQuestOpened();
    };
    EXPECT_TRUE(isOpenedAfter("2026-01-11"));
    // Nothing is left to use, neither pickaxes nor treasure, so the step closes the quest by
    // itself.
    EXPECT_FALSE(isOpenedAfter("2026-01-12"));

    const ZQPopupPolicy& policy = Quest::Row()->Policy();
    EXPECT_TRUE(policy.CanShowPopup(*Quest::Row())) << "the invitation";
    Quest::SetTreasureQuestOpened(true);
    // An opened quest without pickaxes gives the player nothing to do; one pickaxe below is enough
    // to show it again.
    EXPECT_FALSE(policy.CanShowPopup(*Quest::Row()));
    Quest::IncreasePickaxe(1);
    EXPECT_TRUE(policy.CanShowPopup(*Quest::Row()));
}

// ---- the game's own boards

class TreasureQuestBoardsTest : public PlayerTest
{
protected:
    TreasureQuestBoardsTest() { LoadTables({"TreasureQuestConfig", "TreasureQuestEmptyReward"}); }

    // A player who digs anywhere until a gem's corner shows, and then along that gem.
    static BoardCell NextCell(const TreasureQuestBoard& board)
    {
        // Collects the unbroken cells of gems that are partly dug out. Finished gems add none, so
        // the choice falls back to any hidden brick. PlayWeek calls this only while a gem is
        // missing, so there is a cell to choose.
        std::vector<BoardCell> hidden, started;
        for (const BrickItemData& brick : board.BrickItems)
            if (!brick.broken) hidden.push_back(brick);
        for (const PlacedGem& gem : board.PlacedGems)
        {
            const std::vector<BoardCell> cells = gem.Cells();
            const auto isBroken = [&](BoardCell cell) { return board.IsBrickBroken(cell); };
            if (std::ranges::any_of(cells, isBroken))
                std::ranges::remove_copy_if(cells, std::back_inserter(started), isBroken);
        }
        return *Random::visuals.Item(started.empty() ? hidden : started);
    }
    // The last phase that this many pickaxes reach.
    static int PlayWeek(int pickaxes)
    {
        Quest::ResetAllData();
        Quest::IncreasePickaxe(pickaxes);
        // Each draw opens the next phase, and a refused dig means that the pickaxes are used up.
        // Phase rewards aren't claimed here, so only pickaxes found under bricks add to the given
        // number.
        while (TheQuest().PlaceGemsRandomly() && Quest::GetActivityID() != Quest::FinalScene)
            while (!TheQuest().IsPhaseComplete())
                if (!TheQuest().Dig(NextCell(TheQuest().LoadBoardState()))) return Quest::GetActivityID();
        return Quest::GetActivityID();
    }
};

TEST_F(TreasureQuestBoardsTest, AllGemsLieApartInsideTheBoardWithFreeCellsForTheRewards)
{
    std::set<std::string> shapes;
    for (int seed = 0; seed < 20; seed++)
    {
        Random::Seed(static_cast<std::uint64_t>(seed));
        Quest::ResetAllData();
        while (TheQuest().PlaceGemsRandomly() && Quest::GetActivityID() != Quest::FinalScene)
        {
            const TreasureQuestBoard board = TheQuest().LoadBoardState();
            std::set<std::pair<int, int>> taken;
            const auto take = [&](BoardCell cell) {
                // The insertion fails for a cell that is already taken, so one check covers
                // overlaps between gems as well as between gems and rewards.
                EXPECT_TRUE(board.Has(cell) && taken.insert({cell.Col, cell.Row}).second) << board.PrintBoard();
            };
            for (const PlacedGem& gem : board.PlacedGems)
            {
                shapes.insert(gem.ShapeName);
                std::ranges::for_each(gem.Cells(), take);
            }
            std::ranges::for_each(board.PlacedEmptyRewards, take);
            const auto rewards =
                std::ranges::count(AddressableAssetManager::Instance().GetRows<TreasureQuestEmptyReward>(),
                                   Quest::GetActivityID(), &TreasureQuestEmptyReward::phase_id);
            EXPECT_EQ(std::ssize(board.PlacedEmptyRewards), rewards);
        }
    }
    // Over all boards and seeds each known shape must turn up, so a shape that no phase uses fails
    // here.
    EXPECT_EQ(shapes.size(), AllGemShapes.size());
}

// The page has a node for each phase, with a socket for each gem by its name.
TEST_F(TreasureQuestBoardsTest, ThePageHasRoomForEveryGem)
{
    const auto page = Assets::LoadTemplate("Assets/Duviriz/Act_TreasureQuest/map/Prefab/MainPage.prefab");
    for (const TreasureQuestConfig& phase : TheQuest().PhaseConfigs())
    {
        // The draw moves on by one phase, so the quest is set to the one before.
        Quest::UpdateActivityID(phase.id - 1);
        EXPECT_TRUE(TheQuest().PlaceGemsRandomly());
        const Node* node = page->Root().Find("prefab/" + std::to_string(phase.id));
        ASSERT_TRUE(node) << phase.id;
        // A phase without a board needs its node but no sockets.
        for (const PlacedGem& gem : TheQuest().LoadBoardState().PlacedGems)
            EXPECT_TRUE(!phase.HasBoard() || node->Find("door/gem_target/" + gem.Name)) << phase.id << " " << gem.Name;
    }
}

// The usual cook wins some 15 new levels a week when the quest has opened, and a keen one 45. One in ten of these is hard and
// counts twice.
TEST_F(TreasureQuestBoardsTest, TheUsualWeekOpensTwoDoorsAndAKeenOneLeadsToTheTreasure)
{
    // 15 levels, a tenth of them counted twice, make 16.5 pickaxes, and 45 make 49.5.
    constexpr int Weeks = 30, UsualPickaxes = 16, KeenPickaxes = 50, ThirdBoard = 1003;
    int twoDoors = 0, treasures = 0;
    for (int week = 0; week < Weeks; week++)
    {
        // Reaching the third board means that two doors were opened.
        twoDoors += PlayWeek(UsualPickaxes) >= ThirdBoard;
        treasures += PlayWeek(KeenPickaxes) == Quest::FinalScene;
    }
    // More than 27 of the 30 weeks must get this far, and below, where 22.5 is cut to 22, at least
    // 23 must reach the treasure.
    EXPECT_GT(twoDoors, Weeks * 9 / 10);
    EXPECT_GT(treasures, Weeks * 3 / 4);
}
} // namespace
