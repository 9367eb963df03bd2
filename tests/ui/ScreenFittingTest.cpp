#include "SceneTest.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "presentation/camera/CameraAspectRatio.h"
#include "ui/screen/UIMainCamera.h"
#include "ui/screen/ZQNotchInfoManager.h"
#include "ui/screen/ZQSafeArea.h"

namespace
{
class ScreenFittingTest : public SceneTest
{
protected:
    ScreenFittingTest() { Screen::SetSize({2400, 1080}); }
    ~ScreenFittingTest() override { Screen::SetSize({1440, 720}); }
};

TEST_F(ScreenFittingTest, CanvasesGoToTheUICamera)
{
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
    EXPECT_EQ(cameraOf("attached"), camera);
    EXPECT_EQ(cameraOf("attached/hidden/list"), camera);
    EXPECT_EQ(cameraOf("attached/label"), nullptr);
    EXPECT_EQ(page.Find("attached/label")->GetLayer(), Layer::UI);
}

TEST_F(ScreenFittingTest, LeavesRoomForNotchAndBars)
{
    Screen::SetSafeArea({{90, 30}, {2340, 1050}});
    Node& eye = Node::New("eye");
    Canvas& canvas = Node::New("canvas").Add<Canvas>();
    canvas.SetCamera(&eye.Add<Camera>());
    ASSERT_FLOAT_EQ(canvas.ScaleFactor(), 1.5f);
    EXPECT_FLOAT_EQ(ZQSafeArea::GetPaddingLeft(&canvas), 60);
    EXPECT_FLOAT_EQ(ZQSafeArea::GetPaddingRight(&canvas), 40);
    EXPECT_FLOAT_EQ(ZQSafeArea::GetPaddingTop(&canvas), 20);
    EXPECT_FLOAT_EQ(ZQSafeArea::GetPaddingBottom(&canvas), 20);
    EXPECT_EQ(ZQSafeArea::GetPaddingLeft(nullptr), 0);

    ZQNotchInfoManager& notch = ZQNotchInfoManager::Instance();
    EXPECT_EQ(notch.GetNotchHeight(), 90);
    notch.SetService([] { return 75.0f; });
    EXPECT_EQ(notch.GetNotchHeight(), 75);
    Screen::SetSafeArea({{}, {2400, 1080}});
}

TEST_F(ScreenFittingTest, OneShapeOnEveryScreen)
{
    Node& eye = Node::New("eye");
    const Camera& camera = eye.Add<Camera>();
    eye.Add<CameraAspectRatio>();
    EXPECT_NEAR(camera.viewport.min.x, 0.05f, 0.0001f);
    EXPECT_NEAR(camera.viewport.Width(), 0.9f, 0.0001f);
    EXPECT_EQ(camera.viewport.Height(), 1);
}
} // namespace
