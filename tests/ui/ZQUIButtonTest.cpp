/*
 * Drives buttons with simulated touches and checks which taps count and which are swallowed as
 * hasty, doubled or meant for something else. ButtonTest builds one screen whose button callbacks
 * append their names to calls; a test plays touches, lets time pass, then compares and empties
 * that log with TakeCalls. The results hang on the time since earlier presses, so several tests
 * let a second go by between independent scenarios. A Tap takes 0.04 seconds by default, so the
 * pause between two taps is that much shorter than the time from press to press.
 */
#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/binding/ZQUITouchMask.h"

namespace
{
constexpr const char* Screen = R"(
<node name="screen">
  <node name="input" add="ZorquinInputModule"/>
  <camera name="camera"/>
  <node name="canvas" canvas="Default" Canvas.camera="camera">
    <image name="left" at="-100,0" size="100,100" add="ZQUIButton"/>
    <image name="right" at="100,0" size="100,100" add="ZQUIButton"/>
    <image name="quick" at="0,200" size="100,100" ZQUIButton.quick="true"/>
    <image name="dear" at="0,-200" size="100,100" ZQUIButton.costs="true"><text name="price" text="30"/></image>
  </node>
</node>)";

class ButtonTest : public SceneTest
{
protected:
    ButtonTest()
    {
        canvas = Template::Parse("screen.prefab", Screen)->Instantiate().Find("canvas");
        for (const char* name : {"left", "right", "quick", "dear"})
            Button(name).SetTouchedCallBack([this, name] { calls += std::string(name) + " "; });
        Run(0.1);
    }
    ZQUIButton& Button(const char* name) { return *canvas->Find(name)->Get<ZQUIButton>(); }
    // Node positions count from the middle of the canvas, touches don't, hence the added half of
    // the screen. This works for direct children of the canvas, whose At isn't relative to some
    // other parent.
    Vec2 At(const char* name) { return Vec2{720, 360} + canvas->Find(name)->At(); }
    void Tap(const char* name, double seconds = 0.03, int finger = 0) { TapAt(At(name), seconds, finger); }
    // The short run after the release lets it be handled before the caller reads the log or moves
    // a button.
    void TapAt(Vec2 point, double seconds = 0.03, int finger = 0)
    {
        Input::TouchBegins(finger, point);
        Run(seconds);
        Input::TouchEnds(finger);
        Run(0.01);
    }
    std::string TakeCalls() { return std::exchange(calls, {}); }

    Node* canvas;
    std::string calls;
};
} // namespace

TEST_F(ButtonTest, TapsAreDebounced)
{
    struct Case
    {
        const char* first;
        double pause;
        const char* second;
        const char* expected;
    };
    // With the tap's own 0.04 added, the presses are 0.12 and 0.24 apart for two buttons, and 0.21
    // and 0.29 for the same one. A quick button gets through at 0.06.
    const Case cases[] = {
        {"left", 0.08, "right", "left "},      // the global debounce
        {"left", 0.2, "right", "left right "}, //
        {"left", 0.17, "left", "left "},       // the button's own lock
        {"left", 0.25, "left", "left left "},  {"quick", 0.02, "quick", "quick quick "},
    };
    for (const Case& expected : cases)
    {
        Tap(expected.first);
        Run(expected.pause);
        Tap(expected.second);
        EXPECT_EQ(TakeCalls(), expected.expected) << expected.first << " " << expected.pause;
        // Lets the locks run out, or this case's last tap would count against the next case.
        Run(1);
    }
}

TEST_F(ButtonTest, QuickTapsAreMeantForWhatTheFirstOneHit)
{
    struct Case
    {
        const char* next;           // takes the place of "left" after a tap there
        std::vector<double> pauses; // before each further tap there
        const char* expected;
        bool tapsElsewhere = false; // the other thumb, meanwhile
    };
    const Case cases[] = {
        {"right", {0.3}, "left "},
        {"right", {0.2, 0.2}, "left "},
        {"right", {0.3}, "left quick ", true},
        {"right", {0.45}, "left right "}, // by someone who knows what comes
        {"right", {0.25, 0.25, 0.25}, "left right "},
        {"quick", {0.2}, "left quick "},
    };
    // The callback destroys the node it belongs to, so each case works on a copy. The hidden
    // original stays behind and marks the place to tap.
    Node& left = *canvas->Find("left");
    left.SetActive(false);
    for (const Case& expected : cases)
    {
        Node &first = left.Copy(canvas), &next = *canvas->Find(expected.next);
        const Vec2 aside = next.At();
        first.SetActive(true);
        first.Get<ZQUIButton>()->SetTouchedCallBack([&] {
            calls += "left ";
            first.Destroy();
        });
        Tap("left");
        for (std::size_t i = 0; i < expected.pauses.size(); i++)
        {
            // The 0.04 is the length of the tap before, which makes pauses the time from press to
            // press. With {0.2, 0.2} the last press comes 0.4 after the first and is still
            // ignored, while a single one after 0.45 counts.
            Run(expected.pauses[i] - 0.04);
            if (expected.tapsElsewhere) Tap("quick", 0.01, 1);
            // Moved in just before the last tap, so that the taps before it hit an empty place.
            if (i + 1 == expected.pauses.size()) next.SetAt(left.At()); // what comes in takes a moment
            Tap("left");
        }
        EXPECT_EQ(TakeCalls(), expected.expected) << expected.pauses.size() << " taps, " << expected.pauses[0];
        next.SetAt(aside);
        Run(1);
    }
}

TEST_F(ButtonTest, ALongFrameDoesNotMakeQuickTapsSlow)
{
    Node &left = *canvas->Find("left"), &right = *canvas->Find("right");
    Button("left").SetTouchedCallBack([&] {
        calls += "left ";
        left.SetActive(false);
        right.SetAt(left.At());
    });
    Tap("left");
    Run(0.28);
    Input::TouchBegins(0, At("left"));
    // The touch begins about 0.32 after the first press, which is quick. The frame that delivers
    // it lasts 0.35, so a clock read afterwards would say 0.67 and make the tap look slow enough
    // to count for right.
    scene.Frame(0.35);
    Input::TouchEnds(0);
    Run(0.01);
    EXPECT_EQ(TakeCalls(), "left ");
}

// As on a page that still comes in, and that hears of each press to hide its hints.
TEST_F(ButtonTest, ATapThatComesTooEarlyDoesNotHoldUpTheNext)
{
    canvas->GetOrAdd<ZQUITouchMask>();
    Button("left").SetEnabled(false);
    Tap("left");
    Button("left").SetEnabled(true);
    // The presses are about 0.29 apart, close enough for a tap to be held against the next one.
    // The second counts because the first met a disabled button, and the mask hearing of that
    // press must not change this.
    Run(0.25);
    Tap("left");
    EXPECT_EQ(TakeCalls(), "left ");
}

// As on a page that still comes in.
TEST_F(ButtonTest, WhatSlidesAwayUnderTheFingerDoesNotHoldUpTheNextTap)
{
    Node &left = *canvas->Find("left"), &right = *canvas->Find("right");
    const auto tapTwice = [&] {
        const Vec2 place = At("left");
        Input::TouchBegins(0, place);
        Run(0.03);
        // Swapping the two during the press makes the release land on another button than the
        // press did, so neither gets a tap from it. The tap that follows comes 0.28 after that
        // press and hits right.
        const Vec2 next = right.At();
        right.SetAt(left.At());
        left.SetAt(next);
        Input::TouchEnds(0);
        Run(0.25);
        TapAt(place);
        return TakeCalls();
    };
    EXPECT_EQ(tapTwice(), "right ");
    Run(1);
    // With a canvas of its own, right no longer belongs to the page that was pressed first, so the
    // same gap now swallows the tap.
    right.Add<Canvas>();
    EXPECT_EQ(tapTwice(), "") << "another page has come up meanwhile";
}

TEST_F(ButtonTest, QuickTapsMayAimAtNeighbours)
{
    // right now spans -50 to 50 and left -150 to -50, so the taps at -55 and -45 are 10 pixels
    // apart yet hit two buttons. Since left hasn't gone away, the second one counts after 0.24.
    canvas->Find("right")->SetAt({0, 0});
    TapAt({720 - 55, 360});
    Run(0.2);
    TapAt({720 - 45, 360});
    EXPECT_EQ(TakeCalls(), "left right ");
}

// As with stones in a mine, which vanish, and a hint that lies over them.
TEST_F(ButtonTest, AQuickButtonThatSpendsSomethingIgnoresTapsForAnotherPage)
{
    Node& left = *canvas->Find("left");
    // Replaces the callback that records, so a tap on left hides it but leaves no trace in calls.
    Button("left").SetTouchedCallBack([&] { left.SetActive(false); });
    Button("quick").SetMustBeAimedAt(true);
    canvas->Find("quick")->SetAt({0, 0});
    const auto tapTwice = [&] {
        left.SetActive(true);
        TapAt({720 - 55, 360});
        Run(0.2);
        TapAt({720 - 45, 360});
        return TakeCalls();
    };
    EXPECT_EQ(tapTwice(), "quick ");
    Run(1);
    // The first tap now lands on another canvas than quick's, and that is enough for a button that
    // must be aimed at to refuse the second.
    left.Add<Canvas>();
    EXPECT_EQ(tapTwice(), "");
}

TEST_F(ButtonTest, TheLockRunsOutWhileTheButtonIsHidden)
{
    Tap("left");
    // A lock that the button counted down itself would stand still while it is hidden, and would
    // swallow the second tap.
    canvas->SetActive(false);
    Run(1);
    canvas->SetActive(true);
    Run(0.05);
    Tap("left");
    EXPECT_EQ(TakeCalls(), "left left ");
}

TEST_F(ButtonTest, WhatATapCostsCanBeReadFirst)
{
    const auto tapAfter = [this](double seconds) {
        Run(seconds);
        Tap("dear");
        return TakeCalls();
    };
    // The constructor has run 0.1 seconds, so this tap comes 0.5 after the button appeared. The
    // next comes at 0.94 and counts, which also shows that a refused tap doesn't start the wait
    // anew.
    EXPECT_EQ(tapAfter(0.4), "") << "it has only just appeared";
    EXPECT_EQ(tapAfter(0.4), "dear ");
    EXPECT_EQ(tapAfter(0.4), "") << "a double tap pays once";
    EXPECT_EQ(tapAfter(0.4), "dear ");
    // Puts the last payment far enough back that only the new price can refuse the next tap.
    Run(1);
    canvas->Find("dear/price")->Get<Text>()->SetText("80");
    EXPECT_EQ(tapAfter(0.4), "") << "a new price";
    EXPECT_EQ(tapAfter(0.4), "dear ");
    Run(1);
    canvas->SetActive(false);
    canvas->SetActive(true);
    EXPECT_EQ(tapAfter(0.4), "") << "it has come back";
    canvas->SetActive(false);
    canvas->SetActive(true);
    // A single frame of two seconds doesn't count as time to read the price, so a tap 0.2 later is
    // refused. The one after it comes another 0.44 later and counts.
    scene.Frame(2);
    EXPECT_EQ(tapAfter(0.2), "") << "the phone was busy";
    EXPECT_EQ(tapAfter(0.4), "dear ");
}

TEST(ButtonState, EndsWithTheGame)
{
    int sounds = 0;
    // The first game's press is never released and its sound callback never removed. Both have to
    // go with its Singletons: the second game starts with no button held and its press makes no
    // sound, which leaves the count at 1.
    for (int game = 0; game < 2; game++)
    {
        const Singletons singletons;
        Scene scene;
        Clock::Start();
        if (game == 0) ZQUIButton::SetSoundCallBack([&] { sounds++; });
        EXPECT_FALSE(ZQUIButton::PointerDownInUIButton());
        PointerEvent pointer;
        Node::New("button").Add<ZQUIButton>().OnPointerDown(pointer);
        EXPECT_TRUE(ZQUIButton::UIButtonTouched()) << "the last game's press doesn't debounce this one";
    }
    EXPECT_EQ(sounds, 1);
}

TEST_F(ButtonTest, OnePressAtATime)
{
    Input::TouchBegins(0, At("left"));
    Run(0.3);
    EXPECT_NEAR(canvas->Find("left")->Scale().x, 1.1, 0.001) << "it grows while it is held";
    // A second finger's tap is lost while the first holds left, and the first finger's release
    // still counts as a tap.
    Tap("right", 0.03, 1);
    Input::TouchEnds(0);
    Run(0.3);
    EXPECT_EQ(TakeCalls(), "left ");
    EXPECT_EQ(canvas->Find("left")->Scale().x, 1);
    Tap("right");
    EXPECT_EQ(TakeCalls(), "right ");
}

TEST_F(ButtonTest, AButtonDisabledWhileHeldUnblocksTheOthers)
{
    Button("left").SetLongTouchCallBack([this] { calls += "long "; }, 0.5f);
    Input::TouchBegins(0, At("left"));
    Run(0.05);
    Button("left").SetEnable(false);
    // The finger goes to a place off the buttons and stays down for a second. That is longer than
    // the 0.5 of the long touch, which must not fire any more.
    Input::TouchMoves(0, {10, 10});
    Run(1);
    EXPECT_EQ(canvas->Find("left")->Scale().x, 1);
    Input::TouchEnds(0);
    Tap("right");
    EXPECT_EQ(TakeCalls(), "right ");

    Input::TouchBegins(0, At("quick"));
    Run(0.3);
    // Finger 0 is never lifted here, so the press has to end with the button, or finger 1 would
    // stay blocked.
    canvas->Find("quick")->Destroy();
    Run(0.3);
    Tap("right", 0.03, 1);
    EXPECT_EQ(TakeCalls(), "right ");
}

TEST_F(ButtonTest, DoubleAndLongTouches)
{
    Button("quick").SetDoubleTouchCallBack([this] { calls += "double "; });
    Tap("quick");
    // Presses 0.06 apart make a double touch, whose callback runs before that of the second tap.
    // Those 0.35 apart, further down, make two single taps.
    Run(0.02);
    Tap("quick");
    EXPECT_EQ(TakeCalls(), "quick double quick ");
    Run(0.5);
    Tap("quick");
    Run(0.31);
    Tap("quick");
    EXPECT_EQ(TakeCalls(), "quick quick ");

    Run(1);
    Button("left").SetLongTouchCallBack([this] { calls += "long "; }, 0.5f);
    // Held for 1.6 seconds, the long touch fires at about 0.5, 1.0 and 1.5, and the release still
    // counts as a tap.
    Tap("left", 1.6);
    EXPECT_EQ(TakeCalls(), "long long long left ");
}

TEST_F(ButtonTest, SlidingOffCancelsTheTap)
{
    // A touch that ends on the button also leaves it, so a false follows even a good tap, and a
    // callback has to bear it.
    Button("left").SetTouchUpCallBack([this](bool wasHeld) { calls += wasHeld ? "up " : "lost "; });
    Input::TouchBegins(0, At("left"));
    Run(0.05);
    Input::TouchMoves(0, {10, 10});
    Run(0.05);
    Input::TouchEnds(0);
    Run(0.3);
    EXPECT_EQ(TakeCalls(), "lost lost ") << "on exit, and on release";
    Tap("left");
    EXPECT_EQ(TakeCalls(), "up left lost ") << "up, then the tap, then the exit";
}
