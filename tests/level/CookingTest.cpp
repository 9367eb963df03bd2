/*
 * Plays a small test kitchen by tapping devices and letting time pass, then compares the foods on
 * those devices as text. A tap script goes through Do, which drives touch input and frames, and On
 * turns the slots of a device into a string such as "1002 -". The first tests run rows of such
 * scripts; later ones also call the level's data directly, for what taps can't show. Tests that
 * need other tables or upgrade stars set them before they open the level.
 */
#include "level/CookingTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "level/view/kitchen/ZQ_MonoProgressbar.h"
#include "player/stores/GUserData.h"
#include "player/stores/GUserFightData.h"

namespace
{
struct Case
{
    // steps is a script for Do; pans and plates are what On has to return for devices 20 and 30 at
    // its end.
    const char *what, *steps, *pans, *plates;
    // Rows that replace the whole CF5 table; null keeps the fixture's recipes.
    const char* recipes = nullptr;
};
// GoogleTest finds this by argument-dependent lookup and names a failing parameter by its text
// instead of its bytes.
void PrintTo(const Case& one, std::ostream* out) { *out << one.what; }

// The waits lie just to either side of the kitchen's limits. Batter is done 2 s after it goes in
// and burns 5 s later, so +1.8 leaves 1001, +2.1 gives 1002 and +7.3 gives 1003.
const Case Cases[] = {
    {"batter goes into the first pan", "10", "1001 -", "- -"},
    {"two quick taps both count", "10, 10", "1001 1001", "- -"},
    {"a third finds no pan", "10, 10, 10", "1001 1001", "- -"},
    {"it still cooks", "10, +1.8, 20", "1001 -", "- -"},
    {"it is done", "10, +2.1", "1002 -", "- -"},
    {"done food goes on one plate", "10, +2.1, 20, 20", "- -", "1004 -"},
    {"the pan takes the next at once", "10, +2.1, 20, 10", "1001 -", "1004 -"},
    {"jam goes on top", "10, +2.1, 20, 40", "- -", "1006 -"},
    {"each dish takes jam once", "10, 10, +2.1, 20, 20.2, 40, 40, 40", "- -", "1006 1006"},
    {"jam needs a dish", "40", "- -", "- -"},
    {"without a plate it stays in the pan", "10, 10, +2.1, 20, 20.2, 10, +2.1, 20", "1002 -", "1004 1004"},
    {"food left in the pan burns", "10, +7.3", "1003 -", "- -"},
    {"burnt food goes nowhere, however often it is tapped", "10, +7.3, 20, +0.3, 20, +0.3, 20", "1003 -", "- -"},
    {"two quick taps throw it away", "10, +7.3, 20, +0.2, 20", "- -", "- -"},
    {"good food can't be thrown away", "10, 20, 20, 20, +2.1, 20, 30, 30", "- -", "1004 -"},

    {"a result goes to another device", "10, +2.1", "- -", "1004 -",
     R"({"f1":1001,"did":20,"fr":1004,"td":30,"ts1":2000})"},
    {"a result for the same device stays on its slot", "10, +2.1", "1004 -", "- -",
     R"({"f1":1001,"did":20,"fr":1004,"td":20,"ts1":2000})"},
    {"a result of several units", "10, +2.1", "- -", "1004 1004",
     R"({"f1":1001,"did":20,"fr":1004,"td":30,"frc":2,"ts1":2000})"},
    {"units without room are lost", "10, 10, +2.1", "- -", "1004 1004",
     R"({"f1":1001,"did":20,"fr":1004,"td":30,"frc":2,"ts1":2000})"},
    {"several units without cooking", "10", "- -", "1004 1004", R"({"f1":1001,"did":30,"fr":1004,"frc":2})"},
    {"a recipe for a better pan", "10", "- -", "- -", R"({"f1":1001,"did":20,"dv":2,"fr":1002,"ts1":2000})"},
    {"a recipe without a device", "50, 55", "1001 -", "- -",
     R"({"f1":1007,"did":55,"fr":1007}, {"id":2,"f1":1007,"fr":1001}, {"id":3,"f1":1001,"did":20,"fr":1002,"ts1":2000})"},
};

// A new fixture is built for each Case and writes the default tables again, so the recipes of one
// row don't reach the next.
class DishTest : public CookingTest, public testing::WithParamInterface<Case>
{
};

TEST_P(DishTest, AdvancesWithEachTap)
{
    const Case& is = GetParam();
    if (is.recipes) WriteRows("CF5", is.recipes);
    Open();
    Do(is.steps);
    EXPECT_EQ(On(20), is.pans);
    EXPECT_EQ(On(30), is.plates);
    // Taps that do nothing and units that are lost are normal play, so they must not log anything
    // either.
    EXPECT_EQ(logged, std::vector<std::string>{});
}

INSTANTIATE_TEST_SUITE_P(Cases, DishTest, testing::ValuesIn(Cases));

struct Upgraded
{
    int stars;
    const char* steps;
    int device;
    const char* result;
};
class UpgradeTest : public CookingTest, public testing::WithParamInterface<Upgraded>
{
};

TEST_P(UpgradeTest, MakesRoom)
{
    // Has to come before the start. The fixture's third pan has from-level 2, and its CF6 row
    // names 2 and 3 for food 1007 under dp2 and dp3.
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, GetParam().stars);
    Open();
    Do(GetParam().steps);
    EXPECT_EQ(On(GetParam().device), GetParam().result);
}

// The last row taps seven eggs with three stars: two slots of three hold six, so the seventh finds
// no room.
INSTANTIATE_TEST_SUITE_P(Stars, UpgradeTest,
                         testing::Values(Upgraded{1, "10, 10, 10", 20, "1001 1001"},
                                         Upgraded{2, "10, 10, 10", 20, "1001 1001 1001"}, // a third pan
                                         Upgraded{1, "50, 50, 50", 55, "1007 1007"},
                                         Upgraded{2, "50, 50, 50", 55, "1007x2 1007"}, // eggs stack
                                         Upgraded{3, "50, 50, 50, 50, 50, 50, 50", 55, "1007x3 1007x3"}));

TEST_F(CookingTest, AutomaticDevicesRefillThemselves)
{
    Open();
    Run(1.2);
    EXPECT_EQ(On(70), "1008");
    Slot(70).GetFood()->TriggerServe();
    // The served glass has to be hidden at once, while its refill is looked for after some more
    // frames.
    EXPECT_FALSE(Slot(70).GetFood()->FoodObject()->GetNode().IsActive()) << "a lesson may hold the device now";
    Run(0.1);
    EXPECT_EQ(On(70), "1008");
    // The recipe turns 1008 into 1008, so On prints the same for a glass that is filling and a
    // full one. The status tells them apart.
    EXPECT_EQ(Slot(70).Status(), ZQ_DeviceTool_Status::Cooking1);
}

TEST_F(CookingTest, BoostersCookInstantlyAndPreventBurning)
{
    Open({.boosters = {Enum_CD0_GConfig_data::InstantCook, Enum_CD0_GConfig_data::UltraCooker}});
    Do("10, +0.1");
    EXPECT_EQ(On(20), "1002 -");
    // Four times the 5 s after which done food would burn without the booster.
    Run(20);
    EXPECT_EQ(On(20), "1002 -");
}

TEST_F(CookingTest, NothingCooksWhilePaused)
{
    Open();
    Do("10, +1");
    level.OnTriggerPause();
    // If the pause didn't hold, this wait would bring the pan to 2.2 s and finish it. The two taps
    // must change nothing either.
    Do("+1.2, 10, 20");
    EXPECT_EQ(On(20), "1001 -");
    EXPECT_EQ(level.FightState(), ZQ_FightState::Pause);

    Run(0.2); // no dialog is open, so play resumes
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    // The first pan now has 1 s from before the pause and 0.7 to 0.9 s from after it, still short
    // of 2 s. The 0.4 s further on takes it past them.
    Do("+0.7, 10");
    EXPECT_EQ(On(20), "1001 1001");
    Run(0.4);
    EXPECT_EQ(On(20), "1002 1001");
}

TEST_F(CookingTest, TheMistapSettingNeedsThreeTapsToDiscard)
{
    GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_MistapMode, 1);
    Open();
    Do("10, +7.3, 20, 20");
    // Two quick taps would discard burnt food without this setting.
    EXPECT_EQ(On(20), "1003 -");
    // No time passes between the two calls of Do beyond the frames of the taps, so this one still
    // counts as the third in a row.
    Do("20");
    EXPECT_EQ(On(20), "- -");
}

TEST_F(CookingTest, AResetRestoresBurntFood)
{
    Open();
    Do("10, +7.3");
    ASSERT_EQ(On(20), "1003 -");
    level.FightData()->GetDeviceById(20)->RestAllFoodStatus();
    // The reset starts the 5 s until burning afresh: the food is still good after 4.8 s and burnt
    // after 5.2 s.
    Run(4.8);
    EXPECT_EQ(On(20), "1002 -");
    Run(0.4);
    EXPECT_EQ(On(20), "1003 -");
}

TEST_F(CookingTest, AProgressBarShowsCookingAndBurning)
{
    Open();
    // Describes the bar as its name, its kind and its fill, or returns an empty string if there is
    // none.
    const auto bar = [this] { // over the first pan
        for (const ZQ_MonoProgressbar* one : scene.FindAll<ZQ_MonoProgressbar>())
        {
            const Node& node = one->GetNode();
            // The bars hang in a container of their own and not under the pans, so the right one
            // is found by its distance from the anchor.
            if ((node.Position() - Slot(20).ToolObject()->GetProgressbarAnchor().node->Position()).Length() > 0.1f)
                continue;
            const int percent = static_cast<int>(node.Child("BarImage")->Get<Image>()->Fill() * 100);
            const Node* warning = node.Child("Fire");
            // Rounding down to tens keeps the result steady whatever the exact frame: 42 and 43
            // percent both read 40. A bar with a Fire child is taken for a burning one, and the
            // mark is added while that child is active.
            return node.Name() + (warning ? " burning " : " cooking ") + std::to_string(percent / 10 * 10) +
                   (warning && warning->IsActive() ? "!" : "");
        }
        return std::string();
    };
    EXPECT_EQ(bar(), "");
    Do("10, +1");
    EXPECT_EQ(bar(), "PNormal cooking 50");
    // 4.1 s in all, of which 2 s were cooking, so 2.1 of the 5 s until burning have passed: 42
    // percent.
    Run(3.1);
    Node& pan = *Slot(20).ToolObject()->GetProgressbarAnchor().node->Parent()->Parent();
    // The bar has to follow its pan. If it stayed behind, the search by distance would find
    // nothing.
    pan.SetAt(pan.At() + Vec2{1, 1}); // as in a window that changes its shape
    Run(0.05);
    EXPECT_EQ(bar(), "PNormal burning 40");
    // About 3.65 of the 5 s, or 73 percent, by which time the warning has to be on.
    Run(1.5);
    EXPECT_EQ(bar(), "PNormal burning 70!");
    // This moves the food to a plate, and its bar has to go with it.
    Do("20");
    Run(0.1);
    EXPECT_EQ(bar(), "");
}

TEST_F(CookingTest, AShelfTimeBarReplacesAnotherOnlyOnRequest)
{
    Open();
    // A driver made by the test on the anchor of an empty plate, so that no cooking of the level
    // calls it in between.
    ZQ_DeviceToolProgressbar driver;
    driver.SetAnchor(Slot(30).ToolObject()->GetProgressbarAnchor());
    const Node& bars = *level.FightMono()->GetNode().Find("fight_ui/ContainerProgressbar");
    // After a cooking update, a duration update alone must not bring up PDuration;
    // OnChangeCookingDuration has to be called first. The amounts are percentages, so 80 fills the
    // bar to 0.8.
    driver.OnUpdateCooking1(10);
    driver.OnUpdateCookingDuration(80);
    EXPECT_EQ(bars.Child("PDuration"), nullptr);
    driver.OnChangeCookingDuration();
    driver.OnUpdateCookingDuration(80);
    ASSERT_NE(bars.Child("PDuration"), nullptr);
    EXPECT_FLOAT_EQ(bars.Find("PDuration/BarImage")->Get<Image>()->Fill(), 0.8f);
}

TEST_F(CookingTest, AReservedSlotIsPassedOver)
{
    constexpr auto ReserveOnly = RunRecipes::Placement::ReserveOnly;
    Open();
    ZQ_FightDataManager& run = *level.FightData();
    // ReserveOnly returns the slot that the dish would go to and marks it, but puts no food there.
    EXPECT_EQ(run.Recipes().OnDoRecipe(1002, run.Recipes().FindRecipe(1002, 20), nullptr, ReserveOnly), &Slot(30));
    Do("10, +2.1, 20");
    EXPECT_EQ(On(30), "- 1004");
    // The first plate is empty but reserved and the second is full, so the device has to refuse
    // any more food.
    EXPECT_FALSE(run.GetDeviceById(30)->CanStorageFood(ZQ_Device::AnyFood));
    EXPECT_EQ(run.GetDeviceById(30)->AddFood(1004, 1), nullptr);

    // A merge can be reserved as well: it picks the plate with the 1004 and leaves that dish
    // unchanged.
    EXPECT_EQ(run.Recipes().OnDoFoodMerge(1005, nullptr, ReserveOnly), &Slot(30, 2));
    EXPECT_EQ(On(30), "- 1004");
    Do("40");
    EXPECT_FALSE(Slot(30, 2).StorageFoodFlag) << "the merge has happened";
}

TEST_F(CookingTest, AOneShotTapActionRunsOnce)
{
    Open();
    Do("10, +2.1");
    int calls = 0;
    Slot(20).GetFood()->SetTouchActionOnce([&calls] { calls++; }, false);
    // The first tap uses the action up, so the second must not count.
    Do("20, 20");
    EXPECT_EQ(calls, 1);
}

TEST_F(CookingTest, ATutorialSpeedsUpCookingButNotBurning)
{
    Open();
    Do("10");
    level.FightData()->FindDeviceTool(20)->EnableGuideSpeed(4);
    // At four times the speed 0.6 s count as 2.4 s, enough for the 2 s of cooking.
    Run(0.6);
    EXPECT_EQ(On(20), "1002 -");
    // At normal speed about 4.6 of the 5 s have passed since the food was done. At four times the
    // speed it would have burnt long ago.
    Run(4.5);
    EXPECT_EQ(On(20), "1002 -");
}

TEST_F(CookingTest, AMergeTurnsAStackIntoOneDish)
{
    // Here jam goes with eggs: 1006 is made from 1005 and 1007 instead of 1004 and 1005.
    WriteRows("CF4", R"({"id":1001}, {"id":1005}, {"id":1006,"r":"1005;1007"}, {"id":1007}, {"id":1008})");
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, 2);
    Open();
    Do("50, 50");
    ASSERT_EQ(On(55), "1007x2 -");
    Do("40");
    // One jam takes the whole stack of two and leaves a single dish, with no egg beside it.
    EXPECT_EQ(On(55), "1006 -");
}

TEST_F(CookingTest, TouchEnableSwitchesTapsOffUntilTheNextStart)
{
    Open();
    level.TouchEnable = false;
    Do("10");
    EXPECT_EQ(On(20), "- -");
    // The test doesn't set TouchEnable back itself; the new start has to do it.
    Open();
    Do("10");
    EXPECT_EQ(On(20), "1001 -");
}

TEST_F(CookingTest, LookupsFindSlotsAndFoods)
{
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, 2); // three pans, and stacks of two eggs
    Open();
    Do("10, 50");
    const ZQ_FightDataManager& run = *level.FightData();
    const ZQ_Device &jar = *run.FindDevice(10), &pans = *run.FindDevice(20), &rack = *run.FindDevice(55);
    // Lets foods be compared by the slot that holds them, with null for a food that wasn't found.
    const auto slotOf = [](const ZQ_Food* food) { return food ? food->Slot() : nullptr; };
    // Single results and lists both go into vectors, and nullptr stands for a miss. With one egg
    // on the rack, another 1007 fits on either slot, but a 1004 fits on the second alone.
    const struct
    {
        const char* what;
        std::vector<ZQ_DeviceTool*> found, expected;
    } cases[] = {
        {"first slot", {run.FindDeviceTool(10), run.FindDeviceTool(99)}, {&Slot(10), nullptr}},
        {"empty storage",
         {run.FindDeviceToolStorage(20, true), run.FindDeviceToolStorage(10, true)},
         {&Slot(20, 2), nullptr}},
        {"idle", pans.FindIdleStorageTools(), {&Slot(20, 2), &Slot(20, 3)}},
        {"room on a stack", rack.GetCanStorageFoodToolList(1007), {&Slot(55), &Slot(55, 2)}},
        {"room for another food", rack.GetCanStorageFoodToolList(1004), {&Slot(55, 2)}},
        {"producers", jar.FindToolsCanProductFood(1001), {&Slot(10)}},
        {"no producers", jar.FindToolsCanProductFood(1007), {}},
        {"holders", run.GetDeviceToolsWhereHaveFood(1001), {&Slot(20)}},
        {"a device's food", {slotOf(rack.GetFoodById(1007)), slotOf(rack.GetFoodById(1001))}, {&Slot(55), nullptr}},
        {"any food", {slotOf(run.FindFood(1007)), slotOf(run.FindFood(1006))}, {&Slot(55), nullptr}},
    };
    for (const auto& [what, found, expected] : cases) EXPECT_EQ(found, expected) << what;
}

// ---- starting a level

TEST_F(CookingTest, ADeviceOfLevel0ExistsUntilALevelUnlocksIt)
{
    // The rows with p 201 and p 202 put device 80 and food 1005 at level 0.
    WriteRows("CF1", R"({"id":1,"p":21,"p1":1,"p2":40}, {"id":2,"p":22,"p1":1,"p2":5}, {"id":3,"p":11,"p1":1,"p2":3},
        {"id":4,"p":201,"p1":80,"p2":0}, {"id":5,"p":202,"p1":1005,"p2":0})");
    // Level 3 names 80 in u1, which has to raise the device to level 1.
    WriteRows("CF2_1", R"({"id":11,"lv":1,"s":1,"h1":1,"h1a":1,"h2":1,"m":100001,"m1":5},
        {"id":31,"lv":3,"s":1,"h1":1,"h1a":1,"h2":1,"m":100001,"m1":5,"u1":"80"})");
    WriteRows("CF3", R"({"id":80,"lv":0}, {"id":80,"lv":1})");
    Build();
    const ZQ_Device* locked = level.FightData()->GetDeviceById(80);
    ASSERT_NE(locked, nullptr);
    EXPECT_EQ(locked->Cfg->lv, 0);
    EXPECT_EQ(level.FightData()->GetFoodLvById(1005), 0);
    // 1004 has no row with p 202 and counts as level 1.
    EXPECT_EQ(level.FightData()->GetFoodLvById(1004), 1);

    Build({}, 3);
    EXPECT_EQ(level.FightData()->GetDeviceById(80)->Cfg->lv, 1);
}

TEST_F(CookingTest, ARetryKeepsTheCallersLevelRow)
{
    Build();
    // A copy on the heap, so that it can be changed here and freed before the retry.
    auto row = std::make_unique<CF2_1>(level.FightData()->LevelCfg());
    row->t1_Real = 77;
    Build({.level = *row});
    row.reset();
    const Task<bool> retry = level.OnRetry();
    while (!retry.IsOver()) Run(0);
    // The caller's row is gone by now, so 77 has to come from a copy that the level kept, and not
    // from the table, where t1 is 50.
    EXPECT_EQ(level.FightData()->GetProgress().Target, 77);
}

TEST_F(CookingTest, StartsWithTheLevelsPresets)
{
    // The id 21 is that of level 2 in CF2_1; p1 is the device and p2 the food that lies on it at
    // the start.
    WriteRows("CF2_2", R"({"id":21,"p":2,"p1":30,"p2":1004}, {"id":21,"p":2,"p1":20,"p2":1002})");
    Build({}, 2);
    EXPECT_EQ(On(30), "1004 -");
    EXPECT_EQ(Slot(30).Status(), ZQ_DeviceTool_Status::Cooking1_Done);
    EXPECT_EQ(Slot(20).Status(), ZQ_DeviceTool_Status::Cooking2) << "it can burn";
    // Level 2 is timed with an m1 of 60, and its clock starts a little above that.
    EXPECT_NEAR(level.FightData()->GetProgress().SecondsLeft, 60.8f, 0.2);
}

struct Gap
{
    // The rows replace the table, and error is the first message that has to be logged.
    const char *table, *rows, *error;
};
class IncompleteTablesTest : public CookingTest, public testing::WithParamInterface<Gap>
{
};

TEST_P(IncompleteTablesTest, FailTheStart)
{
    WriteRows(GetParam().table, GetParam().rows);
    const Task<bool> start = level.StartFight({.worldId = 9, .kitchenId = 1, .level = 1});
    while (!start.IsOver()) Run(0);
    EXPECT_EQ(level.FightState(), ZQ_FightState::ErrorLoadData);
    // A failed start must not leave its kitchen in the scene.
    EXPECT_EQ(scene.Root().Child("Fight(Clone)"), nullptr);
    ASSERT_FALSE(logged.empty());
    EXPECT_EQ(logged.front(), GetParam().error);
}

// In turn: no row for level 1, an m of 7, a CF1 with nothing but a p 11 row, and one with nothing
// but a p 21 row.
INSTANTIATE_TEST_SUITE_P(
    Tables, IncompleteTablesTest,
    testing::Values(Gap{"CF2_1", R"({"id":51,"lv":5,"s":1})", "[9-1-1-1],关卡配置数据未找到！"},
                    Gap{"CF2_1", R"({"id":11,"lv":1,"s":1,"h1":1,"h2":1,"m":7})", "[1-1-1],配置模式数据错误！7"},
                    Gap{"CF1", R"({"id":1,"p":11,"p1":1,"p2":3})", "[1-1-1],关卡耐心难度配置数据未找到！"},
                    Gap{"CF1", R"({"id":1,"p":21,"p1":1,"p2":40})", "[1-1-1],关卡顾客刷新难度配置数据未找到！"}));
} // namespace
