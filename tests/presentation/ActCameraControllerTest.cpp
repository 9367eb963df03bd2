#include "presentation/camera/ActCameraController.h"

#include "SceneTest.h"
#include "engine/scene/Template.h"

using ActCameraControllerTest = SceneTest;

TEST_F(ActCameraControllerTest, PansByItselfAndStaysAtZeroOnANarrowMap)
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
    Input::TouchEnds(0);

    setMap({{-3, -20}, {1, 20}});
    Run(3);
    EXPECT_NEAR(camera.Position().x, 0, 0.01);
}
