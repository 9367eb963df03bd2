/*
 * Checks how a camera's view and viewport adapt to the shape of the screen. The fitting component
 * works on the camera of its own node, so the tests change the screen size, the fit type or the
 * scale, run a frame or more, and read the camera. On narrow screens the view becomes a band, and
 * two further cameras fill the space above and below it.
 */
#include "presentation/camera/ZQCamera2DFit.h"

#include "SceneTest.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"

namespace
{
using CameraFitTest = SceneTest;

TEST_F(CameraFitTest, FitsEveryShapeOfScreen)
{
    struct Case
    {
        const char* name;
        Vec2 screen;
        CameraFitType fit;
        float size;   // half the height of the view
        float bottom; // of the viewport
        float height;
    };
    constexpr auto Auto = CameraFitType::FitAuto;
    // The design shows 14.4 x 7.2 units. A 4:3 tablet keeps the width, so half the height is 7.2 /
    // (4 / 3) = 5.4. At 1280 x 1024 the view stays 2:1 instead: 640 of 1024 pixels is 0.625, and
    // the rest is split into 0.1875 below and above.
    const Case cases[] = {
        {"the design", {1440, 720}, Auto, 3.6f, 0, 1},
        {"a long phone", {2400, 1080}, Auto, 3.6f, 0, 1},
        {"a tablet", {1920, 1440}, Auto, 5.4f, 0, 1},
        {"a tablet, fitted by height", {1920, 1440}, CameraFitType::FitHeight, 3.6f, 0, 1},
        {"a long phone, fitted by width", {2880, 1080}, CameraFitType::FitWidth, 2.7f, 0, 1},
        {"an old monitor", {1280, 1024}, Auto, 3.6f, 0.1875f, 0.625f},
        {"a phone held upright", {720, 1440}, Auto, 3.6f, 0.375f, 0.25f},
    };

    Node& node = Node::New("camera");
    const Camera& camera = node.Add<Camera>();
    ZQCamera2DFit& fit = node.Add<ZQCamera2DFit>();
    for (const Case& one : cases)
    {
        SCOPED_TRACE(one.name);
        fit.SetCameraFitType(one.fit);
        Screen::SetSize(one.screen);
        Run(0);
        EXPECT_NEAR(camera.size, one.size, 0.001f);
        EXPECT_NEAR(camera.viewport.min.y, one.bottom, 0.001f);
        EXPECT_NEAR(camera.viewport.Height(), one.height, 0.001f);
        EXPECT_EQ(camera.viewport.Width(), 1);
    }
}

TEST_F(CameraFitTest, TheMapGoesOnAboveAndBelowABand)
{
    const auto prefab = Template::Parse("map.prefab", R"(
<node name="map">
  <camera name="band" add="ZQCamera2DFit"/>
  <camera name="above" LetterboxCamera.band="band" LetterboxCamera.above="true"/>
  <camera name="below" LetterboxCamera.band="band"/>
</node>)");
    const Node& map = prefab->Instantiate();
    const auto seen = [&map](const char* name) { return map.Find(name)->Get<Camera>()->WorldPart(); };
    // Off the origin, so the other two cameras have to follow the band's position and not just its
    // size.
    map.Find("band")->SetPosition(Vec2{3, 1});
    Run(0);
    EXPECT_FALSE(map.Find("above")->Get<Camera>()->IsEnabled());

    Screen::SetSize({1280, 1024});
    Run(0);
    EXPECT_TRUE(map.Find("above")->Get<Camera>()->IsEnabled());
    EXPECT_NEAR(seen("above").min.y, seen("band").max.y, 0.001f);
    EXPECT_NEAR(seen("below").max.y, seen("band").min.y, 0.001f);
    for (const char* name : {"above", "below"}) EXPECT_NEAR(seen(name).Width(), seen("band").Width(), 0.001f);
}

TEST_F(CameraFitTest, EasesToAnotherScale)
{
    Node& node = Node::New("camera");
    const Camera& camera = node.Add<Camera>();
    node.Add<ZQCamera2DFit>().SetCameraScale(1.5f);
    Run(0.1);
    // Shortly after the change the size must lie between 3.6 and the target 3.6 * 1.5 = 5.4, which
    // a jump would fail.
    EXPECT_GT(camera.size, 3.7f);
    EXPECT_LT(camera.size, 5);
    Run(1);
    EXPECT_NEAR(camera.size, 5.4f, 0.01f);
}
} // namespace
