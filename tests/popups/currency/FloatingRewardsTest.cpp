/*
 * Checks rewards that are granted at once and then float up from a spot, and a gift that flies
 * along a curve and opens. Give counts a completion after the helper's task is over, so the tests
 * can tell the grant, the end of the show and the caller's release apart. Items turns the children
 * of the spot into strings, which compare place, icon and text together.
 */
#include "CurrencyTest.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/ui/Image.h"
#include "popups/currency/flights/ZQGiftFly.h"
#include "popups/currency/floating/ZQFloatAnimationHelper.h"
#include "ui/sprites/ZQResourceLoader.h"

class FloatingRewardsTest : public CurrencyTest
{
protected:
    FloatingRewardsTest() { ZQResourceLoader::Instance().LoadResourceAsync(); }

    Task<> Give(CommomRewardData reward)
    {
        co_await ZQFloatAnimationHelper::ShowFloatAnimationAndProcessReward(spot, {60, 60}, std::move(reward));
        completions++;
    }
    // Each as "x,y icon flag count".
    Story Items() const
    {
        Story items;
        for (const Node* item : spot->Children())
        {
            std::string look = Format("{0},{1}", std::lround(item->At().x), std::lround(item->At().y));
            for (const Image* image : item->Child("icon")->AllBelow<Image>()) look += " " + image->GetSprite()->Name();
            items.push_back(look + " " + TextsOf(*item));
        }
        return items;
    }

    Ref<Node> spot = &Node::New("spot");
    int completions = 0;
};

TEST_F(FloatingRewardsTest, ABundleIsGrantedAtOnceAndFloatsAwayInTwoColumns)
{
    // The 90 are minutes of energy and make 5400 seconds, while the cooker's 5400 are seconds
    // already. On the items below, the two columns lie 70 apart and so do the rows.
    Give({.diamond = 4,
          .coin = 120,
          .PropsDictionary = {{Item::UltraCookerTimed, 5400}, {Item::UnlimitedEnergyOneMinute, 90}, {Item::Cake, 2}},
          .AvatarIds = {8011}});
    EXPECT_EQ(Story({Coins(), Diamonds()}), Story({"120", "34"}));
    EXPECT_EQ(user.GetIthewTimeSeconds(), 5400);
    EXPECT_EQ(user.GetItemBufSeconds(Item::UltraCookerTimed), 5400);
    EXPECT_EQ(Items(), Story({"0,0 coin 120", "70,0 diamond_icon 4", "0,-70 8011 ", "70,-70 109101 timer +1h30m",
                              "0,-140 unlimited_icon 1h", "70,-140 109121 +2"}));
    Run(1.1);
    EXPECT_EQ(completions, 0);
    EXPECT_NEAR(spot->Children().front()->At().y, 50, 0.01);
    EXPECT_NEAR(spot->Children().front()->Scale().x, 0.6, 0.01);
    Run(0.15);
    EXPECT_EQ(completions, 1);
    EXPECT_EQ(Items(), Story{});
}

TEST_F(FloatingRewardsTest, ASingleItemStandsBetweenTheColumns)
{
    Give({.PropsDictionary = {{Item::DoubleScoreSeconds, 600}}});
    EXPECT_EQ(Items(), Story{"30,0 109150 +600"});
}

TEST_F(FloatingRewardsTest, CompletesWithNothingToShowWithoutItsTemplateAndWithoutItsParent)
{
    Give({});
    EXPECT_EQ(completions, 1);
    Give({.diamond = 1});
    spot->Destroy();
    // One frame is enough for the helper to notice that its parent is gone.
    Run(0);
    EXPECT_EQ(completions, 2);

    spot = &Node::New("spot");
    // Drops the cached template, as otherwise the empty file wouldn't be read.
    Assets::ForgetUnused();
    Write("Assets/Duviriz/UI_Pub/Prefab/ZQFloatAnimationItem.prefab", "");
    Give({.diamond = 1});
    EXPECT_EQ(completions, 3);
    EXPECT_EQ(Diamonds(), "32");
}

TEST_F(FloatingRewardsTest, AGiftGrowsSteadilyInFlightOpensAndThenReports)
{
    const Ref<Node> node = &Assets::LoadTemplate(ZQGiftFly::Prefab)->Instantiate(spot);
    ZQGiftFly& gift = *node->Get<ZQGiftFly>();
    gift.OnScaleAnimation(3);
    // Counts 100 if the node still exists, so the final 1 shows that the gift is destroyed before
    // it reports.
    gift.OnFlyToPosition({4, 0}, {0, 2}, {4, 2}, 0, [&] { completions += node ? 100 : 1; });
    Run(0.5);
    // Scale runs evenly from 1 to 3, but the flight eases in: with t at 0.5 cubed, or 0.125, and
    // both control points 2 high, y is 6 * 0.125 * 0.875 = 0.656.
    EXPECT_NEAR(node->Scale().x, 2, 0.01);
    EXPECT_NEAR(node->Position().y, 0.656, 0.01); // an eighth of the way
    Run(0.9);
    EXPECT_NEAR(node->Position().x, 4, 0.01);
    EXPECT_TRUE(node->Find("content/sparks")->IsActive());
    EXPECT_EQ(completions, 0);
    Run(0.7);
    EXPECT_EQ(completions, 1);
}
