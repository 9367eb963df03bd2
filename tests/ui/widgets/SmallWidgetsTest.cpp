/*
 * Checks small widgets one at a time: greying, toggles, outlined and gradient texts, flights,
 * layout that follows the screen's shape, and swipes. A typical test builds a widget with Make,
 * changes a field, the screen or a node's activity, runs a frame and reads the nodes. Where the
 * look itself matters, LitAndColored paints the scene and counts pixels instead.
 */
#include "SceneTest.h"

#include "asleep/screens/OffsetNode.h"
#include "engine/assets/AtlasPage.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/scene/Template.h"
#include "ui/widgets/FillsWidth.h"
#include "ui/widgets/GradientText.h"
#include "ui/widgets/OnTablet.h"
#include "ui/widgets/ZQDragHandler.h"
#include "ui/widgets/ZQNodeBezierAni.h"
#include "ui/widgets/ZQOutlineText.h"
#include "ui/widgets/ZQUIGray.h"
#include "ui/widgets/ZQUISelectButton.h"

class SmallWidgetTest : public SceneTest
{
protected:
    // Returns the first child of a fresh canvas after one frame, so widgets that adjust themselves
    // have done so. An earlier screen is not removed and stays in the scene beside the new one.
    Node& Make(const std::string& xml)
    {
        const Node& screen = Template::Parse("widget.prefab", "<node><camera name='eye'/><node name='canvas' "
                                                              "canvas='Default' Canvas.camera='eye'>" +
                                                                  xml + "</node></node>")
                                 ->Instantiate();
        Run(0.01);
        return *screen.Child("canvas")->Children().front();
    }

    // How many pixels around the middle of the screen are drawn at all, and how many of them have a hue.
    static std::pair<int, int> LitAndColored()
    {
        PicturePainter painter;
        Drawing::DrawScene(painter);
        int lit = 0, colored = 0;
        // Just the row at half the height is read, so whatever a test measures has to cross the
        // middle of the screen.
        for (const std::uint32_t pixel :
             painter.Pixels().subspan(painter.Width() * (painter.Height() / 2), painter.Width()))
        {
            const auto [r, g, b, a] = std::bit_cast<std::array<std::uint8_t, 4>>(pixel);
            lit += r + g + b > 0;
            // Equal red, green and blue make a grey, whatever its brightness.
            colored += r != g || g != b;
        }
        return {lit, colored};
    }
};

TEST_F(SmallWidgetTest, GreyCostsOnlyItsOwnSpriteAndTheLastCallWins)
{
    // The title lies beside the image instead of on it, so the one row of pixels meets both.
    const Node& button =
        Make("<image sprite='btn_green' size='300,100' color='#fc8'><text text='HHH' style='title-gold' "
             "at='400,0' size='300,100'/></image>");
    Text& title = *button.GetBelow<Text>();
    const auto inColor = LitAndColored();
    const std::size_t bytes = AtlasPage::LoadedBytes();

    ZQUIGray::SetGray(&button);
    ZQUIGray::SetTextGray(title);
    const auto [lit, colored] = LitAndColored();
    EXPECT_NEAR(lit, inColor.first, 4);
    EXPECT_EQ(colored, 0);
    // Less than 1 MiB may be added: the grey copy is to hold this sprite, not the atlas page
    // around it.
    EXPECT_LT(AtlasPage::LoadedBytes() - bytes, 1 << 20);

    // Grey already and set again: a single removal must still undo it, so calls are not counted.
    ZQUIGray::SetGray(&button);
    ZQUIGray::RemoveGray(&button);
    ZQUIGray::RemoveTextGray(title);
    EXPECT_EQ(LitAndColored(), inColor);
}

TEST_F(SmallWidgetTest, ATapTogglesUnlessAHandlerIsBound)
{
    auto& button = *Make("<use template='kit/toggle' quick='true'/>").Get<ZQUISelectButton>();
    std::vector<bool> states;
    button.SetSelectedChangedHandle([&](ZQUISelectButton&, bool isOn) { states.push_back(isOn); });
    button.SimTouched();
    EXPECT_EQ(button.GetNode().Get<Image>()->GetSprite()->Name(), "switch_on");
    button.SimTouched();
    // With a handler bound, the third tap leaves the state alone, and states keeps its two
    // entries.
    button.SetTouchedCallBack([] {});
    button.SimTouched();
    EXPECT_EQ(states, std::vector({true, false}));

    const Node& tinted = Make("<image ZQUISelectButtonDefault.selected='#f00' ZQUISelectButtonDefault.select='true'/>");
    EXPECT_EQ(tinted.Get<Image>()->GetColor(), (Color{1, 0, 0, 1}));
}

TEST_F(SmallWidgetTest, BothLayersFollowAnOutlinedText)
{
    const Node& label = Make("<node ZQOutlineText.color='#ff000080'><text name='outline'/><text name='value'/></node>");
    label.Get<ZQOutlineText>()->text = "12";
    Run(0.01);
    EXPECT_EQ(label.Child("outline")->Get<Text>()->GetText(), "12");
    // The value layer takes the red of '#ff000080' but stays opaque.
    EXPECT_EQ(label.Child("value")->Get<Text>()->GetColor(), (Color{1, 0, 0, 1}));
}

TEST_F(SmallWidgetTest, AGradientReplacesTheTextsColorWhileItIsEnabled)
{
    const Node& label = Make("<text text='HHH' style='body' size='300,100' color='#888' GradientText.top='#f00'/>");
    // The text's own colour is grey, so any hue comes from the red top of the gradient.
    EXPECT_GT(LitAndColored().second, 0);
    label.Get<GradientText>()->SetEnabled(false);
    EXPECT_EQ(LitAndColored().second, 0);
    EXPECT_LT(label.Get<Text>()->GetColor().r, 1);
}

TEST_F(SmallWidgetTest, AFlightAcceleratesAlongItsArcAndRemovesItself)
{
    Node& gem = Node::New("gem");
    int landings = 0;
    auto& flight = gem.Add<ZQNodeBezierAni>();
    flight.SetTargetPosition({4, 0}, 2, 1, 3);
    flight.SeCompletedCallback([&] { landings++; });
    Run(0.5);
    // Progress is the square of the time: after half of the 1 second it is 0.25. On the way from
    // scale 1 to 3 that makes 1.5.
    EXPECT_NEAR((gem.At() - Vec2{1.9375f, 1.125f}).Length(), 0, 0.001);
    EXPECT_NEAR(gem.Scale().x, 1.5, 0.001);
    Run(0.6);
    EXPECT_EQ(gem.At(), (Vec2{4, 0}));
    EXPECT_EQ(landings, 1);
    // The component goes after the landing, while the node stays.
    EXPECT_FALSE(gem.Get<ZQNodeBezierAni>());
}

TEST_F(SmallWidgetTest, AnOffsetNodeAvoidsTheNotchOnEitherSide)
{
    // The left sixteenth of the screen is lost to the notch, so the left anchor becomes 0.0625.
    // With the screen turned round, the right anchor becomes 1 - 0.0625 instead.
    Screen::SetSafeArea({{Screen::Size().x / 16, 0}, Screen::Size()});
    const Node& node = Make("<node anchor='stretch' add='OffsetNode'/>");
    EXPECT_EQ(node.GetAnchors(), (Node::Anchors{{0.0625f, 0}, {1, 1}}));
    Screen::SetOrientation(Screen::Orientation::LandscapeRight);
    Run(0.01);
    EXPECT_EQ(node.GetAnchors(), (Node::Anchors{{0, 0}, {0.9375f, 1}}));
}

TEST_F(SmallWidgetTest, ANodeUsesATabletsHeightOnceAndGivesItBack)
{
    Screen::SetSize({1024, 768});
    const Node& original = Make(
        "<node at='10,20' size='100,50' scale='2' OnTablet.move='0,40' OnTablet.grow='8,0' OnTablet.scale='1.5'/>");
    // Copied while the tablet's changes are applied. The copy has to know the plain values too, or
    // it would add 40 to 60 and not return to 20.
    const Node& copy = original.Copy(original.Parent());
    struct Case
    {
        Vec2 screen, at, size;
        float scale;
    };
    // At 4:3 the changes count in full: 20 + 40, 100 + 8 and 2 * 1.5. At 16:9 a quarter of them is
    // left: 20 + 10, 100 + 2 and 2 * 1.125. The longest screen takes none.
    for (const Case& is : {Case{{1024, 768}, {10, 60}, {108, 50}, 3},
                           {{1280, 720}, {10, 30}, {102, 50}, 2.25f},
                           {{2400, 1080}, {10, 20}, {100, 50}, 2}})
    {
        Screen::SetSize(is.screen);
        Run(0.01);
        for (const Node* node : {&original, &copy})
        {
            EXPECT_NEAR((node->At() - is.at).Length(), 0, 0.01) << is.screen.x;
            EXPECT_NEAR((node->Size() - is.size).Length(), 0, 0.01) << is.screen.x;
            EXPECT_NEAR(node->Scale().x, is.scale, 0.01) << is.screen.x;
        }
    }
}

TEST_F(SmallWidgetTest, OthersMakeRoomForANodeOnlyWhileItIsShown)
{
    const Node& row = Make("<node><node name='slots' at='10,0'/><node name='offer' active='false' "
                           "MakesRoom.nodes='canvas/node/slots' MakesRoom.way='-64,0'/></node>");
    Node& offer = *row.Child("offer");
    for (const bool isShown : {true, false, true})
    {
        offer.SetActive(isShown);
        Run(0.01);
        // 10 - 64 = -54, the second time as well, so the move has to be taken back in between and
        // must not add up.
        EXPECT_EQ(row.Child("slots")->At().x, isShown ? -54 : 10);
    }
}

TEST_F(SmallWidgetTest, ALoneDotIsNotDrawn)
{
    const Node& dots = Make("<node add='HidesLoneChild'><image size='90,90'/><image size='90,90'/></node>");
    EXPECT_GT(LitAndColored().first, 0);
    // One of the two children is still active, and it must vanish too.
    dots.Children().front()->SetActive(false);
    EXPECT_EQ(LitAndColored().first, 0);
}

TEST_F(SmallWidgetTest, ASceneReachesTheSidesOfTheLongestPhoneAndGetsItsShapeBack)
{
    Screen::SetSize({1760, 720});
    const Node& original = Make("<node size='1600,100' add='FillsWidth'/>");
    const Node& copy = original.Copy(original.Parent());
    // 1760 / 1600 = 1.1. At 1440 the node is already wider than the screen and keeps its scale of
    // 1 instead of shrinking. The copy is made at 1.1 and must not take that for its plain scale.
    for (const auto& [width, scale] : {std::pair{1760.0f, 1.1f}, {1440.0f, 1.0f}})
    {
        Screen::SetSize({width, 720});
        Run(0.05); // first the canvas, then what lies on it
        for (const Node* node : {&original, &copy}) EXPECT_NEAR(node->Scale().x, scale, 0.001) << width;
    }
}

TEST_F(SmallWidgetTest, ASwipeIsReportedByItsLongerAxis)
{
    using enum DragDirection;
    auto& handler = Node::New("page").Add<ZQDragHandler>();
    // On a tie the vertical axis wins, so {30, -30} is Down. A way of 25 is too short to count,
    // and 30 is enough.
    const std::pair<Vec2, DragDirection> cases[] = {
        {{30, -30}, Down}, {{25, 10}, None}, {{-30, 10}, Left}, {{30, 0}, Right}, {{0, 30}, Up}};
    for (const auto& [way, direction] : cases)
    {
        DragDirection reported = None;
        handler.OnDragDirectionDetected = [&](DragDirection detected) { reported = detected; };
        PointerEvent event;
        event.position = event.pressPosition = {100, 100};
        handler.OnBeginDrag(event);
        event.position += way;
        handler.OnEndDrag(event);
        EXPECT_EQ(reported, direction) << way.x << "," << way.y;
    }
}
