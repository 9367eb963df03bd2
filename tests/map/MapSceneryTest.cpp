/*
 * Checks that scenery animations run only while a camera sees them: the mill near the camera
 * turns, the sail 30 units away rests, and moving the camera there swaps the two.
 */
#include "AssetsTest.h"
#include "engine/scene/Template.h"

using MapSceneryTest = AssetsTest;

TEST_F(MapSceneryTest, OnlyMovesWhereACameraSeesIt)
{
    Write("Assets/map.prefab", R"(<node><camera name="eye" sees="Default"/><node name="things" add="MapScenery">
        <node name="mill"><animation name="turn" default="true" loop="true"><track rotation="0: 0; 9: 90"/></animation></node>
        <node name="boat" at="30,0"><node name="sail"><animation name="turn" default="true" loop="true"><track rotation="0: 0; 9: 90"/></animation></node></node>
        </node></node>)");
    const Node& map = Assets::LoadTemplate("Assets/map.prefab")->Instantiate();
    const Node &mill = *map.Find("things/mill"), &sail = *map.Find("things/boat/sail");
    Run(1);
    // The track turns 90 degrees in 9 seconds, so one second in view gives 10.
    EXPECT_NEAR(mill.Rotation().z, 10, 0.5);
    EXPECT_EQ(sail.Rotation().z, 0);

    map.Find("eye")->SetPosition(Vec2{30, 0});
    const float stopped = mill.Rotation().z;
    Run(1);
    EXPECT_NEAR(sail.Rotation().z, 10, 0.5);
    EXPECT_NEAR(mill.Rotation().z, stopped, 0.2);
}
