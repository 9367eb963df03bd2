/*
 * Draws images into memory and judges them by their pixels. Two tests compare the brightness on
 * both sides of the centre. The third counts how many different pictures an animated figure shows
 * over time.
 */
#include "SceneTest.h"

#include "engine/base/Format.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"

namespace
{
using ImageTest = SceneTest;

// Draws a white image on black, and returns its brightness a little left and a little right of its centre.
std::pair<int, int> BrightnessOf(const std::string& image)
{
    Screen::SetSize({144, 72});
    Node& root = Template::Parse("image", R"(<node><camera name="camera" background="#000000"/>
        <node canvas="Default" Canvas.camera="camera">)" +
                                              image + "</node></node>")
                     ->Instantiate();
    // A frame has to pass before drawing, so that an animation in the image has set its values.
    Scene::Current().Frame(0.01);
    PicturePainter painter;
    Drawing::DrawScene(painter);
    root.Destroy();
    // Reads one colour channel from the middle row, 10 pixels to either side of column 72.
    const auto at = [&painter](int x) { return static_cast<int>(painter.Pixels()[36 * 144 + x] & 0xff); };
    return {at(62), at(82)};
}

TEST_F(ImageTest, AnAlphaTrackFadesTheNodesOwnImage)
{
    // Both keys hold 0.5, so the moment doesn't matter: white at half alpha over black is about
    // 128.
    const auto [left, right] = BrightnessOf(
        R"(<image size="600,300"><animation name="fade" default="true"><track alpha="0: 0.5; 1: 0.5"/></animation></image>)");
    EXPECT_NEAR(left, 128, 2);
}

TEST_F(ImageTest, ASlicedSpriteCanBeFilled)
{
    // Half filled, the bar ends at the centre, so the right pixel shows the black background.
    const auto [left, right] = BrightnessOf(R"(<image sprite="bar_fill_yellow" size="600,300" fill="0.5"/>)");
    EXPECT_GT(left, 0);
    EXPECT_EQ(right, 0);
}

TEST_F(ImageTest, AFigureBlinksAndStaysStillWhileItIsSeenThrough)
{
    // The number of different pictures that the eyes may show. A see-through or grey figure must
    // keep to one.
    const struct
    {
        const char* attributes;
        std::size_t looks;
    } cases[] = {{"", 3}, {R"(color="#ffffff80")", 1}, {R"(grey="true")", 1}};
    for (const auto& [attributes, looks] : cases)
    {
        Node& root = Template::Parse("image", Format(R"(<node><camera name="camera" background="#000000"/>
            <node canvas="Default" Canvas.camera="camera">
              <image sprite="Assets/Duviriz/UI_Pub/Characters/message_cook.png" {0}/></node></node>)",
                                                     attributes))
                         ->Instantiate();
        PicturePainter painter;
        // A set keeps equal pictures once, so its size is the count of different looks.
        std::set<std::vector<std::uint32_t>> seen;
        // 240 frames of a sixtieth make four seconds, which must be long enough for a whole blink.
        for (int frame = 0; frame < 240; frame++)
        {
            Run(1.0 / 60);
            Drawing::DrawScene(painter);
            // Compares just the box around the eyes, from 610 to 810 across and 300 to 420 down,
            // so movement elsewhere doesn't count.
            const PixelBox eyes(Rect::FromCenter({710, 360}, {200, 120}));
            std::vector<std::uint32_t> pixels;
            for (int y = eyes.top; y < eyes.bottom; y++)
                for (int x = eyes.left; x < eyes.right; x++)
                    pixels.push_back(painter.Pixels()[y * painter.Width() + x]);
            seen.insert(pixels);
        }
        EXPECT_EQ(seen.size(), looks) << "open, half open and shut " << attributes;
        root.Destroy();
    }
}
} // namespace
