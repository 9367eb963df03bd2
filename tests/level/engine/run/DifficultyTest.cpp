/*
 * Feeds sequences of wins, losses and days away to the dynamic difficulty and checks the resulting
 * score and how it changes the next run. The constructor writes the two tables before anything
 * loads them. Live replays a history through the shared instance, so a test calls it first and
 * opens the level afterwards.
 */
#include "engine/time/Clock.h"
#include "level/engine/items/ItemsTest.h"
#include "level/engine/run/ZQ_DynamicDifficulty.h"

namespace
{
class DifficultyTest : public ItemsTest
{
protected:
    DifficultyTest()
    {
        Write("Assets/Duviriz/RidurovOzaze/CD/CF0_8.json",
              R"({"data":[{"id":1,"b1":60,"b2":-200,"b3":-20,"b4":-50,"b5":40,"b6":5,"b7":7,
                  "p1":10,"p2":2,"p3":1,"p4":9,"p5":3,"p6":2,"x1":60,"x2":4,"d2":3}]})");
        Write("Assets/Duviriz/RidurovOzaze/CD/CF0_9.json",
              R"({"data":[{"id":1,"p1":9,"p2":1,"p3":2,"p4":1,"p5":-1}]})");
    }

    // A letter for each run: L is lost, W is won, T is won on the level with a target. A digit is so many days away.
    void Live(std::string_view history)
    {
        // Init runs again at every step, because a break is only noticed there. It is a task that
        // needs frames, hence the loop of Run(0) until it is over.
        for (const char step : history)
        {
            if (std::isdigit(step)) Clock::SetWallClock(Clock::WallClock() + (step - '0') * 24 * 3600);
            for (const Task<> init = difficulty.Init(); !init.IsOver();) Run(0);
            const auto run = difficulty.GetDDDData(9, 1, step == 'T' ? 2 : 1, 1);
            if (step == 'L') difficulty.AddLoseCount();
            if (step == 'W' || step == 'T') difficulty.AddWinCount(run.value());
        }
    }

    ZQ_DynamicDifficulty& difficulty = ZQ_DynamicDifficulty::Instance();
};

TEST_F(DifficultyTest, TheScoreFollowsStreaksRestoresAndBreaks)
{
    // A streak counts 10, 20, 30 and so on: WLLL gives 10 - 10 - 20 - 30 = -50, and WWWW stops at
    // 60. The first win in a low band restores a fixed amount instead, so LLW is -30 + 5 = -25 and
    // LLLLWW is -100 + 7 + 20 = -73. Four days away clear a positive score; seven lower -10 to -20
    // but leave -60 alone.
    for (const auto& [history, score] : {std::pair{"WLLL", -50},
                                         {"LW", 0},
                                         {"WWWW", 60},
                                         {"LLW", -25},    // the first band's restore
                                         {"LLWW", -5},    // only once
                                         {"LLWLLW", -48}, // the second band still has its own
                                         {"LLLLWW", -73},
                                         {"LLWWLLW", -30}, // due again after leaving the bands
                                         {"LLLT", -1},
                                         {"WT", 30},
                                         {"WW2", 30},
                                         {"WW4", 0},
                                         {"L4", -10},
                                         {"L7", -20},
                                         {"LLL7", -60}})
    {
        // The instance outlives each case and keeps its history in the database, so the old rows
        // have to go before the next one starts.
        GUserData::Instance().GetDataBase().DeleteAll("FDD_");
        Live(history);
        EXPECT_EQ(difficulty.Score(), score) << history;
    }
}

TEST_F(DifficultyTest, BelongsToTheLatestKitchen)
{
    Live("LL");
    // The losses were recorded in kitchen 1. Once kitchen 2 is the latest, a run in the old one
    // gets no adjustment and the score starts from 0.
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{9, 2, 1}; });
    Open();
    EXPECT_FALSE(level.DynamicDifficultyConfig());
    EXPECT_EQ(difficulty.Score(), 0);
}

TEST_F(DifficultyTest, AnEasierRunGetsAllItsHelpAndItsLossCountsOnce)
{
    Live("LL");
    WriteSeated({"1,40,1004"});
    Open();
    EXPECT_EQ(Data().PatienceSeconds(), 50);
    EXPECT_EQ(Data().PatienceGoodSeconds(), 25);
    EXPECT_EQ(Data().PatienceFoodSeconds(), 6);
    EXPECT_EQ(Data().Cook2TimeSeconds(), 7);
    EXPECT_NEAR(Data().GetProgress().SecondsLeft, 69.5, 0.5);
    EXPECT_EQ(ZQ_FightMono::Current()->TargetBar()->CurrentClickTickMaxAdd, 3);
    Do("+1, 30, +2");
    // The dish brings 12 coins instead of its usual 10.
    EXPECT_EQ(Data().CurrentTargetValue(), 12);

    // Losing and then quitting is one loss: with the two from Live the count reaches -3, not -4.
    level.OnTriggerLose();
    level.OnQuitFight(ZQ_FightResultState::Pause);
    EXPECT_EQ(difficulty.WinCount(), -3);
}

TEST_F(DifficultyTest, AHarderRunKeepsItsLimitsAndAtLeastASecondOfPatience)
{
    // Three wins score 10 + 20 + 30 = 60, which is as high as the score gets here.
    Live("WWW");
    Open();
    EXPECT_EQ(Data().PatienceSeconds(), 1);
    EXPECT_EQ(Data().Cook2TimeSeconds(), 3);
}
} // namespace
