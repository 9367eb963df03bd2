/*
 * Checks the mask that dims the screen around whatever a lesson points at. Two tests drive
 * ZQ_GuideMaskImage directly and measure the drawn picture or the colour's alpha while it fades.
 * The third opens lessons through the Show functions of the screens and reads back the holes,
 * which are children of Image_Mask, and the size of the button that takes the tap.
 */
#include "GuideTest.h"
#include "engine/base/Format.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"
#include "tutorial/screens/ZQ_GuideMap.h"

namespace
{
class GuideMaskTest : public GuideTest
{
protected:
    // How much of the white page comes through at a point of the world, in percent.
    static int LightAt(Vec2 world)
    {
        PicturePainter painter;
        Drawing::DrawScene(painter);
        const Vec2 pixel = UIMainCamera::UICamera()->ToScreen(world);
        // Screen y grows upwards but the picture's rows run downwards, so y 0 is the last row. One
        // colour channel is enough for a black mask on a white page: 128 of 255 gives 50.
        const int row = painter.Height() - 1 - static_cast<int>(pixel.y);
        return static_cast<int>(painter.Pixels()[row * painter.Width() + static_cast<int>(pixel.x)] & 255) * 100 / 255;
    }
    static ZQ_GuideMaskImage& Mask()
    {
        // No step is shown in these tests, so the guide has to be switched on by hand.
        Node& guide = ZQ_Guide::Instance()->GetNode();
        guide.SetActive(true);
        return *guide.GetBelow<ZQ_GuideMaskImage>(Node::Which::All);
    }
};

TEST_F(GuideMaskTest, TheScreenIsDimmedAroundHolesOfBothShapes)
{
    using enum ZQ_GuideTargetType;
    ZQ_GuideMaskImage& mask = Mask();
    mask.SetColor({0, 0, 0, 0});
    mask.AddHighlight(Rect::FromCenter({-3, 0}, {2, 2}), Circle);
    mask.AddHighlight(Rect::FromCenter({3, 0}, {4, 2}), RoundedRect);
    mask.AddHighlight(Rect::FromCenter({4, 0}, {4, 1}), Circle); // they may overlap; a long one only has round ends
    mask.SetAlpha(0.5f);
    Run(0.05);
    // Halfway to an alpha of 0.5 the mask has 0.25, which lets 75 percent through.
    EXPECT_NEAR(LightAt({0, 0}), 75, 5) << "it fades in";
    Run(0.1);

    // The circle has radius 1, so {-3.85, 0.85}, about 1.2 from its centre, is dark, while the
    // same offset in the rectangle's corner is still light. {5.5, 0} lies past the rectangle's
    // edge at 5 and is lit by the long hole alone.
    const std::pair<Vec2, int> lights[] = {{{0, 0}, 50},          {{-3, 0}, 100},        {{-3.9f, 0}, 100},
                                           {{-3.85f, 0.85f}, 50}, {{1.15f, 0.85f}, 100}, {{3, 0.9f}, 100},
                                           {{5.5f, 0}, 100},      {{3, 1.2f}, 50}};
    for (const auto& [place, light] : lights) EXPECT_NEAR(LightAt(place), light, 2) << place.x << ", " << place.y;

    mask.ClearHighlight();
    Run(0.05);
    EXPECT_NEAR(LightAt({-3, 0}), 75, 5) << "the holes are closed at once, and it fades out";
}

TEST_F(GuideMaskTest, ItFadesAtAnyFrameRate)
{
    ZQ_GuideMaskImage& mask = Mask();
    mask.SetColor({0, 0, 0, 0});
    mask.SetAlpha(0.5f);
    // Many tiny steps must add up and end on the target value itself, not just near it.
    for (int frame = 0; frame < 200; frame++) scene.Frame(0.001);
    EXPECT_FLOAT_EQ(mask.GetColor().a, 0.5f);
}

TEST_F(GuideMaskTest, ScreensPointAtTheirPartsAndAtThingsInTheWorld)
{
    Rows(R"({"gt":110,"ht":3,"b":2},{"gt":960,"ht":3,"b":2})");
    constexpr auto Gt = Enum_CD2_1_Guide_gt::CustomerCount;
    constexpr auto Circle = ZQ_GuideTargetType::Circle;
    Node *bar = page->Find("bar"), *icon = page->Find("icon"), *corner = page->Find("corner");
    Node& thing = Node::New("thing");
    // Each case holds the call, the holes and the button's size. ZQ_GuideMap adds 16 to a target,
    // so the bar of 300x80 gets 316x96, and a node without a size gets 180x180. The button follows
    // the first hole but is at least 128 each way, hence 316x128 for the bar.
    const std::tuple<std::function<bool()>, Story, Vec2> cases[] = {
        {[&] { return ZQ_GuideMap::Show(button, Gt); }, {"circle 116x76"}, {128, 128}},
        {[&] { return ZQ_GuideMap_RoundedRect::Show(bar, Gt); }, {"rectangle 316x96"}, {316, 128}},
        {[&] { return ZQ_GuideMap::Show(&thing, Gt); }, {"circle 180x180"}, {180, 180}},
        {[&] { return ZQ_GuideMap::Show(bar, Gt); }, {"circle 316x96"}, {316, 128}},
        {[&] { return ZQ_ScreenGuide::Show({{{}, corner, Circle, 180, 180, /*AutoSize=*/false}}, Gt, {}); },
         {"circle 180x180"}, // also where it runs off the screen
         {180, 180}},
        {[&] { return ZQ_GuideMap_MultiTarget::Show({icon, bar}, Gt); },
         {"circle 106x106", "rectangle 300x80"},
         {128, 128}},
        {[&] { return ZQ_GuideCircle_MultiTarget::Show({bar, icon}, Gt); },
         {"circle 316x96", "circle 106x106"},
         {316, 128}},
        {[&] { return ZQ_GuideGolden_960::Show(icon, bar); }, {"circle 106x106", "rectangle 1160x80"}, {128, 128}}};
    for (const auto& [show, expected, buttonSize] : cases)
    {
        ASSERT_TRUE(show());
        Run(0.2);
        Story holes;
        for (const Node* hole : Part("Image_Mask").Children())
            holes.push_back(
                Format("{0} {1}x{2}",
                       hole->Get<ZQ_GuideTarget>()->m_Type == ZQ_GuideTargetType::Circle ? "circle" : "rectangle",
                       std::lround(hole->Size().x), std::lround(hole->Size().y)));
        EXPECT_EQ(holes, expected);
        EXPECT_NEAR((Part("guide/btnTarget").Size() - buttonSize).Length(), 0, 0.01);
        // Closes the lesson so that its holes are not counted in the next case.
        ZQ_Guide::HideNow();
    }
}
} // namespace
