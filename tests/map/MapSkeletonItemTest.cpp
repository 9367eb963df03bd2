/*
 * Checks that a figure with two animations of one second each switches to the other one whenever
 * one ends.
 */
#include "map/items/MapSkeletonItem.h"
#include "AssetsTest.h"
#include "engine/animation/Figure.h"
#include "engine/scene/Template.h"

using MapSkeletonItemTest = AssetsTest;

TEST_F(MapSkeletonItemTest, NeverPlaysAnAnimationTwiceInARow)
{
    Write("Assets/walker.prefab", R"(<node add="MapSkeletonItem"><node name="skeleton" add="Figure">
        <animation name="a" length="1"/><animation name="b" length="1"/></node></node>)");
    const Figure& figure = *Assets::LoadTemplate("Assets/walker.prefab")->Instantiate().GetBelow<Figure>();
    std::string played;
    // Half a second's lead puts each sample in the middle of an animation.
    Run(0.5);
    for (int second = 0; second < 6; second++, Run(1)) played += figure.Current();
    EXPECT_EQ(played, "ababab");
}
