/*
 * Tests the novice milestones: first claiming them from a small table with made-up stars, then
 * comparing the real table with the map. Claims go through NoviceAwardManager, and the popup's row
 * stays available until the last milestone is claimed.
 */
#include "events/passes/novice_award/NoviceAwardManager.h"
#include "map/MapTables.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
class NoviceAwardTest : public ScheduleFixture
{
};

TEST_F(NoviceAwardTest, MilestonesAreReachedInAnyOrderAndEndTheEventTogether)
{
    // The rows come back ordered by id, so rows[0] is the one with 3 diamonds. A fourth number in
    // lv is the stars needed: 1-1-5-3 asks for three, while 1-1-2 is content with one.
    Load("NoviceAwardConfig", R"({"id":2,"lv":"1-1-5-3","globalLv":"5-3","coin_string":"9"},
        {"id":1,"lv":"1-1-2","globalLv":"2","diamond_string":"3"}, {"id":3,"lv":"1-2-1","globalLv":"16","props":"109123_2"})");
    Load("PopupDataConfig", R"({"id":7,"resourceName":"NoviceAward","DisplayRefreshType":1016})");
    std::map<std::pair<int, int>, int> stars{{{1, 2}, 1}, {{1, 5}, 2}, {{2, 1}, 1}};
    // Captured by reference, so the third star given later takes effect at once. Levels missing
    // from the map have 0 stars.
    Replace(PlayerHooks::levelStars, [&](int, int kitchen, int level) { return stars[{kitchen, level}]; });

    const NoviceAwardManager& awards = NoviceAwardManager::Instance();
    const auto& rows = awards.GetAwardDatas();
    EXPECT_EQ(awards.GetNotObtainedAwardCount(), 2);
    awards.UpdateLastDisplayAward();
    EXPECT_FALSE(awards.ExsitNotDisplayAward()) << "the second one is still missing";
    EXPECT_FALSE(awards.Claim(rows[1])) << "it needs three stars";
    EXPECT_EQ(awards.Claim(rows[0])->Reward().diamond, 3);
    EXPECT_FALSE(awards.Claim(rows[0]));
    EXPECT_TRUE(awards.Claim(rows[2]));
    EXPECT_TRUE(Row("NoviceAward").IsAvailable());

    stars[{1, 5}] = 3;
    EXPECT_TRUE(awards.ExsitNotDisplayAward());
    EXPECT_TRUE(awards.Claim(rows[1]));
    EXPECT_FALSE(Row("NoviceAward").IsAvailable());
}

TEST_F(NoviceAwardTest, TheTablesLevelsExist)
{
    LoadMapTables();
    MapDataManager& map = MapDataManager::Instance();
    map.GetMapWorldInfo(1);
    EXPECT_FALSE(NoviceAwardManager::Instance().GetAwardDatas().empty());
    for (const NoviceAwardConfig& row : NoviceAwardManager::Instance().GetAwardDatas())
    {
        // A level that isn't found is compared as 0 instead of being dereferenced.
        const LevelPlace place = row.ParseKitchenIdAndLevel();
        const MapLevelConfig* level = map.GetLevelCfg(place.world, place.kitchen, place.level);
        EXPECT_EQ(level ? level->level : 0, row.GetGlobalLevel()) << row.lv;
    }
}
} // namespace
