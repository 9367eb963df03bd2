/*
 * Checks the rules of the two ladders, the yacht and the dining car: where a loss leads, when a
 * prize is due, which kitchen a run gets and what happens once a run is over. The fixture loads
 * small tables in place of full ones, and the tests set levels and flags directly in the player's
 * data before they ask the managers. A run goes from a reset through wins and claims to Finish(),
 * or it expires by the clock and is then settled when its schedule row is next asked.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "events/ladders/dining_car/DiningCarDataManager.h"
#include "events/ladders/dining_car/DiningCarPopups.h"
#include "events/ladders/dining_car/ZQ_DiningCarFightManager.h"
#include "events/ladders/yacht/YachtDataManager.h"
#include "events/ladders/yacht/YachtPopups.h"
#include "player/stores/SGameLevelStats.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
using Stat = SGameLevelStats::Stat;

class VoyageTest : public ScheduleFixture
{
protected:
    VoyageTest()
    {
        Load("PopupDataConfig", R"(
            {"id":1400008,"resourceName":"YachtActivity","count_down":96,"autoTime":true,"DisplayRefreshType":1007},
            {"id":1400021,"resourceName":"DiningCar","count_down":48,"autoTime":true,"DisplayRefreshType":1013})");
        Load("YachtRewardConfig", R"({"id":1,"lv":5,"diamond_string":"2"}, {"id":2,"lv":10,"diamond_string":"5"})");
        // The yacht's kitchens are 3, 1 and 7, out of order on purpose of the test: a run has to
        // go through them as 1, 3, 7. The dining car's are 1-2, 1-3 and 2-1, in this order.
        OpenKitchens(R"({"id":3,"k":110310,"p1":"3"}, {"id":1,"k":110310,"p1":"1"}, {"id":7,"k":110310,"p1":"7"},
            {"id":11,"k":110311,"p1":"1","p2":"2"}, {"id":12,"k":110311,"p1":"1","p2":"3"}, {"id":13,"k":110311,"p1":"2","p2":"1"})");
    }

    void OpenKitchens(const std::string& rows)
    {
        Load("CD0_GConfig", R"({"id":901,"k":119003,"p1":"30"}, )" + rows);
        // The helper keeps its own cache of these rows, so it is filled after the load.
        CD0_GConfig_Helper::Instance().CacheGConfig(AddressableAssetManager::Instance().GetAssets<CD0_GConfig>());
    }
    static void ToLevel(int level) { SGameLevelStats::Instance().Set(Stat::YachtKitchenLevel, level); }
    static int Kitchen() { return SGameLevelStats::Instance().Get(Stat::YachtKitchen); }
    // Claims until nothing is due any more and returns how many prizes that were.
    static int ClaimAll(Voyage& voyage)
    {
        int prizes = 0;
        for (; voyage.ClaimPrize(); prizes++) EXPECT_LT(prizes, 9);
        return prizes;
    }
};

TEST_F(VoyageTest, TheYachtFallsBackToTheStartOfItsBlock)
{
    // A block has five levels and starts at 1, 6, 11 or 16. From 10 the player falls to 6, but at
    // 6 there is nothing to lose. Level 0 counts as 1. Level 21 is past the last block, so its
    // block is 0 and a loss leaves it as it is.
    struct
    {
        int level, afterLoss, block;
    } const cases[] = {{0, 1, 1},   {1, 1, 1},   {5, 1, 1},   {6, 6, 2},   {10, 6, 2},
                       {11, 11, 3}, {15, 11, 3}, {16, 16, 4}, {20, 16, 4}, {21, 21, 0}};
    for (const auto& [level, afterLoss, block] : cases)
    {
        ToLevel(level);
        EXPECT_EQ(TheYacht().GetShipLevel(), block) << level;
        EXPECT_EQ(TheYacht().HasProgressToLose(), level > afterLoss) << level;
        TheYacht().FallBack();
        EXPECT_EQ(TheYacht().LevelToPlay(), afterLoss) << level;
    }
}

TEST_F(VoyageTest, ADeathInALevelCountsAsALoss)
{
    ToLevel(9);
    GUserData::Instance().GetDataBase().WriteBool("KEY_YACHT_PROGRESS_RESET_FLAG_KEY", true);
    GUserData::Instance().GetDataBase().WriteInt("KEY_DINING_CAR_USER_LEVEL", 3);
    GUserData::Instance().GetDataBase().WriteBool("KEY_DININGCAR_PROGRESS_RESET_FLAG_KEY", true);
    // Asking for the level carries out the fall that the flag has announced, 9 to 6 and 3 to 1,
    // and clears the flag. That is why the flags are looked at last.
    EXPECT_EQ(TheYacht().LevelToPlay(), 6);
    EXPECT_EQ(TheDiningCar().LevelToPlay(), 1);
    EXPECT_FALSE(TheYacht().NeedResetYachtProgress() || TheDiningCar().NeedResetDiningCarProgress());
}

TEST_F(VoyageTest, EachRunOfTheYachtTakesTheNextKitchen)
{
    constexpr bool Same = false, Next = true;
    // After 7, the last kitchen, the first one follows. Without a kitchen, 0, both ways lead to 1.
    // Kitchen 5 isn't in the table: the next run starts over at 1, while a repeat keeps the 5.
    struct
    {
        int kitchen;
        bool next;
        int expected;
    } const cases[] = {{0, Next, 1}, {0, Same, 1}, {1, Next, 3}, {3, Next, 7},
                       {7, Next, 1}, {5, Next, 1}, {5, Same, 5}};
    for (const auto& [kitchen, next, expected] : cases)
    {
        ToLevel(8);
        SGameLevelStats::Instance().Set(Stat::YachtKitchen, kitchen);
        TheYacht().ResetKitchenData(next);
        EXPECT_EQ(Kitchen(), expected) << kitchen << (next ? " next" : " same");
        EXPECT_EQ(TheYacht().LevelToPlay(), 1);
    }
    EXPECT_TRUE(YachtDataManager::CheckKitchen(7));
    EXPECT_FALSE(YachtDataManager::CheckKitchen(5));
}

TEST_F(VoyageTest, EachBoxIsPaidOnceAndTheLastOneEndsTheRun)
{
    TheYacht().ResetKitchenData(/*increaseKKitchenId=*/true);
    // The first box is at level 5 and is due once the player stands beyond it, so it takes the win
    // that leads to 6.
    ToLevel(5);
    EXPECT_FALSE(TheYacht().ClaimPrize()) << "its level isn't won yet";
    TheYacht().CountWin();
    const auto first = TheYacht().ClaimPrize();
    ASSERT_TRUE(first && !first->isLast);
    TheYacht().FallBack();
    // Going below the box and past it again must not make it due a second time.
    ToLevel(4);
    ToLevel(7);
    EXPECT_FALSE(TheYacht().ClaimPrize()) << "for the second time";

    ToLevel(11);
    const auto last = TheYacht().ClaimPrize();
    ASSERT_TRUE(last && last->isLast);
    TheYacht().Finish();
    EXPECT_EQ(OwnedDiamonds(), 30 + 2 + 5);
    EXPECT_TRUE(Row("YachtActivity").IsActivityFinished());
    // Finish() puts the level back to 1 but keeps kitchen 1; the move to the next kitchen belongs
    // to the start of a new run. The boxes count as unclaimed again.
    EXPECT_EQ(Format("{0} {1}", Kitchen(), TheYacht().LevelToPlay()), "1 1");
    EXPECT_FALSE(TheYacht().IsAllRewardObtained());
}

TEST_F(VoyageTest, FiveWinsInARowEarnTheDiningCarsPrize)
{
    const auto win = [](int times) {
        while (times-- > 0) TheDiningCar().CountWin();
    };
    // Four wins lead to level 5, which isn't won yet, so there is no prize and a loss takes them
    // all.
    win(4);
    EXPECT_EQ(TheDiningCar().LevelToPlay(), 5);
    EXPECT_EQ(ClaimAll(TheDiningCar()), 0);
    TheDiningCar().FallBack();
    EXPECT_EQ(TheDiningCar().LevelToPlay(), 1);
    win(5);
    // The fifth win has already earned the prize, so a fall after it must not take it away.
    TheDiningCar().FallBack(); // a level of the world map was quit
    TheDiningCar().SetPopupDisplayed(true);
    TheDiningCar().SetShowGuidePopup(false);
    const int cakes = GUserData::Instance().GetItemCount(Item::Cake);
    EXPECT_EQ(ClaimAll(TheDiningCar()), 1);
    TheDiningCar().Finish();
    EXPECT_EQ(GUserData::Instance().GetItemCount(Item::Cake), cakes + 1);
    EXPECT_TRUE(Row("DiningCar").IsActivityFinished());
    EXPECT_FALSE(TheDiningCar().DiningCarPopupDisplayed() || TheDiningCar().NeedShowGuidePopup());
}

TEST_F(VoyageTest, APrizeThatWasWonInTheLastMinuteIsPaidBeforeTheNextRun)
{
    At("2026-01-08 10:00"); // a Thursday
    EXPECT_TRUE(Row("YachtActivity").IsAvailable());
    TheYacht().ResetKitchenData(/*increaseKKitchenId=*/false);
    // Level 6 is past the first box, whose 2 diamonds are left unclaimed.
    ToLevel(6);

    hasNetworkTime = false;
    At("2026-01-15 10:00");
    EXPECT_FALSE(Row("YachtActivity").IsAvailable()) << "the phone's clock may be wrong";
    EXPECT_EQ(TheYacht().LevelToPlay(), 6);
    hasNetworkTime = true;
    // Asking for the row with a sure time settles the old run: its box brings 30 diamonds to 32,
    // the kitchen goes from 1 to 3 and the level back to 1. LateRewards holds the prize so it can
    // still be shown.
    EXPECT_TRUE(Row("YachtActivity").IsAvailable());
    EXPECT_EQ(Format("{0} {1} {2}", OwnedDiamonds(), Kitchen(), TheYacht().LevelToPlay()), "32 3 1");
    EXPECT_EQ(LateRewards::Take().value().Reward().diamond, 2);
}

TEST_F(VoyageTest, TheMapIsLeftAlsoWhenItsLastPopupCantBeShown)
{
    // Each popup has to pass on the leave action exactly once, even if it doesn't appear, or the
    // player would be stuck on the map.
    int left = 0;
    const Action<> leave = [&] { left++; };
    YachtActivityCompletePopup::Show(leave);
    DiningCarCompletePopup::Show(leave);
    EXPECT_EQ(left, 2);
}

TEST_F(VoyageTest, TheDiningCarsKitchenGoesByTheDate)
{
    // The run number picks one of the three kitchens, counted round in a circle: run 4 takes the
    // same as run 1, which is 1-3. Runs before the first count backwards, so -1 takes the last
    // one, 2-1, and -4 does too.
    struct
    {
        const char* date;
        int run;
        const char* kitchen;
    } const cases[] = {{"2024-04-14", 0, "1-2"},  {"2024-04-15", 0, "1-2"}, {"2024-04-16 23:59", 1, "1-3"},
                       {"2024-04-17", 0, "1-2"},  {"2024-04-20", 0, "1-2"}, {"2024-04-21", 2, "2-1"},
                       {"2024-04-25", 2, "2-1"},  {"2024-04-28", 4, "1-3"}, {"2024-04-09", -1, "2-1"},
                       {"2024-04-07", -2, "1-3"}, {"2024-04-03", -4, "2-1"}};
    for (const auto& [date, run, kitchen] : cases)
    {
        EXPECT_EQ(ZQ_DiningCarFightManager::GetDatetimeIndex(Time(date)), run) << date;
        EXPECT_TRUE(DiningCarKitchen().StartAct(/*refresh=*/true, Time(date)));
        EXPECT_EQ(Format("{0}-{1}", DiningCarKitchen().FightWorld(), DiningCarKitchen().FightKitchen()), kitchen)
            << date;
    }
    EXPECT_TRUE(DiningCarKitchen().ChangeKitchen(2, 1));
    // Without a refresh, StartAct() keeps the kitchen that was chosen, whatever the date says. A
    // kitchen without a row, such as 2-2, is refused.
    DiningCarKitchen().StartAct();
    EXPECT_EQ(DiningCarKitchen().FightWorld(), 2) << "it stays until the game ends";
    EXPECT_FALSE(DiningCarKitchen().ChangeKitchen(2, 2));
}
} // namespace
