/*
 * Draws texts in a scene with painters that measure instead of showing, and checks how big, how
 * sharp and in which layers they come out. Show() puts one text on a canvas, a frame hands its
 * batches to the painter, and the test reads the painter's result. InkOf() does all this in one go
 * where only the bounds matter. What Show() makes stays in the scene until it is destroyed, so a
 * test that measures several texts must remove each before the next.
 */
#include "Allocations.h"
#include "SceneTest.h"

#include "engine/base/Format.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/Pixel.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Texture.h"
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"

#include <map>

namespace
{
// Records the bounds of everything that is drawn.
class Ink final : public Painter
{
public:
    void Begin(int, int, Color) override {}
    void Draw(const Batch& batch) override
    {
        for (const Vertex& corner : batch.vertices) area = area.Around({corner.position, corner.position});
    }
    void End() override {}

    // Starts inside out, so that the first corner sets all four edges. If nothing is drawn, it
    // stays inside out.
    Rect area{{1e6f, 1e6f}, {-1e6f, -1e6f}};
};

// Measures how many texels lie on a pixel.
class Sharpness final : public Painter
{
public:
    void Begin(int, int, Color) override {}
    void Draw(const Batch& batch) override
    {
        // The first two corners are taken as the ends of a horizontal edge. Each batch overwrites
        // the result, so the last one of a frame counts. Above 1 the glyphs are drawn smaller than
        // they were made.
        const Vertex &left = batch.vertices[0], &right = batch.vertices[1];
        const float texels = (right.uv.x - left.uv.x) * static_cast<float>(batch.texture->Width());
        texelsPerPixel = texels / (right.position.x - left.position.x);
    }
    void End() override {}

    float texelsPerPixel = 0;
};
} // namespace

class TextTest : public SceneTest
{
protected:
    // One text in the middle of a screen.
    Node& Show(const std::string& attributes)
    {
        const std::string canvas = R"(<node><camera name="eye"/><node canvas="Default" Canvas.camera="eye">)";
        return Template::Parse("screen.prefab", canvas + "<text " + attributes + "/></node></node>")->Instantiate();
    }

    Rect InkOf(const std::string& attributes)
    {
        Node& screen = Show(attributes);
        Ink ink;
        scene.Frame(1.0 / 60, &ink);
        // Removed at once, or the next call would measure this text too.
        screen.DestroyNow();
        return ink.area;
    }
};

TEST_F(TextTest, ALongTextShrinksIntoItsBox)
{
    const std::string longText = "Some languages need twice as many letters for the same thing. ";
    for (const std::string words : {R"(wrap="true")", R"(wrap="false")"})
    {
        const Rect ink = InkOf(R"(style="body" size="300,120" )" + words + " text='" + longText + longText + "'");
        EXPECT_NEAR(ink.Center().x, 720, 3) << words;
        EXPECT_LE(ink.Width(), 304) << words;
        // At least 240 of the 300 must be filled, so shrinking too far fails as well.
        EXPECT_GE(ink.Width(), 240) << words;
        EXPECT_LE(ink.Height(), 124) << words;
    }
}

TEST_F(TextTest, GlyphsAreMadeForTheWindowsSizeOnceThatRests)
{
    Show(R"(style="body" text="Sharp")");
    const auto drawnAt = [this](Vec2 window) {
        Screen::SetSize(window);
        Sharpness painter;
        scene.Frame(1.0 / 60, &painter);
        return painter.texelsPerPixel;
    };
    constexpr float Same = 0.001f;
    const Vec2 usual{1440, 720}, smaller{1366, 683};
    EXPECT_NEAR(drawnAt(usual), 1, Same);
    // 720 / 683 is about 1.054: the glyphs are still those of the larger window, drawn smaller.
    EXPECT_NEAR(drawnAt(smaller), usual.y / smaller.y, Same) << "else a dragged edge would rasterize all in each frame";
    // Half a second without a change is enough to count as rest.
    for (int frame = 0; frame < 30; frame++) drawnAt(smaller);
    EXPECT_NEAR(drawnAt(smaller), 1, Same);

    // The window passes 2000 x 1000 and 1580 x 790 for one frame each and returns to 1366 x 683,
    // for which the glyphs must fit again after the rest.
    for (const float height : {1000, 790}) drawnAt({2 * height, height}); // a drag that ends where it began
    for (int frame = 0; frame < 30; frame++) drawnAt(smaller);
    EXPECT_NEAR(drawnAt(smaller), 1, Same);
}

TEST_F(TextTest, AWordThatIsALittleTooLongForItsLineIsNotBroken)
{
    for (const std::string word : {"Schokoladenkuchen", "ゴールデンチケットがあれば、"})
    {
        const std::string text = "style='body' wrap='true' text='" + word + "'";
        const Rect whole = InkOf(text);
        // At nine tenths of its width the word shrinks and stays on one line, so its ink gets
        // lower. At six tenths it is broken instead, and its lines together are clearly higher
        // than one.
        const auto in = [&](float part) { return InkOf(text + Format(" size='{0},300'", whole.Width() * part)); };
        EXPECT_LT(in(0.9f).Height(), whole.Height()) << word;
        EXPECT_GT(in(0.6f).Height(), 1.5f * whole.Height()) << "it would be too small to read: " << word;
    }
}

TEST_F(TextTest, TallScriptsShrinkToTheHeightThatLatinCapitalsFit)
{
    const std::string look = R"(style="goal" font-size="90" )", box = R"( size="900,66")";
    // The box must leave Latin capitals exactly as they are without one.
    EXPECT_EQ(InkOf(look + "text='DEAL'" + box), InkOf(look + "text='DEAL'"));
    // Thai marks may pass the edges: inside them its letters would be a third smaller than others.
    for (const auto& [text, highest] :
         {std::pair{"text='特惠'", 68}, std::pair{"text='혜택'", 68}, std::pair{"text='ที่สุด'", 80}})
    {
        // Without the box the ink is higher than 80, so the next check can't pass by itself.
        EXPECT_GT(InkOf(look + text).Height(), 80) << text;
        EXPECT_LE(InkOf(look + text + box).Height(), highest) << text;
    }
}

TEST_F(TextTest, AnArchedTextKeepsItsTopAndLowersItsEnds)
{
    const std::string look = R"(style="goal" text="A TITLE ON AN ARCH")";
    const Rect straight = InkOf(look), arched = InkOf(look + R"( arc="1000")");
    // A circle of radius r drops by about x * x / (2 * r) at the distance x from its top. With a
    // half width of 300 that is 90000 / 2000 = 45.
    const float half = straight.Width() / 2, sag = half * half / (2 * 1000);
    EXPECT_NEAR(arched.min.y, straight.min.y, 1.5);
    EXPECT_NEAR(arched.max.y, straight.max.y + sag, 1.5);
}

TEST_F(TextTest, ATitleIsStackedFromRimToFaceInEveryScript)
{
    // Only exact colours are found, so pixels blended at the edge of two layers are passed over.
    const std::map<std::uint32_t, std::string> layers{
        {Pixel(255, 0, 255), "rim"},    {Pixel(0, 0, 255), "outline"},     {Pixel(255, 255, 255), "lit"},
        {Pixel(255, 0, 0), "face-top"}, {Pixel(0, 255, 0), "face-bottom"}, {Pixel(0, 255, 255), "thickness"}};
    // Each has a vertical stroke in its middle.
    for (const std::string text : {"I", "丨", "เ"})
    {
        Node& screen = Show(R"(style="title-gold" font-size="200" gradient="#f00; #f00; #0f0; #0f0" rim-color="#f0f"
                               outline-color="#00f" thickness-color="#0ff" text=")" +
                            text + "\"");
        PicturePainter picture;
        scene.Frame(1.0 / 60, &picture);
        screen.DestroyNow();

        Story fromTheTop;
        for (int y = 0; y < picture.Height(); y++)
        {
            // Walks down the middle column and notes a layer only when it differs from the last
            // one noted, so a layer many pixels high appears once.
            const auto layer = layers.find(picture.Pixels()[y * picture.Width() + picture.Width() / 2]);
            if (layer != layers.end() && (fromTheTop.empty() || fromTheTop.back() != layer->second))
                fromTheTop.push_back(layer->second);
        }
        EXPECT_EQ(fromTheTop,
                  (Story{"rim", "outline", "lit", "face-top", "face-bottom", "thickness", "outline", "rim"}))
            << text;
    }
}

#if __has_feature(address_sanitizer)
TEST_F(TextTest, AStillTitleIsDrawnWithoutAllocating)
{
    Show(R"(style="title-gold" arc="900" size="300,80" text="A title that is too long for its box")");
    Ink ink;
    // Not counted, as a new text may allocate in its first frame.
    scene.Frame(1.0 / 60, &ink);
    // Drawing a frame has a cost of its own, whatever it shows.
    const int withTitle = CountAllocations([&] { scene.Frame(1.0 / 60, &ink); });
    // With no text left, the same frame gives the bare cost to compare with.
    scene.FindAll<Text>(Node::Which::All).front()->SetText("");
    EXPECT_EQ(withTitle, CountAllocations([&] { scene.Frame(1.0 / 60, &ink); }));
}
#endif
