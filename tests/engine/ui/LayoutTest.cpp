/*
 * Lays out a small row in a scene and checks its width and its last child's place, first after a
 * frame and then right after Rebuild().
 */
#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "engine/ui/Layout.h"

using LayoutTest = SceneTest;

TEST_F(LayoutTest, LeavesNoGapsAndFollowsAtOnceWhenAsked)
{
    const Node& row = Template::Parse("row.prefab", R"(
        <node name="row" Layout.spacing="10" Layout.fit-width="true">
            <node name="cup" size="40,40"/>
            <node name="hidden" active="false" size="500,40"/>
            <node name="pile" Layout.direction="column" Layout.fit-width="true"><node name="plate" size="60,20"/></node>
            <node name="knife" size="10,40"/>
        </node>)")
                          ->Instantiate();
    const Node& knife = *row.Find("knife");
    scene.Frame(0.1);
    // 40 + 10 + 60 + 10 + 10 = 130: the hidden node takes neither width nor spacing. The knife's
    // middle lies 65 - 5 = 60 from the row's.
    EXPECT_EQ(row.Size().x, 130);
    EXPECT_EQ(knife.At().x, 60);

    row.Find("cup")->Destroy();
    row.Find("pile/plate")->SetSize({80, 20});
    row.Get<Layout>()->Rebuild();
    EXPECT_EQ(row.Size().x, 100);
    EXPECT_EQ(knife.At().x, 45);
}
