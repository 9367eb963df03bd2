/*
 * Checks how a kitchen looks and reacts: the looks of foods and devices by upgrade level, the
 * parts of a slot by status, taps, foods on their way, hints, decorations, music and screen fit.
 * Most tests play steps with Do(), then compare the rules' state, which On() gives as text, with
 * the nodes in the view. Slot() links the two sides: it holds the status and the food, and its
 * ToolObject() and the food's FoodObject() lead to the nodes. Many looks are small templates
 * written into the test, so their names, sizes and animation lengths are known. Recipes and
 * upgrades are set before Open() wherever a test changes them.
 */
#include "engine/base/Format.h"
#include "engine/drawing/SpriteRenderer.h"
#include "level/CookingTest.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_FightDeviceTip.h"
#include "level/view/root/ZQ_FightLvMonoAdapter.h"
#include "level/view/root/ZQ_FightMono.h"
#include "player/stores/GUserFightData.h"

namespace
{
// ---- names of looks

struct Names
{
    // Both become part of the name, the level first: level 2 and stack 3 give 2001_2_3. The
    // fallbacks put level 1 in its place, then drop the stack.
    int lv, stack;
    // `suffixes` is a pattern in which the `lv` after a device becomes that device's upgrade
    // level, so 20_LV gives 20_3 here. `ex` is put at the end of the name as it is.
    std::string suffixes, ex;
    std::vector<std::string> first; // the first candidates
};
class FoodLookNamesTest : public CookingTest, public testing::WithParamInterface<Names>
{
};

TEST_P(FoodLookNamesTest, StartWithTheMostSpecific)
{
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, 3); // device 20 is at level 3
    Open();
    const Names& is = GetParam();
    std::vector<std::string> names =
        ZQ_FightLvMono::GetFoodAssetsList(2001, is.lv, {.suffixes = is.suffixes}, is.stack, is.ex);
    // Has to come before the resize, which may only shorten the list: a list that is too short
    // would be filled up with empty names. What follows the first candidates is left open.
    ASSERT_GE(names.size(), is.first.size());
    names.resize(is.first.size());
    EXPECT_EQ(names, is.first);
}

INSTANTIATE_TEST_SUITE_P(
    Patterns, FoodLookNamesTest,
    testing::Values(Names{2, 3, "", "", {"2001_2_3", "2001_1_3", "2001_2", "2001_1"}},
                    Names{1, 1, "{1}_1005_lv", "", {"2001_1_1_1005_1", "2001_1_1005_1", "2001_1_1", "2001_1"}},
                    Names{1, 1, "20_LV", "", {"2001_1_20_3", "2001_1_20_3_2", "2001_1_20_3_2_1", "2001_20_3"}},
                    Names{1, 1, "77_lv", "", {"2001_1_1", "2001_1"}}, // which this run doesn't have
                    Names{1, 1, "", "left", {"2001_1_left", "2001_left"}}));

// ---- upgrades

// What a sprite or an image that shows "star" shows with these attributes.
std::string LookWith(const std::string& component, const std::string& fields)
{
    // The components with "Image" in their name work on a UI image, the others on a sprite
    // renderer, so the name decides which element the template gets.
    const bool isImage = component.find("Image") != std::string::npos;
    const Node& root = Template::Parse("look", Format(R"(<node><{0} name="look" sprite="star" add="{1}" {2}/></node>)",
                                                      isImage ? "image" : "sprite", component, fields))
                           ->Instantiate();
    // InitBelow() works on what lies below the node it is given, which is why the look is a child
    // of `root` and not the root itself.
    LookByLevel::InitBelow(root);
    const Node& look = *root.Child("look");
    // One of these two is null, so each use below first asks `isImage`.
    const Image* image = look.Get<Image>();
    const SpriteRenderer* renderer = look.Get<SpriteRenderer>();
    // Asked before the sprite, because a hidden look can still have one. "nothing" is a look that
    // is active but has no sprite.
    if (!(isImage ? image->IsActive() : renderer->IsActive())) return "hidden";
    const Sprite* sprite = isImage ? image->GetSprite() : renderer->GetSprite();
    return sprite ? sprite->Name() : "nothing";
}

TEST_F(CookingTest, LooksFollowTheUpgradeLevel)
{
    struct Case
    {
        const char *component, *fields;
        std::string looks; // without a level, and with device 20 at the levels 1 and 2
    };
    // The device variants choose by the level of their device, so level 1 gives pan and level 2
    // gives gift. With device 21 they show nothing, where the food variants fall back to the first
    // sprite. The two image variants differ when the list is too short for level 2: one hides, the
    // other stays active without a sprite.
    const Case cases[] = {
        {"ZQ_SpriteWithDeviceLv", R"(id="20" sprites="pan; gift; key")", "star pan gift"},
        {"ZQ_SpriteWithDeviceLv", R"(id="21" sprites="pan; gift; key")", "star nothing nothing"},
        {"ZQ_FoodSpriteWithDeviceLv", R"(id="21" sprites="pan; gift; key")", "star pan pan"},
        {"ZQ_SpriteWithFoodLv", R"(id="20" sprites="pan; gift; key")", "star pan pan"},
        {"ZQ_FoodSpriteWithLv", R"(id="20" sprites="pan; gift; key")", "star pan pan"},
        {"ZQ_ImageWithDeviceLv", R"(id="20" sprites="pan")", "star pan hidden"},
        {"ZQ_FoodImageWithLv", R"(id="20" sprites="pan")", "star pan nothing"},
        {"ZQ_SpriteEnableWithDeviceLv", R"(id="20" levels="0; 1")", "hidden star hidden"},
        {"ZQ_SpriteEnableWithFoodLv", R"(id="1004" levels="0")", "hidden star star"},
        {"ZQ_ObjectWithDevice", R"(id="20" ranges="2: true; 3: false")", "star hidden star"},
        {"ZQ_MonoDevice_Visiable", R"(devices="10; 20" level="2")", "star hidden star"},
    };
    std::vector<std::string> seen;
    // Has to run before the first Open(), as this is the round without a level.
    for (const Case& is : cases) seen.push_back(LookWith(is.component, is.fields));
    for (const int lv : {1, 2})
    {
        // Level 1 is what a device has without any stars set, so only level 2 needs them.
        if (lv == 2) GUserFightData::Instance().SetUpgradeStar(9, 1, 1, lv);
        Open();
        for (std::size_t i = 0; i < seen.size(); i++) seen[i] += " " + LookWith(cases[i].component, cases[i].fields);
    }
    for (std::size_t i = 0; i < seen.size(); i++) EXPECT_EQ(seen[i], cases[i].looks) << cases[i].component;
}

// ---- slots

// A view with every part, which shows the first pan.
class SlotViewTest : public CookingTest
{
protected:
    // Each part carries one component and is named after it, so that Shown() can tell by the names
    // which parts are active. Only Cooking has an animation, whose length of one second makes its
    // speed easy to check.
    SlotViewTest()
    {
        Open();
        view = Template::Parse("slot", R"(<node add="ZQ_MonoDeviceTool">
            <node name="Idle" add="ZQ_MonoDevice_Status_Idle"/>
            <node name="Cooking" ZQ_MonoDevice_Status_Cooking.animated="true"><animation name="a" default="true" length="1"/></node>
            <node name="Move" add="ZQ_MonoDevice_Status_MoveFood"/>
            <node name="Cooking2" add="ZQ_MonoDevice_Status_Cooking2"/>
            <node name="Ready" add="ZQ_MonoDevice_Status_FoodReady"/>
            <node name="HideFood" add="ZQ_MonoDevice_HideFood"/>
            <node name="HideNoFood" add="ZQ_MonoDevice_HideNoFood"/></node>)")
                   ->Instantiate()
                   .Get<ZQ_MonoDeviceTool>();
        view->Init();
        view->Bind(Slot(20));
    }

    std::string Shown() const
    {
        // Updates the view first, so that a status which a test has just set is seen without
        // running a frame.
        view->OnUpdate();
        std::string names;
        for (const Node* part : view->GetNode().Children())
            if (part->IsActive()) names += (names.empty() ? "" : " ") + part->Name();
        return names;
    }

    Ref<ZQ_MonoDeviceTool> view;
};

TEST_F(SlotViewTest, ShowsThePartsOfEachStatus)
{
    // HideFood is the part that food hides, so an empty slot shows it. HideNoFood is the opposite
    // and comes with the food.
    EXPECT_EQ(Shown(), "Idle HideFood");
    Do("10");
    EXPECT_EQ(Shown(), "Cooking HideNoFood");
    // The animation of one second is stretched over the 2066 milliseconds of cooking, which makes
    // its speed about 0.48.
    EXPECT_FLOAT_EQ(view->GetNode().Child("Cooking")->Get<Animator>()->Speed(), 1000.0f / 2066);
    Run(3);
    EXPECT_EQ(Shown(), "Cooking2 HideNoFood");
    Run(5);
    EXPECT_EQ(Shown(), "Idle HideNoFood"); // burnt, for which this look has no part
    // Set directly, past the rules, because the steps above don't stop at this status.
    Slot(20).SetStatus(ZQ_DeviceTool_Status::Cooking1_Move);
    EXPECT_EQ(Shown(), "Move HideNoFood");
    Slot(20).SetStatus(ZQ_DeviceTool_Status::Ready);
    EXPECT_EQ(Shown(), "Ready HideNoFood");
}

TEST_F(SlotViewTest, ATimedCookingAnimationIsNeverShortened)
{
    // The slot stays empty, so Cooking is shown here for the sake of the animation alone, next to
    // HideFood.
    view->OnPlayCookingAnimation(500);
    view->OnPlayCookingAnimation(200);
    int frames = 0;
    // About 6 frames of 0.1 seconds fit the 500 milliseconds of the first call; if the second call
    // cut it to 200, there would be about 3. The limit ends the loop should the animation never
    // stop.
    for (; Shown() == "Cooking HideFood" && frames < 100; frames++) scene.Frame(0.1);
    EXPECT_NEAR(frames, 6, 1);
}

TEST_F(CookingTest, FoodBrownsOnlyWhileItCooks)
{
    Open();
    Do("10");
    Node& food = Slot(20).GetFood()->FoodObject()->GetNode();
    const Node& look =
        Template::Parse("look", R"(<node add="ZQ_FoodAni"><animation name="cook" default="true" length="1"/></node>)")
            ->Instantiate(&food);
    const auto browned = [&look] { return look.Get<Animator>()->CurrentState().normalizedTime; };
    // In milliseconds. One second of running therefore browns the food by half, the three paused
    // seconds add nothing, and the last half second adds a quarter.
    Slot(20).GetFood()->FoodObject()->SetCookingDuration(2000);
    Run(1);
    EXPECT_NEAR(browned(), 0.5, 0.05);
    // Holds the rules while frames still run, so an animation that simply followed the scene's
    // time would go on here.
    level.OnGuideTriggerPause();
    Run(3);
    EXPECT_NEAR(browned(), 0.5, 0.05);
    level.OnGuideTriggerContinue();
    Run(0.5);
    EXPECT_NEAR(browned(), 0.75, 0.05);
}

TEST_F(CookingTest, ProgressBarsWarnOverTheirLastThird)
{
    Open();
    for (const auto& [name, warning] : {std::pair{"ProgressBar_TimeOut", "Fire"}, {"ProgressBar_TimeOutIce", "ice"}})
    {
        ProgressbarView& bar = *ZQ_FightMono::Current()->CreateProgressbar(name);
        // The values lie on both sides of the limit, which itself already warns. 0 comes last to
        // show that the warning also goes off again.
        for (const float percent : {62.9f, 63.0f, 0.0f})
        {
            bar.OnUpdate(percent);
            EXPECT_FLOAT_EQ(bar.GetNode().Child("BarImage")->Get<Image>()->Fill(), percent / 100);
            EXPECT_EQ(bar.GetNode().Child(warning)->IsActive(), percent >= 63) << name << " at " << percent;
        }
    }
}

// ---- taps

TEST_F(CookingTest, QuickPressesMakeDoubleAndTrebleTaps)
{
    Open();
    // Each press writes a dot, and the second and third of a quick series add their number. Four
    // presses 0.2 seconds apart read ". .2 .3 ." without the spaces, so the fourth starts a new
    // series. After a gap of 0.4 the next press counts as a first one again.
    for (const auto& [gaps, expected] : {std::pair<std::vector<double>, std::string>{{0.2, 0.2, 0.2}, "..2.3."},
                                         {{0.3}, ".."}, // the window is strict
                                         {{0.2, 0.4, 0.2}, "..2..2"}})
    {
        std::string calls;
        auto& touch = Node::New("device").Add<ZQ_MonoDeviceTouch>();
        touch.SetToucheDownCallbackAction([&calls] { calls += "."; });
        touch.SetTouchedDoubleCallbackAction([&calls] { calls += "2"; });
        touch.SetTouchedTrebleCallbackAction([&calls] { calls += "3"; });
        touch.OnTouchDown();
        for (const double gap : gaps)
        {
            Run(gap);
            touch.OnTouchDown();
        }
        EXPECT_EQ(calls, expected);
    }
}

TEST_F(CookingTest, ASimulatedPressActsLikeARealOne)
{
    Open();
    ZQ_MonoDeviceTouch& jar = *Slot(10).ToolObject<ZQ_MonoDeviceTool>()->Touch();
    // Only plays the press: the jar grows and shrinks back, but the pan at 20 stays empty.
    jar.SimTouchDownAnimation();
    EXPECT_FLOAT_EQ(jar.GetNode().Scale().x, 1.135f);
    Run(0.5);
    EXPECT_EQ(jar.GetNode().Scale().x, 1);
    EXPECT_EQ(On(20), "- -");
    // This one acts too, but the food isn't expected in the pan before 0.15 seconds have passed.
    jar.SimTouchDown();
    Run(0.15);
    EXPECT_EQ(On(20), "1001 -");
}

TEST_F(CookingTest, AFoodCanBeTappedItself)
{
    Open();
    // Puts food into the pan and waits until it is done, as a tap can then send it to the plates.
    Do("10, +2.1");
    Node& look =
        Template::Parse("look", R"(<node add="ZQ_MonoFoodItemRenderer ZQ_MonoFoodItemTouch" TouchArea.size="1,1" z="-5">
        <node name="first" ZQ_MonoFoodItemRendererTool.order="1"/><node name="second" ZQ_MonoFoodItemRendererTool.order="2"/></node>)")
            ->Instantiate(&Slot(20).GetFood()->FoodObject()->GetNode());
    auto& renderer = *look.Get<ZQ_MonoFoodItemRenderer>();
    // The look is added to a food that already exists, so it is connected by hand, and before
    // Init().
    renderer.m_MonoFood = Slot(20).GetFood()->FoodObject<ZQ_MonoFood>();
    renderer.Init();
    EXPECT_TRUE(look.Child("first")->IsActive());
    EXPECT_FALSE(look.Child("second")->IsActive());
    Do("20");
    EXPECT_EQ(On(20), "- -");
    EXPECT_EQ(On(30), "1004 -");
}

// ---- food on its way

struct Move
{
    // `steps` are for Do(): numbers are the devices to tap, +x waits x seconds. `recipes` replaces
    // the rows of CF5 unless it is empty.
    const char *steps, *recipes;
    // The device whose food is looked at, and the one that the last arrival comes from.
    int to, from;
    const char* result; // there at once
    // How many sprites are still away from their place and how many are already on it, then the
    // upgrade stars to set before the level opens.
    int travelling, lying, stars = 1;
};
// GoogleTest calls this to name the parameter in its messages; otherwise it would print the bytes
// of the struct.
void PrintTo(const Move& one, std::ostream* out) { *out << one.steps; }
class FoodHopTest : public CookingTest, public testing::WithParamInterface<Move>
{
};

TEST_P(FoodHopTest, OnlyTheSpritesOfWhatArrivesTravel)
{
    const Move& is = GetParam();
    if (*is.recipes) WriteRows("CF5", is.recipes);
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, is.stars);
    Open();
    Do(is.steps);
    // The rules move a food at once, so the result is complete while its sprites are still on
    // their way.
    EXPECT_EQ(On(is.to), is.result);
    const FoodView& food = *Slot(is.to).GetFood()->FoodObject();
    const Vec2 slot = Slot(is.to).ToolObject()->StorageNode()->Position().xy();
    const Vec2 source = Slot(is.from).ToolObject()->GetNode().Position().xy();
    // The food's own node is already at the slot. Only the sprites below it are displaced, by
    // their local position.
    EXPECT_NEAR((food.GetNode().Position().xy() - slot).Length(), 0, 0.2); // the pop-in moves it a little

    int travelling = 0, lying = 0;
    for (const SpriteRenderer* sprite : food.GetNode().AllBelow<SpriteRenderer>())
    {
        const Node& node = sprite->GetNode();
        (node.At() == Vec2{} ? lying : travelling)++;
        if (node.At() == Vec2{}) continue;
        // No sprite may be farther from the source than the slot is, give or take 0.3, so it has
        // started near the source and not on a far side.
        EXPECT_LT((node.Position().xy() - source).Length(), (slot - source).Length() + 0.3f);
        EXPECT_LT(node.Depth(), -50); // in front of what it passes
    }
    EXPECT_EQ(travelling, is.travelling);
    EXPECT_EQ(lying, is.lying);

    // In the middle of the hop at least one sprite has to be above its place.
    Run(0.08);
    float height = 0;
    for (const SpriteRenderer* sprite : food.GetNode().AllBelow<SpriteRenderer>())
    {
        height = std::max(height, sprite->GetNode().At().y);
        EXPECT_EQ(sprite->GetNode().LocalPosition().z, 0); // it drops into what it is put on, and not in front of that
    }
    EXPECT_GT(height, 0.1f);

    // After 0.18 seconds in all, each sprite has to be exactly at its place, with nothing left
    // over from the hop.
    Run(0.1);
    for (const SpriteRenderer* sprite : food.GetNode().AllBelow<SpriteRenderer>())
        EXPECT_EQ(sprite->GetNode().LocalPosition(), Vec3{});
}

// A hop is over within 0.2 seconds, so the waits of that length let the first food land and it
// counts as lying. Without the wait, as in the fourth case, both sprites are still travelling.
INSTANTIATE_TEST_SUITE_P(
    Moves, FoodHopTest,
    testing::Values(Move{"10", "", 20, 10, "1001 -", 1, 0}, Move{"10, +2.1, 20", "", 30, 20, "1004 -", 1, 0},
                    Move{"10, +2.1, 20, +0.2, 40", "", 30, 40, "1006 -", 1, 1},
                    Move{"10, +2.1, 20, 40", "", 30, 20, "1006 -", 2, 0},  // the second tap comes in mid-air
                    Move{"50, +0.2, 50", "", 55, 50, "1007x2 -", 1, 1, 2}, // the last of a stack
                    Move{"50, 55",                                         // one tap changes it and moves it on
                         R"({"f1":1007,"did":55,"fr":1007}, {"id":2,"f1":1007,"fr":1001},
                            {"id":3,"f1":1001,"did":20,"fr":1002,"ts1":2000})",
                         20, 55, "1001 -", 1, 0}));

TEST_F(CookingTest, TwoThumbsInOneFrameMoveTwoFoods)
{
    Open();
    Do("10, +2.1");
    // Calls the devices directly, so that no frame passes between the two presses.
    for (const int device : {20, 40}) Slot(device).Device().OnTouchDown(Slot(device));
    Run(0);
    EXPECT_EQ(On(30), "1006 -");
    std::vector<Vec2> places;
    for (const SpriteRenderer* sprite : Slot(30).GetFood()->FoodObject()->GetNode().AllBelow<SpriteRenderer>())
        places.push_back(sprite->GetNode().At());
    // Stops the test here if a sprite is missing, as the lines below index the list.
    ASSERT_EQ(places.size(), 2u);
    EXPECT_GT(places[0].y, 0.5f); // from the pan above the plates
    EXPECT_LT(places[1].y, 0);    // from the jam below them
}

TEST_F(CookingTest, WhatIsSentToAnotherDeviceIsNeverSeenTwice)
{
    // `td` sends the cooked food on to device 30 without a tap.
    WriteRows("CF5", R"({"id":1,"f1":1001,"did":20,"fr":1004,"ts1":2000,"td":30})");
    Open();
    Do("10");
    const auto shown = [this](int device) {
        return Slot(device).ToolObject()->GetNode().AllBelow<SpriteRenderer>().size();
    };
    EXPECT_EQ(shown(20), 1u);
    // Goes on frame by frame and stops at the first one in which device 30 shows the food. In that
    // same frame device 20 has to be empty, which a longer step could miss.
    for (int frames = 0; frames < 200 && !shown(30); frames++) Run(0);
    EXPECT_EQ(shown(30), 1u);
    EXPECT_EQ(shown(20), 0u);
}

// ---- hints and decorations

TEST_F(CookingTest, TheHintHandComesAfterADelayAndGoesOnATap)
{
    Open();
    const auto isPointing = [this] { return scene.Find<ZQ_FightDeviceTip>()->GetNode().Child("hand")->IsActive(); };
    ZQ_FightDeviceTip::OnShowTip(Slot(10).ToolObject()->GetNode());
    // The hand appears between 0.4 and 0.6 seconds after the call, and without a tap it is gone
    // again after 3.7.
    Run(0.4);
    EXPECT_FALSE(isPointing());
    Run(0.2);
    EXPECT_TRUE(isPointing());
    Run(3.1);
    EXPECT_FALSE(isPointing());

    ZQ_FightDeviceTip::OnShowTip(Slot(10).ToolObject()->GetNode());
    Run(0.6);
    Do("10");
    EXPECT_FALSE(isPointing());

    bool isLessonShown = true;
    // The hook reads the variable by reference, so the change below takes effect without replacing
    // it again.
    Replace(LevelHooks::isLessonShown, [&] { return isLessonShown; });
    ZQ_FightDeviceTip::OnShowTip(Slot(10).ToolObject()->GetNode());
    Run(1);
    EXPECT_FALSE(isPointing());
    isLessonShown = false;
    // Shorter than the delay, so the delay must have run while the lesson was shown and isn't
    // started anew.
    Run(0.1);
    EXPECT_TRUE(isPointing());
}

TEST_F(CookingTest, SceneEmittersKeepTheirPaceAndTheirLimit)
{
    struct Case
    {
        const char *emitter, *alive; // each half second. The interval stands still while the limit is reached
        // Lower than the number of birds where a finished copy is used again: the last two cases
        // show a bird twice with one copy.
        std::size_t copies;          // at the end, finished ones included
        // Where the birds have to appear: at the fixed min-x and max-x, or at the node named by
        // `locations`.
        float x;
    };
    // The last case in numbers: a bird lives 1.3 seconds, and one comes every 2. The first is
    // there from 2 to 3.3, so the samples at 2.125, 2.625 and 3.125 see it and the one at 3.625
    // doesn't; the next comes at 4.
    for (const auto& [emitter, expected, copies, x] :
         {Case{R"(add="ZQ_FightSceneParticle" prefab="bird" min-x="3" max-x="3")", "000011211112", 2, 3},
          {R"(add="ZQ_FightSceneParticle" prefab="bird" min-x="3" max-x="3" max="1")", "000011100111", 1, 3},
          {R"(add="ZQ_FightSceneParticleRandom" prefabs="bird" locations="sill" interval-min="2" interval-max="2")",
           "000011101110", 1, 7}})
    {
        const Node& node =
            Template::Parse("birds", Format(R"(<node {0} duration="1.3"><node name="bird" active="false"/>
            <node name="sill" at="7,1" active="false"/></node>)",
                                            emitter))
                ->Instantiate();
        std::string alive;
        const auto runEighths = [this](int count) {
            while (count-- > 0) scene.Frame(0.125);
        };
        // Moves the samples an eighth away from the full and half seconds, so that a bird which
        // comes at 2 isn't counted on the very edge. An eighth is exact in binary, so the frames
        // add up without rounding.
        runEighths(1);
        for (int i = 0; i < 12; i++)
        {
            int count = 0;
            for (const Node* bird : node.Children()) count += bird->IsActive() && bird->At().x == x;
            alive += std::to_string(count);
            runEighths(4);
        }
        EXPECT_EQ(alive, expected) << emitter;
        // The two are the template bird and the sill, which are children of the same node but
        // inactive.
        EXPECT_EQ(node.Children().size(), 2 + copies) << emitter;
    }
}

TEST_F(CookingTest, EachKitchenPlaysItsOwnMusicButNotInTheStarChefShow)
{
    // Starts a kitchen, waits until the start is over and joins the names of the music played
    // meanwhile. Taking the history also clears it for the next call.
    const auto musicOf = [this](int kitchen, LevelType type = LevelType::Main) {
        const Task<bool> start = level.StartFight({.worldId = 1, .kitchenId = kitchen}, {.type = type});
        while (!start.IsOver()) Run(0);
        std::string tunes;
        for (const auto& played : Audio::TakeHistory())
            if (played.kind == played.Music) tunes += played.name;
        return tunes;
    };
    Audio::TakeHistory();
    const std::string first = musicOf(1), second = musicOf(2), show = musicOf(2, LevelType::StarChefShow);
    // The set has four entries only if the three tunes differ from each other and none is empty,
    // so silence fails too.
    EXPECT_EQ((std::set<std::string>{"", first, second, show}).size(), 4u) << first << ' ' << second << ' ' << show;
    EXPECT_EQ(musicOf(2), second);
}

TEST_F(CookingTest, AKitchenCanOverrideItsScreenFit)
{
    Node& customers = Node::New("customers");
    Node& kitchen =
        Template::Parse("kitchen", R"(<node ZQ_FightLvMonoAdapter.pad-scene-scale="0.8"><node name="Scene"/></node>)")
            ->Instantiate();
    kitchen.Get<ZQ_FightLvMonoAdapter>()->Init(&customers);
    // The sides are 1.78, 1.33 and 1.61 to 1. Only the second gets the tablet's scale and customer
    // height, and the third shows that both go back to normal afterwards.
    for (const auto& [screen, sceneScale, customerY] :
         {std::tuple{Vec2{1920, 1080}, 1.0f, 0.8f}, {{1024, 768}, 0.8f, 0.45f}, {{1610, 1000}, 1, 0.8f}})
    {
        Screen::SetSize(screen);
        // The new size is taken over in a frame, so one has to run before the check.
        Run(0);
        EXPECT_EQ(kitchen.Child("Scene")->Scale().x, sceneScale) << screen.x;
        EXPECT_EQ(customers.At().y, customerY) << screen.x;
    }
}
} // namespace
