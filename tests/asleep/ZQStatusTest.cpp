/*
 * Feeds frames of known length to a status node and compares its graph and text with rates worked
 * out by hand.
 */
#include "SceneTest.h"

#include "asleep/testers/ZQStatus.h"
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"

using ZQStatusTest = SceneTest;

TEST_F(ZQStatusTest, DrawsTheLastHalfMinuteFromTheOldestSample)
{
    const Node& status = Template::Parse("status", R"(<node name="Status" add="ZQStatus">
        <node name="FPSImage" add="ZQStatusGraph"><text name="Text"/></node></node>)")
                             ->Instantiate();
    const ZQStatusGraph& graph = *status.GetBelow<ZQStatusGraph>();
    // Twenty frames make 2.5 seconds and five samples, so one is taken each half second.
    for (int frame = 0; frame < 20; frame++) scene.Frame(0.125);
    EXPECT_EQ(graph.GraphValues_Length, 5);
    EXPECT_EQ(status.GetBelow<Text>()->GetText(), "FPS:8");

    for (int frame = 0; frame < 59 * 2; frame++) scene.Frame(0.25);
    EXPECT_EQ(graph.GraphValues_Length, 60);
    // 5 + 59 samples exceed 60 by four, so one 8 remains in front.
    EXPECT_EQ(graph.GraphValues.front(), 8 / 90.f);
    EXPECT_EQ(graph.GraphValues[1], 4 / 90.f);
    EXPECT_EQ(graph.GraphValues.back(), 4 / 90.f);
    // (8 + 59 * 4) / 60 / 90 is 0.0451, cut to two decimals.
    EXPECT_EQ(graph.Average, 0.04f);
}
