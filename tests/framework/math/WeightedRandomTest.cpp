/*
 * Draws weighted indexes from a "bag" whose counts are kept in a key-value store under the name
 * plus the index, and weighted objects without any store. Within one bag each index comes up
 * exactly as often as its weight says, so those results can be checked exactly, whereas the
 * objects are checked by their frequency. The fixture also collects the log, because the texts
 * show when a bag is refilled and when weights are unusable.
 */
#include "framework/math/WeightedRandom.h"

#include "engine/base/Log.h"

#include <gtest/gtest.h>

#include <map>

namespace
{
class WeightedRandomTest : public testing::Test
{
protected:
    int Draw(std::vector<int> weights) { return WeightedRandom::GetRandomWeightedIndex(store, weights, "wheel"); }
    std::map<int, int> Draw(int times, const std::vector<int>& weights)
    {
        std::map<int, int> drawn;
        for (; times > 0; times--) drawn[Draw(weights)]++;
        return drawn;
    }
    using Counts = std::map<int, int>;

    ZQKVDataBase store{std::span<const std::uint8_t>{}};
    std::vector<std::string> logged;
    // Declared after the list it writes to, so that it is destroyed first.
    Log::Listener listener{[this](LogLevel, std::string_view text) { logged.emplace_back(text); }};
};
} // namespace

TEST_F(WeightedRandomTest, ABagIsEmptiedBeforeItIsFilledAgain)
{
    // The weights add up to 6, so six draws empty the bag and must match the weights exactly, in
    // any order.
    for (int round = 0; round < 3; round++) EXPECT_EQ(Draw(6, {1, 0, 3, 2}), (Counts{{0, 1}, {2, 3}, {3, 2}}));
    EXPECT_EQ(store.ReadInt("wheel2"), 3);

    logged.clear();
    // The counts stay full after the last draw, and this next one resets them. Its own index is
    // counted after the reset, which leaves it at 1.
    const int next = Draw({1, 0, 3, 2});
    EXPECT_EQ(logged.size(), 5u);
    EXPECT_EQ(logged[2], "WeightedRandom wheel2当前次数:3");
    EXPECT_EQ(logged[4], "WeightedRandom 随机完成，重置数据！");
    EXPECT_EQ(store.ReadInt("wheel" + std::to_string(next)), 1);
}

TEST_F(WeightedRandomTest, WeightsMayChangeWhileTheBagIsHalfEmpty)
{
    // A stored 5 is above the weight 2, so index 0 is used up and one draw of index 1 empties the
    // bag. Negative counts act as 0 and leave the full three draws; subtracting the smallest int
    // from a weight would overflow.
    for (const int count : {5, -7, std::numeric_limits<int>::min()})
    {
        store.WriteInt("wheel0", count);
        const bool isUsedUp = count > 0;
        EXPECT_EQ(Draw(isUsedUp ? 1 : 3, {2, 1}), isUsedUp ? (Counts{{1, 1}}) : (Counts{{0, 2}, {1, 1}})) << count;
        store.Clear();
    }
}

TEST_F(WeightedRandomTest, WithoutWeightsThereIsNothingToDraw)
{
    // The 0 returned here is also a valid index, so just the log tells the two apart. Nothing may
    // be stored either.
    for (const std::vector<int>& weights : {std::vector<int>{}, {0, 0}, {-1}}) EXPECT_EQ(Draw(weights), 0);
    EXPECT_EQ(logged, std::vector<std::string>(3, "weight error!"));
    EXPECT_EQ(store.DataCount(), 0u);
    EXPECT_EQ(WeightedRandom::GetRandomObject<int>({{7, 0}}), std::nullopt);
}

TEST_F(WeightedRandomTest, DrawsEvenWithAClosedStore)
{
    store.Close();
    EXPECT_EQ(Draw(50, {1, 1}).size(), 2u);
}

TEST_F(WeightedRandomTest, ObjectsAreDrawnInProportionToTheirWeights)
{
    Counts drawn;
    for (int i = 0; i < 4000; i++) drawn[*WeightedRandom::GetRandomObject<int>({{5, 1}, {6, 0}, {7, 3}})]++;
    EXPECT_EQ(drawn.size(), 2u);
    // Three quarters of 4000 draws are 3000, with a standard deviation of about 27, so a tolerance
    // of 200 practically rules out a chance failure.
    EXPECT_NEAR(drawn[7], 3000, 200);
}
