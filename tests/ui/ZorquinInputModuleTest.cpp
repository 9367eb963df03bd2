#include "SceneTest.h"

#include "engine/input/PointerInputModule.h"
#include "engine/input/TouchArea.h"
#include "engine/scene/Template.h"
#include "ui/input/ZQExecuteEvents.h"

namespace
{
std::vector<std::string> received;

// Tells of all that fingers do to it.
class Skin : public Component,
             public PointerDownHandler,
             public PointerUpHandler,
             public PointerClickHandler,
             public PointerEnterHandler,
             public PointerExitHandler
{
public:
    void Tell(const std::string& what) { received.push_back(GetNode().Name() + " " + what); }
    void OnPointerDown(PointerEvent& event) override
    {
        Tell("down" + std::string(event.clickCount > 1 ? " again" : ""));
    }
    void OnPointerUp(PointerEvent&) override { Tell("up"); }
    void OnPointerClick(PointerEvent& event) override { Tell("click " + std::to_string(event.clickCount)); }
    void OnPointerEnter(PointerEvent&) override {}
    void OnPointerExit(PointerEvent&) override { Tell("exit"); }
};
REGISTER_COMPONENT(Skin);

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

class Mask final : public Component, public ZQIPointerDownHandler
{
public:
    void OnPointerDown(PointerEvent&) override { received.push_back("mask hears"); }
};
REGISTER_COMPONENT(Mask);

// A sheet of 200 x 100 pixels in the middle of the screen, with two buttons on it and a pan in the world below.
constexpr const char* Table = R"(
<node name="table">
  <node name="input" add="ZorquinInputModule"/>
  <camera name="eye" sees="Default"/>
  <camera name="front" sees="UI" order="1"/>
  <node name="pan" at="-2,0" TouchArea.size="1,1" add="Skin"/>
  <node name="canvas" canvas="UI" Canvas.camera="front" layer="UI">
    <image name="sheet" size="200,100" add="Sheet Mask">
      <image name="left" at="-50,0" size="60,60" add="Skin"><image name="label" size="20,20"/></image>
      <image name="right" at="50,0" size="60,60" add="Skin"/>
    </image>
  </node>
</node>)";

struct Step
{
    enum { Down, Move, Up, Cancel, LeaveWindow, ComeBack } what;
    Vec2 at; // from the middle of the screen
};

class InputTest : public SceneTest
{
protected:
    InputTest()
    {
        Template::Parse("table.prefab", Table)->Instantiate();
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
            scene.Frame(1.0 / 60);
        }
    }
};
} // namespace

TEST_F(InputTest, FingersReachTheTopmostThingAndBubble)
{
    struct Case
    {
        const char* name;
        std::vector<Step> steps;
        Story wanted;
    };
    const Case cases[] = {
        {"a tap on a label presses the button it lies on",
         {{Step::Down, {-50, 0}}, {Step::Up}},
         {"mask hears", "left down", "left up", "left click 1", "left exit"}},
        {"a finger that leaves doesn't click",
         {{Step::Down, {45, 0}}, {Step::Move, {50, 0}}, {Step::Move, {0, 200}}, {Step::Up}},
         {"mask hears", "right down", "right exit", "sheet begins to drag", "right up", "sheet dragged"}},
        {"a drag of the sheet takes the press back",
         {{Step::Down, {-50, 0}}, {Step::Move, {-35, 0}}, {Step::Up}},
         {"mask hears", "left down", "sheet begins to drag", "left up", "sheet dropped on", "sheet dragged",
          "left exit"}},
        {"trembling is no drag",
         {{Step::Down, {-50, 0}}, {Step::Move, {-45, 0}}, {Step::Up}},
         {"mask hears", "left down", "left up", "left click 1", "left exit"}},
        {"a cancelled touch doesn't click",
         {{Step::Down, {-50, 0}}, {Step::Cancel}},
         {"mask hears", "left down", "left up", "left exit"}},
        {"who leaves the window lets go of what he holds",
         {{Step::Down, {-50, 0}}, {Step::LeaveWindow}, {Step::Up}, {Step::ComeBack}},
         {"mask hears", "left down", "left up", "left exit"}},
        {"between the buttons only the mask hears", {{Step::Down, {0, 40}}, {Step::Up}}, {"mask hears"}},
        {"what stands in the world is reached beside the canvas",
         {{Step::Down, {-200, 0}}, {Step::Up}},
         {"pan down", "pan up", "pan click 1", "pan exit"}},
    };
    for (const Case& wanted : cases)
    {
        Do(wanted.steps);
        EXPECT_EQ(std::exchange(received, {}), wanted.wanted) << wanted.name;
        EXPECT_FALSE(PointerInputModule::IsAnyOverCanvas()) << wanted.name;
    }
}

TEST_F(InputTest, AMaskThatAppearsUnderTheFingerTakesItAway)
{
    Do({{Step::Down, {-50, 0}}});
    received.clear();
    Node& mask = Template::Parse("mask.prefab", R"(<image name="mask" size="2000,2000"/>)")
                     ->Instantiate(scene.Root().Find("table(Clone)/canvas"));
    Do({{Step::Move, {-49, 0}}, {Step::Up}});
    EXPECT_EQ(received, (std::vector<std::string>{"left exit", "left up"}));
    mask.Destroy();
}

TEST_F(InputTest, ADisabledHandlerIsSkippedButItsPictureStillStopsTheFinger)
{
    scene.Root().Find("table(Clone)/canvas/sheet/left")->Get<Skin>()->SetEnabled(false);
    Do({{Step::Down, {-50, 0}}, {Step::Up}});
    EXPECT_EQ(received, (std::vector<std::string>{"mask hears"}));
}

TEST_F(InputTest, QuickClicksOfTheMouseAreCounted)
{
    const auto click = [this](double pause) {
        Input::MouseMoves({670, 360});
        Input::MouseButton(Input::Button::Left, true);
        scene.Frame(0.01);
        Input::MouseButton(Input::Button::Left, false);
        scene.Frame(pause);
        const std::string last = *(received.end() - 1);
        received.clear();
        return last;
    };
    EXPECT_EQ(click(0.28), "left click 1");
    EXPECT_EQ(click(0.3), "left click 2");
    EXPECT_EQ(click(0.1), "left click 1");
}
