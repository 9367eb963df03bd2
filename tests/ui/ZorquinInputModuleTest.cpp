/*
 * Feeds touches, mouse and keys through the input module and compares the events that reach the
 * nodes. The recording components write what they get into the shared log received as it arrives,
 * so the expectations cover the order too. InputTest builds a sheet with two buttons and a world
 * object beside it, runs a frame and empties the log. Do then gives each step a frame of its own,
 * while other tests queue input and run the frames themselves. A test that goes on after a
 * comparison has to empty the log first.
 */
#include "SceneTest.h"

#include "engine/input/PointerInputModule.h"
#include "engine/input/TouchArea.h"
#include "engine/scene/Template.h"
#include "ui/input/ZQExecuteEvents.h"
#include "ui/input/ZorquinInputModule.h"

namespace
{
// Shared at file level because the template creates the components, which hold no link to the
// test. It outlives a single test, so the InputTest constructor clears it.
std::vector<std::string> received;

// Records the pointer events that it gets.
class PointerRecorder : public Component,
                        public PointerDownHandler,
                        public PointerUpHandler,
                        public PointerClickHandler,
                        public PointerEnterHandler,
                        public PointerExitHandler
{
public:
    void Record(const std::string& what) { received.push_back(GetNode().Name() + " " + what); }
    void OnPointerDown(PointerEvent& event) override
    {
        // None of the expected stories contains "again", so a press wrongly counted as a repeat
        // shows up as a difference.
        Record("down" + std::string(event.clickCount > 1 ? " again" : ""));
    }
    void OnPointerUp(PointerEvent&) override { Record("up"); }
    void OnPointerClick(PointerEvent& event) override { Record("click " + std::to_string(event.clickCount)); }
    // Not recorded, so the stories list an exit without the enter that came before it.
    void OnPointerEnter(PointerEvent&) override {}
    void OnPointerExit(PointerEvent&) override { Record("exit"); }
};
// Registered so that the template can name it in add. MenuEntry is added by type in code and does
// without.
REGISTER_COMPONENT(PointerRecorder);

// Takes the drags that begin on the buttons, which have no drag handlers of their own, so the
// events bubble up to it. It takes drops as well, so a drag released over the sheet logs a drop
// before its end.
class Sheet final : public Component,
                    public DragHandler,
                    public BeginDragHandler,
                    public EndDragHandler,
                    public DropHandler
{
public:
    void OnBeginDrag(PointerEvent&) override { received.push_back("sheet begins to drag"); }
    void OnDrag(PointerEvent&) override {}
    void OnEndDrag(PointerEvent&) override { received.push_back("sheet dragged"); }
    void OnDrop(PointerEvent&) override { received.push_back("sheet dropped on"); }
};
REGISTER_COMPONENT(Sheet);

// Hears of a press through ZQIPointerDownHandler without using it up: a press on a button logs the
// mask first and then the button.
class Mask final : public Component, public ZQIPointerDownHandler
{
public:
    void OnPointerDown(PointerEvent&) override { received.push_back("mask down"); }
};
REGISTER_COMPONENT(Mask);

class MenuEntry final : public Component, public MoveHandler, public SubmitHandler
{
public:
    void OnMove(AxisEvent&) override { received.push_back("move"); }
    void OnSubmit(EventData&) override { received.push_back("submit"); }
};

// A sheet of 200 x 100 pixels in the middle of the screen, with two buttons on it and a pan in the world below. What has shrunk
// to nothing lies on top, and must not be in the way.
constexpr const char* Table = R"(
<node name="table">
  <node name="input" add="ZorquinInputModule"/>
  <camera name="camera" sees="Default"/>
  <camera name="front" sees="UI" order="1"/>
  <node name="pan" at="-2,0" TouchArea.size="1,1" add="PointerRecorder"/>
  <node name="shrunk pan" scale="0" TouchArea.size="1,1" add="PointerRecorder"/>
  <node name="canvas" canvas="UI" Canvas.camera="front" layer="UI">
    <image name="sheet" size="200,100" add="Sheet Mask">
      <image name="left" at="-50,0" size="60,60" add="PointerRecorder"><image name="label" size="20,20"/></image>
      <image name="right" at="50,0" size="60,60" add="PointerRecorder"/>
    </image>
    <image name="shrunk badge" scale="0" size="60,60"/>
  </node>
</node>)";

struct Step
{
    enum { Down, Move, Up, Cancel, LeaveWindow, ComeBack } what;
    // Matters for Down and Move; the other steps leave it out.
    Vec2 at; // from the middle of the screen
};

class InputTest : public SceneTest
{
protected:
    InputTest()
    {
        Template::Parse("table.prefab", Table)->Instantiate();
        // Whatever the first frame logs is dropped, so that a test begins with an empty log.
        scene.Frame(0.1);
        received.clear();
    }
    void Do(const std::vector<Step>& steps)
    {
        for (const Step& step : steps)
        {
            const Vec2 at = Vec2{720, 360} + step.at;
            if (step.what == Step::Down) Input::TouchBegins(0, at);
            if (step.what == Step::Move) Input::TouchMoves(0, at);
            if (step.what == Step::Up) Input::TouchEnds(0);
            if (step.what == Step::Cancel) Input::TouchIsCancelled(0);
            if (step.what == Step::LeaveWindow) Input::SetFocus(false);
            if (step.what == Step::ComeBack) Input::SetFocus(true);
            // One frame for each step, so that a move has been handled before the release that
            // follows it.
            scene.Frame(1.0 / 60);
        }
    }
};
} // namespace

TEST_F(InputTest, TouchesHitTheTopmostNodeAndBubble)
{
    struct Case
    {
        const char* name;
        std::vector<Step> steps;
        Story expected;
    };
    // The sheet spans -100 to 100 across and -50 to 50 upwards, the buttons -80 to -20 and 20 to
    // 80 across. A move of 5 pixels leaves the press alone, while one of 15 begins a drag, which
    // takes the press from the button: it gets its up but no click. The pan at -2 in the world is
    // hit at -200, as 100 pixels make one unit.
    const Case cases[] = {
        {"a tap on a label presses the button it lies on",
         {{Step::Down, {-50, 0}}, {Step::Up}},
         {"mask down", "left down", "left up", "left click 1", "left exit"}},
        {"a touch that leaves doesn't click",
         {{Step::Down, {45, 0}}, {Step::Move, {50, 0}}, {Step::Move, {0, 200}}, {Step::Up}},
         {"mask down", "right down", "right exit", "sheet begins to drag", "right up", "sheet dragged"}},
        {"a drag of the sheet cancels the press",
         {{Step::Down, {-50, 0}}, {Step::Move, {-35, 0}}, {Step::Up}},
         {"mask down", "left down", "sheet begins to drag", "left up", "sheet dropped on", "sheet dragged",
          "left exit"}},
        {"a move below the threshold is no drag",
         {{Step::Down, {-50, 0}}, {Step::Move, {-45, 0}}, {Step::Up}},
         {"mask down", "left down", "left up", "left click 1", "left exit"}},
        {"a cancelled touch doesn't click",
         {{Step::Down, {-50, 0}}, {Step::Cancel}},
         {"mask down", "left down", "left exit", "left up"}},
        {"losing focus releases the press",
         {{Step::Down, {-50, 0}}, {Step::LeaveWindow}, {Step::Up}, {Step::ComeBack}},
         {"mask down", "left down", "left exit", "left up"}},
        {"between the buttons only the mask gets it", {{Step::Down, {0, 40}}, {Step::Up}}, {"mask down"}},
        {"a world object beside the canvas is hit",
         {{Step::Down, {-200, 0}}, {Step::Up}},
         {"pan down", "pan up", "pan click 1", "pan exit"}},
    };
    for (const Case& expected : cases)
    {
        Do(expected.steps);
        EXPECT_EQ(std::exchange(received, {}), expected.expected) << expected.name;
        // Has to hold after a cancelled touch and a lost focus too; a pointer left behind by them
        // would be reported here.
        EXPECT_FALSE(PointerInputModule::IsAnyOverCanvas()) << expected.name;
    }
}

TEST_F(InputTest, TwoThumbsDontWaitForEachOther)
{
    const auto frame = [this] {
        scene.Frame(0.1);
        return std::exchange(received, {});
    };
    // The input of both fingers is queued before the first frame, and each finger then gets one
    // change a frame. Finger 0 needs three frames for its down, move and up, finger 1 two for its
    // down and up, so the pan is clicked a frame before left.
    Input::TouchBegins(0, {670, 360});
    Input::TouchMoves(0, {671, 360});
    Input::TouchEnds(0);
    Input::TouchBegins(1, {520, 360});
    Input::TouchEnds(1);
    EXPECT_EQ(frame(), (Story{"mask down", "left down", "pan down"}));
    EXPECT_EQ(frame(), (Story{"pan up", "pan click 1", "pan exit"}));
    EXPECT_EQ(frame(), (Story{"left up", "left click 1", "left exit"}));
}

TEST_F(InputTest, ANodeThatAppearsUnderATouchCancelsItsClick)
{
    Do({{Step::Down, {-50, 0}}});
    // Drops the events of the press, so that the comparison below holds only what follows the new
    // node.
    received.clear();
    Node& mask = Template::Parse("mask.prefab", R"(<image name="mask" size="2000,2000"/>)")
                     ->Instantiate(scene.Root().Find("table(Clone)/canvas"));
    // One pixel is below the drag threshold, so it is the image now on top that costs left its
    // click.
    Do({{Step::Move, {-49, 0}}, {Step::Up}});
    EXPECT_EQ(received, (std::vector<std::string>{"left exit", "left up"}));
    mask.Destroy();
}

TEST_F(InputTest, ADisabledHandlerIsSkippedButItsImageStillBlocksTheTouch)
{
    // Only the component is off. The image still takes the touch, and the press bubbles from there
    // up to the sheet with its mask.
    scene.Root().Find("table(Clone)/canvas/sheet/left")->Get<PointerRecorder>()->SetEnabled(false);
    Do({{Step::Down, {-50, 0}}, {Step::Up}});
    EXPECT_EQ(received, (std::vector<std::string>{"mask down"}));
}

TEST_F(InputTest, AHeldDirectionRepeatsAfterADelay)
{
    Run(1);
    // Moves and submits go to the selected node, wherever the pointer is.
    EventSystem::Select(&Node::New("entry").Add<MenuEntry>().GetNode());
    const auto eventsWithin = [this](double seconds) {
        Run(seconds);
        return std::exchange(received, {});
    };
    Input::KeyMoves(Input::Key::Right, true);
    // One move in the first 0.45 seconds and two in the next 0.25 mean a long wait before the
    // first repeat and a shorter one after it.
    EXPECT_EQ(eventsWithin(0.45), Story{"move"});
    EXPECT_EQ(eventsWithin(0.25), (Story{"move", "move"}));

    scene.Find<ZorquinInputModule>()->horizontalAxis = "";
    // Right is still held, so the lone submit shows that no more moves come, and that a held
    // Submit isn't repeated within half a second.
    Input::KeyMoves(Input::Key::Submit, true);
    EXPECT_EQ(eventsWithin(0.5), Story{"submit"}) << "the axis is unbound";
}

TEST_F(InputTest, QuickClicksOfTheMouseAreCounted)
{
    const auto click = [this](double pause) {
        Input::MouseMoves({670, 360});
        Input::MouseButton(Input::Button::Left, true);
        scene.Frame(0.01);
        scene.Frame(0.001); // still held
        Input::MouseButton(Input::Button::Left, false);
        // From press to press it takes 0.001 + pause + 0.01 seconds. After a pause of 0.28 that is
        // 0.291, and the click counts as the second; after 0.3 it is 0.311, and the count starts
        // again at 1.
        scene.Frame(pause);
        // The mouse stays over left after the release, so the click comes last, with no exit after
        // it as there is for a touch.
        const std::string last = *(received.end() - 1);
        received.clear();
        return last;
    };
    EXPECT_EQ(click(0.28), "left click 1");
    EXPECT_EQ(click(0.3), "left click 2");
    EXPECT_EQ(click(0.1), "left click 1");
}
