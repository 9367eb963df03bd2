/*
 * Checks which kitchen a season plays in and which level comes next. The fixture describes a
 * season with three normal levels and offers five level rows, so rows 4 and 5 are left for endless
 * play. Progress is the number of stars: the tests add one for each level won and then reset the
 * chosen level before they ask for another.
 */
#include "config/Enum_CD0_GConfig_k.h"
#include "events/season/levels/ZQ_SeasonFightManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "level/engine/tables/ZQ_FightConfig.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
class SeasonLevelsTest : public ScheduleFixture
{
protected:
    SeasonLevelsTest()
    {
        // The score of this only gift, 3, is also the number of normal levels.
        Load("SeasonActivityRewardConfig", R"({"id":1,"index":1,"score":3,"activityName":"Season_VelkoFair"})");
        Load("DecorationConfig", "");
        TheSeason().SetCurrentSeasonActivityName("Season_VelkoFair");
        for (int lv = 1; lv <= 5; lv++)
            tables.m_CF2_1_Level.data.push_back({.id = lv, .lv = lv, .s = 1, .m1 = 2, .m2 = 9});
    }

    // For the rest of the test.
    static void Open(int kitchen)
    {
        auto table = std::make_shared<TableAsset<CD0_GConfig>>();
        // Replaces the whole cached table, so the given kitchen is the only one listed as open.
        table->data = {{1, CD0_GConfig_Helper::Key::OpenSeasonKitchen_World1_Kitchen2, "902", std::to_string(kitchen)}};
        CD0_GConfig_Helper::Instance().CacheGConfig(table);
    }

    ZQ_FightConfig tables;
};

TEST_F(SeasonLevelsTest, AClosedKitchenIsReplacedByTheNextOneUpToTheTenth)
{
    struct
    {
        int opens;
        const char* season;
        // The kitchen expected. Season_Shwarma moves to 6 when only that is open, while
        // Season_HotSprings doesn't move up to 15 but falls back to 1.
        int kitchen;
    } const cases[] = {{7, "Season_Shwarma", 7},      {7, "Season_Songkran", 1}, {15, "Season_HotSprings", 1},
                       {14, "Season_HotSprings", 14}, {6, "Season_Shwarma", 6},  {1, "Season_Unknown", 1}};
    for (const auto& [opens, season, kitchen] : cases)
    {
        Open(opens);
        TheSeason().SetCurrentSeasonActivityName(season);
        EXPECT_EQ(TheSeasonLevels().FightKitchen(), kitchen) << season;
    }
}

TEST_F(SeasonLevelsTest, NormalLevelsComeInTheirOrderAndThenEndlessOnesAreDrawn)
{
    for (int level = 1; level <= 3; level++)
    {
        const auto next = TheSeasonLevels().ChooseNext(tables);
        ASSERT_TRUE(next);
        EXPECT_EQ(next->number, level);
        EXPECT_EQ(next->row.lv, level);
        EXPECT_GE(next->row.m1_Real, 2) << "its values are rolled";
        TheSeason().IncreaseCurrentUserStar(1);
        TheSeasonLevels().ResetLevelConfig();
    }
    std::set<int> drawn;
    // Two rows can be drawn. If both are equally likely, forty looks miss one of them about once
    // in 550 billion runs.
    for (int look = 0; look < 40; look++)
    {
        const auto next = TheSeasonLevels().ChooseNext(tables);
        EXPECT_EQ(next->number, 1) << "they count anew";
        drawn.insert(next->row.lv);
    }
    EXPECT_EQ(drawn, (std::set{4, 5}));
}

TEST_F(SeasonLevelsTest, ALevelWithoutARowIsReplacedByAnEndlessOneIfThereIsAny)
{
    std::erase_if(tables.m_CF2_1_Level.data, [](const CF2_1& row) { return row.lv == 1 || row.lv == 4; });
    // Level 1 has no row now, and of the rows after the three normal levels only 5 is left.
    EXPECT_EQ(TheSeasonLevels().ChooseNext(tables)->row.lv, 5);
    // Takes away row 5, the last one. Rows 2 and 3 remain, but they are normal levels and don't
    // stand in for the missing one.
    tables.m_CF2_1_Level.data.pop_back();
    EXPECT_FALSE(TheSeasonLevels().ChooseNext(tables));
}
} // namespace
