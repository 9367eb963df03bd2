/*
 * Paints shapes into a picture in memory and compares single pixels with values worked out
 * beforehand, or whole pictures with ones that were painted in another way. Shape builds the
 * vertices and indices, and Picture keeps what was added and repaints it all as a new frame each
 * time, so even simple tests go through the painter's handling of changes between frames. Random
 * numbers have fixed seeds, so each run sees the same shapes and textures. The last tests compare
 * a painter that lives through many frames with a fresh one, and a saved picture with its file.
 */
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/Pixel.h"
#include "engine/drawing/Texture.h"

#include <gtest/gtest.h>

#include <random>

namespace
{
// A clip far larger than the pictures here, so that it cuts nothing off.
constexpr Rect Everywhere{{-1e6f, -1e6f}, {1e6f, 1e6f}};
const Color Black{0, 0, 0, 1};

struct Shape
{
    std::vector<Vertex> vertices;
    std::vector<int> indices;

    // The corners go around the shape, starting where uv.min belongs. Both triangles share the
    // diagonal from corner 0 to corner 2, and tests that change single vertices or indices rely on
    // this order.
    static Shape Quad(const std::array<Vec2, 4>& corners, Color color = {}, const Rect& uv = {{0, 0}, {1, 1}})
    {
        const PaintColor paint(color);
        return {{{corners[0], paint, uv.min},
                 {corners[1], paint, {uv.max.x, uv.min.y}},
                 {corners[2], paint, uv.max},
                 {corners[3], paint, {uv.min.x, uv.max.y}}},
                {0, 1, 2, 0, 2, 3}};
    }
    static Shape Box(const Rect& r, Color color = {}, const Rect& uv = {{0, 0}, {1, 1}})
    {
        return Quad({r.min, Vec2{r.max.x, r.min.y}, r.max, Vec2{r.min.x, r.max.y}}, color, uv);
    }
};

// Each shape that is added makes a new frame.
struct Picture
{
    PicturePainter painter;

    Picture(int width, int height, Color background = Black) : m_size{width, height}, m_background(background)
    {
        // Shows the bare background, so that the painter has pixels and a previous frame before
        // the first shape comes.
        ShowFrame();
    }

    // The shape is copied, but the texture is kept as a pointer and read again in each later
    // frame, so it must outlive the picture.
    void Paint(const Shape& shape, const Texture* texture = nullptr, Blend blend = Blend::Normal,
               Rect clip = Everywhere)
    {
        m_drawn.push_back({shape, texture, blend, clip});
        ShowFrame();
    }
    // Pixels lie row by row without a gap. The place is not checked, so it must be inside the
    // picture.
    std::uint32_t At(int x, int y) const { return painter.Pixels()[y * painter.Width() + x]; }

private:
    struct Drawn
    {
        Shape shape;
        const Texture* texture;
        Blend blend;
        Rect clip;
    };
    void ShowFrame()
    {
        // A frame begins with the background again, so all shapes so far are drawn anew in the
        // order they were added.
        painter.Begin(m_size.first, m_size.second, m_background);
        for (const Drawn& one : m_drawn)
            painter.Draw({one.texture, one.blend, one.clip, one.shape.vertices, one.shape.indices});
        painter.End();
    }

    std::pair<int, int> m_size;
    Color m_background;
    std::vector<Drawn> m_drawn;
};

Texture Noise(int width, int height)
{
    std::mt19937 random(1);
    std::vector<std::uint32_t> pixels(width * height);
    // Full alpha makes each texel hide what is below it, so a pixel of the picture can be compared
    // with it directly.
    for (std::uint32_t& pixel : pixels) pixel = random() | 0xff000000;
    return Texture(width, height, std::move(pixels));
}

TEST(PicturePainter, ShowsATextureInItsOwnSizeAsItIs)
{
    const Texture texture = Noise(37, 11);
    Picture picture(50, 20);
    picture.Paint(Shape::Box({{6, 3}, {43, 14}}), &texture);
    for (int y = 0; y < 20; y++)
        for (int x = 0; x < 50; x++)
        {
            // One texel falls on one pixel: (6, 3) shows the first, and (42, 13) the last, 10 * 37
            // + 36 = 406.
            const bool inside = x >= 6 && x < 43 && y >= 3 && y < 14;
            ASSERT_EQ(picture.At(x, y), inside ? texture.Pixels()[(y - 3) * 37 + x - 6] : Pixel(0, 0, 0))
                << x << ' ' << y;
        }
}

// Any gap or overlap between triangles that share an edge shows as a pixel that was painted no times or twice.
TEST(PicturePainter, PaintsEachPixelOfAMeshOnce)
{
    constexpr int Side = 12;
    std::mt19937 random(2);
    // Corners are 16 apart and move by 5 at most, so neighbours never pass each other and no
    // triangle turns over.
    std::uniform_real_distribution<float> shift(-5, 5);
    Shape mesh;
    for (int y = 0; y <= Side; y++)
        for (int x = 0; x <= Side; x++)
        {
            // The outer corners stay in place, so that the mesh still covers the whole picture.
            const bool atEdge = x == 0 || y == 0 || x == Side || y == Side;
            const Vec2 moved = atEdge ? Vec2{} : Vec2{shift(random), shift(random)};
            // The added half puts the corners that do not move on the centres of pixels, where it
            // is hardest to decide which triangle owns a pixel.
            mesh.vertices.push_back({Vec2{x * 16 + 0.5f, y * 16 + 0.5f} + moved, PaintColor({1, 1, 1, 0.5f}), {}});
        }
    for (int y = 0; y < Side; y++)
        for (int x = 0; x < Side; x++)
        {
            // Corners a and b lie in one row, c and d in the next. The two triangles share the
            // edge from b to c.
            const int a = y * (Side + 1) + x, b = a + 1, c = a + Side + 1, d = c + 1;
            mesh.indices.insert(mesh.indices.end(), {a, b, c, d, c, b});
        }

    Picture picture(Side * 16, Side * 16);
    picture.Paint(mesh);
    // Half-clear white over black gives 128 once. A second coat would give about 191, and a gap
    // would stay black.
    for (const std::uint32_t pixel : picture.painter.Pixels()) ASSERT_EQ(pixel, Pixel(128, 128, 128));
}

// Boxes are painted in a quicker way than other triangles: both must show the same.
TEST(PicturePainter, PaintsBoxesLikeTheirTriangles)
{
    const Texture texture = Noise(16, 16);
    const Rect places[] = {
        {{3.3f, 2.7f}, {19.3f, 18.7f}}, {{1, 1}, {30.5f, 12.2f}}, {{-9, 4}, {23, 36}}, {{4, 4}, {9, 8}}};
    for (const Rect& place : places)
    {
        // The texture runs backwards from 0.9 to 0.1, and the colour is partly clear, so a pixel
        // painted twice along the diagonal would show.
        const Shape box = Shape::Box(place, {0.9f, 0.5f, 1, 0.7f}, {{0.9f, 0}, {0.1f, 1}});
        Picture whole(32, 32), halves(32, 32);
        whole.Paint(box, &texture);
        halves.Paint({box.vertices, {0, 1, 2}}, &texture);
        // The other half goes in as a batch of its own, so neither batch is a whole box.
        halves.Paint({box.vertices, {3, 2, 0}}, &texture);
        for (int i = 0; i < 32 * 32; i++)
            for (int shift = 0; shift < 32; shift += 8)
                ASSERT_NEAR(whole.painter.Pixels()[i] >> shift & 255, halves.painter.Pixels()[i] >> shift & 255, 2)
                    << place.min.x << " at " << i;
    }
}

TEST(PicturePainter, MixesColors)
{
    struct Case
    {
        Color below, paint;
        Blend blend;
        std::uint32_t seen;
    };
    const Case cases[] = {
        {Black, {1, 0.5f, 0, 1}, Blend::Normal, Pixel(255, 128, 0)},
        {{0, 0, 1, 1}, {1, 0, 0, 0.5f}, Blend::Normal, Pixel(128, 0, 127)},
        {{1, 1, 1, 1}, {1, 1, 1, 0.3f}, Blend::Normal, Pixel(255, 255, 255)},
        {{0.2f, 0.4f, 0.6f, 1}, {0, 1, 0, 0}, Blend::Normal, Pixel(51, 102, 153)},
        {{0.8f, 0.4f, 0, 1}, {0.4f, 0.4f, 0.4f, 1}, Blend::Add, Pixel(255, 204, 102)},
        {{0, 0, 0, 0}, {1, 1, 1, 0.2f}, Blend::Normal, Pixel(51, 51, 51, 51)}, // where nothing was, it stays clear
    };
    const Texture white(1, 1, {Pixel(255, 255, 255)});
    // A plain colour and a white texture must look the same, though only one of them reads texels.
    for (const Case& c : cases)
        for (const Texture* texture : {static_cast<const Texture*>(nullptr), &white})
        {
            Picture picture(5, 1, c.below);
            picture.Paint(Shape::Box({{0, 0}, {5, 1}}, c.paint), texture, c.blend);
            for (int x = 0; x < 5; x++)
                EXPECT_EQ(picture.At(x, 0), c.seen) << c.paint.ToText() << " over " << c.below.ToText();
        }
}

TEST(PicturePainter, ShadesBetweenCorners)
{
    Shape box = Shape::Box({{0, 0}, {256, 4}});
    // Corners 0 and 3 are the left ones, so the box goes from black to white and each column is
    // about as bright as its number.
    box.vertices[0].color = box.vertices[3].color = PaintColor(Black);
    Picture picture(256, 4);
    picture.Paint(box);
    for (int x = 0; x < 256; x++) ASSERT_NEAR(picture.At(x, x % 4) & 255, x, 1);
}

TEST(PicturePainter, StretchesTheOutermostTexelsToTheEdge)
{
    const Texture texture(2, 2, {Pixel(255, 0, 0), Pixel(0, 255, 0), Pixel(0, 0, 255), Pixel(255, 255, 255)});
    Picture picture(40, 40);
    // The centres of the texels fall on 10 and 30. Outside of them one texel stands alone, between
    // them two are mixed, about evenly at 20.
    picture.Paint(Shape::Box({{0, 0}, {40, 40}}), &texture);
    EXPECT_EQ(picture.At(9, 0), Pixel(255, 0, 0));
    EXPECT_EQ(picture.At(39, 9), Pixel(0, 255, 0));
    EXPECT_EQ(picture.At(0, 39), Pixel(0, 0, 255));
    EXPECT_EQ(picture.At(30, 30), Pixel(255, 255, 255));
    EXPECT_NEAR(picture.At(20, 0) & 255, 128, 8);
}

TEST(PicturePainter, StaysInsideItsClipAndThePicture)
{
    const Texture texture = Noise(3, 3);
    // Places that are not numbers, or are too large for an int, must neither hang the painter nor
    // lead it out of its memory.
    const float far = 1e30f, none = std::nanf("");
    const Shape shapes[] = {
        Shape::Box({{-far, -far}, {far, far}}),
        Shape::Quad({Vec2{-50, 3}, {20, -70}, {90, 3}, {20, 80}}),
        Shape::Quad({Vec2{none, 3}, {20, none}, {far, 3}, {20, 80}}),
        Shape::Box({{5, 5}, {5, 5}}),
        Shape::Box({{2, 2}, {2.002f, 30}}, {}, {{-4, 9}, {none, far}}),
    };
    for (const Shape& shape : shapes)
    {
        Picture picture(16, 16);
        picture.Paint(shape, &texture, Blend::Add, {{3.6f, 4}, {9.4f, 20}});
        for (int y = 0; y < 16; y++)
            for (int x = 0; x < 16; x++)
            {
                // A pixel belongs to the clip if its centre does: from 3.6 to 9.4 these are the
                // columns 4 to 8, as 3.5 and 9.5 lie outside.
                const bool inside = x >= 4 && x < 9 && y >= 4;
                ASSERT_TRUE(inside || picture.At(x, y) == Pixel(0, 0, 0)) << x << ' ' << y;
            }
    }
}

// Shapes move, come, go and change places. What is painted anew must match its surroundings to the last bit.
TEST(PicturePainter, PaintsTheChangesOfAFrameLikeAWholeOne)
{
    constexpr int Width = 200, Height = 150, Frames = 60;
    std::mt19937 random(3);
    const auto upTo = [&random](float most) { return std::uniform_real_distribution<float>(0, most)(random); };
    const Texture texture = Noise(64, 64);
    const auto anyShape = [&] {
        const Vec2 at{upTo(Width), upTo(Height)};
        // Half of the shapes are upright boxes. For the others the second side is the first one
        // turned by a right angle, which makes a tilted square.
        const Vec2 side{upTo(Width), upTo(Height)}, across = upTo(1) < 0.5f ? Vec2{0, side.y} : Vec2{-side.y, side.x};
        const Vec2 along{side.x, across.x == 0 ? 0 : side.y};
        return Shape::Quad({at, at + along, at + along + across, at + across},
                           {upTo(1), upTo(1), upTo(1), std::min(1.0f, upTo(2))}); // half of them hide what is below
    };
    std::vector<Shape> shapes(30);
    std::ranges::generate(shapes, anyShape);

    PicturePainter painter;
    std::size_t painted = 0;
    for (int frame = 0; frame < Frames; frame++)
    {
        shapes[random() % shapes.size()] = anyShape();
        // A shape is added two frames before one is removed, so there are always 30 or 31 and the
        // places 3 and 20 exist.
        if (frame % 5 == 1) shapes.insert(shapes.begin() + random() % shapes.size(), anyShape());
        if (frame % 5 == 3) shapes.erase(shapes.begin() + random() % shapes.size());
        if (frame % 7 == 5) std::swap(shapes[3], shapes[20]);

        // A new painter has no frame before this one to build on, so it paints everything.
        PicturePainter whole;
        for (PicturePainter* one : {&painter, &whole})
        {
            one->Begin(Width, Height, Black);
            for (std::size_t i = 0; i < shapes.size(); i++)
                one->Draw({i % 3 ? &texture : nullptr, i % 4 ? Blend::Normal : Blend::Add, Everywhere,
                           shapes[i].vertices, shapes[i].indices});
            one->End();
        }
        ASSERT_TRUE(std::ranges::equal(painter.Pixels(), whole.Pixels())) << "frame " << frame;
        // Adds up the area that was painted anew; painting all in each frame would come to 200 *
        // 150 * 60 = 1800000.
        for (const PixelBox& part : painter.Changed()) painted += (part.right - part.left) * (part.bottom - part.top);
    }
    EXPECT_LT(painted, Width * Height * Frames) << "it has painted everything each time";
}

TEST(PicturePainter, SavesWhatItShows)
{
    const std::string file = testing::TempDir() + "picture.png";
    const Texture texture = Noise(20, 10);
    Picture picture(20, 10);
    // Half-clear over an opaque background leaves full alpha in the picture, so multiplying by
    // alpha when loading changes nothing.
    picture.Paint(Shape::Box({{0, 0}, {20, 10}}, {1, 1, 1, 0.5f}), &texture);
    ASSERT_TRUE(picture.painter.SavePng(file));
    const auto loaded = Texture::Load(file);
    ASSERT_TRUE(loaded);
    EXPECT_TRUE(std::ranges::equal(loaded->Pixels(), picture.painter.Pixels()));
    // A folder that does not exist is reported as a failure and not created.
    EXPECT_FALSE(picture.painter.SavePng(testing::TempDir() + "no-such-folder/picture.png"));
}
} // namespace
