/*
 * Times two parts of drawing without a scene: PicturePainter filling a picture from quads, and
 * Fonts laying out text. The painter's cases build their textures and vertices once, before the
 * loop, so only the way from Begin to End is timed. The text cases lay out either the same words
 * again and again or a new string on each iteration, which tells a repeated layout from a first
 * one.
 */
#include "engine/drawing/Fonts.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/Texture.h"

#include <benchmark/benchmark.h>

namespace
{
// Opaque, and different from pixel to pixel, so that no area is one flat colour. For x = 1 and y =
// 2 the bytes are 7, 10 and 3, which gives 0xff030a07.
std::uint32_t Shade(int x, int y) { return 0xff000000u | (x * 7 & 255) | (y * 5 & 255) << 8 | ((x ^ y) & 255) << 16; }

std::shared_ptr<Texture> MakeTexture(int width, int height, bool round)
{
    std::vector<std::uint32_t> pixels;
    // Row by row, as the index y * width + x. A round texture is fully transparent beyond half its
    // width from the middle: in one of 72 by 72, the corner is 50.9 away, more than 36, and
    // becomes 0.
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)
            pixels.push_back(round && std::hypot(x - width / 2, y - height / 2) > width / 2 ? 0 : Shade(x, y));
    return std::make_shared<Texture>(width, height, std::move(pixels));
}

// Vertices and indices of quads, as the scene produces them.
struct Boxes
{
    std::vector<Vertex> vertices;
    std::vector<int> indices;

    void Add(Rect place, float angle)
    {
        const int first = static_cast<int>(vertices.size());
        const Vec2 middle = place.Center(), half = place.Size() / 2;
        for (const Vec2 corner : {Vec2{-1, -1}, {1, -1}, {1, 1}, {-1, 1}})
        {
            const Vec2 p = corner * half;
            // Turns the corner about the middle of the box, not about the origin, so a sprite
            // stays in place at any angle. The texture coordinates come from the unturned corner:
            // -1 becomes 0, and 1 stays 1.
            const Vec2 rotated{p.x * std::cos(angle) - p.y * std::sin(angle),
                               p.x * std::sin(angle) + p.y * std::cos(angle)};
            vertices.push_back({middle + rotated, PaintColor(), (corner + Vec2{1, 1}) / 2});
        }
        // Two triangles that share the diagonal from corner 0 to corner 2. The second box starts
        // at vertex 4 and adds 4, 5, 6, 4, 6, 7.
        for (const int i : {0, 1, 2, 0, 2, 3}) indices.push_back(first + i);
    }
};

// A full-screen background and 300 sprites that cover it one and a half times.
void Frame(benchmark::State& state, float scale, float angle)
{
    const Rect screen{{0, 0}, {1440, 720}};
    const auto background = MakeTexture(1440, 720, false), sprite = MakeTexture(72, 72, true);
    Boxes back, sprites;
    back.Add(screen, 0);
    // 15 rows of 20. The fractions keep the middles off whole pixels: sprite 21 has its middle at
    // 120.3, 93.6.
    for (int i = 0; i < 300; i++)
        sprites.Add(Rect::FromCenter({50.3f + i % 20 * 70, 50.6f + i / 20 * 43}, Vec2{72, 72} * scale), angle);

    PicturePainter painter;
    for (auto _ : state)
    {
        painter.Begin(1440, 720, {});
        painter.Draw({background.get(), Blend::Normal, screen, back.vertices, back.indices});
        painter.Draw({sprite.get(), Blend::Normal, screen, sprites.vertices, sprites.indices});
        painter.End();
        benchmark::DoNotOptimize(painter.Pixels().data());
    }
}
BENCHMARK_CAPTURE(Frame, upright, 1.0f, 0.0f)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Frame, scaled, 0.9f, 0.0f)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Frame, rotated, 1.0f, 0.3f)->Unit(benchmark::kMillisecond);

const TextStyle Counter{.size = 28, .color = {1, 1, 1, 1}, .outline = 3, .outlineDrop = 2};
const TextStyle Paragraph{.size = 26};
constexpr const char* Words =
    "Tap the pan to start cooking. When the pancakes are ready, serve them before the guests leave!";

void LayOutAgain(benchmark::State& state)
{
    for (auto _ : state) benchmark::DoNotOptimize(Fonts::Layout(Words, Paragraph, 320, 1));
}
BENCHMARK(LayOutAgain)->Unit(benchmark::kMicrosecond);

void LayOutNew(benchmark::State& state, const TextStyle& style, const char* words, float width)
{
    int number = 0;
    for (auto _ : state)
    {
        // The growing number makes each string new ("1/99999", then "2/99999"), so no earlier
        // layout can be reused for it.
        Fonts::MakeRoom();
        benchmark::DoNotOptimize(Fonts::Layout(std::to_string(++number) + words, style, width, 1));
    }
}
BENCHMARK_CAPTURE(LayOutNew, counter, Counter, "/99999", 0)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(LayOutNew, paragraph, Paragraph, Words, 320)->Unit(benchmark::kMicrosecond);
} // namespace
