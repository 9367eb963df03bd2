/*
 * Checks the flying effects of the level view by letting scene time pass and looking at when each
 * one reports its landing and what is left of its node. The fixture builds a `node` that carries
 * the effect and a `target` to fly to, and Reset() makes a fresh pair for the loops that need more
 * than one flight. A flight is added to the node, gets its target and its callback or curve, and
 * is then driven by Run() or by a single scene.Frame().
 */
#include "SceneTest.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "level/view/effects/ZQ_FightItemBuyAni.h"

namespace
{
// A node at the origin, and a target at 1,1.
class FlightsTest : public SceneTest
{
protected:
    FlightsTest() { Reset(); }
    void Reset()
    {
        node = &Node::New("node");
        target = &Node::New("target");
        target->SetPosition(Vec2{1, 1});
    }

    // `node` turns false when the flight destroys it, so it doubles as the sign that a flight is
    // over.
    Ref<Node> node, target;
};

TEST_F(FlightsTest, EachLandsOnceWhenItsTargetMovesOrIsDestroyed)
{
    using Start = std::function<void(Action<> landed)>;
    const Start following = [this](Action<> landed) {
        auto& flight = node->Add<ZQ_FightFlyAni>();
        flight.SetTarget(*target, {}, {}, 2);
        flight.SetCompletedTrigger(landed);
    };
    const Start fixed = [this](Action<> landed) {
        auto& flight = node->Add<ZQ_FightInIconAni>();
        flight.SetTarget(*target, 2);
        flight.SeCompletedTrigger(landed);
    };
    struct Case
    {
        Start start;
        bool isTargetDestroyed; // after 0.2 seconds; otherwise it then moves to 5,5
        double landsAt;
        // Empty where the place of landing isn't checked.
        std::optional<Vec2> where;
    };
    for (const auto& [start, isTargetDestroyed, landsAt, where] : {Case{following, false, 0.5, Vec2{5, 5}},
                                                                   {following, true, 0.5, Vec2{1, 1}},
                                                                   {fixed, false, 0.5, Vec2{1, 1}},
                                                                   {fixed, true, 0.2, {}}})
    {
        Reset();
        double time = 0;
        std::vector<std::pair<double, Vec2>> landings;
        // The callback runs inside Run(), before `time` is advanced, so a landing carries the time
        // at which its step began. This is why the tolerance below is a little more than one step
        // of 0.05.
        start([&] { landings.emplace_back(time, node->Position().xy()); });
        for (; node && time < 2; time += 0.05)
        {
            // `time` is a sum of rounded steps, so it is compared with a margin that just one step
            // can meet.
            if (std::abs(time - 0.2) < 0.01) isTargetDestroyed ? target->Destroy() : target->SetPosition(Vec2{5, 5});
            Run(0.05);
        }
        ASSERT_EQ(landings.size(), 1);
        EXPECT_NEAR(landings[0].first, landsAt, 0.06);
        // Without an expected place the landing is compared with itself, which always passes.
        EXPECT_EQ(landings[0].second, where.value_or(landings[0].second));
    }
}

TEST_F(FlightsTest, ARewardReportsItsAmountAndSurvivesAFailingCallback)
{
    int received = 0;
    auto& flight = node->Add<ZQ_FightWinFlyAni>();
    flight.SetTarget(*target, {}, {}, 2);
    flight.SetCompletedTriggerValue([&received](int value) {
        received += value;
        throw std::runtime_error("no bar");
    });
    // Set after the callback was registered, so the 25 can't have been taken over at registration.
    flight.Value = 25;
    Run(1);
    EXPECT_EQ(received, 25);
    EXPECT_FALSE(node);
    // The exception ends up as one log entry and keeps the node from neither landing nor being
    // removed.
    EXPECT_EQ(std::exchange(logged, {}).size(), 1);
}

TEST_F(FlightsTest, ASkillScalesByItsCurve)
{
    using Curve = ZQ_FightSkillFlyAni::ScaleCurveType;
    // Cubic curves at t = 0.25: EaseIn is 0.25³ = 0.0156 and EaseOut is 1 - 0.75³ = 0.578.
    // EaseOutBack is at 0.817 because it hurries past its end value and comes back.
    for (const auto& [curve, afterAQuarter] : {std::pair{Curve::Linear, 0.25f},
                                               {Curve::EaseIn, 0.0156f},
                                               {Curve::EaseOut, 0.578f},
                                               {Curve::EaseOutBack, 0.817f}})
    {
        Reset();
        auto& flight = node->Add<ZQ_FightSkillFlyAni>();
        flight.SetTarget(*target, {}, {}, 1);
        flight.SetScaleControl({0, 0}, {3, 3}, {1, 1}, {2, 2}); // a straight line
        flight.SetScaleCurve(curve);
        // A quarter of the flight's one second in a single frame. With EaseIn the scale is then 3
        // * 0.0156, about 0.047.
        scene.Frame(0.25);
        EXPECT_NEAR(node->Scale().x, 3 * afterAQuarter, 0.01f);
    }
}

TEST_F(FlightsTest, ABoughtIconPopsUpAndFloatsAway)
{
    const Image& source = node->Add<Image>();
    // The target has no canvas above it yet, which Create() refuses, so the canvas may only be
    // added after this check.
    EXPECT_THROW(ZQ_FightItemBuyAni::Create(source, *target, {}), std::logic_error);

    target->Add<Canvas>();
    int calls = 0;
    const Ref<Node> icon = &ZQ_FightItemBuyAni::Create(source, *target, [&calls] { calls++; }).GetNode();
    const float startY = icon->At().y;
    // `seconds` is the length of the next frame and not the time since the start: the checks are
    // made at 0.1, 0.28 and 0.58 seconds.
    for (const auto& [seconds, scale, risen, opacity] :
         {std::tuple{0.1, 1.5f, 0.0f, 1.0f}, {0.18, 1.2f, 0, 1}, {0.3, 1, 80, 0.5f}})
    {
        scene.Frame(seconds);
        EXPECT_NEAR(icon->Scale().x, scale, 0.01f);
        EXPECT_NEAR(icon->At().y - startY, risen, 0.1f);
        EXPECT_NEAR(icon->Get<CanvasGroup>()->opacity, opacity, 0.01f);
    }
    Run(0.35);
    EXPECT_FALSE(icon);
    EXPECT_EQ(calls, 1);
}
} // namespace
