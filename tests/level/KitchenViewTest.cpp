/*
 * Checks what a kitchen shows for its upgrade levels, its food and the passing of time. The first
 * tests look at sprite names and at pictures that depend on a device's level. The later ones build
 * small nodes from markup, attach them to a running kitchen or let them run alone, and sample
 * which children are active. Upgrades live in GUserFightData, outside the level, so a test stores
 * them there and then calls Open.
 */
#include "engine/drawing/SpriteRenderer.h"
#include "level/CookingTest.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/kitchen/ZQ_FightDeviceTip.h"
#include "level/view/root/ZQ_FightLvMono.h"
#include "player/stores/GUserFightData.h"

namespace
{
// ---- names of looks

struct Names
{
    int lv, stack;
    std::string ri, ex;
    std::vector<std::string> first; // of all names, the best ones
};
class FoodLookNamesTest : public CookingTest, public testing::WithParamInterface<Names>
{
};

TEST_P(FoodLookNamesTest, BeginWithTheBest)
{
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, 3); // device 20 is at level 3
    Open();
    const Names& is = GetParam();
    std::vector<std::string> names = ZQ_FightLvMono::GetFoodAssetsList(2001, is.lv, {.ri = is.ri}, is.stack, is.ex);
    // Stops here when the list is too short, since resize would otherwise pad it with empty names.
    // What follows the best names isn't checked.
    ASSERT_GE(names.size(), is.first.size());
    names.resize(is.first.size());
    EXPECT_EQ(names, is.first);
}

// The order shows what gives way first. In the first row, 2001_2_3 falls back to 2001_1_3 before
// the 3 is dropped for 2001_2. In the third, device 20 at level 3 gives 20_3, then the longer
// 20_3_2 and 20_3_2_1, and only then is the food's own number left out.
INSTANTIATE_TEST_SUITE_P(
    Patterns, FoodLookNamesTest,
    testing::Values(Names{2, 3, "", "", {"2001_2_3", "2001_1_3", "2001_2", "2001_1"}},
                    Names{1, 1, "{1}_1005_lv", "", {"2001_1_1_1005_1", "2001_1_1005_1", "2001_1_1", "2001_1"}},
                    Names{1, 1, "20_LV", "", {"2001_1_20_3", "2001_1_20_3_2", "2001_1_20_3_2_1", "2001_20_3"}},
                    Names{1, 1, "77_lv", "", {"2001_1_1", "2001_1"}}, // which this run doesn't have
                    Names{1, 1, "", "left", {"2001_1_left", "2001_left"}}));

// ---- upgrades

TEST_F(CookingTest, UpgradesCanBeSeen)
{
    const auto show = [](const std::string& component) {
        // The sprite starts as "star", so that answer means the component has left the picture as
        // it was.
        Node& node = Template::Parse("look", "<node><sprite name=\"look\" sprite=\"star\" " + component + "/></node>")
                         ->Instantiate();
        LookByLevel::InitBelow(node);
        const Node* look = node.Child("look");
        const SpriteRenderer* picture = look->Get<SpriteRenderer>();
        // A component may switch off the whole node or just its renderer; both count as hidden.
        if (!look->IsActive() || !picture->IsEnabled()) return std::string("hidden");
        return picture->GetSprite() ? picture->GetSprite()->Name() : "nothing";
    };
    constexpr const char* Pans = R"(ZQ_SpriteWithDeviceLv.id="20" ZQ_SpriteWithDeviceLv.sprites="pan; gift; key")";
    constexpr const char* Unknown = R"(ZQ_SpriteWithDeviceLv.id="21" ZQ_SpriteWithDeviceLv.sprites="pan; gift; key")";
    constexpr const char* UnknownFood = R"(ZQ_SpriteWithFoodLv.id="21" ZQ_SpriteWithFoodLv.sprites="pan; gift; key")";
    constexpr const char* Later = R"(ZQ_ObjectWithDevice.id="20" ZQ_ObjectWithDevice.levels="2; 3")";
    constexpr const char* Early = R"(ZQ_SpriteEnableWithDeviceLv.id="20" ZQ_SpriteEnableWithDeviceLv.levels="0; 1")";
    EXPECT_EQ(show(Pans), "star"); // no level is running
    Open();
    EXPECT_EQ(show(Pans), "pan");
    // An unknown device empties the picture, while an unknown food gets the first sprite of its
    // list.
    EXPECT_EQ(show(Unknown), "nothing");
    EXPECT_EQ(show(UnknownFood), "pan");
    EXPECT_EQ(show(Later), "hidden");
    EXPECT_EQ(show(Early), "star");
    GUserFightData::Instance().SetUpgradeStar(9, 1, 1, 2);
    Open();
    EXPECT_EQ(show(Pans), "gift");
    EXPECT_EQ(show(Later), "star");
    EXPECT_EQ(show(Early), "hidden");
}

// ---- foods that are more than a picture

TEST_F(CookingTest, AFoodCanBeTappedItself)
{
    Open();
    Do("10, +2.1");
    // Slot 20 must hold food by now, because the look is instantiated below that food's node and
    // Init receives the food itself.
    Node& look =
        Template::Parse("look", R"(<node add="ZQ_MonoFoodItemRenderer ZQ_MonoFoodItemTouch" TouchArea.size="1,1" z="-5">
        <node name="first" ZQ_MonoFoodItemRendererTool.order="1"/><node name="second" ZQ_MonoFoodItemRendererTool.order="2"/></node>)")
            ->Instantiate(&Slot(20).GetFood()->FoodObject()->GetNode());
    look.Get<ZQ_MonoFoodItemRenderer>()->Init(*Slot(20).GetFood()->FoodObject<ZQ_MonoFood>());
    EXPECT_TRUE(look.Child("first")->IsActive());
    EXPECT_FALSE(look.Child("second")->IsActive());
    Do("20");
    EXPECT_EQ(On(20), "- -");
    EXPECT_EQ(On(30), "1004 -");
}

// ---- help

TEST_F(CookingTest, AHandPointsWhereToGoOn)
{
    Open();
    const auto isPointing = [this] { return scene.Find<ZQ_FightDeviceTip>()->GetNode().Child("hand")->IsActive(); };
    ZQ_FightDeviceTip::OnShowTip(Slot(10).ToolObject()->GetNode());
    Run(0.4);
    EXPECT_FALSE(isPointing());
    Run(0.2);
    EXPECT_TRUE(isPointing());
    Run(3);
    EXPECT_FALSE(isPointing());

    ZQ_FightDeviceTip::OnShowTip(Slot(10).ToolObject()->GetNode());
    // By 0.6 s the hand was visible above, and it stayed for longer than this, so here it's the
    // tap that hides it.
    Run(0.6);
    Do("10");
    EXPECT_FALSE(isPointing());
}

TEST_F(CookingTest, LittleThingsComeAndGoInTheBackground)
{
    const Node& node =
        Template::Parse("bird", R"(<node ZQ_FightSceneParticle.delay="2" ZQ_FightSceneParticle.stays="1.5"
        ZQ_FightSceneParticle.interval="1,1" ZQ_FightSceneParticle.most="2"><node name="bird" active="false"/></node>)")
            ->Instantiate();
    std::string birds; // each half second
    for (int i = 0; i < 12; i++)
    {
        Run(0.5);
        birds += std::to_string(std::count_if(node.Children().begin(), node.Children().end(),
                                              [](const Node* bird) { return bird->IsActive(); }));
    }
    // Samples are taken at 0.5, 1.0 and so on. The first bird comes just after 2.0 and stays until
    // just after 3.5, the second comes just after 3.0, so the sample at 3.5 counts two and the one
    // at 4.0 only one.
    EXPECT_EQ(birds, "000011212121");
    EXPECT_EQ(node.Children().size(), 3u); // the original, and two that come again and again
}
} // namespace
