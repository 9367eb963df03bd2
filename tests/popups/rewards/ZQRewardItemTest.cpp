/*
 * Checks how a reward cell looks and moves, using the real reward_item prefab. Each look is read
 * back from the node tree as one string of sprite name, count and active flags, so a leftover from
 * an earlier reward shows up as a wrong word. One cell serves a whole test, and the tests rely on
 * that to see what a new reward replaces.
 */
#include "player/PlayerTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"
#include "player/rewards/ZQPropHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/sprites/ZQResourceLoader.h"

class ZQRewardItemTest : public PlayerTest
{
protected:
    ZQRewardItemTest()
    {
        ZQResourceLoader::Instance().LoadResourceAsync();
        ZQLanguageManager::Instance().Init();
        Run(0.1);
    }

    // The icon, and the count and flags that are shown.
    std::string Look() const
    {
        std::string look = node.Child("icon")->Get<Image>()->GetSprite()->Name();
        if (node.Child("num")->IsActive()) look += " " + node.Child("num")->Get<Text>()->GetText();
        for (const Node* flag : node.Find("icon/time_flag")->Children())
            if (flag->IsActive()) look += " " + flag->Name();
        return look;
    }

    // Both members are set up before the constructor's body runs, and node must stay above item,
    // which is added to it.
    Node& node = Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/kit/reward_item.prefab")->Instantiate();
    ZQRewardItem& item = node.Add<ZQRewardItem>();
};

TEST_F(ZQRewardItemTest, EachKindReplacesTheLastWithItsIconCountAndFlag)
{
    using enum RewardItemType;
    // The order matters, because the last case expects the look of the one before it. Times drop
    // their small parts once there are days: 90001 seconds are 1 day, 1 hour and 1 second, shown
    // as "1d 1h", while 3661 keeps its second.
    const std::pair<RewardObject, const char*> cases[] = {
        {{Prop, {}, 109111, 3600}, "109101 1h infinite"},
        {{Prop, {}, 109201, 90}, "109101 1m30s timelimit"},
        {{Prop, {}, 109150, 3661}, "109150 1h1m1s"},
        {{Prop, {}, 109114, 90001}, "109104 1d 1h infinite"},
        {{Avatar, {}, 8011, 1}, "8011"},
        {{Prop, {}, 109141, 2}, "reward_skip ×2"},
        {{AlbumPack, {}, 109901, 1}, "109901"},
        {{AlbumPack, {}, 109905, 3}, "109905 ×3"},
        {{Prop, {}, 109140, 90}, "unlimited_icon 1h"},
        {{CurrencyItem, CurrencyType::THEW, 0, 45}, "unlimited_icon 45m"},
        {{CurrencyItem, CurrencyType::DIAMOND, 0, 50}, "diamond_icon 50"},
        {{CurrencyItem, CurrencyType::COIN, 0, 1200}, "coin 1200"},
        {{GoldenTicket, {}, 0, 7}, "gold_icon 7"},
        {{SeasonPlacementScore, {}, 0, 8}, "placement_icon 8"},
        {{DailyTask, {}, 0, 9}, "placement_icon 8"}, // it needs its caller's sprite
    };
    for (const auto& [reward, look] : cases)
    {
        item.SetReward(reward);
        EXPECT_EQ(Look(), look);
    }
}

TEST_F(ZQRewardItemTest, EveryPropHasAnIcon)
{
    for (int id = 109000; id < 110000; id++)
    {
        if (NameOf(Item{id}) == std::to_string(id)) continue;
        // The golden ticket's icon goes in first, so a prop that sets no sprite is caught by the
        // leftover "gold_icon".
        item.UpdateGoldenTicketItem(1);
        item.UpdatePropItem(Item{id}, 1);
        EXPECT_FALSE(Look().starts_with("gold_icon")) << id;
    }
}

TEST_F(ZQRewardItemTest, ACellRisesOutOfItsRow)
{
    Node& row = Node::New("row");
    row.Add<Layout>();
    row.SetPosition(Vec2{2, 1});
    node.SetParent(&row);
    Run(0.1);
    const float height = node.Position().y;
    item.ShowFloatCollectionAnimation();
    Run(0.5);
    EXPECT_FLOAT_EQ(node.Position().y, height + 0.8f);
}
