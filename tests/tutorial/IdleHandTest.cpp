/*
 * Follows the hand that points at a button after about five seconds without a touch, and checks
 * that touches, covering canvases and dialogs keep it away.
 */
#include "GuideTest.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/tips/MessageTips.h"

TEST_F(GuideTest, AnIdlePlayerSeesAHandOnTheButtonUntilTheNextTouch)
{
    Write("Assets/Test/idle.prefab",
          R"(<node><image name="start" at="200,50" size="100,60"/>
               <use template="Assets/Duviriz/Guide/idle_hand.prefab" ZQNoActionGuide.target="start"/></node>)");
    Node& idle = Assets::LoadTemplate("Assets/Test/idle.prefab")->Instantiate(page);
    const Node& hand = *idle.Find("IdleHand/hand");
    // Runs the waits one after another and notes after each whether the hand is active.
    const auto seen = [&](const std::vector<double>& waits) {
        std::string shown;
        for (const double wait : waits) Run(wait), shown += hand.IsActive() ? "+" : "-";
        return shown;
    };

    // The samples fall at 4.9, 5.2, 6.9, 7.2 and 9.2 s: the hand comes after 4.9, is off at 7.2
    // and back by 9.2.
    EXPECT_EQ(seen({4.9, 0.3, 1.7, 0.3, 2}), "-++-+") << "it blinks";
    EXPECT_EQ(hand.Position().xy(), idle.Find("start")->Position().xy());
    TapElsewhere();
    EXPECT_EQ(seen({0.1, 4.5, 0.6}), "--+");

    // Hides the fixture's page from here on.
    Node& page = Node::New("Page");
    page.Add<ZQCanvasEvent>();
    EXPECT_EQ(seen({2, 3.2, 3}), "---") << "so does whatever else covers the map";
    page.Destroy();
    EXPECT_EQ(seen({5.2}), "+");

    MessageTips::ShowMessage({"News", "Lunch is ready", "OK", ""});
    EXPECT_EQ(seen({0.5, 7}), "--") << "a dialog keeps it away";
}
