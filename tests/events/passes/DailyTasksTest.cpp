/*
 * Checks the daily tasks from drawing to payment, and the two clocks they live by: the day, which
 * brings new tasks, and the week, which ends the points and gift boxes. The tests fix the day's
 * tasks with SetToday(), report progress by kind of task, claim, and read the result back as text
 * with Today(). Both clocks wait for unpaid prizes: a day isn't redrawn and a week isn't settled
 * while a finished task is unclaimed.
 */
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "events/passes/daily_tasks/DailyTaskDialog.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
using TaskType = Enum_DailyTaskConfig_TaskType;

// Monday morning, with five tasks to draw from, two of them of one kind, a retired one, and two gift boxes.
class DailyTasksTest : public ScheduleFixture
{
protected:
    DailyTasksTest()
    {
        Load("DailyTaskConfig", R"({"id":1,"taget":3,"score":10,"TaskType":101,"diamond_string":"2"},
            {"id":2,"taget":5,"score":10,"TaskType":103}, {"id":3,"taget":9,"score":10,"TaskType":103},
            {"id":4,"taget":2,"score":10,"TaskType":106}, {"id":5,"taget":2,"score":10,"TaskType":118},
            {"id":6,"taget":1,"score":10,"TaskType":101,"isRetired":true},
            {"id":2002,"taget":40,"TaskType":999,"coin_string":"70"},
            {"id":2001,"taget":20,"TaskType":999,"diamond_string":"5"})");
        Load("PopupDataConfig", R"({"id":7,"resourceName":"DailyTask","count_down":168,"DisplayRefreshType":1005})");
    }

    // "1:3 4:0": today's tasks with their progress, "+" for a claimed one.
    std::string Today()
    {
        std::string text;
        for (const DailyTaskRecordItem& task : tasks.RecordData())
            text += (text.empty() ? "" : " ") + std::to_string(task.TaskId) + ":" +
                    std::to_string(task.NumberOfCompletions) + (task.RewardObtained ? "+" : "");
        return text;
    }
    void SetToday(const std::string& ids)
    {
        // The day is drawn first, so that it counts as begun and the list written next isn't
        // replaced by a new draw. Then the old progress of the five tasks is deleted, as it is
        // stored per task and would carry over.
        tasks.ReGenerateDailyTasks();
        tasks.GetDataBase().WriteString("每日任务记录列表", ids);
        for (int id = 1; id <= 5; id++) tasks.GetDataBase().DeleteAll(std::to_string(id) + "_");
    }

    DailyTaskDataManager& tasks = DailyTaskDataManager::Instance();
};

TEST_F(DailyTasksTest, ASlotPaysForTwoTasksADay)
{
    // Tasks 2 and 3 both count customers served. Of 7 customers, task 2 takes its 5 and the other
    // 2 are lost rather than passed on to task 3.
    SetToday("1,2,3,4");
    tasks.IncreaseNumberOfTaskCompletions(TaskType::LevelsCompleted, 2);
    tasks.IncreaseNumberOfTaskCompletions(TaskType::CustomersServed, 7);
    EXPECT_EQ(Today(), "1:2 2:5 3:0 4:0") << "the first of two alike counts, and no further than its end";
    tasks.IncreaseNumberOfTaskCompletions(TaskType::CustomersServed, 1);
    EXPECT_EQ(Today(), "1:2 2:5 3:0 4:0") << "also once it is finished";
    EXPECT_FALSE(tasks.ClaimTask(0));
    tasks.IncreaseNumberOfTaskCompletions(TaskType::LevelsCompleted, 1);
    EXPECT_FALSE(tasks.RefreshTaskAtIndex(0, true)) << "it waits to be claimed";

    EXPECT_EQ(tasks.ClaimTask(0)->Reward().diamond, 2);
    // Task 5 is the one left to draw: 1 to 4 are on the list already and 6 is retired.
    EXPECT_EQ(Today(), "5:0 2:5 3:0 4:0");
    EXPECT_EQ(tasks.GetTaskNotaHinted()->TaskId, 5);
    EXPECT_FALSE(tasks.ClaimTask(0));
    tasks.IncreaseNumberOfTaskCompletions(TaskType::KitchenUpgrades, 2);
    EXPECT_TRUE(tasks.ClaimTask(0));
    // The second claim uses up the slot, so its task stays with a "+" and can't be exchanged, even
    // for diamonds. Two tasks of 10 points make 20; the diamonds are the first 30 and the 2 of
    // task 1.
    EXPECT_EQ(Today(), "5:2+ 2:5 3:0 4:0");
    EXPECT_FALSE(tasks.BuyRefresh(0));
    EXPECT_EQ(OwnedDiamonds(), 32);
    EXPECT_EQ(tasks.GetCurrentUserScore(), 20);
    EXPECT_EQ(tasks.GetCurrentTaskCompleteCount(), 2);

    SetToday("99"); // an update has removed it
    EXPECT_FALSE(tasks.GetTaskNotaHinted());
    EXPECT_FALSE(tasks.ClaimTask(0));
    SetToday("1,99");
    EXPECT_TRUE(tasks.GetTaskRecordAtIndex(1)->ReferenceDailyTaskConfig) << "another one takes its place";
}

TEST_F(DailyTasksTest, ANewDayBringsNewTasksOnceTheOldOnesAreSettled)
{
    // Tells a redraw by a trace: the count of finished tasks is set to 1, and a new draw puts it
    // back to 0. Comparing the tasks wouldn't do, as a draw may bring the same ones again.
    const auto isRedrawnOn = [&](const std::string& time) {
        At(time);
        tasks.GetDataBase().WriteInt("KEY_DAILY_TASK_COMPLET_COUNT", 1);
        tasks.ReGenerateDailyTasks();
        EXPECT_EQ(Today().find("6:"), std::string::npos) << "it is retired";
        return tasks.GetCurrentTaskCompleteCount() == 0;
    };
    EXPECT_EQ(Today(), "") << "asking draws none";
    tasks.ReGenerateDailyTasks();
    EXPECT_EQ(tasks.RecordData().size(), 4);
    EXPECT_FALSE(isRedrawnOn("2026-01-05 23:59"));
    EXPECT_TRUE(isRedrawnOn("2026-01-06 00:00"));
    // A clock that is back by a day keeps the tasks, but one that falls back from March to January
    // has them drawn anew, or the player would wait for weeks.
    EXPECT_FALSE(isRedrawnOn("2026-01-05 23:00")) << "a flight to the west";
    EXPECT_TRUE(isRedrawnOn("2026-03-01")) << "the clock was ahead";
    EXPECT_TRUE(isRedrawnOn("2026-01-06"));

    SetToday("1,2,3,4");
    tasks.IncreaseNumberOfTaskCompletions(TaskType::LevelsCompleted, 3);
    EXPECT_FALSE(isRedrawnOn("2026-01-07")) << "a finished task isn't paid yet";
    EXPECT_TRUE(tasks.ClaimTask(0));
    tasks.IncreaseNumberOfTaskCompletions(TaskType::KitchenUpgrades, 2);
    EXPECT_TRUE(tasks.ClaimTask(0));
    // 20 points reach the first gift box, which then holds up the new day as an unclaimed task
    // does. The boxes are sorted by their points, so front() is the one at 20 and back() the one
    // at 40, though the table has them the other way round.
    tasks.GetDataBase().WriteInt("KEY_DAILY_TASK_USER_CURRENT_SCORE", 20);
    EXPECT_FALSE(isRedrawnOn("2026-01-07")) << "a gift box waits";
    EXPECT_TRUE(tasks.ClaimGiftBox(*tasks.GetRewardConfigs().front()));
    EXPECT_FALSE(tasks.ClaimGiftBox(*tasks.GetRewardConfigs().front()));
    EXPECT_FALSE(tasks.ClaimGiftBox(*tasks.GetRewardConfigs().back())) << "not reached";
    EXPECT_TRUE(isRedrawnOn("2026-01-07"));
    EXPECT_TRUE(tasks.RefreshTaskAtIndex(0, true)) << "the slot pays for two tasks again";
}

TEST_F(DailyTasksTest, AWeekEndsOnMondayWhateverItsFirstVisitWas)
{
    // A Monday, a Wednesday and a late Sunday of the same week, which all end with the night to
    // January 12.
    for (const char* firstVisit : {"2026-01-05 08:00", "2026-01-07 08:00", "2026-01-11 23:00"})
    {
        At(firstVisit);
        tasks.ClearData();
        EXPECT_FALSE(tasks.IsWeekOver());
        At("2026-01-11 23:59");
        EXPECT_FALSE(tasks.IsWeekOver()) << firstVisit;
        At("2026-01-12 00:01");
        EXPECT_TRUE(tasks.IsWeekOver()) << firstVisit;
        EXPECT_TRUE(Row("DailyTask").IsAvailable()) << "until the settlement has seen it";
        // Progress after the week's end must not count for the tasks of the old week.
        tasks.IncreaseNumberOfTaskCompletions(TaskType::CustomersServed, 1);
        EXPECT_EQ(Today().find(":1"), std::string::npos);
    }
    SetToday("1");
    // Task 1 needs 3, so it is finished but unclaimed, and the settlement has to leave the week
    // open.
    tasks.GetDataBase().WriteInt("1_任务的完成次数", 3);
    tasks.SettleWeek();
    EXPECT_TRUE(tasks.IsWeekOver()) << "a finished task isn't paid yet";
    EXPECT_TRUE(tasks.ClaimTask(0));
    tasks.SettleWeek();
    EXPECT_FALSE(tasks.IsWeekOver());

    At("2026-02-20");
    tasks.ClearData();
    // Asked for its effect: the first question after ClearData() begins the week, here one in
    // February.
    tasks.IsWeekOver();
    At("2026-01-14");
    PopupManager::Instance().ForgetWrongClock();
    EXPECT_TRUE(Row("DailyTask").IsAvailable()) << "the clock was ahead";
    // January 14 is a Wednesday, and the Monday after it is five days away.
    EXPECT_EQ(Row("DailyTask").GetLeftCountDownTime(), 5 * 86400);
}

TEST_F(DailyTasksTest, OnlyTheServersTimeEndsAWeekWithPoints)
{
    const auto afterASettlementOn = [&](const std::string& time) {
        At(time);
        tasks.SettleWeek();
        return tasks.GetCurrentUserScore();
    };
    tasks.ClearData();
    EXPECT_FALSE(tasks.IsWeekOver());
    tasks.GetDataBase().WriteInt("KEY_DAILY_TASK_USER_CURRENT_SCORE", 10);
    hasNetworkTime = false;
    // September 1 is a Tuesday. Without the network's time, the points stay and the week runs on
    // to the next Monday, six days later.
    EXPECT_EQ(afterASettlementOn("2026-09-01"), 10);
    EXPECT_EQ(Row("DailyTask").GetLeftCountDownTime(), 6 * 86400) << "until then, it goes on";
    hasNetworkTime = true;
    EXPECT_EQ(afterASettlementOn("2026-01-11"), 10);
    EXPECT_EQ(afterASettlementOn("2026-01-12"), 0);
}

TEST_F(DailyTasksTest, EachGiftBoxEndsItsPartOfTheBar)
{
    const auto boxes = tasks.GetRewardConfigs(); // at 20 and 40 points: parts of 53 and 47 percent
    // Within a part, the bar grows evenly: 10 of 20 points give half of 53, and 30 points give 53
    // and half of 47. Beyond the last box it stays full.
    const std::pair<int, float> cases[] = {{0, 0}, {10, 26.5f}, {20, 53}, {30, 76.5f}, {40, 100}, {99, 100}};
    for (const auto& [score, percent] : cases) EXPECT_FLOAT_EQ(DailyTaskDialog::PercentOf(score, boxes), percent);
    EXPECT_EQ(DailyTaskDialog::PercentOf(5, {}), 0);
}

TEST_F(PlayerTest, NoTwoDailyTasksCountTheSame)
{
    // Uses the plain player fixture, so the table comes from LoadTables and not from the rows made
    // up above.
    LoadTables({"DailyTaskConfig"});
    std::set<TaskType> kinds;
    for (const DailyTaskConfig& row : DailyTaskDataManager::DailyTaskConfigs())
        if (!row.IsGiftBox() && !row.isRetired) EXPECT_TRUE(kinds.insert(row.TaskType).second) << row.id;
    // There must be enough kinds to fill a day, as two tasks of one kind would share their
    // progress unfairly.
    EXPECT_GE(kinds.size(), DailyTaskDataManager::TaskNumPerDay);
}
} // namespace
