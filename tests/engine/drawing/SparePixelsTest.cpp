/*
 * Follows one block of memory from a destroyed texture into the store, out to the next taker and
 * back, until it is dropped. The store is shared by the whole program, so the test empties it
 * first.
 */
#include "engine/drawing/SparePixels.h"

#include "engine/drawing/Texture.h"

#include <gtest/gtest.h>

TEST(SparePixels, ATextureLeavesItsMemoryToTheNextOfAboutItsSize)
{
    constexpr int Side = 1024;
    constexpr std::size_t Count = Side * Side;
    SparePixels::DropDownTo(0);
    auto texture = std::make_unique<Texture>(Side, Side);
    const std::uint32_t* memory = texture->Pixels().data();
    EXPECT_NE(SparePixels::Take(Count).data(), memory) << "it is still in use";
    texture.reset();
    EXPECT_EQ(SparePixels::Bytes(), Count * 4);

    EXPECT_NE(SparePixels::Take(Count / 2).data(), memory) << "half of it would be wasted";
    EXPECT_NE(SparePixels::Take(Count + 1).data(), memory) << "too small";
    // One row less than the block holds is close enough for it to be used again.
    std::vector<std::uint32_t> pixels = SparePixels::Take(Count - Side);
    EXPECT_EQ(pixels.data(), memory);
    EXPECT_EQ(pixels.size(), Count - Side);
    EXPECT_EQ(SparePixels::Bytes(), 0u);

    SparePixels::Keep(std::move(pixels));
    // One byte less than the block needs, so it has to go as a whole.
    SparePixels::DropDownTo(Count * 4 - 1);
    EXPECT_EQ(SparePixels::Bytes(), 0u);
}
