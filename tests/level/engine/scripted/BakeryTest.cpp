/*
 * Runs a test bakery with scripts written for each test, and checks what they do to devices, foods
 * and looks, how food withers and is thrown, and that whole levels can be served. Stars, table
 * rows and prefab text have to be set before Open, which loads them; then Put and Do act, Run
 * moves time on, and On returns the places of a device as text, with - for an empty one. Faults in
 * a script are gathered in logged, so several tests compare that whole list.
 */
#include "level/engine/scripted/BakeryTest.h"

#include "Allocations.h"
#include "Cook.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/tables/TableCheck.h"
#include "level/view/kitchen/ZQ_MonoProgressbar.h"
#include "level/view/root/ZQ_FightLvMono.h"
#include "level/view/scripted/ZQ_VisualFoodFly.h"
#include "player/stores/GUserFightData.h"

namespace
{
using Status = ZQ_DeviceTool_Status;

// ---- the table

TEST_F(BakeryTest, TheBuildNamesARowThatRefersToNothing)
{
    WriteScript("10: 2 30 >77; 11: 509 31 104 1; 12: 509 30 199 1; 13: 100 12 1; 20: 103 30; 21: 130 0 -1; 22: 100 1; "
                "23: 503 >9");
    const std::string file = Folder + "CD/CF9.json:";
    Story faults = CheckTables();
    // The check covers all tables, so faults from other files are dropped before comparing.
    std::erase_if(faults, [&](const std::string& fault) { return !fault.starts_with(file); });
    EXPECT_EQ(faults,
              (Story{file + "3: oa is 77, wanted a step of a script", file + "4: p1 is 31, wanted a row of CF3",
                     file + "5: p2 is 199, wanted a row of CF4", file + "6: p2 is 1, wanted a step with the next id",
                     file + "7: op is 103, wanted a kind that has an operation",
                     file + "8: p1 is 0, wanted a row of CF4", file + "10: oa is 9, wanted a step of a script"}));
}

TEST_F(BakeryTest, ABrokenTableFailsTheStart)
{
    Write(Folder + "CD/CF9.json", R"({"data":[{"id":)");
    Build();
    EXPECT_EQ(level.FightState(), ZQ_FightState::ErrorLoadData);
    EXPECT_NE(logged.at(0).find("CF9.json, JSON Decode Error!"), std::string::npos) << logged.at(0);
}

TEST_F(BakeryTest, StacksShelfTimesAndPricesFollowTheLevels)
{
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, 2); // the oven, 20
    GUserFightData::Instance().SetUpgradeStar(9, 1, 2, 3); // the waffle, 111
    // The oven is at level 2 and the waffle at 3. Food 101 stacks to the waffle's level, 3, and
    // 102 to the oven's, 2. For 103 the row from level 3 is out of reach, so the one from level 1
    // gives 3; 104 gets 7 from the row for oven level 2.
    WriteScript("11: 9012 101 111; 12: 9012 101 104; 13: 9013 102 20; 14: 9015 103 20 3 5; 15: 9015 103 20 1 3;"
                "16: 9014 104 104 2 9; 17: 9015 104 42 1 8; 18: 9015 104 20 2 7;"
                "21: 9083 101 20 1 5000 109; 22: 9083 101 20 2 8000; 23: 9083 101 20 3 9000;"
                "24: 9082 102 111 2 8000; 25: 9082 102 111 1 5000 109;"
                "31: 9071 114 0 0 0 0 111 112 112; 32: 9071 114 104; 33: 9071 104");
    Open();
    const ZQ_FightDataManager& run = *level.FightData();
    const CF9::Helper& table = *level.VisualConfig();
    for (const auto& [food, size] : {std::pair{101, 3}, {102, 2}, {103, 3}, {104, 7}, {105, 0}})
        EXPECT_EQ(ZQ_Device::GetFoodMaxStack(food), size) << food;
    EXPECT_EQ(table.GetVisualFoodDurationMaxById(101, run), 8000);
    // The waffle's level reaches both rows of 102, and the later one wins although it asks for the
    // lower level: 5000 and not 8000.
    EXPECT_EQ(table.GetVisualFoodDurationMaxById(102, run), 5000) << "the last row that is reached";
    EXPECT_EQ(table.GetVisualFoodDurationWitherIdById(102, run), 109);
    EXPECT_EQ(run.GetFoodPriceById(114), 14 + 2);
    EXPECT_EQ(run.GetFoodPriceById(104), 10);
    // Row 32 repeats food 114 from row 31, so it is logged as a duplicate. The price stays at 16,
    // as row 31 makes it.
    EXPECT_EQ(logged, Story{"CF9 重复数据！ID:32"});
}

TEST_F(BakeryTest, SettingsLendLooks)
{
    // Row 11 draws 104 with the template of 106, and row 12 gives 115 the look of 110.
    WriteScript("11: 9031 104 106; 12: 9022 115 0 110");
    Open();
    Put(30, "104");
    const Node& bun = Slot(30).GetFood()->FoodObject()->GetNode();
    EXPECT_EQ(bun.Children().size(), 2u) << "the jam bun's template";
    EXPECT_EQ(bun.AllBelow<SpriteRenderer>().size(), 1u) << "without the jam";
    const Node* look =
        ZQ_FightLvMono::Current()->GetFoodByIdLv(115, 1, *level.FightConfig()->GetFoodCfgById(115), 1, "");
    EXPECT_EQ(look ? look->Name() : "", "110_1");
}

TEST_F(BakeryTest, LooksFollowTheLevelsOfOtherThings)
{
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, 2); // the oven, 20
    GUserFightData::Instance().SetUpgradeStar(9, 1, 2, 3); // the waffle, 111
    EditLooks(R"(<sprite name="107_1")",
              R"(<node name="107_1_20_1"/><node name="107_1_20_3"/><sprite name="107_1_20_2")");
    // The waffle is at level 3, but its variants end at 2, so the highest one that exists is used.
    EditLooks(R"(<sprite name="108_1")", R"(<node name="108_1_111_1"/><sprite name="108_1_111_2")");
    EditLooks(R"(<node name="40_1">)", R"(<node name="40_2"/><node name="40_3"/><node name="40_1">)");
    WriteScript("11: 9021 107 20; 12: 9024 108 111; 13: 9023 40 111 2 3; 14: 9023 40 111 3 2");
    Open();
    const ZQ_FightLvMono& looks = *ZQ_FightLvMono::Current();
    for (const auto& [food, name] : {std::pair{107, "107_1_20_2"}, {108, "108_1_111_2"}})
    {
        const Node* look = looks.GetFoodByIdLv(food, 1, *level.FightConfig()->GetFoodCfgById(food), 1, "");
        EXPECT_EQ(look ? look->Name() : "", name);
    }
    // Row 13 would give look 3 from waffle level 2, but row 14 matches level 3 and gives look 2.
    EXPECT_EQ(looks.GetDeviceByIdLv(40, 1)->Name(), "40_2");
}

TEST_F(BakeryTest, AFoodCanBeKeptFromLargerDishes)
{
    WriteRows("CF4", R"({"id":104}, {"id":105}, {"id":106,"r":"104;105"}, {"id":107,"r":"104;112"}, {"id":112},
        {"id":114,"r":"104;105;112"})");
    WriteScript("11: 9051 106");
    Open();
    // 106 is part of 114 by its ingredients, so only row 11 keeps it from growing into that dish.
    // 107 has no such row and still leads there.
    EXPECT_TRUE(level.FightConfig()->GetFoodMergeCfgById(106).empty());
    EXPECT_EQ(level.FightConfig()->GetFoodMergeCfgById(107).at(0).TargetId, 114);
}

// ---- running scripts

TEST_F(BakeryTest, ADeviceCanBounceWithAnother)
{
    WriteScript("11: 9005 40 41");
    Open();
    const Node& other = *Slot(41).ToolObject()->GetNode().Child("Device");
    // The tap goes to 40, so a scale other than 1 on 41 shortly afterwards shows that the script
    // has passed the bounce on.
    Do("40, +0.05");
    EXPECT_NE(other.Scale().x, 1);
}

TEST_F(BakeryTest, AFaultyScriptIsSwitchedOffAndTheLevelGoesOn)
{
    std::string chain; // from 100 on it has 51 steps, from 101 on 50
    // Each of these steps moves on by one id, so the chain ends at 150, which puts 104 on 55. A
    // script may take 50 steps: the one started at 100 is cut off just before that last step,
    // while the one started at 101 reaches it.
    for (int id = 100; id < 150; id++) chain += Format("{0}: 592 >1;", id);
    WriteScript(chain + "150: 509 55 104 1; 11: 2 10 >100; 12: 2 40 >9; 13: 2 41 >23; 14: 2 60 >24; 15: 2 70 >101;"
                        "23: 105 30; 24: 131 30");
    Open();
    // The four faulty scripts are tapped twice but logged once each, because a script that has
    // failed does not start again. Device 70 then shows that the others still work.
    Do("10, 40, 41, 60, +0.5, 10, 40, 41, 60");
    EXPECT_EQ(On(55), "-");
    Do("70");
    EXPECT_EQ(On(55), "104");
    EXPECT_EQ(logged,
              (Story{"OnDoAction 逻辑循环次数过多！逻辑:11将停止！", "OnDoAction 未找到配置！[CF9:9]逻辑:12将停止！",
                     "OnDoAction 未找到可用的VisualAction！[CF9:23]逻辑:13将停止！",
                     "OnDoAction_C131_DeviceP1_HasFoodP2_DoP3_ElseP4 id:24,p2无效！14将停止！"}));
}

TEST_F(BakeryTest, AScriptThatWaitsForAMinuteEndsButStaysEnabled)
{
    WriteScript("10: 2 30 >11; 11: 513 101 70000 107");
    Open();
    Do("30");
    // 300 frames of 0.25 s are 75 seconds, which is past the limit of a minute and also past the
    // 70 that the step asks for. The food is still 101 because the script ended first.
    for (int second = 0; second < 300; second++) scene.Frame(0.25);
    EXPECT_EQ(logged, Story{"OnUpdateVisual 逻辑[10]超时！"});
    EXPECT_EQ(On(30), "101 - -");
    // Unlike a faulty script, one that timed out can be started again by the next tap.
    Do("30");
    EXPECT_EQ(level.FightData()->VisualCookList().size(), 1u);
}

TEST_F(BakeryTest, AScriptForAnotherLevelOfTheDeviceDoesNotStart)
{
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, 2); // the oven, 20
    // The third number is the level that the device must have. Kind 1 starts with the level and
    // fills both places of 50; kind 2 needs a tap and fills the tapped place, here 20.2. Only the
    // oven is at level 2, so the rows for 45 and 30 do not match, and neither does the one that
    // wants the oven at level 1.
    WriteScript("11: 1 50 1 >21; 12: 1 45 2 >21; 13: 2 30 2 >21; 14: 2 20 2 >21; 15: 1 42 >21; 16: 1 20 1 >21;"
                "21: 100 22; 22: 501 104");
    Open();
    Do("30, 20.2, +0.1");
    EXPECT_EQ(On(50) + ", " + On(45) + ", " + On(30) + ", " + On(20), "104 104, - -, - - -, - 104 -");
    EXPECT_EQ(logged, Story{});
}

TEST_F(BakeryTest, ADeviceCanAnswerAsAWholeAndPassTapsOn)
{
    WriteRows("CF2_2", R"({"id":11,"p":1,"p1":2,"p2":30,"p3":106})");
    WriteScript("11: 9002 30; 12: 9004 40 30; 13: 9004 41 42; 14: 9061 107 106");
    Open();
    // The first place is empty on purpose: the tap on 40 is passed to 30, which answers as a whole
    // and serves the 107 from its third place. The tap on 41 goes to the locked 42 and has no
    // effect.
    Put(30, "- 104 107");
    Do("41, 40, +0.5");
    EXPECT_EQ(On(30), "- 104 -") << "107 was served as 106";
    Do("30, 30");
    EXPECT_EQ(On(30), "- - -") << "a double tap on the empty plate";
    EXPECT_EQ(logged, Story{}) << "42 is only locked";
}

// ---- withering

TEST_F(BakeryTest, AFoodWithersWhenItsShelfTimeIsOver)
{
    // Both last 1000 ms, but only 108 has something to turn into; 107 leaves its place empty.
    WriteScript("11: 9081 108 1000 109; 12: 9081 107 1000");
    Open();
    Put(50, "108 107");
    Run(0.8);
    EXPECT_EQ(All<ZQ_MonoProgressbarCookingDuration>().size(), 2u);
    // The reset starts the time again, so the next 0.8 s do not wither the food although 1.6 s
    // have passed in all. Another 0.3 s make 1.1 and go over the limit.
    Slot(50).Device().RestAllFoodStatus(); // as after a continue
    Run(0.8);
    EXPECT_EQ(On(50), "108 107");
    Run(0.3);
    EXPECT_EQ(On(50), "109 -");
    EXPECT_EQ(Slot(50).Status(), Status::CookingDurationDone);
    EXPECT_TRUE(All<ZQ_MonoProgressbarCookingDuration>().empty());
    Run(0.7);
    EXPECT_EQ(Slot(50).Status(), Status::Idle);
    EXPECT_EQ(On(50), "109 -");
}

TEST_F(BakeryTest, OnlyWhatCanBurnHasABurningSign)
{
    // Step 12 asks whether 102 is there and goes to 13 if so, otherwise to 14. Each tap therefore
    // swaps 102 and 104, and the burning sign has to come and go with them.
    WriteScript("11: 2 20 >12; 12: 130 102 13 14; 13: 507 104 1; 14: 507 102 1");
    Open();
    Put(20, "102");
    for (const std::string food : {"102", "104", "102"})
    {
        Run(0.1);
        EXPECT_EQ(On(20), food + " - -");
        EXPECT_EQ(Slot(20).Status(), food == "102" ? Status::Cooking2 : Status::Cooking1_Done);
        EXPECT_EQ(All<ZQ_MonoProgressbarNormalTimeout>().size(), food == "102" ? 1u : 0u);
        Do("20");
    }
}

// ---- throwing

TEST_F(BakeryTest, WhatIsMergedComesFromTheTappedDevice)
{
    Open();
    Put(30, "104");
    Do("40");
    EXPECT_EQ(On(30), "106 - -");
    std::vector<float> heights; // below it stands the jam
    for (const SpriteRenderer* sprite : Slot(30).GetFood()->FoodObject()->GetNode().AllBelow<SpriteRenderer>())
        heights.push_back(sprite->GetNode().At().y);
    ASSERT_EQ(heights.size(), 2u);
    // The bun is already in its place while the jam is still on its way up from device 40, so the
    // second sprite must lie lower.
    EXPECT_EQ(heights[0], 0);
    EXPECT_LT(heights[1], -0.2f);
}

TEST_F(BakeryTest, ThrownFoodIsSeenInEachFrameAndNeverTwice)
{
    Open();
    Do("10");
    for (int frame = 0; frame < 30; frame++)
    {
        // In each frame the food is either flying or standing on 20. A sum of 0 would be a flicker
        // and 2 a double image, so the handover has to happen within one frame.
        EXPECT_EQ(All<ZQ_VisualFoodFly>().size() + (On(20) == "- - -" ? 0 : 1), 1u) << frame;
        Run(0);
    }
    EXPECT_EQ(On(20), "101 - -");
}

TEST_F(BakeryTest, ThrownFoodFliesInAnArcAndTakesNoRoomUntilItLands)
{
    Open();
    // This is about half of the flight, where the arc is 0.5 above the midpoint of both devices.
    Do("60, +0.117");
    const Node& crumbs = All<ZQ_VisualFoodFly>().at(0)->GetNode();
    const Vec2 from = Slot(60).ToolObject()->GetNode().Position().xy(),
               to = Slot(55).ToolObject()->GetNode().Position().xy();
    EXPECT_NEAR(crumbs.Position().y, (from.y + to.y) / 2 + 0.5f, 0.1f);
    EXPECT_EQ(crumbs.AllBelow<SpriteRenderer>().size(), 1u) << "one of its variants";
    Do("60, 60");
    EXPECT_EQ(All<ZQ_VisualFoodFly>().size(), 3u);
    // Food in flight reserves no place, so three can be on their way at once. After they have
    // landed the stack is full, and the fourth tap throws nothing.
    Do("+0.5, 60");
    EXPECT_EQ(On(55), "110x3");
    EXPECT_TRUE(All<ZQ_VisualFoodFly>().empty());
}

// ---- the travelling cook

TEST_F(BakeryTest, TheTravellingCookVisitsEachSlotAndReturns)
{
    // Row 12 gives 108 a long shelf time, so that nothing withers while the cook is being watched.
    WriteScript("10: 2 20 >11; 11: 513 101 2500 108; 12: 9081 108 9000");
    Open();
    const Node& cook = All<ZQ_MonoDevice_Status_CookingAnimation1>().at(0)->GetNode();
    const auto standsAt = [&](int device, int order, float above) {
        const Vec3 slot = Slot(device, order).ToolObject()->GetNode().Position();
        return std::hypot(cook.Position().x - slot.x, cook.Position().y - slot.y - above) < 0.1f;
    };
    Do("20.3, 20.1, +1");
    EXPECT_TRUE(standsAt(20, 3, 0.5f));
    EXPECT_EQ(Slot(70).Status(), Status::Cooking1);
    // At 2.4 s the food, which needs 2.5, is still cooking. One second later it is done and the
    // cook is back at 70.
    Run(1.4);
    EXPECT_TRUE(standsAt(20, 1, 0.5f)) << "he stays at the last one while it cooks";
    Run(1);
    EXPECT_TRUE(standsAt(70, 1, 0));
    EXPECT_EQ(Slot(70).Status(), Status::Idle);
}

TEST_F(BakeryTest, InstantCookingNeedsNoTravellingCook)
{
    Open({.boosters = {Enum_CD0_GConfig_data::InstantCook}});
    Do("10, +0.5");
    // The food is already done after half a second, so the cook has no reason to set out.
    EXPECT_EQ(On(20), "102 - -");
    EXPECT_FALSE(All<ZQ_MonoDevice_Status_CookingAnimation1>().at(0)->EnableAnimation());
}

// ---- whole levels

TEST_F(BakeryTest, TheCookServesEveryDish)
{
    for (const Cook::Skill skill : {Cook::Skill{.secondsPerTap = 1}, {.secondsPerTap = 0.4f, .cooksAhead = true}})
    {
        Open({}, 2);
        Cook cook(skill);
        // The loop ends when the level does. A tap with times of 0 takes neither branch and just
        // lets a frame pass; 2 stands for the double tap that throws food away.
        while (level.FightState() == ZQ_FightState::Start)
        {
            const Cook::Tap tap = cook.NextTap(*level.FightData());
            if (tap.times == 1) tap.slot->Device().OnTouchDown(*tap.slot);
            if (tap.times == 2) level.OnTriggerFoodDiscard(tap.slot->GetFood());
            scene.Frame(0.1);
        }
        // Coins still flying to the bar count as reached, because the level can end before they
        // arrive. Both the slow and the quick cook have to get to 16.
        EXPECT_EQ(level.FightData()->GetProgress().ReachedWithFlying, 16) << skill.secondsPerTap;
    }
}

#if __has_feature(address_sanitizer)
TEST_F(BakeryTest, AQuietFrameAllocatesNothing)
{
    Open();
    Do("+1.7, 45, 10, +1.3");
    // The counted frames have to be quiet but not idle: food is on 20, 45 and 50, and this check
    // makes sure that the kitchen is in that state before counting starts.
    ASSERT_EQ(On(20) + ", " + On(45) + ", " + On(50), "101 - -, 111 -, 108 108");
    EXPECT_EQ(CountAllocations([&] { Run(0.1); }), 0);
}
#endif
} // namespace
