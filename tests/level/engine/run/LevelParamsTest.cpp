/*
 * Checks which events collect in a level, whether their reward is doubled, and what survives a
 * retry or a new level. The constructor sets up two collections, of which only candy can be
 * doubled. CheckAct evaluates them against the parameters, so a change to the flag, the items or
 * an event shows only after the next call.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/items/ItemsTest.h"

namespace
{
class LevelParamsTest : public ItemsTest
{
protected:
    using Act = ZQ_FightActType;

    LevelParamsTest()
    {
        // Replace has to come before Add, so that these two are the only collections. The
        // competition can be switched off during a test, because its condition reads the member on
        // each check.
        Replace(LevelHooks::collections, LevelHooks::Collection{Act::CandyFactory, ZQEnum_ActCollectType::Candy,
                                                                [] { return true; }, /*canDouble*/ true});
        LevelHooks::collections.Add("CookingCompetition", {Act::CookingCompetition, ZQEnum_ActCollectType::Plate,
                                                           [this] { return isCompetitionOn; }});
    }
    static std::vector<std::pair<Act, bool>> Collected(const ZQ_FightLevelParams& params)
    {
        std::vector<std::pair<Act, bool>> entries;
        for (const ZQ_FightActData& entry : params.m_ActDataList) entries.emplace_back(entry.ActType, entry.WinDouble);
        return entries;
    }
    bool isCompetitionOn = true;
};

TEST_F(LevelParamsTest, EventsCollectInFlagLevelsAndOnlyCandyIsDoubled)
{
    using Entries = std::vector<std::pair<Act, bool>>;
    ZQ_FightLevelParams params;
    params.CheckAct();
    EXPECT_EQ(Collected(params), Entries{});

    params.isFlagLevel = true;
    GUserData::Instance().AddItemUnlimited(Item::DoubleScoreSeconds, 3);
    params.CheckAct();
    EXPECT_TRUE(params.FlagScoreMore);
    EXPECT_EQ(Collected(params), (Entries{{Act::CookingCompetition, false}, {Act::CandyFactory, true}}));

    // About half a second of the three is left, which no longer counts as double score. The list
    // is built anew by each CheckAct, so the ended competition disappears from it.
    Run(2.5);
    isCompetitionOn = false;
    params.CheckAct();
    EXPECT_FALSE(params.FlagScoreMore);
    EXPECT_EQ(Collected(params), (Entries{{Act::CandyFactory, false}}));
}

TEST_F(LevelParamsTest, ARetryKeepsTheFlagAndTheNextLevelStartsClean)
{
    int runs = 0;
    // The hook sets the flag in the first run only, and |= would keep a value that was already
    // true. False after the retry therefore proves that the level itself has cleared it.
    Replace(LevelHooks::prepareRun, [&](ZQ_FightLevelParams& params) { params.NeedAddPlacementScore |= ++runs == 1; });
    Build({.isFlagLevel = true});
    EXPECT_TRUE(level.LevelParams().NeedAddPlacementScore);

    const Task<bool> retry = level.OnRetry();
    while (!retry.IsOver()) Run(0);
    // Two entries show that the retry is still a flag level and that the events were not added a
    // second time.
    EXPECT_EQ(level.LevelParams().m_ActDataList.size(), 2u);
    EXPECT_FALSE(level.LevelParams().NeedAddPlacementScore);

    Build({.type = LevelType::Pink});
    EXPECT_EQ(level.LevelParams().type, LevelType::Pink);
    EXPECT_TRUE(level.LevelParams().m_ActDataList.empty());
}
} // namespace
