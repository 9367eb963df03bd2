/*
 * Checks that cutting a rectangle out of a picture keeps only the part that lies inside it, with
 * top counted from the lowest row.
 */
#include "ui/sprites/ZQTexture2DExtensions.h"

#include <gtest/gtest.h>

TEST(ZQTexture2DExtensionsTest, CutsOutWhatLiesInside)
{
    // Three wide, two high; rows from the top.
    const Texture picture(3, 2, {1, 2, 3, 4, 5, 6});
    const auto cut = [&](int left, int top, int width, int height) {
        const auto part = ZQTexture2DExtensions::GetSplite(picture, left, top, width, height);
        return part ? std::vector<std::uint32_t>(part->Pixels().begin(), part->Pixels().end())
                    : std::vector<std::uint32_t>{};
    };
    using Pixels = std::vector<std::uint32_t>;
    EXPECT_EQ(cut(1, 0, 2, 1), (Pixels{5, 6})) << "the lowest row";
    // Columns -5 to 1 and the rows from 1 up are asked for, which leaves columns 0 and 1 of the
    // upper row.
    EXPECT_EQ(cut(-5, 1, 7, 10), (Pixels{1, 2}));
    EXPECT_EQ(cut(0, 0, 3, 2), (Pixels{1, 2, 3, 4, 5, 6}));
    EXPECT_EQ(cut(3, 0, 5, 5), Pixels{});
}
