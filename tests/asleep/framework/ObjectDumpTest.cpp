/*
 * Prints nested objects as indented text and lists the component classes derived from another. The
 * sample types name their fields to a visitor, which is how the dump learns names and values
 * without knowing the types.
 */
#include "asleep/framework/ObjectDump.h"
#include "asleep/framework/ZQAssemblyExtensions.h"
#include "engine/scene/Scene.h"
#include "events/races/screens/RankingList.h"

#include <gtest/gtest.h>

namespace
{
struct Guest
{
    std::string name;
    bool isFed = false;

    void Fields(auto&& field) const
    {
        field("name", name);
        field("isFed", isFed);
    }
};

struct Chef
{
    std::string name;
    std::vector<Guest> guests;
    const Chef* helper = nullptr;

    // The order of these calls is the order of the printed lines.
    void Fields(auto&& field) const
    {
        field("name", name);
        field("guests", guests);
        field("helper", helper);
    }
};
} // namespace

TEST(ObjectDumpTest, ThreeLevelsOfFields)
{
    const Chef fourth{.name = "Dora"}, third{.name = "Carl", .helper = &fourth},
        second{.name = "Bea", .guests = {{.name = "Gus"}}, .helper = &third}, first{.name = "Al", .helper = &second};
    // Dora is on the fourth level, so only her type is printed. Empty lists leave no line, and
    // filled ones show numbered elements without the field's name.
    EXPECT_EQ(ZQCoreExtensions::ObjectToString(first), R"(<b>Chef</b>

Variables:
  name - Al
  helper - Chef
      name - Bea
      Element 1
          name - Gus
          isFed - False
      helper - Chef
          name - Carl
          helper - Chef
)");
}

TEST(ObjectDumpTest, SubclassesAmongTheComponents)
{
    Scene scene;
    std::vector<std::string_view> names;
    for (const ComponentClass* derived : ZQAssemblyExtensions::GetAllSubClasses<Leaderboard>())
        names.push_back(derived->name);
    // Sorted so that the order of the classes doesn't matter.
    std::ranges::sort(names);
    EXPECT_EQ(names, (std::vector<std::string_view>{"RankingList", "RankingRows"}));
    // A class isn't its own subclass.
    EXPECT_TRUE(ZQAssemblyExtensions::GetAllSubClasses<RankingList>().empty());
}
