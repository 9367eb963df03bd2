/*
 * Boots the game, goes to level 4 and holds a ShowBlock until the clock runs more than twice as
 * fast, then checks that the tips' bubble outlasts half a second.
 */
#include "events/passes/daily_tasks/DailyTaskTips.h"
#include "boot/StartTest.h"
#include "map/progress/MapDataManager.h"
#include "presentation/input/GlobalEventInterrupter.h"

using DailyTaskTipsTest = StartTest;

TEST_F(DailyTaskTipsTest, TheBubbleCanBeReadHoweverFastTheShowsGo)
{
    Boot();
    MapDataManager::Instance().JumpToLevle({.level = 4}, {});
    GUserData::Instance().SetPlayedStartVideo(true);
    FindPlayButton()->SimTouched();
    Run(2.5);
    const ShowBlock shows;
    Run(5);
    ASSERT_GT(Clock::Scale(), 2);
    const Task<> bubble = DailyTaskTips::ShowSample();
    Run(0.5);
    EXPECT_FALSE(bubble.IsOver());
}
