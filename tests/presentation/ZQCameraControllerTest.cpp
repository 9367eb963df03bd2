/*
 * Drives the scene camera through simulated touches, mouse, wheel and direct calls, and checks its
 * position, the taps that reach a house and the mask shown during a pan. The fixture builds the
 * map from text, sets its bounds and runs one frame before a test begins. Press, Move and Lift
 * form a gesture in that order, and each lets frames pass so that the input is handled. At the
 * design size 100 pixels are one unit and the view reaches 7.2 units sideways and 3.6 up and down,
 * so on the standard map the centre may go to 12.8 and 1.4.
 */
#include "presentation/camera/ZQCameraController.h"

#include "SceneTest.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "presentation/input/ZQTouchAbleGameObject.h"

namespace
{
// A map of 40 x 10 units around the origin, with a house on it and UI above it.
constexpr const char* Map = R"(
<node name="map">
  <node name="input" add="ZorquinInputModule ZQInputController NormalModeInputController"/>
  <camera name="camera" add="ZQCamera2DFit SceneCamera SceneCameraController"/>
  <camera name="front" sees="UI" order="1"/>
  <node name="house" TouchArea.size="4,4" add="ZQTouchAbleGameObject"/>
  <node name="canvas" canvas="UI" Canvas.camera="front" layer="UI">
    <image name="mask" anchor="stretch" active="false" add="UIEventMask"/>
    <image name="panel" anchor="top-left" at="100,-100" size="200,200"/>
    <image name="button" anchor="top-right" at="-100,-100" size="200,200" add="ZQUIButton"/>
  </node>
</node>)";

class CameraControllerTest : public SceneTest
{
protected:
    CameraControllerTest()
        : map(Template::Parse("map.prefab", Map)->Instantiate()), cameraNode(*map.Find("camera")),
          controller(*ZQCameraController::Instance())
    {
        map.Find("house")->Get<ZQTouchAbleGameObject>()->SetTouchedCallbackAction([this] { taps++; });
        SetMap({{-20, -5}, {20, 5}});
        Run(0);
    }

    void SetMap(const Rect& box)
    {
        // The box is captured by copy because the controller keeps the action after this function
        // has returned; the next line makes it use the action.
        controller.SetUpdateBoundsAction([box](Rect& map) { map = box; });
        controller.OnUpdateCameraBound({.immediately = true});
    }
    Vec2 Position() const { return cameraNode.Position().xy(); }
    // Measured on the current screen, so a test that changes the size must do so before it
    // computes its points.
    static Vec2 FromMiddle(Vec2 pixels) { return Screen::Size() / 2 + pixels; }
    void Press(Vec2 at)
    {
        Input::TouchBegins(0, FromMiddle(at));
        Run(0);
    }
    // Expects a finger that is already down at the starting point, which is not sent again. The
    // last step lands exactly on the end point, and with 0 frames nothing is sent.
    void Move(Vec2 from, Vec2 to, int frames)
    {
        for (int i = 1; i <= frames; i++)
        {
            Input::TouchMoves(0, FromMiddle(Lerp(from, to, static_cast<float>(i) / static_cast<float>(frames))));
            Run(0);
        }
    }
    void Lift()
    {
        Input::TouchEnds(0);
        Run(0);
    }

    // Members are initialised in the order declared here. The map must come first, since the
    // camera node and the controller's instance come from it.
    Node& map;
    Node& cameraNode;
    ZQCameraController& controller;
    int taps = 0;
};

TEST_F(CameraControllerTest, TheMaskOfAPanGoesWithItsMap)
{
    Press({});
    Move({}, {-100, 0}, 3);
    const Node& mask = *map.Find("canvas/mask");
    EXPECT_TRUE(mask.IsActive());
    cameraNode.Destroy(); // another map comes, and the finger is still down
    Run(0);
    // The mask stretches over the whole UI, so one left active by a destroyed camera would outlast
    // the pan it belongs to.
    EXPECT_FALSE(mask.IsActive());
}

TEST_F(CameraControllerTest, ATapIsNoDragAndADragNoTap)
{
    struct Case
    {
        const char* name;
        Vec2 offset;
        int frames;
        bool isTap;
        Vec2 screen{1440, 720};
    };
    // The threshold is 10 pixels on each axis, which is why (10, -10) is still a tap although it
    // is 14 long. It grows with the screen's height: 1440 / 720 doubles it to 20, so 20.5 is a
    // drag there.
    const Case cases[] = {
        {"still", {0, 0}, 1, true},
        {"within the threshold", {10, -10}, 3, true},
        {"as far on a screen of more pixels", {20, -20}, 3, true, {2960, 1440}},
        {"just a drag there", {20.5f, 0}, 1, false, {2960, 1440}},
        {"just a drag", {10.5f, 0}, 1, false},
        {"upwards", {0, 11}, 4, false},
        {"a flick within a frame", {-60, 0}, 0, false},
        {"there and back", {40, 0}, 6, false},
    };
    for (const Case& one : cases)
    {
        SCOPED_TRACE(one.name);
        Screen::SetSize(one.screen);
        taps = 0;
        controller.SetCameraPosition({0, 0});
        Press({0, 0});
        if (one.frames == 0)
            Input::TouchMoves(0, FromMiddle(one.offset)); // and lifted before the next frame
        else
            Move({0, 0}, one.offset, one.frames);
        // Only the case "there and back" has this offset. The finger is lifted where it went down,
        // so comparing the two ends would take the drag for a tap.
        if (one.offset.x == 40) Move(one.offset, {0, 0}, one.frames);
        Lift();
        Run(1);
        EXPECT_EQ(taps, one.isTap);
        EXPECT_EQ(Position() == Vec2{}, one.isTap);
    }
}

TEST_F(CameraControllerTest, TheWheelMovesTheMapButNotFromAPanelOverIt)
{
    const auto turn = [&](Vec2 pointer, Vec2 notches) {
        controller.SetCameraPosition({0, 0});
        Input::MouseMoves(pointer);
        Run(0);
        Input::WheelTurns(notches);
        Run(1);
        return Position().x;
    };
    // Pixels count from the bottom left, so this point lies on the panel, 100 in from the left and
    // 100 down from the top.
    const Vec2 map = FromMiddle({0, 0}), panel = {100, Screen::Size().y - 100};
    EXPECT_NEAR(turn(map, {0, -1}), 1.5f, 0.3f) << "down is on, as in a row of a list";
    EXPECT_NEAR(turn(map, {0, 2}), -3, 0.6f);
    EXPECT_NEAR(turn(map, {1, 0}), 1.5f, 0.3f);
    EXPECT_NEAR(turn(panel, {0, -1}), 0, 0.001f);
}

TEST_F(CameraControllerTest, TheGrabbedPointStaysUnderTheFingerAlsoBeyondTheEndsAndWhileTheWindowChanges)
{
    Press({0, 0});
    // Moves past the threshold first, so that the pan is under way before the point beneath the
    // finger is noted.
    Move({0, 0}, {-20, 0}, 1);
    const Camera& camera = *cameraNode.Get<Camera>();
    const Vec2 grabbed = camera.ToWorld(FromMiddle({-20, 0}));
    // The second case pulls the map about 25 units sideways and 9 up, far beyond the bounds of
    // 12.8 and 1.4. The last two change the window with the finger still down.
    const std::pair<Vec2, Vec2> cases[] = {
        {{1440, 720}, {-300, 20}}, {{1440, 720}, {-2500, -900}}, {{1000, 700}, {-300, 20}}, {{1920, 900}, {900, 400}}};
    for (const auto& [screen, finger] : cases)
    {
        Screen::SetSize(screen);
        Move({-20, 0}, finger, 5);
        const Vec2 under = camera.ToWorld(FromMiddle(finger));
        EXPECT_NEAR(under.x, grabbed.x, 0.001f);
        EXPECT_NEAR(under.y, grabbed.y, 0.001f);
    }
}

TEST_F(CameraControllerTest, GlidesOnAndSettlesInside)
{
    Press({0, 0});
    Move({0, 0}, {-300, 0}, 9);
    Lift();
    const float released = Position().x;
    Run(0.1);
    const float soon = Position().x;
    Run(1);
    const float rest = Position().x;
    EXPECT_GT(soon, released + 0.5f);
    EXPECT_GT(rest, soon);
    Run(1);
    EXPECT_NEAR(Position().x, rest, 0.001f);

    // Dragged past the bound, it eases back: the view is 14.4 units wide.
    controller.SetCameraPosition({12, 0});
    Press({500, 0});
    // These 500 pixels are 5 units, which carry the camera from 12 towards 17, past the bound at
    // 12.8.
    Move({500, 0}, {0, 0}, 60);
    Run(0.5); // until no inertia is left
    EXPECT_GT(Position().x, 16);
    Lift();
    // Still outside right after the lift, as the camera has to ease back and not jump.
    EXPECT_GT(Position().x, 16);
    Run(1.5);
    EXPECT_NEAR(Position().x, 20 - 7.2f, 0.001f);
}

TEST_F(CameraControllerTest, AMapSmallerThanTheViewIsCentred)
{
    // The map is 4 units wide, less than the view's 14.4, so x goes to its middle, (-1 + 3) / 2 =
    // 1. It is 60 high, so y stays free and keeps its 2.
    SetMap({{-1, -30}, {3, 30}});
    controller.SetCameraPosition({5, 2});
    Run(2);
    EXPECT_NEAR(Position().x, 1, 0.001f);
    EXPECT_EQ(Position().y, 2);
    Run(0.1);
    EXPECT_NEAR(Position().x, 1, 0.001f);
}

TEST_F(CameraControllerTest, NeitherAButtonNorACoveredMapPans)
{
    const Vec2 panel{-620, 260}, button{620, 260}, open{0, 0};
    enum Cover { None, Page, Still };
    // The number is how often TouchDownCallback must run. On a button the press is still reported
    // but the map does not pan, so the two are checked apart.
    const std::tuple<const char*, Vec2, Cover, int, bool> cases[] = {
        {"a panel", panel, None, 1, true},
        {"a button", button, None, 1, false}, // but a tip on the map goes
        {"below a page", open, Page, 0, false},
        {"held still", open, Still, 0, false},
    };
    int presses = 0;
    controller.TouchDownCallback = [&] { presses++; };
    for (const auto& [name, at, cover, pressed, pans] : cases)
    {
        SCOPED_TRACE(name);
        presses = 0;
        controller.SetCameraPosition({0, 0});
        auto* page = cover == Page ? &map.Find("canvas")->Add<ZQCanvasEvent>() : nullptr;
        {
            // The guard has to live through the whole gesture, lift included, and ends with this
            // block so that the next case starts without it.
            std::optional<ZQCameraController::Still> still;
            if (cover == Still) still.emplace();
            Press(at);
            // Down by 80 pixels moves the camera up by at most 0.8 units, which stays inside the
            // bound of 1.4 and is well over the 0.1 asked for below.
            Move(at, at + Vec2{0, -80}, 5);
            EXPECT_EQ(presses, pressed);
            EXPECT_EQ(Position().Length() > 0.1f, pans);
            Lift();
        }
        // The page stays on the canvas for the rest of the test, so it is switched off to uncover
        // the map for the next case.
        if (page) page->SetEnabled(false);
        Run(1);
    }
}

TEST_F(CameraControllerTest, ACancelledTouchEndsThePan)
{
    Press({0, 0});
    Move({0, 0}, {-100, 0}, 5);
    const float x = Position().x;
    Input::TouchIsCancelled(0);
    Run(1);
    // The pan may glide on a little after the cancel, so the position is only held to within 1.5
    // units.
    EXPECT_NEAR(Position().x, x, 1.5f);
    EXPECT_FALSE(map.Find("canvas/mask")->IsActive());
}

TEST_F(CameraControllerTest, APressThatTheSystemTakesAwayIsNoTap)
{
    for (const bool isCancelled : {true, false})
    {
        Press({0, 0});
        isCancelled ? Input::TouchIsCancelled(0) : Input::SetFocus(false);
        Run(0.1);
        Input::SetFocus(true);
        Run(0.1); // the finger may still lie there
        Lift();
        EXPECT_EQ(taps, 0) << isCancelled;
    }
}

TEST_F(CameraControllerTest, TheMapLetsGoOfTheMouseWhenTheWindowLosesTheFocus)
{
    const auto moveTo = [this](Vec2 at) {
        Input::MouseMoves(FromMiddle(at));
        Run(1);
        return Position().x;
    };
    moveTo({});
    Input::MouseButton(Input::Button::Left, true);
    Run(0.1);
    moveTo({-50, 0});
    EXPECT_GT(moveTo({-200, 0}), 1);

    Input::SetFocus(false);
    Run(1);
    Input::SetFocus(true);
    const float x = Position().x;
    // The button was not released in between, so only the loss of focus can have ended the drag.
    // Returning to the middle would otherwise pull the map back.
    EXPECT_EQ(moveTo({0, 0}), x);
}

TEST_F(CameraControllerTest, TheArrivalCallbackMayStartTheNextMove)
{
    std::vector<float> stops;
    controller.MoveToLocation({5, 3}, [&] {
        stops.push_back(Position().x);
        // Starts a move from inside the arrival callback. If the controller cleared its callback
        // after calling it, this new one would be lost and only one stop recorded.
        controller.MoveToLocation({100, 0}, [&] { stops.push_back(Position().x); });
    });
    Run(5);
    ASSERT_EQ(stops.size(), 2u);
    EXPECT_NEAR(stops[0], 5, 0.1f);
    EXPECT_NEAR(stops[1], 12.8f, 0.1f); // the right bound
    EXPECT_EQ(Position().y, 0);
}

TEST_F(CameraControllerTest, AMoveTakesItsTime)
{
    controller.MoveToLocation({10, 0});
    Run(0.5);
    // Checked on the way and at the end, so both a jump and a move that is too slow fail.
    EXPECT_NEAR(Position().x, 6, 0.3f);
    Run(1);
    EXPECT_NEAR(Position().x, 10, 0.3f);
}

TEST_F(CameraControllerTest, AMoveCancelsPendingDelays)
{
    std::string calls;
    controller.Delay(0.2f, [&] { calls += "early "; });
    controller.Delay(1, [&] { calls += "late "; });
    Run(0.5);
    // At 0.5 seconds the first delay has fired and the second is pending. The run below goes on to
    // 1.5, long enough for the second to fire if it had survived.
    controller.MoveToLocation({1, 0});
    Run(1);
    EXPECT_EQ(calls, "early ");
}

TEST_F(CameraControllerTest, FollowsUntilTheMapIsDragged)
{
    Node& cart = Node::New("cart");
    cart.SetPosition(Vec2{4, 0});
    controller.FollowTarget(&cart);
    Run(3);
    EXPECT_NEAR(Position().x, 4, 0.01f);
    // A press without any movement is enough to end the following, so the camera stays at 4 while
    // the cart goes on to 8.
    Press({0, 0});
    Run(0);
    Lift();
    cart.SetPosition(Vec2{8, 0});
    Run(1);
    EXPECT_NEAR(Position().x, 4, 0.01f);
}
} // namespace
