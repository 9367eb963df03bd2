/*
 * Sets up made-up screens and checks what cameras, canvases, insets and the notch height make of
 * them. The fixture starts with 2400 by 1080 pixels and a temporary folder for the player, and a
 * test then changes the screen's size, its safe area or the phone's saved state before it reads a
 * result.
 */
#include "SceneTest.h"
#include "asleep/screens/CameraAspectRatio.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "services/Phone.h"
#include "ui/screen/UIMainCamera.h"
#include "ui/screen/ZQNotchInfoManager.h"
#include "ui/screen/ZQSafeArea.h"

namespace
{
class ScreenFittingTest : public SceneTest
{
protected:
    ScreenFittingTest()
    {
        // A folder of its own, deleted afterwards, keeps what a test saves away from the player's
        // files and from the next test.
        Folders::SetPlayer(m_folder);
        Screen::SetSize({2400, 1080});
    }
    ~ScreenFittingTest() override { Files::Remove(m_folder); }

private:
    std::string m_folder = testing::TempDir() + "screen-fitting";
};

TEST_F(ScreenFittingTest, CanvasesGoToTheUICamera)
{
    // The list sits below an inactive node, to show that hidden canvases get the camera too, and
    // the label carries the marker that opts out.
    Node& page = Template::Parse("page.prefab", R"(
        <node name="page">
          <node name="attached" add="UIMainCameraAttach" canvas="Default">
            <node name="hidden" active="false"><node name="list" canvas="Default"/></node>
            <node name="label" canvas="Default" add="UIMainCameraAttachIgnore"/>
          </node>
          <camera name="UICamera" sees="UI" add="UIMainCamera"/>
        </node>)")
                     ->Instantiate();
    const auto cameraOf = [&](const char* path) { return page.Find(path)->Get<Canvas>()->GetCamera(); };
    const Camera* camera = page.Find("UICamera")->Get<Camera>();
    EXPECT_EQ(UIMainCamera::UICamera(), camera);
    EXPECT_EQ(camera->GetNode().Position().z, -1);
    EXPECT_EQ(cameraOf("attached"), camera);
    EXPECT_EQ(cameraOf("attached/hidden/list"), camera);
    EXPECT_EQ(cameraOf("attached/label"), nullptr);
    // Opting out concerns the camera only: the label is still moved to the UI layer.
    EXPECT_EQ(page.Find("attached/label")->GetLayer(), Layer::UI);
}

TEST_F(ScreenFittingTest, NoWindowIsNarrowerToACanvasThanATablet)
{
    Canvas& canvas = Node::New("canvas").Add<Canvas>();
    canvas.SetCamera(&Node::New("camera").Add<Camera>());
    for (const float match : {0.3f, 0.5f})
    {
        canvas.SetMatch(match);
        // Gives the screen's width in canvas units: 2400 pixels at a scale factor of 1.5, for
        // example, are 1600 units.
        const auto widthOn = [&](Vec2 screen) {
            Screen::SetSize(screen);
            return screen.x / canvas.ScaleFactor();
        };
        const float tablet = widthOn({1024, 768});
        EXPECT_GT(widthOn({1440, 720}), tablet);
        // Both this window and the next are narrower in shape than the tablet's 4:3, so the canvas
        // must scale down to keep the tablet's width, whichever match is set.
        EXPECT_FLOAT_EQ(widthOn({960, 1010}), tablet) << "half a desktop";
        EXPECT_FLOAT_EQ(widthOn({1280, 1024}), tablet);
    }
}

TEST_F(ScreenFittingTest, SafeAreaInsetsAreInCanvasUnits)
{
    // In pixels this leaves 90 on the left, 2400 - 2340 = 60 on the right and 30 above and below.
    // Divided by the scale factor of 1.5 they become 60, 40, 20 and 20.
    Screen::SetSafeArea({{90, 30}, {2340, 1050}});
    Node& node = Node::New("camera");
    Canvas& canvas = Node::New("canvas").Add<Canvas>();
    canvas.SetCamera(&node.Add<Camera>());
    // The expected insets rest on this factor, so there is no point in going on without it.
    ASSERT_FLOAT_EQ(canvas.ScaleFactor(), 1.5f);
    EXPECT_FLOAT_EQ(ZQSafeArea::GetPaddingLeft(&canvas), 60);
    EXPECT_FLOAT_EQ(ZQSafeArea::GetPaddingRight(&canvas), 40);
    EXPECT_FLOAT_EQ(ZQSafeArea::GetPaddingTop(&canvas), 20);
    EXPECT_FLOAT_EQ(ZQSafeArea::GetPaddingBottom(&canvas), 20);
    EXPECT_EQ(ZQSafeArea::GetPaddingLeft(nullptr), 0);
}

TEST_F(ScreenFittingTest, WithoutANotchTheSafeAreaCounts)
{
    Screen::SetSafeArea({{90, 30}, {2340, 1050}});
    // The left inset stands in for the notch, in screen pixels and not in canvas units.
    EXPECT_EQ(ZQNotchInfoManager::Instance().GetNotchHeight(), 90);
}

TEST_F(ScreenFittingTest, TheNotchHeightComesFromThePhone)
{
    Screen::SetSafeArea({{90, 30}, {2340, 1050}});
    Phone::SaveState("display", nlohmann::json{{"notchHeight", 75}});
    // The phone's own number wins over the 90 that the safe area would give.
    EXPECT_EQ(ZQNotchInfoManager::Instance().GetNotchHeight(), 75);
}

TEST_F(ScreenFittingTest, AFixedAspectRatioGetsBars)
{
    Node& node = Node::New("camera");
    const Camera& camera = node.Add<Camera>();
    node.Add<CameraAspectRatio>();
    // On this screen 0.9 of the width is 2160 pixels, twice the height of 1080; the remaining
    // tenth is split into a bar of 0.05 on each side.
    EXPECT_NEAR(camera.viewport.min.x, 0.05f, 0.0001f);
    EXPECT_NEAR(camera.viewport.Width(), 0.9f, 0.0001f);
    EXPECT_EQ(camera.viewport.Height(), 1);
}
} // namespace
