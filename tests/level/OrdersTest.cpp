/*
 * Plays the first levels of a small test restaurant with scripted taps and simulated time, and
 * compares orders, combos, the opening sequence and flying icons with expected values. The fixture
 * writes the level and guest rows before a test opens a level; its helpers then reach through the
 * fight manager to the guest, the order and the target bar. Most timing checks advance in small
 * steps until something happens, so their tolerance is slightly more than one step. Tables of
 * cases share one running scene, which makes the order of some rows matter.
 */
#include "level/CookingTest.h"
#include "level/view/customers/ZQ_FightOrder.h"
#include "level/view/customers/ZQ_MonoUIFood.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "level/view/hud/ZQ_FightTopTargetBar.h"
#include "level/view/root/ZQ_FightMono.h"

namespace
{
// A guest sits there from the start and wants two plates and a glass. The plates are ready.
class OrdersTest : public CookingTest
{
protected:
    OrdersTest()
    {
        // The rows have to be on disk before a level is opened. Both levels use the same kind of
        // setup, but the second also has lc, the lose condition that lengthens its opening.
        WriteRows("CF2_1", R"({"id":11,"lv":1,"s":1,"h1":1,"h1a":1,"h2":1,"m":100001,"m1":9,"t":100103,"t1":9},
            {"id":21,"lv":2,"s":1,"h1":1,"h1a":1,"h2":1,"m":100001,"m1":9,"t":100103,"t1":9,"lc":1})");
        WriteRows("CF2_2", R"({"id":11,"p":2,"p1":30,"p2":1004}, {"id":11,"p":2,"p1":30,"p2":1004},
            {"id":11,"p":1,"p1":2,"p2":30,"p3":1004,"p4":1008,"p5":1004})");
    }

    // The root exists before it is shown, so both its presence and its activity are asked for.
    bool IsLevelSeen() const { return level.FightMono() && level.FightMono()->GetNode().IsActive(); }
    // Needs an open level with a guest in it: at() throws on an empty list instead of handing out
    // a wrong reference.
    ZQ_Customer& Guest() const { return *level.FightData()->CustomerListInFight().at(0); }
    std::vector<int> Wanted() const { return Guest().Order()->GetServeFoodList(); }
    ZQ_FightTopTargetBar& Bar() const { return dynamic_cast<ZQ_FightTopTargetBar&>(*level.FightMono()->TargetBar()); }
};

TEST_F(OrdersTest, AGuestGetsWhatItWantsAndThanks)
{
    using Foods = std::vector<int>;
    Open();
    Do("+1.2, 30.1");
    // The guest's list starts as 1004, 1008, 1004. The plate takes the first 1004 out, so the
    // glass now leads and the second plate is still wanted.
    EXPECT_EQ(Wanted(), Foods({1008, 1004})); // one plate for one of two equal wishes
    Do("30.2, 70");
    // A dish leaves this list as soon as it is sent, while HasWaitingOrder stays true until the
    // last one has arrived. The two checks together pin down that gap.
    EXPECT_EQ(Wanted(), Foods{});
    EXPECT_TRUE(Guest().HasWaitingOrder()); // they are on their way

    Run(0.25);
    EXPECT_FALSE(Guest().HasWaitingOrder());
    // ReachedWithFlying already includes what is on its way to the target bar, Reached counts what
    // has landed there. With three dishes eaten the first is 3 while the second still lags behind.
    EXPECT_EQ(level.FightData()->GetProgress().ReachedWithFlying, 3);
    EXPECT_LT(level.FightData()->GetProgress().Reached, 3);
    Run(0.4);
    EXPECT_EQ(level.FightData()->GetProgress().Reached, 3);
    EXPECT_EQ(level.FightData()->GetProgress().CoinCombo, 10);
    Run(0.6);
    EXPECT_EQ(Guest().Status(), ZQ_Customer_Status::MovingOut); // when it has thanked, and not later
    EXPECT_EQ(logged, std::vector<std::string>{});
}

TEST_F(OrdersTest, BoostersServeDishesToo)
{
    // The level is opened anew for each booster, so both meet a guest with the full order. The
    // second number is the expected time in seconds until the dish counts.
    for (const auto& [item, arrivesAfter] :
         {std::pair{Enum_CD0_GConfig_data::MagicWand, 0.2}, {Enum_CD0_GConfig_data::MagicHat, 0.67}})
    {
        Open();
        const float patience = Guest().Patience();
        // Goes to the order directly, without the booster's button. The cast to a reference throws
        // if the level uses another kind of order.
        dynamic_cast<ZQ_FightOrder&>(*Guest().Order()).OnUseItemServeFood(item, 1008, Node::New("icon"));
        EXPECT_EQ(Wanted(), std::vector({1004, 1004}));
        double time = 0;
        // Time grows after each step, so it holds the time that has really run: a dish due at 0.67
        // s is noticed at 0.7, within the tolerance. The limit of 2 s turns a dish that doesn't
        // arrive into a failed check instead of an endless loop.
        for (; level.FightData()->GetProgress().ReachedWithFlying == 0 && time < 2; time += 0.05) Run(0.05);
        EXPECT_NEAR(time, arrivesAfter, 0.06);
        // Patience may differ by no more than 0.06 although up to about 0.7 s have passed, so the
        // wait itself must not be charged to the guest.
        EXPECT_NEAR(Guest().Patience(), patience, 0.06); // nobody minds waiting for magic
    }
}

TEST_F(OrdersTest, NobodyCanKnowAtOnceWhatANewBubbleSays)
{
    Open();
    CustomerOrder& order = *level.FightMono()->OrderList()->GetOrderByPositionId(101, 1);
    // Uses a bubble directly, with a single food; the other two places of the array are zero and
    // mean no dish.
    order.Show(Guest(), {1004}, CustomerOrder::Appears::Animated);
    // Until the bubble has finished appearing, it refuses even a food it contains, so a plate
    // can't be served to a wish the player hasn't seen.
    EXPECT_FALSE(order.WantFood(1004));
    Run(0.55);
    EXPECT_TRUE(order.WantFood(1004));
}

struct Mood
{
    // Share of patience left. It can be above 1, and the bar then stays full.
    float percent;
    const char* color;
    float shown;
};

TEST_F(OrdersTest, ABubbleShowsHowMuchPatienceIsLeft)
{
    Open();
    const Node& bar = *Guest().Order()->GetNode().Find("pop/ItemList/PatienceBar/bar_color");
    // The values sit on both sides of each limit: 0.5 is still green and 0.49 yellow, 0.2 still
    // yellow and 0.19 red. The first and last rows check the two ends of the bar.
    for (const auto& [percent, color, shown] : {Mood{1.1f, "green", 1},
                                                {0.5f, "green", 0.5f},
                                                {0.49f, "yellow", 0.49f},
                                                {0.2f, "yellow", 0.2f},
                                                {0.19f, "red", 0.19f},
                                                {0, "red", 0}})
    {
        // The two arguments describe the same state for a patience of 40, for example 20 and 0.5.
        Guest().Order()->OnUpdatePatience(40 * percent, percent);
        const Color now = bar.Get<Image>()->GetColor();
        // Sorts the colour by its channels, so the exact shade may change: more green than red is
        // green, otherwise a strong green channel makes yellow and a weak one red.
        EXPECT_EQ(now.g > now.r ? "green" : now.g > 0.5f ? "yellow" : "red", std::string(color)) << percent;
        EXPECT_NEAR(bar.GetAnchors().max.y, shown, 0.006f) << percent;
    }
}

struct Row
{
    // Needs at least one entry, because the failure message reads the last one. There is one dish
    // more than there are pauses.
    std::vector<double> pauses; // between dishes
    // What the last AddCombo is expected to return.
    int count;
    bool isFrozen = false, isHeld = false; // by a lesson
};

TEST_F(OrdersTest, DishesCountTogetherWhenTheyFollowQuickly)
{
    Open();
    // The limit lies between 2.05 and 2.2 s. Five quick dishes reach 5 and a sixth begins again at
    // 1. A freeze bridges 3.9 s, but after 8.3 s of pauses it no longer saves the count from a
    // pause of 2.2 s. While a lesson holds the level, even 5 s don't break the row.
    for (const auto& [pauses, count, isFrozen, isHeld] : {Row{{2.05}, 2},
                                                          {{2.2}, 1},
                                                          {{0, 0, 0, 0}, 5},
                                                          {{0, 0, 0, 0, 0}, 1},
                                                          {{3.9}, 2, true},
                                                          {{3.9, 3.9, 0.5, 2.2}, 1, true},
                                                          {{5}, 2, false, true}})
    {
        Run(5); // the last row is over
        if (isFrozen) Bar().EnableComboFreeze();
        int now = Bar().AddCombo();
        // Nothing in this loop lifts the pause again, so the held row has to stay the last.
        if (isHeld) ZQ_FightManager::Instance().OnGuideTriggerPause();
        for (const double pause : pauses)
        {
            Run(pause);
            now = Bar().AddCombo();
        }
        EXPECT_EQ(now, count) << pauses.size() << " more, the last after " << pauses.back();
    }
}

struct Reading
{
    // Level 1 or 2 of the test restaurant.
    int lv; // the second has a lose condition too
    // Seconds since the level became visible, for the tap and for the change to the next state.
    double tappedAt, startsAt;
};

TEST_F(OrdersTest, TheLevelStartsWhenItsGoalWasReadAndHasFlownUp)
{
    // Later than the 10 s at which the loop gives up, so that no tap takes place.
    constexpr double Never = 60;
    // Untouched, the opening takes 3.4 s, or 3.6 s with a lose condition. A tap after 0.5 s
    // changes nothing, as it comes too early, while one after 1 s shortens the opening to 1.9 s.
    for (const auto& [lv, tappedAt, startsAt] : {Reading{1, Never, 3.4}, {2, Never, 3.6}, {1, 0.5, 3.4}, {1, 1, 1.9}})
    {
        // The time is measured from the first moment the level is visible, so loading is waited
        // for here with frames of no length.
        const Task<bool> start = level.StartFight({.worldId = 9, .kitchenId = 1, .level = lv});
        while (level.FightState() != ZQ_FightState::Init || !IsLevelSeen()) Run(0);
        double time = 0;
        for (; level.FightState() == ZQ_FightState::Init && time < 10; time += 0.1)
        {
            // Adding up 0.1 isn't exact, hence the comparison with a margin. The touch begins
            // before the step and ends after it, so it lasts for one whole step.
            if (std::abs(time - tappedAt) < 0.01) Input::TouchBegins(0, {720, 360});
            Run(0.1);
            Input::TouchEnds(0);
        }
        EXPECT_NEAR(time, startsAt, 0.15) << lv << " tapped at " << tappedAt;
    }
}

// A burger: from below to above, and without what isn't on it.
TEST_F(OrdersTest, ADrawnDishHasItsLayersInOrder)
{
    const Task<bool> start = level.StartFight({.worldId = 1, .kitchenId = 2, .level = 20});
    while (!start.IsOver()) Run(0);
    // Works on a copy, because Init changes the node it is given and the same dish is drawn twice.
    // The names are collected in the order of the tree, which is what decides what covers what.
    const auto draw = [&](const std::vector<int>* parts) {
        Node& dish = level.FightMono<ZQ_FightMono>()->Looks()->GetFoodUIById(4049)->Copy();
        ZQ_MonoUIFood::Init(dish, parts);
        std::string layers;
        for (const Image* layer : dish.AllBelow<Image>()) layers += layer->GetNode().Name() + " ";
        return layers;
    };
    const std::vector<int> plain{4045};
    // Without a list of parts nothing is left out.
    EXPECT_EQ(draw(nullptr), "bun_bottom lettuce patty tomato bun_top ");
    // With just 4045 on it the burger keeps its patty. Both bun halves stay too, although the list
    // doesn't name them, while lettuce and tomato go.
    EXPECT_EQ(draw(&plain), "bun_bottom patty bun_top ");
}

// ---- what flies

struct Flight
{
    // "free" picks ZQ_FightFlyAni, anything else ZQ_FightInIconAni.
    const char* what;
    bool isTargetLost; // else it moves from 1,1 to 5,5
    double landsAt;
    // Not compared for flights that land by 0.2 s.
    Vec2 where;
};

TEST_F(OrdersTest, WhatFliesLandsOnceWhereItsTargetIs)
{
    // Both kinds follow a target that moves at 0.2 s and arrive at its new place on time. When the
    // target is lost, the free one flies on to where it last was, whereas the sign finishes at
    // once.
    for (const auto& [what, isTargetLost, landsAt, where] : {Flight{"free", false, 0.5, {5, 5}},
                                                             {"free", true, 0.5, {1, 1}},
                                                             {"sign", false, 0.5, {5, 5}},
                                                             {"sign", true, 0.2, {}}})
    {
        Node &target = Node::New("target"), &node = Node::New("node");
        target.SetPosition(Vec2{1, 1});
        const bool isFree = std::string_view(what) == "free";
        // ZQ_FightInIconAni derives from ZQ_FightFlyAni, so both can be held by the base. Its
        // SetTarget takes other arguments, which is why it is called through a cast below.
        auto& flight = isFree ? node.Add<ZQ_FightFlyAni>() : node.Add<ZQ_FightInIconAni>();
        if (isFree)
            flight.SetTarget(target, {}, {}, 2);
        else
            static_cast<ZQ_FightInIconAni&>(flight).SetTarget(target, 2);

        double time = 0;
        std::vector<double> landed;
        Vec2 last;
        // Runs inside a step, before time is increased, so a landing at 0.5 s may be noted as
        // 0.45. A list rather than a flag is kept, so that a second call would show in its size.
        flight.SetCompletedTrigger([&] { landed.push_back(time), last = node.Position().xy(); });
        // Ends as soon as the flying node is gone, or after 2 s.
        for (const Ref<Node> flying = &node; flying && time < 2; time += 0.05)
        {
            // True for a single step, the one that starts at about 0.2 s, so the target isn't
            // destroyed twice.
            if (std::abs(time - 0.2) < 0.01) isTargetLost ? target.Destroy() : target.SetPosition(Vec2{5, 5});
            Run(0.05);
        }
        ASSERT_EQ(landed.size(), 1) << what;
        EXPECT_NEAR(landed[0], landsAt, 0.06) << what;
        if (landsAt > 0.2)
        {
            EXPECT_EQ(last, where) << what;
        }
    }
}
} // namespace
