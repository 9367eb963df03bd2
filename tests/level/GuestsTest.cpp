/*
 * Plays levels with customers, from their arrival and order to being served or leaving, and on to
 * the end of the level. Tests write the level's columns and the preset guests first, open the
 * level and run tap scripts from the cooking fixture. Guests() then gives the room as text, such
 * as "waits 1004, goes", and the progress data gives coins, likes and dishes. Three tables carry
 * most of the rules: what a serve earns, how a level ends and which dishes are ordered. The last
 * tests call the planning of customers directly.
 */
#include "level/GuestsTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/customers/CustomerPlans.h"
#include "level/engine/tables/CF0_7.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "level/view/customers/ZQ_FightOrderContainer.h"
#include "level/view/effects/Combo.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "services/PelmarSDK.h"
#include "ui/dialogs/ZQUIDialogManager.h"

namespace
{
TEST_F(GuestsTest, ComeOrderLosePatienceAndGo)
{
    WriteLevel(R"("m":100001,"m1":2,"t1":50)", 100101);
    Open();
    // The seconds add up. A guest has 40 s of patience: this one still waits at 22.5 s, fumes by
    // 25.5 s, about halfway, and is still there at 41.5 s but leaving by 44.5 s.
    const struct
    {
        double seconds;
        const char* guests;
        int shown; // still to come, on the top bar
    } steps[] = {{0.5, "", 2},         {1, "comes", 2},       {3, "waits 1004", 1}, {18, "waits 1004", 1},
                 {3, "fumes 1004", 1}, {16, "fumes 1004", 1}, {3, "goes", 1}};
    for (const auto& step : steps)
    {
        Run(step.seconds);
        EXPECT_EQ(Guests(), step.guests);
        EXPECT_EQ(level.FightData()->GetProgress().GuestsShown, step.shown);
    }
}

TEST_F(GuestsTest, OneWhoHasOnlyJustEnteredWhenTheLevelEndsIsNeverSeen)
{
    WriteLevel(R"("m":100001,"m1":2,"t1":50)", 100101);
    // The same level is opened twice, and the guest gets no further frame or one before the level
    // is lost.
    for (const auto& [framesInTheRoom, guests] : {std::pair{0, ""}, {1, "goes"}})
    {
        Open();
        while (Guests().empty()) Run(0);
        // The loop above ends in the first frame in which the guest is listed, so these frames
        // count from its entrance.
        for (int frame = 0; frame < framesInTheRoom; frame++) Run(0);
        level.OnTriggerLose();
        Run(0);
        EXPECT_EQ(Guests(), guests) << framesInTheRoom;
    }
}

TEST_F(GuestsTest, ANewBubbleTakesNoDishForHalfASecond)
{
    // Here 1004 has t 1, which in the fixture the burnt 1003 has, so that two quick taps can throw
    // this dish away.
    WriteRows("CF4",
              R"({"id":1001}, {"id":1002}, {"id":1004,"s":1,"t":1,"us":1}, {"id":1005}, {"id":1007}, {"id":1008})");
    // Nobody is preset, but both plates start with a 1004.
    WriteSeated({});
    WriteLevel(R"("m":100001,"m1":1,"t1":50)", 100101);
    // The times count from the moment the bubble shows. A tap at once does nothing, even when 0.8
    // s follow it; a tap after 0.5 s serves the guest.
    const struct
    {
        const char *steps, *plates, *guests;
    } cases[] = {{"30.2, +0.8", "1004 1004", "waits 1004"},    // an early tap isn't kept for later
                 {"30.2, 30.2, +0.1", "1004 -", "waits 1004"}, // two quick ones throw the dish away
                 {"+0.5, 30.2, +0.3", "1004 -", "goes"}};
    for (const auto& [steps, plates, guests] : cases)
    {
        Open();
        while (Guests() != "waits 1004") Run(0);
        // Do starts right after the first frame in which the order shows, without which the half
        // second couldn't be measured.
        Do(steps);
        EXPECT_EQ(On(30), plates) << steps;
        EXPECT_EQ(Guests(), guests) << steps;
    }
}

TEST_F(GuestsTest, NobodyComesDuringALessonAndTheClockStandsStill)
{
    bool isStepShown = true;
    // The hook reads the local variable by reference, so the test can end the lesson later by
    // changing it.
    Replace(LevelHooks::isStepShown, [&] { return isStepShown; });
    WriteLevel(R"("m":100002,"m1":30,"t1":50)", 100101);
    Open();
    // A reference to the running clock, while before is a copy to compare it with.
    const float& secondsLeft = level.FightData()->GetProgress().SecondsLeft;
    const float before = secondsLeft;
    // Far longer than a first guest otherwise takes to come, which is under 2 s.
    Run(9);
    EXPECT_EQ(Guests(), "");
    EXPECT_EQ(secondsLeft, before);
    isStepShown = false;
    Run(2);
    EXPECT_EQ(Guests(), "comes");
    EXPECT_NEAR(secondsLeft, before - 2, 0.1);
}

struct Serving
{
    const char* what;
    int goal;
    std::vector<std::string> guests; // seat, patience and dishes of the preset customers
    // left is what Guests() has to return after the steps.
    const char *steps, *left;
    // reached counts towards the level's goal in its own unit; coins leaves out what combos add,
    // which is in comboCoins.
    int reached, coins, comboCoins;
};
void PrintTo(const Serving& one, std::ostream* out) { *out << one.what; }

// Kinds of goal, as they stand in the level's column t; the amount to reach is in t1.
constexpr int Coins = 100101, Likes = 100102, Dishes = 100103;
// A 1004 pays 10, a 1006 13 and a 1008 5. The third serve of a combo adds 10 and the fourth 15
// more: four serves make 30 coins and 25 for the combo, 55 in all. A wait of 1.1 s keeps the combo
// going and gives the glass time to refill, while 2.3 s break it. A patience of 19, just under
// half of the full 40, is too low for a like.
const Serving Servings[] = {
    {"a guest pays for its dish", Coins, {"1,40,1004"}, "30", "goes", 10, 10, 0},
    {"a dish counts once", Dishes, {"1,40,1004"}, "30", "goes", 1, 10, 0},
    {"a fast order earns a like", Likes, {"1,40,1004"}, "30", "goes", 1, 10, 0},
    {"a slow order earns none", Likes, {"1,19,1004"}, "30", "goes", 0, 0, 0},
    {"a like needs the whole order", Likes, {"1,40,1004,1008"}, "30", "waits 1008", 0, 0, 0},
    {"a topping adds to the price", Coins, {"1,40,1006"}, "40, 30", "goes", 13, 13, 0},
    {"a dish that nobody ordered stays", Coins, {"1,40,1006"}, "30", "waits 1006", 0, 0, 0},
    {"the least patient is first", Coins, {"1,40,1004", "2,20,1004,1008"}, "30", "waits 1004, waits 1008", 10, 10, 0},
    {"one dish serves one guest", Coins, {"1,40,1004", "2,20,1004"}, "30, 30", "waits 1004, goes", 10, 10, 0},
    {"one who leaves angry pays for a dish in flight", Coins, {"1,2,1004,1008"}, "+0.6, 30", "goes", 10, 10, 0},
    {"a combo of three", Coins, {"1,40,1004,1004,1008"}, "30, 30.2, 70", "goes", 35, 25, 10},
    {"a combo of four", Coins, {"1,40,1004,1004,1008", "2,9,1008"}, "30, 30.2, 70, +1.1, 70", "goes, goes", 55, 30, 25},
    {"combo coins aren't dishes", Dishes, {"1,40,1004,1004,1008"}, "30, 30.2, 70", "goes", 3, 30, 10},
    {"a pause breaks the combo", Coins, {"1,40,1004,1004,1008"}, "30, 30.2, +2.3, 70", "goes", 25, 25, 0},
};

class ServingTest : public GuestsTest, public testing::WithParamInterface<Serving>
{
};

TEST_P(ServingTest, CountsTowardsTheGoal)
{
    const Serving& is = GetParam();
    // Guests and level have to be written before Open, which starts the level with them.
    WriteSeated(is.guests);
    WriteLevel(R"("m":100001,"m1":9,"t1":50)", is.goal, R"("h3":0)");
    Open();
    // A value of its own would show up in the sum if a shorter combo were paid at the rate for
    // five.
    level.FightData()->Combo5Coin = 99; // otherwise the same as for four
    Run(1.2);                           // until the glass is full
    Do(is.steps);
    // Coins fly before they count, so the totals are read a second after the last tap.
    Run(1);
    const ZQ_FightDataManager::Progress& progress = level.FightData()->GetProgress();
    EXPECT_EQ(Guests(), is.left);
    EXPECT_EQ(progress.Reached, is.reached);
    EXPECT_EQ(progress.BasicCoin, is.coins);
    EXPECT_EQ(progress.CoinCombo, is.comboCoins);
    // Taps that serve nobody must not log anything either.
    EXPECT_EQ(logged, std::vector<std::string>{});
}

INSTANTIATE_TEST_SUITE_P(Guests, ServingTest, testing::ValuesIn(Servings));

struct Ending
{
    const char *what, *rules; // columns of the level, with its goal in coins
    std::vector<std::string> guests;
    const char* steps;
    ZQ_FightState how;
    // Rows that name no reason expect the zero value, also those in which the level is won or goes
    // on.
    Enum_CF2_1_lc because{};
};
void PrintTo(const Ending& one, std::ostream* out) { *out << one.what; }

// A level that has ended rests in one of two waiting states, one for a win and one for a loss.
constexpr auto GoesOn = ZQ_FightState::Start, Won = ZQ_FightState::WaitEnd, Lost = ZQ_FightState::WaitQuit;
// m1 is the number of customers for m 100001 and the seconds for m 100002; lc forbids angry guests
// with 1, discarding with 3 and burnt food with 4. In the third row the patience of 4 runs out
// just after the tap at 3.85, while the dish still flies. It brings the 10 coins of the goal and
// no one else is to come, so the level is won despite lc 1. With nine customers the same kind of
// exit loses it. A timed level starts a little above m1, so with 5 a serve after 5.2 s counts and
// one after 5.9 s doesn't.
const Ending Endings[] = {
    {"goal reached with the last customer", R"("m":100001,"m1":1,"t1":10)", {"1,40,1004"}, "+3, 30, +1", Won},
    {"goal missed with the last customer", R"("m":100001,"m1":1,"t1":11)", {"1,40,1004"}, "+3, 30, +1", Lost},
    {"the last one leaves while the dish for the goal flies",
     R"("m":100001,"m1":1,"t1":10,"lc":1)",
     {"1,4,1004"},
     "+3.85, 30, +1.2",
     Won},
    {"that dish isn't enough", R"("m":100001,"m1":1,"t1":11)", {"1,4,1004"}, "+3.85, 30, +1.2", Lost},
    {"customers are still to come", R"("m":100001,"m1":9,"t1":10)", {"1,40,1004"}, "+3, 30, +1", GoesOn},
    {"a customer still waits", R"("m":100001,"m1":2,"t1":10)", {"1,40,1004", "2,40,1004"}, "+3, 30, +1", GoesOn},
    {"time is left", R"("m":100002,"m1":9,"t1":10)", {"1,40,1004"}, "+3, 30, +1", GoesOn},
    {"time is up", R"("m":100002,"m1":5,"t1":10)", {"1,40,1004"}, "+3, 30, +3", Won},
    {"time is up short of the goal", R"("m":100002,"m1":5,"t1":20)", {"1,40,1004", "2,40,1004"}, "+3, 30, +4", Lost},
    {"a serve in the last second counts", R"("m":100002,"m1":5,"t1":10)", {"1,40,1004"}, "+5.2, 30, +1", Won},
    {"a later one doesn't", R"("m":100002,"m1":5,"t1":10)", {"1,40,1004"}, "+5.9, 30, +1.5", Lost},
    {"an angry customer", R"("m":100001,"m1":9,"t1":10,"lc":1)", {"1,3,1004"}, "+4", Lost, Enum_CF2_1_lc::Angry},
    {"one whose last dish is still flying",
     R"("m":100001,"m1":9,"t1":10,"lc":1)",
     {"1,2,1004"},
     "+1.85, 30, +1",
     Lost,
     Enum_CF2_1_lc::Angry},
    {"burnt food", R"("m":100001,"m1":9,"t1":10,"lc":4)", {"1,40,1006"}, "10, +8", Lost, Enum_CF2_1_lc::Burnt},
    {"discarded food",
     R"("m":100001,"m1":9,"t1":10,"lc":3)",
     {"1,40,1006"},
     "10, +8, 20, 20, +0.1",
     Lost,
     Enum_CF2_1_lc::Trash},
    {"slow taps on burnt food, where discarding is forbidden",
     R"("m":100001,"m1":9,"t1":10,"lc":3)",
     {"1,40,1006"},
     "10, +8, 20, +0.5, 20, +0.1",
     GoesOn},
    {"discarding under another condition",
     R"("m":100001,"m1":9,"t1":10,"lc":1)",
     {"1,40,1006"},
     "10, +8, 20, 20, +0.1",
     GoesOn},
    {"no condition applies in the last second",
     R"("m":100002,"m1":5,"t1":10,"lc":1)",
     {"1,5,1008", "2,40,1004"},
     "+3, 30.2, +3",
     Won},
};

class EndingTest : public GuestsTest, public testing::WithParamInterface<Ending>
{
};

TEST_P(EndingTest, FollowsTheLevelsRules)
{
    const Ending& is = GetParam();
    // Without offers to play on, a level that is lost goes straight to its end, and the steps can
    // be checked by the final state.
    ClearForTest(LevelHooks::conditionOffers);
    ClearForTest(LevelHooks::endOffers);
    WriteSeated(is.guests);
    WriteLevel(is.rules, Coins, R"("h3":0)");
    Open();
    Do(is.steps);
    // The name is printed as well, since the bare value of the state says little in a failure.
    EXPECT_EQ(level.FightState(), is.how) << NameOf(level.FightState());
    EXPECT_EQ(level.LoseConditionType(), is.because);
}

INSTANTIATE_TEST_SUITE_P(Guests, EndingTest, testing::ValuesIn(Endings));

TEST_F(GuestsTest, ALongFrameWhileTheLastCoinsFlyDoesntLoseTheLevel)
{
    WriteSeated({"1,40,1004"});
    WriteLevel(R"("m":100001,"m1":1,"t1":10)", Coins, R"("h3":0)");
    Open();
    Do("+3, 30");
    while (level.FightState() == ZQ_FightState::Start) Run(0);
    // The level has left the Start state, but the coins for the goal haven't landed, so it doesn't
    // count as won yet.
    EXPECT_FALSE(level.FightData()->IsWin()) << "they still fly";

    ZQBaseSDKManager::Instance();
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Success);
    // The last entry is the event that was just sent. It has to include coins in flight: coin_get
    // is 10 already, although IsWin is still false.
    const std::string report = libmediation::PelmarSDK::Instance().ReadLog().back().params;
    EXPECT_NE(report.find(R"("coin_target":10,"coin_get":10,)"), report.npos) << report;

    // Two frames of 0.3 s each, far longer than usual. The landing coins have to be counted before
    // the level is judged, however much time a frame covers.
    for (int frame = 0; frame < 2; frame++) scene.Frame(0.3);
    EXPECT_EQ(level.FightState(), Won);
}

TEST_F(GuestsTest, TheEndOfferBringsMoreCustomersOrEndsTheRun)
{
    std::vector<EndOffer> offers;
    // Keeps each offer so that the test can answer it later through its callbacks, as a dialog
    // would.
    Replace(LevelHooks::endOffers, [&offers](const EndOffer& offer) {
        offers.push_back(offer);
        // The inner lambda is gone when this statement ends, so the coroutine must not use
        // captures. It has none.
        return []() -> Task<bool> { co_return true; }();
    });
    WriteSeated({"1,40,1004"});
    WriteLevel(R"("m":100001,"m1":1,"t1":50)", Coins);
    Open();
    // One guest pays 10 of the 50 coins and no other is to come, so the goal is missed and the
    // offer is due.
    Do("10, +3, 30, +0.4");
    ASSERT_TRUE(level.IsPause()) << "the offer is about to open";
    level.OnShowPauseDialog();
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start) << "no pause popup on top of it";
    Run(1);
    ASSERT_EQ(offers.size(), 1u);
    EXPECT_EQ(offers[0].mode, Enum_CF2_1_m::CustomerMode);

    // The level had a single customer, so another one who comes after this shows that the item
    // brought more.
    offers[0].useItem(/*wad=*/false, 10);
    Run(2);
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    EXPECT_EQ(level.FightData()->GetProgress().GuestsShown, 3);
    EXPECT_EQ(Guests(), "goes, comes");

    level.FightData()->ShowEndPopupTime(); // as a tutorial does
    EXPECT_TRUE(level.FightData()->CheckFlag());
    // The offer has to be for time here, although the level itself goes by customers.
    EXPECT_EQ(offers.back().mode, Enum_CF2_1_m::TimeMode);
    // Turning the offer down ends the run at once, without another frame.
    offers.back().giveUp();
    EXPECT_EQ(level.FightState(), Lost);
}

TEST_F(GuestsTest, APresetCustomerShowsItsPatienceBeforePlayBegins)
{
    WriteSeated({"1,10,1004"});
    // Build and not Open, because the test looks at the moment before play begins.
    Build();
    ASSERT_EQ(level.FightState(), ZQ_FightState::Init);
    const CustomerOrder& order = *level.FightData()->CustomerListInFight().at(0)->Order();
    // A preset patience of 10 out of the full 40 fills a quarter of the bar.
    EXPECT_NEAR(order.GetNode().Find("PatienceBar/bar_color")->Get<Image>()->Fill(), 0.25f, 0.01f);
}

TEST_F(GuestsTest, DebugSwitchesShowPricesAndTheDataMarker)
{
    WriteSeated({"1,40,1006"});
    // Both switches are set in either pass, so the result doesn't depend on what an earlier test
    // left in these shared objects.
    for (const bool isOn : {false, true})
    {
        level.ShowFoodPrice = isOn;
        // The marker has to show when the data isn't loaded locally, hence the negation.
        ZQ_FightDataLoader::Instance().LoadFromLocal = !isOn;
        Build();
        const Node& dish = level.FightData()
                               ->CustomerListInFight()
                               .at(0)
                               ->Order()
                               ->GetNode()
                               .GetBelow<ZQ_FightOrderContainer>()
                               ->GetNode();
        const Node& price = *dish.Child("TextPrice");
        // The text is read only while the label is visible; 13 is the price of a 1006.
        EXPECT_EQ(price.IsActive() ? price.Get<Text>()->GetText() : "hidden", isOn ? "13" : "hidden");
        EXPECT_EQ(level.FightMono()->GetNode().Find("fight_ui/DataModeTip")->IsActive(), isOn);
    }
}

TEST_F(GuestsTest, PatiencePropsFreezePatienceUntilTheyLand)
{
    using Mode = ZQ_Customer::PatienceMode;
    using Overflow = ZQ_Customer::Overflow;
    WriteSeated({"1,20,1006"});
    WriteLevel(R"("m":100001,"m1":9,"t1":10)", Coins, R"("h3":0)");
    Open();
    ZQ_Customer& customer = *level.FightData()->CustomerListInFight().at(0);
    // Each row goes on from the one before, less a second of waiting. Adding 30 stops at the full
    // 40, and 1.1 times the full patience makes 44. AboveMax gives 40 and 10. Then 44 would be
    // less than the 49 left, so 49 stays, and adding 5 to 48 under the level's limit leaves 48.
    const struct
    {
        Mode mode;
        float amount;
        Overflow overflow;
        float patience;
    } props[] = {{Mode::Add, 30, Overflow::AsLevelSays, 40},
                 {Mode::Percent, 1.1f, Overflow::Allowed, 44},
                 {Mode::AboveMax, 10, Overflow::Allowed, 50},
                 {Mode::Percent, 1.1f, Overflow::Allowed, 49}, // help never lowers it
                 {Mode::Add, 5, Overflow::AsLevelSays, 48}};
    for (const auto& [mode, amount, overflow, patience] : props)
    {
        const float before = customer.Patience();
        customer.AddItemUseAddPatience(Enum_CD0_GConfig_data::Cake, Node::New("icon"), amount, overflow, mode);
        Run(0.2);
        // 0.2 s after the call the prop is still on its way, and patience must not have run down
        // meanwhile.
        EXPECT_EQ(customer.Patience(), before);
        Run(1.15); // it lands after a third of a second
        // 1.35 s have passed since the call, a third of a second of it in flight, so about 1 s of
        // waiting is taken off.
        EXPECT_NEAR(customer.Patience(), patience - 1, 0.1f);
    }
}

TEST_F(GuestsTest, AComboShowsItsCountAndGoesAway)
{
    WriteSeated({"1,40,1004,1004,1008"});
    WriteLevel(R"("m":100001,"m1":9,"t1":50)", Coins, R"("h3":0)");
    Open();
    // The 1.2 s fill the glass, so that the third dish can follow the first two quickly enough.
    Do("+1.2, 30, 30.2");
    // Two serves in a row don't show as a combo yet.
    EXPECT_EQ(scene.Find<Combo>(), nullptr);
    Do("70");
    ASSERT_NE(scene.Find<Combo>(), nullptr);
    // The count is a picture, so it is checked by the name of its sprite.
    EXPECT_EQ(scene.Find<Combo>()->GetNode().Find("pop/count")->Get<Image>()->GetSprite()->Name(), "combo_3");
    Run(3.1);
    EXPECT_EQ(scene.Find<Combo>(), nullptr);
}

TEST_F(GuestsTest, DoubleIncomeDoublesWhatWasEarnedSoFar)
{
    WriteSeated({"1,40,1004"});
    WriteLevel(R"("m":100001,"m1":9,"t1":20)", Coins, R"("h3":0)");
    Open();
    // The second wait lets the coins land, so that 10 are earned when the income is doubled.
    Do("+1, 30, +1");
    level.FightData()->OnDoubleCoin();
    // The landed sum and the one that includes flying coins both have to double, from 10 to 20.
    EXPECT_EQ(level.FightData()->CurrentTargetValue(), 20);
    EXPECT_EQ(level.FightData()->GetProgress().ReachedWithFlying, 20);
}

struct Menu
{
    // level holds the columns that choose the groups, rows the guest rows, and orders the dishes
    // of the first six customers with a comma between customers.
    const char *what, *level, *rows, *orders;
};
void PrintTo(const Menu& one, std::ostream* out) { *out << one.what; }

// A row with p 32 is an order of group p1, with dishes in p4 to p6 and repeats in p7; h3 names the
// fixed group and h4 the random one. It can also draw p9 dishes from pool p8, which the rows with
// p 31 fill: p2 is a dish or another pool, and p3 how many of it. In the last case two draws from
// pool 7 lead on to pool 8 and give 1008 twice, and p6 adds the 1004.
const Menu Menus[] = {
    {"fixed groups take turns", R"("h3":1)",
     R"({"id":90,"p":32,"p1":1,"p4":1004}, {"id":91,"p":32,"p1":1,"p4":1008}, {"id":92,"p":32,"p1":1,"p4":1006,"p10":1})",
     "1004, 1008, 1006, 1004, 1008, 1006"},
    {"a row repeats", R"("h3":1)",
     R"({"id":90,"p":32,"p1":1,"p4":1004,"p7":2}, {"id":91,"p":32,"p1":1,"p4":1008,"p5":1006})",
     "1004, 1004, 1008 1006, 1004, 1004, 1008 1006"},
    {"random groups follow the fixed ones", R"("h3":1,"h4":2)",
     R"({"id":90,"p":32,"p1":1,"p4":1004}, {"id":91,"p":32,"p1":2,"p4":1008})", "1004, 1008, 1008, 1008, 1008, 1008"},
    {"a pool is used up before it is refilled", R"("h4":1)",
     R"({"id":90,"p":32,"p1":1,"p8":7,"p9":1}, {"id":91,"p":31,"p1":7,"p2":1004,"p3":2}, {"id":92,"p":31,"p1":7,"p2":1008,"p3":1,"p10":1})",
     "1004, 1004, 1008, 1004, 1004, 1008"},
    {"nested pools", R"("h4":1)",
     R"({"id":90,"p":32,"p1":1,"p8":7,"p9":2,"p6":1004}, {"id":91,"p":31,"p1":7,"p2":8,"p3":1}, {"id":92,"p":31,"p1":8,"p2":1008,"p3":1})",
     "1008 1008 1004, 1008 1008 1004, 1008 1008 1004, 1008 1008 1004, 1008 1008 1004, 1008 1008 1004"},
};

class MenuTest : public GuestsTest, public testing::WithParamInterface<Menu>
{
};

TEST_P(MenuTest, DecidesTheOrders)
{
    WriteGuests(GetParam().rows);
    WriteLevel(R"("m":100001,"m1":60,"t1":50)", Coins, GetParam().level);
    Open();
    // Plans are made directly from the open level's data, so that orders can be checked without
    // waiting for guests.
    const auto plans = OnInitRandomCustomer(*level.FightData(), *level.FightConfig());
    std::string orders;
    for (std::size_t i = 0; i < 6; i++)
    {
        // The comma goes in before the dishes, and each dish but the very first brings a space
        // before it, which gives "1004, 1008 1006". Entries that aren't above 0 are places without
        // a dish.
        if (i > 0) orders += ",";
        for (const int dish : plans[i].Foods)
            if (dish > 0) orders += (orders.empty() ? "" : " ") + std::to_string(dish);
    }
    EXPECT_EQ(plans.size(), 120); // twice the level's 60
    EXPECT_EQ(orders, GetParam().orders);
    EXPECT_EQ(logged, std::vector<std::string>{});
}

INSTANTIATE_TEST_SUITE_P(Guests, MenuTest, testing::ValuesIn(Menus));

TEST_F(GuestsTest, JustUnderASixthCarryAStarChefBadge)
{
    WriteLevel(R"("m":100001,"m1":60,"t1":50)", Coins);
    Open();
    // A second set of fight data beside the level's own, so that this type of level can be tried
    // without starting one.
    ZQ_FightDataManager show;
    // The level owns the configuration. The empty deleter lets the pointer be shared without
    // freeing it a second time.
    const std::shared_ptr<ZQ_FightConfig> kitchen(level.FightConfig(), [](auto*) {});
    ASSERT_EQ(show.Init(kitchen, 1, 1, {.type = LevelType::StarChefShow}), ZQ_FightDataStatus::Success);
    const auto plans = OnInitRandomCustomer(show, *kitchen);
    // A sixth of the 120 plans would be 20.
    EXPECT_EQ(std::ranges::count(plans, true, &ZQ_CustomerPlan::IsEndlessChallenge), 19) << "of " << plans.size();
}

TEST_F(GuestsTest, SpecialOnesComeLateAndOneAtATime)
{
    Open();
    ZQ_FightSpecialCustomer special;
    // Returns how many asks it took until 901 was chosen, or 99 if 20 asks weren't enough. A
    // single ask proves little, since even at 100 percent one may have to ask several times.
    const auto asksUntilOneComes = [&special](int guestsBefore, bool isOneInRoom) {
        for (int asks = 1; asks <= 20; asks++)
            if (special.GetRandomSpecialCustomerId(guestsBefore, isOneInRoom) == 901) return asks;
        return 99;
    };
    // Least and most are both 2, so exactly two special guests are due.
    special.UpdateSpecialCustomerList(
        {.CustomerIdList = {901}, .specialPercent = 100, .leastSpecial = 2, .mostSpecial = 2}, "9-1-1");
    ASSERT_TRUE(special.LoadSpecialCustomerPrefab());
    // After loading, the template can be found through the level's view under the customer's id.
    EXPECT_EQ(TheLevel().FightMono()->GetCustomerById(901)->Name(), "901");
    // Four guests are too few before the first special one; five are enough.
    EXPECT_EQ(asksUntilOneComes(4, false), 99);
    EXPECT_LE(asksUntilOneComes(5, false), 6);
    // While one is in the room no second one may come, however often it is asked.
    EXPECT_EQ(asksUntilOneComes(6, true), 99);
    EXPECT_LE(asksUntilOneComes(6, false), 7);
    // Both have come, so nothing more may be chosen.
    EXPECT_EQ(asksUntilOneComes(7, false), 99);

    // A new list replaces the one that was used up. 999 has no template in the loaded prefab, so
    // each ask has to return 0.
    special.UpdateSpecialCustomerList(
        {.CustomerIdList = {999}, .specialPercent = 100, .leastSpecial = 1, .mostSpecial = 1}, "9-1-1");
    for (int ask = 0; ask < 10; ask++)
        EXPECT_EQ(special.GetRandomSpecialCustomerId(9, false), 0) << "it has no template";
}

TEST_F(GuestsTest, WithoutTheirTemplatesNoSpecialOnesCome)
{
    // The prefab exists but is a bare node, so loading finds no templates in it.
    Write("Assets/Duviriz/RidurovOzaze/FightSpecialCustomer.prefab", "<node/>");
    ZQ_FightSpecialCustomer special;
    special.UpdateSpecialCustomerList(
        {.CustomerIdList = {901}, .specialPercent = 100, .leastSpecial = 2, .mostSpecial = 2}, "9-1-1");
    EXPECT_FALSE(special.LoadSpecialCustomerPrefab());
    EXPECT_EQ(special.Count(), 0);
    // Compares the messages and takes them out of logged in one step.
    EXPECT_EQ(std::exchange(logged, {}), Story{"Get ZQ_AssetsPrefab from FightSpecialCustomer.prefab Failed!"});
}
} // namespace
