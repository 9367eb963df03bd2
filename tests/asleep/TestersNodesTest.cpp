/*
 * Builds text nodes that each carry one tester component, runs the scene for a moment and looks at
 * what became of them.
 */
#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "engine/system/Settings.h"
#include "engine/ui/Text.h"

// The scenes may carry nodes for testers. Players never see them.
using TestersNodesTest = SceneTest;

TEST_F(TestersNodesTest, RemoveThemselves)
{
    for (const std::string component :
         {"GMNode", "GMMode", "GM_CurrencyDebug", "ZQ_TimeSystemDebug", "ZQ_GM_Node", "GMDebugNetTime"})
    {
        // A Ref turns false once its node is destroyed, so it can be asked safely afterwards.
        const Ref<Node> node =
            &Template::Parse(component, "<text name=\"node\" text=\"\" add=\"" + component + "\"/>")->Instantiate();
        Run(0.05);
        EXPECT_FALSE(node) << component;
    }
}

TEST_F(TestersNodesTest, OneShowsTheDevicesId)
{
    Settings::Open(testing::TempDir());
    const Node& node = Template::Parse("id", R"(<text name="id" add="GMTextDebugDeviceId"/>)")->Instantiate();
    Run(0.05);
    const std::string text = node.Get<Text>()->GetText();
    // More than three characters means that something follows the prefix.
    EXPECT_TRUE(text.starts_with("ID:") && text.size() > 3) << text;
}
