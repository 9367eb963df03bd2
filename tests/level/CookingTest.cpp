#include "level/CookingTest.h"

#include "level/view/kitchen/ZQ_MonoProgressbar.h"
#include "player/stores/GUserData.h"
#include "player/stores/GUserFightData.h"

namespace
{
struct Case
{
    const char *what, *steps, *pans, *plates;
    const char* recipes = nullptr;
};
void PrintTo(const Case& one, std::ostream* out) { *out << one.what; }

const Case Cases[] = {
    {"batter goes into the first pan", "10", "1001 -", "- -"},
    {"two quick taps both count", "10, 10", "1001 1001", "- -"},
    {"a third finds no pan", "10, 10, 10", "1001 1001", "- -"},
    {"it cooks", "10, +1.8, 20", "1001 -", "- -"},
    {"until it is done", "10, +2.1", "1002 -", "- -"},
    {"and goes on a plate, once", "10, +2.1, 20, 20", "- -", "1004 -"},
    {"the pan takes the next at once", "10, +2.1, 20, 10", "1001 -", "1004 -"},
    {"jam goes on top", "10, +2.1, 20, 40", "- -", "1006 -"},
    {"of each only once", "10, 10, +2.1, 20, 20.2, 40, 40, 40", "- -", "1006 1006"},
    {"jam alone is nothing", "40", "- -", "- -"},
    {"without a plate it stays in the pan", "10, 10, +2.1, 20, 20.2, 10, +2.1, 20", "1002 -", "1004 1004"},
    {"what is forgotten burns", "10, +7.3", "1003 -", "- -"},
    {"and is of no more use", "10, +7.3, 20, +0.5, 20", "1003 -", "- -"},
    {"two quick taps throw it away", "10, +7.3, 20, 20", "- -", "- -"},
    {"but nothing good", "10, 20, 20, 20, +2.1, 20, 30, 30", "- -", "1004 -"},

    {"a result goes to another device", "10, +2.1", "- -", "1004 -",
     R"({"f1":1001,"did":20,"fr":1004,"td":30,"ts1":2000})"},
    {"or changes where it is", "10, +2.1", "1004 -", "- -", R"({"f1":1001,"did":20,"fr":1004,"td":20,"ts1":2000})"},
    {"several at once", "10, +2.1", "- -", "1004 1004", R"({"f1":1001,"did":20,"fr":1004,"td":30,"frc":2,"ts1":2000})"},
    {"what finds no room is lost", "10, 10, +2.1", "- -", "1004 1004",
     R"({"f1":1001,"did":20,"fr":1004,"td":30,"frc":2,"ts1":2000})"},
    {"or without cooking", "10", "- -", "1004 1004", R"({"f1":1001,"did":30,"fr":1004,"frc":2})"},
    {"a recipe for a better pan", "10", "- -", "- -", R"({"f1":1001,"did":20,"dv":2,"fr":1002,"ts1":2000})"},
    {"what needs no device becomes something else", "50, 55", "1001 -", "- -",
     R"({"f1":1007,"did":55,"fr":1007}, {"id":2,"f1":1007,"fr":1001}, {"id":3,"f1":1001,"did":20,"fr":1002,"ts1":2000})"},
};

class DishTest : public CookingTest, public testing::WithParamInterface<Case>
{
};

TEST_P(DishTest, GoesOnWithEachTap)
{
    const Case& is = GetParam();
    if (is.recipes) WriteRows("CF5", is.recipes);
    Open();
    Do(is.steps);
    EXPECT_EQ(On(20), is.pans);
    EXPECT_EQ(On(30), is.plates);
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
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, GetParam().stars);
    Open();
    Do(GetParam().steps);
    EXPECT_EQ(On(GetParam().device), GetParam().result);
}

INSTANTIATE_TEST_SUITE_P(Stars, UpgradeTest,
                         testing::Values(Upgraded{1, "10, 10, 10", 20, "1001 1001"},
                                         Upgraded{2, "10, 10, 10", 20, "1001 1001 1001"}, // a third pan
                                         Upgraded{1, "50, 50, 50", 55, "1007 1007"},
                                         Upgraded{2, "50, 50, 50", 55, "1007x2 1007"}, // eggs lie on each other
                                         Upgraded{3, "50, 50, 50, 50, 50, 50, 50", 55, "1007x3 1007x3"}));

TEST_F(CookingTest, MachinesWorkByThemselvesAndAgain)
{
    Open();
    Run(1.2);
    EXPECT_EQ(On(70), "1008");
    Slot(70).GetFood()->TriggerServe();
    Run(0.1);
    EXPECT_EQ(On(70), "1008");
    EXPECT_EQ(Slot(70).Status(), ZQ_DeviceTool_Status::Cooking1);
}

TEST_F(CookingTest, BoostersCookAtOnceAndKeepFromBurning)
{
    Open({.boosters = {Enum_CD0_GConfig_data::InstantCook, Enum_CD0_GConfig_data::UltraCooker}});
    Do("10, +0.1");
    EXPECT_EQ(On(20), "1002 -");
    Run(20);
    EXPECT_EQ(On(20), "1002 -");
}

TEST_F(CookingTest, StandsStillWhilePaused)
{
    Open();
    Do("10, +1");
    level.OnTriggerPause();
    Do("+1.2, 10, 20");
    EXPECT_EQ(On(20), "1001 -");
    EXPECT_EQ(level.FightState(), ZQ_FightState::Pause);

    Run(0.2); // no dialog is there, so it goes on
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    Do("+0.7, 10");
    EXPECT_EQ(On(20), "1001 1001");
    Run(0.4);
    EXPECT_EQ(On(20), "1002 1001");
}

TEST_F(CookingTest, ACarefulPlayerThrowsAwayWithThreeTaps)
{
    GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_MistapMode, 1);
    Open();
    Do("10, +7.3, 20, 20");
    EXPECT_EQ(On(20), "1003 -");
    Do("20");
    EXPECT_EQ(On(20), "- -");
}

TEST_F(CookingTest, BurntFoodGetsAnotherChance)
{
    Open();
    Do("10, +7.3");
    ASSERT_EQ(On(20), "1003 -");
    level.FightData()->GetDeviceById(20)->RestAllFoodStatus();
    Run(4.8);
    EXPECT_EQ(On(20), "1002 -");
    Run(0.4);
    EXPECT_EQ(On(20), "1003 -");
}

TEST_F(CookingTest, ShowsHowFarFoodIs)
{
    Open();
    const auto bar = [this] { // over the first pan
        for (const ZQ_MonoProgressbar* one : scene.FindAll<ZQ_MonoProgressbar>())
        {
            const Node& node = one->GetNode();
            if ((node.Position() - Slot(20).ToolObject()->GetProgressbarAnchor().node->Position()).Length() > 0.1f)
                continue;
            const int percent = static_cast<int>(node.Child("BarImage")->Get<ZQProgressBarImage>()->Percent());
            const Node* warning = node.Child("warning");
            return node.Name() + " " + std::to_string(percent / 10 * 10) + (warning && warning->IsActive() ? "!" : "");
        }
        return std::string();
    };
    EXPECT_EQ(bar(), "");
    Do("10, +1");
    EXPECT_EQ(bar(), "ProgressBar_Normal(Clone) 50");
    Run(3.1);
    EXPECT_EQ(bar(), "ProgressBar_TimeOut(Clone) 40");
    Run(1.5);
    EXPECT_EQ(bar(), "ProgressBar_TimeOut(Clone) 70!");
    Do("20");
    Run(0.1);
    EXPECT_EQ(bar(), "");
}

TEST_F(CookingTest, LessonsHearOfATap)
{
    Open();
    Do("10, +2.1");
    int heard = 0;
    Slot(20).GetFood()->SetTouchActionOnce([&heard] { heard++; }, false);
    Do("20, 20");
    EXPECT_EQ(heard, 1);
}

// ---- opening a level

TEST_F(CookingTest, BeginsWithWhatTheLevelSays)
{
    Build({}, 2);
    EXPECT_EQ(On(30), "1004 -");
    EXPECT_NEAR(level.FightData()->GetProgress().SecondsLeft, 60.8f, 0.2);
}

struct Gap
{
    const char *table, *rows, *error;
};
class LevelWithGapsTest : public CookingTest, public testing::WithParamInterface<Gap>
{
};

TEST_P(LevelWithGapsTest, DoesntOpen)
{
    WriteRows(GetParam().table, GetParam().rows);
    const Task<bool> start = level.StartFight({.worldId = 9, .kitchenId = 1, .level = 1});
    while (!start.IsOver()) Run(0);
    EXPECT_EQ(level.FightState(), ZQ_FightState::ErrorLoadData);
    EXPECT_EQ(scene.Root().Child("Fight(Clone)"), nullptr);
    ASSERT_FALSE(logged.empty());
    EXPECT_EQ(logged.front(), GetParam().error);
}

INSTANTIATE_TEST_SUITE_P(
    Tables, LevelWithGapsTest,
    testing::Values(Gap{"CF2_1", R"({"id":51,"lv":5,"s":1})", "[9-1-1-1],关卡配置数据未找到！"},
                    Gap{"CF2_1", R"({"id":11,"lv":1,"s":1,"h1":1,"h2":1,"m":7})", "[1-1-1],配置模式数据错误！7"},
                    Gap{"CF1", R"({"id":1,"p":11,"p1":1,"p2":3})", "[1-1-1],关卡耐心难度配置数据未找到！"},
                    Gap{"CF1", R"({"id":1,"p":21,"p1":1,"p2":40})", "[1-1-1],关卡顾客刷新难度配置数据未找到！"}));
} // namespace
