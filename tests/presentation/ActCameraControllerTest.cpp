/*
 * Drives the controller with simulated touches and checks where the camera rests on a wide, a
 * lopsided and a narrow map. The setMap helper installs new bounds and applies them at once, so it
 * comes before the checks that depend on them. Frames advance only through Run, after which the
 * position is read back.
 */
#include "presentation/camera/ActCameraController.h"

#include "SceneTest.h"
#include "engine/scene/Template.h"

using ActCameraControllerTest = SceneTest;

TEST_F(ActCameraControllerTest, PansByItselfWithinItsMapAndStaysAtZeroOnANarrowOne)
{
    const auto prefab = Template::Parse("map.prefab", R"(
<node name="map">
  <camera name="camera" add="ZQCamera2DFit ActCameraController"/>
  <node name="glass" active="false" add="UIEventMask"/>
</node>)");
    Node& camera = *prefab->Instantiate().Find("camera");
    auto& controller = *ActCameraController::Instance();
    const auto setMap = [&](Rect box) {
        controller.SetUpdateBoundsAction([box](Rect& map) { map = box; });
        controller.OnUpdateCameraBound({.immediately = true});
    };
    setMap({{-20, -5}, {20, 5}});
    controller.SetCameraPosition(5);
    Input::TouchBegins(0, {700, 300});
    Run(0);
    for (float x = 700; x >= 500; x -= 20)
    {
        Input::TouchMoves(0, {x, 300});
        Run(0);
    }
    EXPECT_GT(camera.Position().x, 6);
    for (float x = 500; x >= -3000; x -= 100)
    {
        Input::TouchMoves(0, {x, 300});
        Run(0);
    }
    EXPECT_GT(camera.Position().x, controller.rightBound + 20) << "the finger holds it beyond its end";
    Input::TouchEnds(0);
    Run(3); // until it has glided to a stop

    // A map that lies mostly to the right shows nothing beyond its left edge.
    const float view = controller.CachedCamera()->size * controller.CachedCamera()->Aspect();
    // The leftmost centre that shows nothing beyond the left edge is (1 - view) + view = 1, so the
    // camera set to 0 must ease there.
    setMap({{1 - view, -5}, {40, 5}});
    controller.SetCameraPosition(0);
    Run(3);
    EXPECT_NEAR(camera.Position().x, 1, 0.01);

    // Only 4 units wide, and its middle is -1, yet the camera must rest at 0 rather than be
    // centred on it.
    setMap({{-3, -20}, {1, 20}});
    Run(3);
    EXPECT_NEAR(camera.Position().x, 0, 0.01);
}
