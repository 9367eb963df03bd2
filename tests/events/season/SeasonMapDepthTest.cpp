/*
 * Checks the order in depth of the things on the season map and the walk of its visitors. Both
 * tests build a small map from markup, let frames run and read positions in the world. The sorting
 * numbers the things from the front in steps of 10, beginning at 500, and backgrounds lie at 8000.
 */
#include "SceneTest.h"
#include "engine/scene/Template.h"
#include "events/season/map/MapRendererSortManager.h"
#include "events/season/map/RoleMoveControllerTest.h"

namespace
{
class SeasonMapDepthTest : public SceneTest
{
protected:
    Node& Show(const std::string& content)
    {
        return Template::Parse("map.prefab", "<node name=\"map\" add=\"MapRendererSortManager\">" + content + "</node>")
            ->Instantiate();
    }
};

TEST_F(SeasonMapDepthTest, ThingsFartherDownLieInFrontAndTwinsNeverSwap)
{
    Node& map = Show(R"(
        <node name="raised" z="-40">
          <sprite name="carousel" sprite="key" at="0,0.2" add="MapRendererEntity"/>
          <sprite name="booth" sprite="key" at="0,0.1" add="MapRendererEntity"
                  MapRendererEntity.linked="raised/flag"/>
          <sprite name="flag" sprite="key" MapRendererLinkedEntity.offset="-5"/>
        </node>
        <sprite name="lamp" sprite="key" add="MapRendererEntity"/>
        <sprite name="twin" sprite="key" add="MapRendererEntity"/>
        <sprite name="grass" sprite="key" add="MapRendererEntityBackground"/>)");
    const auto depthOf = [&map](const char* path) { return map.Find(path)->Position().z; };
    Run(0);
    const float lamp = depthOf("lamp"), twin = depthOf("twin");
    // Both are at the same height, so either may come first, but later frames must keep the order
    // found here.
    EXPECT_EQ(std::min(lamp, twin), 500);
    EXPECT_EQ(std::max(lamp, twin), 510);
    EXPECT_EQ(depthOf("raised/booth"), 520);
    // The flag takes no number of its own: it follows the booth it is linked to, 520 - 5. The
    // parent's z of -40 doesn't shift these depths, which hold in the world.
    EXPECT_EQ(depthOf("raised/flag"), 515);
    EXPECT_EQ(depthOf("raised/carousel"), 530);

    // A visitor walks by, so everything is sorted anew in every frame.
    for (int frame = 1; frame < 12; frame++)
    {
        map.Find("raised/carousel")->SetAt({0, 0.2f + 0.01f * static_cast<float>(frame)});
        // Puts the background out of place, so each frame has to set its depth again.
        map.Find("grass")->SetPosition(Vec3{0, 0, 0});
        Run(0);
        EXPECT_EQ(depthOf("lamp"), lamp);
        EXPECT_EQ(depthOf("twin"), twin);
        EXPECT_EQ(depthOf("grass"), 8000);
    }

    map.Find("raised/booth")->DestroyNow();
    MapRendererSortManager::SortingOnce();
    // The gap closes: with the booth gone the carousel moves up from 530 to 520.
    EXPECT_EQ(depthOf("raised/carousel"), 520);
}

TEST_F(SeasonMapDepthTest, AVisitorStrollsOnAndNeverTurnsBackAtACrossing)
{
    Node& map = Show(R"(
        <node name="gate" RoleMoveRoadPointTest.linked="square"/>
        <node name="square" at="2,0" RoleMoveRoadPointTest.linked="gate; stage; wheel"/>
        <node name="stage" at="2,2" RoleMoveRoadPointTest.linked="square"/>
        <node name="wheel" at="2,-2" RoleMoveRoadPointTest.linked="square"/>
        <node name="visitor" at="-1,0" RoleMoveControllerTest.road="gate" RoleMoveControllerTest.speed="2"/>)");
    Node& visitor = *map.Find("visitor");
    // At speed 2 the visitor is still on the first stretch, about 0.4 further to the right, and is
    // mirrored to face that way.
    Run(0.2);
    EXPECT_GT(visitor.Position().x, -1);
    EXPECT_EQ(visitor.Scale().x, -1);
    // The square is 3 units from the start, or 1.5 seconds, so the visitor has passed the crossing
    // by now.
    Run(2);
    for (int second = 0; second < 20; second++)
    {
        Run(1);
        // Square, stage and wheel all lie at x = 2. A smaller x is found only on the road to the
        // gate.
        EXPECT_GT(visitor.Position().x, 1.5f) << "It is back at the gate";
    }
}
} // namespace
