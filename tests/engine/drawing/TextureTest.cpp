/*
 * Checks textures from loading to the records they keep of their changes. Small pictures with
 * known pixels go through Load, Half, Grey and Put, and the results are compared with values
 * worked out by hand. Colours are held multiplied by their alpha, which the expected numbers below
 * take into account.
 */
#include "engine/drawing/Texture.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/drawing/Pixel.h"

#include <SDL_image.h>
#include <gtest/gtest.h>

#include <filesystem>

namespace
{
std::vector<std::uint32_t> Copy(const Texture& texture) { return {texture.Pixels().begin(), texture.Pixels().end()}; }

TEST(Texture, LoadsWithColorsMultipliedByAlpha)
{
    const std::string file = testing::TempDir() + "two-pixels.png";
    // With an alpha of 128, 200 becomes 200 * 128 / 255, about 100. A fully clear pixel loses its
    // colour altogether.
    std::uint32_t pixels[] = {Pixel(200, 100, 50, 128), Pixel(255, 255, 255, 0)};
    // The surface uses the array itself and does not copy it, so the array must live until the
    // surface is freed. A row is 2 pixels of 4 bytes, which makes 8.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels, 2, 1, 32, 8, SDL_PIXELFORMAT_RGBA32);
    ASSERT_EQ(IMG_SavePNG(surface, file.c_str()), 0);
    SDL_FreeSurface(surface);

    const auto texture = Texture::Load(file);
    ASSERT_TRUE(texture);
    EXPECT_EQ(Copy(*texture), (std::vector{Pixel(100, 50, 25, 128), Pixel(0, 0, 0, 0)}));
}

TEST(Texture, ABadFileIsNoneAndLoggedOnce)
{
    int lines = 0;
    const Log::Listener listener([&](LogLevel, std::string_view) { lines++; });
    EXPECT_FALSE(Texture::Load(testing::TempDir() + "missing.png"));
    // This file exists but is no picture, so it fails at a later step than the missing one.
    EXPECT_FALSE(Texture::Load(Folders::Game("/CMakeLists.txt")));
    EXPECT_EQ(lines, 2);
}

TEST(Texture, HalfIsTheMeanOfWhatEachPixelCovers)
{
    struct Case
    {
        int width, height;
        std::vector<std::uint32_t> pixels, half;
    };
    const std::uint32_t white = Pixel(255, 255, 255), clear = 0;
    // One white pixel among four gives 255 / 4, about 64, in each channel. An odd width is shared
    // out evenly: of 5 pixels each half covers 2.5, so two white ones and half a clear one give
    // 510 / 2.5 = 204. A side of 1 stays 1.
    const Case cases[] = {
        {4,
         2,
         {white, clear, Pixel(10, 20, 30), Pixel(20, 40, 60), clear, clear, Pixel(30, 60, 90), Pixel(40, 80, 120)},
         {Pixel(64, 64, 64, 64), Pixel(25, 50, 75)}},
        {3, 1, {Pixel(30, 0, 0), Pixel(60, 0, 0), Pixel(90, 0, 0)}, {Pixel(60, 0, 0)}},
        {5, 1, {white, white, clear, white, white}, {Pixel(204, 204, 204, 204), Pixel(204, 204, 204, 204)}},
        {1, 1, {white}, {white}},
    };
    for (const Case& c : cases) EXPECT_EQ(Copy(Texture(c.width, c.height, c.pixels).Half()), c.half) << c.width;
}

TEST(Texture, VariantsFollowChanges)
{
    Texture texture(2, 2);
    const Rect whole{{0, 0}, {1, 1}};
    const Texture& grey = *texture.Grey(whole).texture;
    const std::uint32_t version = grey.Version();
    EXPECT_EQ(grey.Pixels()[3], 0u);

    // Index 3 is the pixel at (1, 1) of a texture that is 2 wide.
    texture.Put(1, 1, 1, 1, std::array{Pixel(0, 128, 0, 200)});
    // Asking again gives the same texture, brought up to date, and not a second one.
    EXPECT_EQ(texture.Grey(whole).texture, &grey);
    EXPECT_EQ(grey.Pixels()[3], Pixel(75, 75, 75, 200));
    EXPECT_GT(grey.Version(), version);
}

TEST(Texture, ReportsChangedRows)
{
    Texture texture(1, 100);
    const std::uint32_t start = texture.Version();
    const auto put = [&](int y, int height) { texture.Put(0, y, 1, height, std::vector<std::uint32_t>(height)); };
    const auto since = [&](std::uint32_t version) {
        const Texture::Rows rows = texture.RowsSince(version);
        return std::pair(rows.first, rows.end);
    };

    put(10, 5);
    put(40, 2);
    // Two changes are reported as one span that also takes in the untouched rows between them. The
    // end is the row after the last: 40 + 2 = 42.
    EXPECT_EQ(since(start), std::pair(10, 42));
    // Each Put raises the version by one, so this asks for what came after the first.
    EXPECT_EQ(since(start + 1), std::pair(40, 42));
    for (int i = 0; i < 100; i++) put(50, 1);
    // So many changes later the oldest are no longer known one by one, and the answer is all rows,
    // which may be too many but never too few.
    EXPECT_EQ(since(start), std::pair(0, 100)) << "too long ago to know";
}
} // namespace
