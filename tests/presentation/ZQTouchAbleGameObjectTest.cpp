/*
 * Touches a box through simulated input and checks which callbacks it makes, in which order, and
 * how its size answers. Every callback adds a word to one string, which Touch clears before it
 * starts. Taps that follow each other quickly are counted together, so the tests let time pass
 * wherever a new count has to begin.
 */
#include "presentation/input/ZQTouchAbleGameObject.h"

#include "SceneTest.h"
#include "engine/scene/Template.h"

namespace
{
// A gift box of 2 x 2 units in the middle of the screen.
class TouchAbleTest : public SceneTest
{
protected:
    TouchAbleTest()
        : table(Template::Parse("gift.prefab", R"(
              <node name="table">
                <node name="input" add="ZorquinInputModule"/>
                <camera name="eye"/>
                <node name="gift" scale="2" TouchArea.size="1,1" add="ZQTouchAbleGameObject"/>
              </node>)")
                    ->Instantiate()),
          gift(*table.Find("gift")), touchable(*gift.Get<ZQTouchAbleGameObject>())
    {
        const auto record = [this](const char* what) { return [this, what] { calls += what; }; };
        touchable.SetToucheDownCallbackAction(record("down "));
        touchable.SetTouchedCallbackAction(record("tap "));
        touchable.SetTouchedDoubleCallbackAction(record("double "));
        touchable.SetTouchedTrebleCallbackAction(record("treble "));
        Run(1);
    }

    // Presses the middle of the screen, slides by `to` in screen points, holds for the given time
    // and lets go. Returns the callbacks of this touch alone.
    std::string Touch(Vec2 to, double seconds)
    {
        calls.clear();
        Input::TouchBegins(0, {720, 360});
        Run(0);
        Input::TouchMoves(0, Vec2{720, 360} + to);
        Run(seconds);
        Input::TouchEnds(0);
        Run(0);
        return calls;
    }

    // The order of these members matters: gift is looked up in table, and touchable in gift.
    Node& table;
    Node& gift;
    ZQTouchAbleGameObject& touchable;
    std::string calls;
};

TEST_F(TouchAbleTest, ReportsTapsAndMultiTaps)
{
    EXPECT_EQ(Touch({}, 0.05), "down tap ");
    EXPECT_EQ(Touch({}, 0.05), "down double tap ");
    // The third tap completes the sequence, so the fourth counts as a first one again.
    EXPECT_EQ(Touch({}, 0.05), "down treble tap ");
    EXPECT_EQ(Touch({}, 0.05), "down tap ");
    // Breaks the sequence; otherwise the next touch could count as a double tap.
    Run(0.3);
    EXPECT_EQ(Touch({80, 0}, 0.05), "down tap "); // still on it
    Run(0.3);
    EXPECT_EQ(Touch({200, 0}, 0.05), "down "); // slid off
    touchable.SetResponseTouchEvent(false);
    EXPECT_EQ(Touch({}, 0.05), "");
}

TEST(TapCounterTest, APressExactlyAtTheLimitStartsANewSequence)
{
    // Adding 0.3 rounds differently at each start, so the difference may come out slightly below
    // or above 0.3. It has to count as the limit in either case.
    for (const double start : {1.0, 2.0, 1000.0})
    {
        TapCounter taps;
        taps.Count(start);
        EXPECT_EQ(taps.Count(start + 0.3), 1) << start;
        // This is 0.299 s after the press before it, just within the limit.
        EXPECT_EQ(taps.Count(start + 0.599), 2) << start;
    }
}

TEST_F(TouchAbleTest, ALongTouchIsNoTap)
{
    int triggers = 0;
    touchable.SetTouchedLongTimeCallbackAction([this] { calls += "long "; }, 1);
    touchable.SetTouchedLongTimeTriggerCallback([&] { triggers++; }, 0.2f);
    EXPECT_EQ(Touch({}, 1.5), "down long ");
    // The trigger fires at each fixed step from 0.2 s until the long touch is reported at 1 s,
    // which makes 0.8 s of steps, give or take two.
    EXPECT_NEAR(triggers, 0.8 / Clock::FixedStep, 2);
    // Half a second is past the start of the trigger but short of the long touch, so it is still a
    // tap.
    EXPECT_EQ(Touch({}, 0.5), "down tap ");
    Run(0.5);
    EXPECT_EQ(Touch({11, 0}, 1.5), "down tap "); // moved too far
}

TEST_F(TouchAbleTest, ScalesUpWhilePressed)
{
    Input::TouchBegins(0, {720, 360});
    Run(0);
    // Pressed, the box grows by 12 percent: 2 * 1.12 = 2.24.
    EXPECT_FLOAT_EQ(gift.Scale().x, 2.24f);
    Run(0.4);
    EXPECT_FLOAT_EQ(gift.Scale().x, 2.24f);
    Run(0.6); // it is still held
    EXPECT_NEAR(gift.Scale().x, 2, 0.001f);
    Input::TouchEnds(0);
    Run(0);
    EXPECT_EQ(calls, "down tap ");

    calls.clear();
    // A simulated touch shows the same growth and reports the tap, but no "down".
    touchable.SimTouch();
    EXPECT_FLOAT_EQ(gift.Scale().x, 2.24f);
    Run(0.5);
    EXPECT_NEAR(gift.Scale().x, 2, 0.001f);
    EXPECT_EQ(calls, "tap ");
}
} // namespace
