/*
 * Checks small helpers for lists, maps, texts, enums, vectors and colours, mostly by tables of
 * inputs and expected results. The tables lean towards the edges: negative counts, null and empty
 * lists, numbers too large for an int, and names that match only in part. Where a helper reports
 * through the log, a listener catches it.
 */
#include "asleep/framework/ZQCoreExtensions.h"
#include "asleep/framework/ZQEnumExtensions.h"
#include "framework/util/ZQStringExtensions.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

using namespace ZQCoreExtensions;

namespace
{
// IceCream is 4 and a gap follows, so a value is not its position in the list. The description is
// empty for all but Jam, which makes GetDescription fall back on the name.
NAMED_ENUM(Topping, Cream = 3, IceCream, Jam = 9)
std::string_view DescriptionOf(Topping topping) { return topping == Topping::Jam ? "strawberry jam" : ""; }
} // namespace

TEST(ExtensionsTest, UniqueDrawsAreDistinctAndCappedAtTheListSize)
{
    const std::vector<std::string> dishes{"soup", "cake", "tea"};
    for (const int count : {-1, 0, 2, 3, 9})
    {
        const auto drawn = GetUniqueRandomObjects(dishes, count);
        EXPECT_EQ(std::ssize(drawn), std::clamp(count, 0, 3));
        // The dishes differ from each other, so a set smaller than the draw would mean that one
        // was drawn twice.
        EXPECT_EQ(std::set(drawn.begin(), drawn.end()).size(), drawn.size());
    }

    EXPECT_EQ(GetByIndexOrRandom(dishes, 1), &dishes[1]);
    // Index 3 is past the end, so any dish may come back. The result points into the list, and
    // subtracting its start gives the index.
    EXPECT_TRUE(IsInRange(dishes, GetByIndexOrRandom(dishes, 3) - dishes.data()));
    const std::vector<std::string> nothing;
    EXPECT_EQ(GetByIndexOrRandom(nothing, -1), nullptr);
}

TEST(ExtensionsTest, CountersAddUp)
{
    std::map<std::string, int> plates;
    EXPECT_EQ(AddOrAdjust(plates, "dirty", 5), 5);
    EXPECT_EQ(AddOrAdjust(plates, "dirty", 5), 10);
    // AddOrSet replaces the 10, where AddOrAdjust would have made it 13.
    EXPECT_EQ(AddOrSet(plates, "dirty", 3), 3);
}

TEST(ExtensionsTest, Strings)
{
    // A capital gets a space before it unless it comes first or already follows one.
    EXPECT_EQ(AddSpaces("HelloWorld, aB Cd"), "Hello World, a B Cd");

    // The match reaches to the last closing bracket, hence "b]c[d". A round bracket in between
    // spoils the opening one, and the search goes on from the next: "[a)[b]" still gives "b",
    // "[a)b]" nothing. Empty brackets give an empty text, which is not the same as no match.
    const std::pair<const char*, std::optional<std::string_view>> bracketed[] = {
        {"a[b]c[d]e", "b]c[d"}, {"a(b)[c]", "c"}, {"[a)b]", std::nullopt},
        {"[a)[b]", "b"},        {"[]", ""},       {"]", std::nullopt}};
    for (const auto& [text, inside] : bracketed) EXPECT_EQ(FindStringInsideBrackets(text), inside) << text;

    // Channels are cut, not rounded: 0.5 * 255 = 127.5 becomes 7F. Alpha is left out.
    EXPECT_EQ(ToHex({1, 0.5f, 0, 0.2f}), "#FF7F00");
    // Values outside 0 to 1 are clamped, and 0.999 * 255 = 254.7 becomes FE.
    EXPECT_EQ(ToHex({-1, 2, 0.999f, 1}), "#00FFFE");

    using ZQStringExtensions::SplitToIntList;
    // Spaces and line ends around a number are ignored, and entries that aren't whole numbers
    // within an int are dropped.
    EXPECT_EQ(SplitToIntList("1,,x, 2,-3\r\n"), (std::vector{1, 2, -3}));
    EXPECT_EQ(SplitToIntList("+4;5;+-6;7.5;99999999999", ';'), (std::vector{4, 5}));
}

TEST(ExtensionsTest, Lists)
{
    const std::vector<int> empty, alsoEmpty, three{1, 2, 3}, other{1, 2, 4}, *absent = nullptr;
    const struct
    {
        const std::vector<int>*a, *b;
        bool areEqual;
    } pairs[] = {{absent, absent, true}, {absent, &empty, false}, {&empty, &alsoEmpty, true}, {&three, &other, false}};
    // Null equals null but not an empty list.
    for (const auto& [a, b, areEqual] : pairs) EXPECT_EQ(ArraysEqual(a, b), areEqual);
    EXPECT_TRUE(IsNullOrEmpty(absent) && IsNullOrEmpty(&empty) && !IsNullOrEmpty(&three));

    EXPECT_EQ(SubArray(three, 1, 2), (std::vector{2, 3}));
    // Adding 1 and INT_MAX would overflow an int, and even this length has to throw.
    for (const auto& [index, length] : {std::pair(2, 2), {-1, 1}, {1, -1}, {1, INT_MAX}})
        EXPECT_THROW(SubArray(three, index, length), std::out_of_range) << index << ", " << length;

    std::string logged;
    const Log::Listener listener([&](LogLevel, std::string_view text) { logged += text; });
    Display(three, [](int number) { return std::to_string(number * 2); });
    EXPECT_EQ(logged, "246");
}

TEST(ExtensionsTest, EnumsByName)
{
    int errors = 0;
    const Log::Listener listener([&](LogLevel, std::string_view) { errors++; });
    const std::pair<const char*, Topping> names[] = {
        {"IceCream", Topping::IceCream}, {"cREAM", Topping::Cream}, {"", Topping::Jam}, {"Ice", Topping::Jam}};
    for (const auto& [name, topping] : names) EXPECT_EQ(ToEnum(name, Topping::Jam), topping) << name;
    // Only "Ice" is reported, as part of a name doesn't match. Case makes no difference.
    EXPECT_EQ(errors, 1) << "an empty name is no error";

    EXPECT_EQ(ZQEnumExtensions::GetDescription(Topping::Jam), "strawberry jam");
    EXPECT_EQ(ZQEnumExtensions::GetDescription(Topping::IceCream), "IceCream");
}

TEST(ExtensionsTest, VectorsAndColours)
{
    const Vec3 v{2, 3, 4};
    // Each row changes one axis and keeps the others. Two-dimensional input leaves z at 0 unless a
    // value is given for it.
    const std::pair<Vec3, Vec3> vectors[] = {{AddToX(v, 5), {7, 3, 4}},   {AddToY(v, 5), {2, 8, 4}},
                                             {AddToZ(v, 5), {2, 3, 9}},   {MultX(v, 5), {10, 3, 4}},
                                             {MultY(v, 5), {2, 15, 4}},   {MultZ(v, 5), {2, 3, 20}},
                                             {AddFloat(v, 1), {3, 4, 5}}, {AddFloat(v.xy(), 1), {3, 4, 0}},
                                             {SetAll(v, 6), {6, 6, 6}},   {ToVector3(v.xy(), 9), {2, 3, 9}}};
    for (std::size_t i = 0; i < std::size(vectors); i++) EXPECT_EQ(vectors[i].first, vectors[i].second) << i;

    EXPECT_EQ(SetAlpha(Color{1, 0, 0, 1}, 0.5f), (Color{1, 0, 0, 0.5f}));
    // The argument's type decides the scale: a float is taken as it is, the int 51 becomes 51 /
    // 255 = 0.2, and a byte stays a byte.
    EXPECT_FLOAT_EQ(SetAlpha(Color{}, 51).a, 0.2f);
    EXPECT_EQ(SetAlpha(Color{}, std::uint8_t{128}).a, 128);
}
