/*
 * Checks small helpers for random draws, counting maps, and texts. Draws are random, so the tests
 * check what must hold for every outcome, while the other helpers are compared with exact results.
 */
#include "framework/util/ZQCoreExtensions.h"
#include "framework/util/ZQStringExtensions.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

using namespace ZQCoreExtensions;

TEST(ExtensionsTest, DrawsAreDifferentAndEnd)
{
    const std::vector<std::string> dishes{"soup", "cake", "tea"};
    for (const int count : {-1, 0, 2, 3, 9})
    {
        const auto drawn = GetUniqueRandomObjects(dishes, count);
        EXPECT_EQ(std::ssize(drawn), std::clamp(count, 0, 3));
        EXPECT_EQ(std::set(drawn.begin(), drawn.end()).size(), drawn.size());
    }

    EXPECT_EQ(GetByIndexOrRandom(dishes, 1), &dishes[1]);
    // Index 3 is just past the end, so a random dish is returned; the pointer difference gives
    // back its index.
    EXPECT_TRUE(IsInRange(dishes, GetByIndexOrRandom(dishes, 3) - dishes.data()));
    const std::vector<std::string> nothing;
    EXPECT_EQ(GetByIndexOrRandom(nothing, -1), nullptr);
}

TEST(ExtensionsTest, CountersAddUp)
{
    std::map<std::string, int> plates;
    EXPECT_EQ(AddOrAdjust(plates, "dirty", 5), 5);
    EXPECT_EQ(AddOrAdjust(plates, "dirty", 5), 10);
    EXPECT_EQ(AddOrSet(plates, "dirty", 3), 3);
}

TEST(ExtensionsTest, Texts)
{
    EXPECT_EQ(AddSpaces("HelloWorld, aB Cd"), "Hello World, a B Cd");

    // Takes the text from the first [ to the last ], unless a round bracket lies between them.
    // That is why "[a)[b]" starts again at the second [ and gives "b".
    const std::pair<const char*, std::optional<std::string_view>> bracketed[] = {
        {"a[b]c[d]e", "b]c[d"}, {"a(b)[c]", "c"}, {"[a)b]", std::nullopt},
        {"[a)[b]", "b"},        {"[]", ""},       {"]", std::nullopt}};
    for (const auto& [text, inside] : bracketed) EXPECT_EQ(FindStringInsideBrackets(text), inside) << text;

    // Alpha is left out, and channels are cut off rather than rounded: 0.5 * 255 = 127.5 gives 7F.
    EXPECT_EQ(ToHex({1, 0.5f, 0, 0.2f}), "#FF7F00");
    EXPECT_EQ(ToHex({-1, 2, 0.999f, 1}), "#00FFFE");

    using ZQStringExtensions::SplitToIntList;
    EXPECT_EQ(SplitToIntList("1,,x, 2,-3\r\n"), (std::vector{1, 2, -3}));
    // Entries that aren't whole numbers or don't fit an int are skipped, and the rest are kept.
    EXPECT_EQ(SplitToIntList("+4;5;+-6;7.5;99999999999", ';'), (std::vector{4, 5}));
}
