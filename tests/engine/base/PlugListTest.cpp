/*
 * Checks lists to which members are added by name: they are called in the order the host gave, not
 * in that of their arrival.
 */
#include "SceneTest.h"

using PlugListTest = SceneTest;

TEST_F(PlugListTest, KeepsTheHostsOrderWhateverTheOrderOfArrival)
{
    std::string called;
    Hook<void()> steps{"Season", "Pass", "Album"};
    for (const char* name : {"Zoo", "Album", "Circus", "Season", "Album"})
        steps.Add(name, [&, name] { called += name; });
    steps();
    // Names the host doesn't list come last, by alphabet. The second Album is refused and logged.
    EXPECT_EQ(called, "SeasonAlbumCircusZoo");
    EXPECT_EQ(logged, Story{"Two members of one list are named Album"});

    const Story missing = PlugNames::Missing();
    ASSERT_EQ(missing.size(), 1u) << "the order of no list in the game mentions a name in vain";
    EXPECT_TRUE(missing[0].starts_with("PlugListTest.cpp:")) << missing[0];
    EXPECT_TRUE(missing[0].ends_with(": no member is named Pass")) << missing[0];
}

TEST_F(PlugListTest, AQueryTakesTheFirstAnswer)
{
    Hook<int(int)> bonus{"First", "Second"};
    EXPECT_EQ(bonus(1), 0);
    bonus.Add("Second", [](int) { return 2; });
    // A 0 counts as no answer, so at level 1 the next member is asked.
    bonus.Add("First", [](int level) { return level > 5 ? 1 : 0; });
    EXPECT_EQ(bonus(1), 2);
    EXPECT_EQ(bonus(6), 1);
}
