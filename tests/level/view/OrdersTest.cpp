/*
 * Follows the order bubbles of customers from the moment they open until the customer leaves:
 * which dishes they accept, how served dishes and props count, where the bubbles hang, and what
 * they show of patience, likes and hidden dishes. The tests use the customer on seat 2 of the
 * shared test kitchen, or replace the guests before Open(). A dish leaves the list of wanted foods
 * when it is sent, but counts as served only when it arrives, so many checks come in pairs with a
 * Run() between them.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "engine/ui/CanvasGroup.h"
#include "level/view/LevelViewTest.h"
#include "level/view/customers/TabletPlacement.h"

namespace
{
using OrdersTest = LevelViewTest;

TEST_F(OrdersTest, ServedDishesFlyInCountAndCompleteTheOrder)
{
    using Foods = std::vector<int>;
    Open();
    Do("+1.2, 30.1");
    EXPECT_EQ(Order().GetServeFoodList(), Foods({1008, 1004})); // a plate serves only one of two equal dishes
    Do("30.2, 70");
    // Nothing is wanted any more, so a further tap couldn't send a dish twice, although none has
    // arrived yet.
    EXPECT_EQ(Order().GetServeFoodList(), Foods{});
    EXPECT_TRUE(Customer().HasWaitingOrder()); // they are still flying

    Run(0.25);
    EXPECT_FALSE(Customer().HasWaitingOrder());
    // Counts the dishes as soon as the order has them, while `Reached` follows only when they have
    // got to the goal, within the next 0.4 seconds.
    EXPECT_EQ(level.FightData()->GetProgress().ReachedWithFlying, 3);
    EXPECT_LT(level.FightData()->GetProgress().Reached, 3);
    Run(0.4);
    EXPECT_EQ(level.FightData()->GetProgress().Reached, 3);
    EXPECT_EQ(level.FightData()->GetProgress().CoinCombo, 10);
    Run(0.6);
    EXPECT_EQ(Customer().Status(), ZQ_Customer_Status::MovingOut); // as soon as the goodbye has been played
    EXPECT_EQ(logged, std::vector<std::string>{});
}

// Or a hasty double tap would throw away what has just been ordered.
TEST_F(OrdersTest, AnOrderIsTakenAsSoonAsItCanBeRead)
{
    constexpr double Frame = 1.0 / 60;
    Open();
    Run(1);
    // Shown again by hand, so that the opening animation starts at a known moment.
    Order().Show(Customer(), {1004, 1008, 1004}, CustomerOrder::Appears::Animated);
    const CanvasGroup& dishes = *Order().GetNode().Find("ItemList")->Get<CanvasGroup>();
    double readable = 0;
    // Half opaque is what counts as readable here.
    for (; dishes.opacity < 0.5f; readable += Frame) Run(Frame);
    double taken = readable;
    // Goes on from `readable`, so both times are measured from the same Show(). Without the limit
    // an order that is never taken would hang the test.
    for (; !Order().WantFood(1004) && taken < 2; taken += Frame) Run(Frame);
    EXPECT_NEAR(taken, 0.5, 0.05);
    EXPECT_NEAR(readable, taken, 0.05);
}

TEST_F(OrdersTest, ABubbleThatOpensOnATabletIsUprightInAWiderWindow)
{
    Screen::SetSize({1024, 768});
    Node& bubble = Node::New("bubble");
    bubble.SetRotation(-12); // by its animation
    TabletPlacement& placement = bubble.Add<TabletPlacement>();
    placement.Update();
    // The animation has ended when the window changes. If the placement brought back the tilt of
    // its first update, the bubble would stay at -12.
    bubble.SetRotation(0);
    Screen::SetSize({1440, 720});
    placement.Update();
    EXPECT_EQ(bubble.Rotation().z, 0);
}

TEST_F(OrdersTest, FullBubblesHideNeitherAFaceNorEachOther)
{
    std::string guests;
    // Makes one guest for each seat with a full order of three dishes. The braces of a row are
    // passed as arguments, because Format() reads those in its pattern as placeholders.
    for (const int seat : {1, 2, 3, 4})
        guests += Format(R"({0}"id":11,"p":1,"p1":{1},"p2":30,"p3":1004,"p4":1008,"p5":1004{2})", seat > 1 ? ",{" : "{",
                         seat, "}");
    WriteRows("CF2_2", guests);
    // From wide to tablet: 2, 1.78 and 1.33 to 1.
    for (const Vec2 screen : {Vec2{1440, 720}, {1280, 720}, {1024, 768}})
    {
        Screen::SetSize(screen);
        Open();
        Run(1);
        const auto& customers = level.FightData()->CustomerListInFight();
        ASSERT_EQ(customers.size(), 4);
        const auto bubbleOf = [](const auto& customer) { return customer->Order()->GetNode().WorldBox(); };
        for (const auto& one : customers)
            for (const auto& other : customers)
            {
                const Rect face =
                    other->CustomerObject()->GetNode().Find("skeleton/figure/neck/head/calm/face")->WorldBox();
                const Vec2 margin = (face.max - face.min) * 0.2f; // the sprite is larger than the eyes and the mouth
                EXPECT_FALSE(bubbleOf(one).Overlaps({face.min + margin, face.max - margin})) << screen.x;
                // A box overlaps itself, so the expected answer is true just for the pair of a
                // customer with himself.
                EXPECT_EQ(bubbleOf(one).Overlaps(bubbleOf(other)), one == other) << screen.x;
            }
    }
}

TEST_F(OrdersTest, ABubbleHangsAtItsSeatsAnchorUntilItsCustomerLeaves)
{
    Open();
    const Node& anchor = *View().GetNode().Find("fight_ui/OrderList/Order02");
    EXPECT_EQ(anchor.GetBelow<ZQ_FightOrder>(), &Order());
    EXPECT_NEAR(anchor.Position().x, Customer().Position().x + 0.3f, 0.01f);
    // A seat without an anchor gives null.
    EXPECT_EQ(View().OrderList()->GetOrderByPositionId(101, 5), nullptr);

    // Kept as a Ref, because it turns false when the bubble is destroyed, and Order() couldn't be
    // asked after the customer has left.
    const Ref<ZQ_FightOrder> order = &Order();
    Customer().OnLeave();
    Run(0);
    EXPECT_FALSE(order);
}

TEST_F(OrdersTest, PropsServeADishAndHoldThePatienceMeanwhile)
{
    using Item = Enum_CD0_GConfig_data;
    for (const auto& [item, servesAfter, effect] :
         {std::tuple{Item::MagicWand, 0.75, "PrefabPropItem3(Clone)"}, {Item::MagicHat, 0.67, "icon(Clone)"}})
    {
        Open();
        const float patience = Customer().Patience();
        const Node& dish = Order().GetServeFoodById(1008)->GetNode();
        Order().OnUseItemServeFood(item, 1008, {5, 0}, Node::New("icon"));
        // The dish is reserved as soon as the prop is used, long before it is served.
        EXPECT_EQ(Order().GetServeFoodList(), std::vector({1004, 1004}));

        // Early enough for both props, whose effects must still be on their way: the faster one
        // serves after about 0.67 seconds.
        double time = 0.4;
        Run(time);
        EXPECT_TRUE(Order().GetNode().Find("ItemFly")->Child(effect)) << effect;
        for (; level.FightData()->GetProgress().ReachedWithFlying == 0 && time < 2; time += 0.05) Run(0.05);
        EXPECT_NEAR(time, servesAfter, 0.08);
        // Up to the serving the patience has hardly moved. In the second after it, it falls by
        // more than 0.9, so the hold has been lifted.
        EXPECT_NEAR(Customer().Patience(), patience, 0.06);
        EXPECT_TRUE(dish.Child("eff_star3(Clone)"));
        EXPECT_TRUE(Order().GetNode().Find("ItemFly")->Children().empty());
        Run(1);
        EXPECT_LT(Customer().Patience(), patience - 0.9f);
    }
}

TEST_F(OrdersTest, ANewBubbleAcceptsNoDishForHalfASecond)
{
    Open();
    // Seat 1 has no guest of its own, so its bubble is free to be shown for the customer of seat
    // 2.
    CustomerOrder& order = *View().OrderList()->GetOrderByPositionId(101, 1);
    order.Show(Customer(), {1004}, CustomerOrder::Appears::Animated);
    EXPECT_FALSE(order.WantFood(1004));
    Run(0.55);
    EXPECT_TRUE(order.WantFood(1004));
}

TEST_F(OrdersTest, OnlyAWantedDishCanBeHiddenBehindAQuestionMark)
{
    Open();
    ZQ_FightOrderContainer& slot = *Order().GetWaitServeFood()->m_Container;
    // Tries to hide the dish and tells whether that worked: the question mark is there and the
    // food isn't.
    const auto hide = [&slot] {
        slot.ShowQuestion(true);
        slot.ShowFood(false);
        return slot.GetNode().Child("question")->IsActive() && !slot.Container->IsActive();
    };
    EXPECT_TRUE(hide());
    // The first 0.6 seconds are for the new bubble, which takes no dish before half a second. The
    // last 0.25 let the dish land, and from then on it can't be hidden.
    Do("+0.6, 30.1, +0.25");
    EXPECT_TRUE(slot.Container->IsActive() && slot.GetNode().Child("tick_icon")->IsActive());
    EXPECT_FALSE(hide());
    Run(0.6);
    EXPECT_FALSE(slot.GetNode().IsActive());
}

TEST_F(OrdersTest, ABubbleShowsHowMuchPatienceIsLeft)
{
    Open();
    const Image& bar = *Order().GetNode().Find("PatienceBar/bar_color")->Get<Image>();
    // 0.5 is still green and 0.2 still yellow, so each colour includes its lower limit. 1.1 is
    // more than full, which the bar shows as 1.
    for (const auto& [percent, color] :
         {std::pair{1.1f, "green"}, {0.5f, "green"}, {0.49f, "yellow"}, {0.2f, "yellow"}, {0.19f, "red"}, {0, "red"}})
    {
        Order().OnUpdatePatience(40 * percent, percent);
        const Color now = bar.GetColor();
        // Names the colour by its channels, so the exact shade may change. One side is a
        // std::string, since two C strings would be compared by address.
        EXPECT_EQ(now.g > now.r ? "green" : now.g > 0.5f ? "yellow" : "red", std::string(color)) << percent;
        EXPECT_NEAR(bar.Fill(), std::min(1.0f, percent), 0.006f) << percent;
    }
}

TEST_F(OrdersTest, TheHeartStaysWhileALikeCanBeEarned)
{
    Open();
    EXPECT_FALSE(Order().HeartIcon().IsActive()); // the goal is dishes
    Open({}, 3);
    const auto enough = static_cast<float>(level.FightData()->PatienceGoodSeconds());
    // The share stays at 0.5 in both calls, so only the seconds decide. Exactly enough still keeps
    // the heart, and 0.1 less removes it.
    Order().OnUpdatePatience(enough, 0.5f);
    EXPECT_TRUE(IsShown("fight_ui/OrderList/Order03/order(Clone)/PatienceBar/heart_icon"));
    Order().OnUpdatePatience(enough - 0.1f, 0.5f);
    EXPECT_FALSE(Order().HeartIcon().IsActive());
}

TEST_F(OrdersTest, ADishIconHasItsLayersFromBackToFront)
{
    // Opens a kitchen of the game instead of the test kitchen, because food 4049 with its layers
    // is looked up there.
    const Task<bool> start = level.StartFight({.worldId = 1, .kitchenId = 2, .level = 20});
    while (!start.IsOver()) Run(0);
    const auto layersOf = [](const std::vector<int>& parts) {
        Node& burger = View().Looks()->GetFoodUIById(4049)->Copy();
        burger.Add<ZQ_MonoUIFood>().Init(parts);
        std::string layers;
        for (const Image* layer : burger.AllBelow<Image>()) layers += layer->GetNode().Name() + " ";
        return layers;
    };
    // An empty list leaves the burger whole. With 4045 only that part stays between the two halves
    // of the bun, and the order from back to front is kept.
    EXPECT_EQ(layersOf({}), "bun_bottom lettuce patty tomato bun_top ");
    EXPECT_EQ(layersOf({4045}), "bun_bottom patty bun_top ");
}
} // namespace
