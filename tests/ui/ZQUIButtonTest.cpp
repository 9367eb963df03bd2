#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
constexpr const char* Screen = R"(
<node name="screen">
  <node name="input" add="ZorquinInputModule"/>
  <camera name="eye"/>
  <node name="canvas" canvas="Default" Canvas.camera="eye">
    <image name="left" at="-100,0" size="100,100" add="ZQUIButton"/>
    <image name="right" at="100,0" size="100,100" add="ZQUIButton"/>
    <image name="quick" at="0,200" size="100,100" ZQUIButton.quick="true"/>
  </node>
</node>)";

class ButtonTest : public SceneTest
{
protected:
    ButtonTest()
    {
        canvas = Template::Parse("screen.prefab", Screen)->Instantiate().Find("canvas");
        for (const char* name : {"left", "right", "quick"})
            Button(name).SetTouchedCallBack([this, name] { told += std::string(name) + " "; });
        Run(1); // past whatever the last test has pressed
    }
    ZQUIButton& Button(const char* name) { return *canvas->Find(name)->Get<ZQUIButton>(); }
    Vec2 At(const char* name) { return Vec2{720, 360} + canvas->Find(name)->At(); }
    void Tap(const char* name, double seconds = 0.03, int finger = 0)
    {
        Input::TouchBegins(finger, At(name));
        Run(seconds);
        Input::TouchEnds(finger);
        Run(0.01);
    }
    std::string Told() { return std::exchange(told, {}); }

    Node* canvas;
    std::string told;
};
} // namespace

TEST_F(ButtonTest, TapsInQuickSuccessionAreOne)
{
    struct Case
    {
        const char* first;
        double pause;
        const char* second;
        const char* wanted;
    };
    const Case cases[] = {
        {"left", 0.08, "right", "left "},      // thumbs are faster than thoughts
        {"left", 0.2, "right", "left right "}, //
        {"left", 0.12, "left", "left "},       // a button rests after each tap
        {"left", 0.25, "left", "left left "},  {"quick", 0.02, "quick", "quick quick "},
    };
    for (const Case& wanted : cases)
    {
        Tap(wanted.first);
        Run(wanted.pause);
        Tap(wanted.second);
        EXPECT_EQ(Told(), wanted.wanted) << wanted.first << " " << wanted.pause;
        Run(1);
    }
}

TEST_F(ButtonTest, OnePressAtATime)
{
    Input::TouchBegins(0, At("left"));
    Run(0.3);
    EXPECT_NEAR(canvas->Find("left")->Scale().x, 1.1, 0.001) << "it grows while it is held";
    Tap("right", 0.03, 1);
    Input::TouchEnds(0);
    Run(0.3);
    EXPECT_EQ(Told(), "left ");
    EXPECT_EQ(canvas->Find("left")->Scale().x, 1);
    Tap("right");
    EXPECT_EQ(Told(), "right ");
}

TEST_F(ButtonTest, WhoeverIsSwitchedOffWhileHeldReleasesTheScreen)
{
    Button("left").SetLongTouchCallBack([this] { told += "long "; }, 0.5f);
    Input::TouchBegins(0, At("left"));
    Run(0.05);
    Button("left").SetEnable(false);
    Input::TouchMoves(0, {10, 10});
    Run(1);
    EXPECT_EQ(canvas->Find("left")->Scale().x, 1);
    Input::TouchEnds(0);
    Tap("right");
    EXPECT_EQ(Told(), "right ");

    Input::TouchBegins(0, At("quick"));
    Run(0.3);
    canvas->Find("quick")->Destroy();
    Run(0.3);
    Tap("right", 0.03, 1);
    EXPECT_EQ(Told(), "right ");
}

TEST_F(ButtonTest, DoubleAndLongTouches)
{
    Button("quick").SetDoubleTouchCallBack([this] { told += "double "; });
    Tap("quick");
    Run(0.02);
    Tap("quick");
    EXPECT_EQ(Told(), "quick double quick ");
    Run(0.5);
    Tap("quick");
    Run(0.31);
    Tap("quick");
    EXPECT_EQ(Told(), "quick quick ");

    Run(1);
    Button("left").SetLongTouchCallBack([this] { told += "long "; }, 0.5f);
    Tap("left", 1.6);
    EXPECT_EQ(Told(), "long long long left ");
}

TEST_F(ButtonTest, AFingerThatSlidesOffTakesBackTheTap)
{
    Button("left").SetTouchUpCallBack([this](bool wasHeld) { told += wasHeld ? "up " : "lost "; });
    Input::TouchBegins(0, At("left"));
    Run(0.05);
    Input::TouchMoves(0, {10, 10});
    Run(0.05);
    Input::TouchEnds(0);
    Run(0.3);
    EXPECT_EQ(Told(), "lost lost ") << "when it leaves, and when it lets go";
    Tap("left");
    EXPECT_EQ(Told(), "up left lost ") << "releasing tells up, then the tap, then that the finger has left";
}
