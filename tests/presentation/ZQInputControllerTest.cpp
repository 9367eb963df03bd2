/*
 * Checks, in small scenes built from templates, who gets the back key, which camera the map's
 * controller drives and how long the touch overlay shows its markers. Pages register themselves in
 * a static stack of listeners and write their names to one shared string. PressBack empties that
 * string when it returns it, so each expectation sees a single key press. Listeners and guards are
 * static, so their state carries over from one step of a test to the next and the order of the
 * steps matters.
 */
#include "presentation/input/ZQInputController.h"

#include "SceneTest.h"
#include "asleep/screens/ZQDebugTouch.h"
#include "engine/scene/Template.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/input/SceneInputController.h"

namespace
{
class InputControllerTest : public SceneTest
{
protected:
    // Appends its node's name to `calls` when it gets the back key.
    struct Page : Component, ZQEscapeListener
    {
        std::string* calls = nullptr;
        bool consumes = true;
        bool OnEscapePressed() override
        {
            *calls += GetNode().Name() + " ";
            return consumes;
        }
    };

    InputControllerTest()
    {
        // Hiding the tips leaves a trace as well, so a press that was let through but found no
        // willing page ("tips ") differs from one that was swallowed ("").
        Replace(ZQInputController::hideTips, [this] { calls += "tips "; });
    }

    Page& AddPage(const char* name)
    {
        Page& page = Node::New(name).Add<Page>();
        page.calls = &calls;
        ZQInputController::AddListener(&page);
        return page;
    }
    std::string PressBack()
    {
        // The release is sent too, so that the next call starts with the key up and its press
        // counts as a new one.
        for (const bool isDown : {true, false})
        {
            Input::KeyMoves(Input::Key::Back, isDown);
            Run(0);
        }
        return std::exchange(calls, {});
    }
    static Node& Make(const std::string& xml) { return Template::Parse("input.prefab", xml)->Instantiate(); }

    std::string calls;
};

TEST_F(InputControllerTest, TheBackKeyGoesDownTheStackUntilItIsConsumed)
{
    AddPage("early");
    Make(R"(<camera name="camera" add="ZQInputController SceneCamera NormalModeInputController"/>)");
    EXPECT_EQ(PressBack(), "") << "without a controller nothing was added";

    Page &map = AddPage("map"), &dialog = AddPage("dialog");
    // Adding a page again must not move it to the top, or the map would be asked before the dialog
    // here.
    ZQInputController::AddListener(&map);
    EXPECT_EQ(PressBack(), "tips dialog ") << "once, and the map has kept its place";
    dialog.consumes = false;
    EXPECT_EQ(PressBack(), "tips dialog map ");
    // An inactive page is passed over, although it stays registered.
    dialog.GetNode().SetActive(false);
    EXPECT_EQ(PressBack(), "tips map ");
    ZQInputController::RemoveListener(&map);
    EXPECT_EQ(PressBack(), "tips ");
    // Until now the inactive dialog was still in the stack, which was enough to hide the tips.
    // With an empty stack, not even that happens.
    ZQInputController::ClearAllListener();
    EXPECT_EQ(PressBack(), "");
}

TEST_F(InputControllerTest, GuardsTheCheckAndTheBlockerSwallowTheBackKey)
{
    Make(
        R"(<camera name="camera" add="ZQInputController"><node name="blocker" add="GlobalEventInterrupter"/></camera>)");
    AddPage("map");
    {
        const ZQInputController::KeyOff outer;
        {
            // Guards nest: the end of the inner one must not give the key back while the outer one
            // lives.
            const ZQInputController::KeyOff inner;
        }
        EXPECT_EQ(PressBack(), "");
    }
    GlobalEventInterrupter::StarInterruptEvent();
    // Unlike the guards, the blocker doesn't count: the single stop below undoes both starts.
    GlobalEventInterrupter::StarInterruptEvent();
    EXPECT_EQ(PressBack(), "");
    GlobalEventInterrupter::StopInterruptEvent();
    EXPECT_EQ(PressBack(), "tips map ");
    // A check that returns true takes the press before the tips and the pages.
    ZQInputController::SetOnCheckEvent([] { return true; });
    EXPECT_EQ(PressBack(), "");

    {
        const Singletons endOfTheGame;
    }
    AddPage("next game");
    EXPECT_EQ(PressBack(), "tips next game ") << "the check ended with its game";
}

TEST_F(InputControllerTest, TheMapsControllersDriveTheSceneCamera)
{
    struct Driver : Component, ZQCameraDriver
    {
        std::string driven;
        void UpdateCamera(Camera* camera) override { driven += camera->GetNode().Name() + " "; }
    };
    Node& root = Make(R"(<node name="root" add="BuildModeInputController">
                           <camera name="main"/><camera name="map" sees="Map" active="false" add="SceneCamera"/></node>)");
    Driver& driver = root.Add<Driver>();
    BuildModeInputController::Instance()->SetSCameraController(&driver);
    // The main camera is active but has no SceneCamera, and the one that has it is inactive.
    Run(0);
    EXPECT_EQ(driver.driven, "") << "there is no active SceneCamera";
    root.Child("map")->SetActive(true);
    Run(0);
    EXPECT_EQ(driver.driven, "map ");
}

TEST_F(InputControllerTest, TheDebugOverlayMarksEachTouchUntilShortlyAfterItEnds)
{
    Make(R"(<camera name="camera" ZQDebugTouch.circle="circle"><node name="circle" active="false"/></camera>)");
    const auto markers = [this] {
        std::string found;
        // A marker may hang directly under the root or under its first child, so both are
        // searched, one level deep.
        for (const Node* parent : {&scene.Root(), scene.Root().Children().front()})
            for (const Node* node : parent->Children())
                if (node->Name().starts_with("Touch")) found += node->Name() + ",";
        return found;
    };
    for (const int id : {0, 1}) Input::TouchBegins(id, {720, 360});
    Run(0);
    Input::TouchEnds(0);
    // The simulated touch ends by itself. It and touch 0 are still marked after 0.3 s but gone
    // after 0.6 s, while touch 1 is held and stays.
    ZQDebugTouch::SimTouchWorldPosition({1, 1});
    Run(0.3);
    EXPECT_EQ(markers(), "Touch0,Touch1,Touch 999,");
    Run(0.3);
    EXPECT_EQ(markers(), "Touch1,");
}
} // namespace
