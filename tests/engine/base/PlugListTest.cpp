#include "SceneTest.h"

using PlugListTest = SceneTest;

TEST_F(PlugListTest, KeepsTheHostsOrderWhateverTheOrderOfArrival)
{
    std::string called;
    Hook<void()> steps{"Season", "Pass", "Album"};
    for (const char* name : {"Zoo", "Album", "Circus", "Season", "Album"})
        steps.Add(name, [&, name] { called += name; });
    steps();
    EXPECT_EQ(called, "SeasonAlbumCircusZoo");
    EXPECT_EQ(logged, Story{"Two members of one list are named Album"});
}

TEST_F(PlugListTest, AQueryTakesTheFirstAnswer)
{
    Hook<int(int)> bonus{"First", "Second"};
    EXPECT_EQ(bonus(1), 0);
    bonus.Add("Second", [](int) { return 2; });
    bonus.Add("First", [](int level) { return level > 5 ? 1 : 0; });
    EXPECT_EQ(bonus(1), 2);
    EXPECT_EQ(bonus(6), 1);
}
