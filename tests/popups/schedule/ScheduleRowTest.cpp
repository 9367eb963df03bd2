/*
 * Checks whether a schedule row is open at a given moment, and what it stores and reports along
 * the way. Most tests build a row, move the clock and compare the name of the first failed test.
 * Asking is not a pure read: it can finish, reset or refresh a row, so the order of the calls
 * within a test matters. Stored state is keyed by the row's id, and RecordingPolicy logs the
 * notifications so that their order can be compared. The last tests cover display limits, the
 * driver's commands and the build's table check.
 */
#include "popups/schedule/ScheduleTest.h"

#include "config/ZQGameConfigManager.h"
#include "engine/tables/TableCheck.h"
#include "framework/driver/DriverLine.h"
#include "player/UserGameCountManager.h"
#include "shop/products/ShopDataManager.h"

namespace
{
class ScheduleRowTest : public ScheduleFixture
{
protected:
    // "open", or the test that fails.
    static std::string State(PopupDataConfig& row, PopupDataConfig::Options options = {})
    {
        // Only the first failure is returned, so a row that breaks several conditions shows just
        // the earliest one. The call may also change the row's stored state and notify its policy.
        const std::optional<ScheduleTest> failed = row.FirstFailedTest(options);
        return failed ? NameOf(*failed) : "open";
    }
    static std::string StateAt(PopupDataConfig& row, const std::string& time)
    {
        At(time);
        return State(row);
    }
};

// Records its notifications, and gives the answers that the test sets.
struct RecordingPolicy final : ZQPopupPolicy
{
    void OnRefresh(Row&) const override { calls.push_back("refresh"); }
    void OnMarkActivityFinished(Row&) const override { calls.push_back("finish"); }
    void OnFinishedStateReset(Row& row) const override
    {
        calls.push_back("reset");
        // The guard makes the reset happen only when the row is still marked finished. The call
        // goes back into the row from within its own notification.
        if (row.IsActivityFinished()) row.ResetActivityFinishStatus();
    }
    bool ShouldResetFinishedStateWithinDates(Row&) const override { return resetsWithinDates; }
    bool ShouldRecheckCountDownAfterRefresh(Row&) const override { return rechecks; }
    // An empty optional leaves the decision to the row's own test, while true or false replaces
    // it. The same holds for the three answers below.
    std::optional<bool> CheckActivityDate(Row&) const override { return date; }
    std::optional<bool> CheckAvailableWeekDay(Row&) const override { return weekDay; }
    std::optional<bool> CheckAvailable(Row&) const override { return afterCountDown; }
    std::optional<bool> CheckActivityFinished(Row&) const override { return finished; }

    // Hands over the log and leaves it empty, so each comparison sees only what happened since the
    // last one.
    Story Take() const { return std::exchange(calls, {}); }
    // Mutable because the policy's hooks are const.
    mutable Story calls;
    bool resetsWithinDates = false, rechecks = false;
    std::optional<bool> date, weekDay, afterCountDown, finished;
};
} // namespace

TEST_F(ScheduleRowTest, EachTestOfAvailability)
{
    // Levels 1 to 5 have two stars and later ones none. So "1-1-5-2" is met and "1-1-5-3" is not,
    // while "1-1-9", which names no stars, is met even with none.
    Replace(PlayerHooks::levelStars, [](int, int, int level) { return level <= 5 ? 2 : 0; });
    ShopDataManager& shop = ShopDataManager::Instance();
    shop.GetProductByProductID("com.velkomarun.starterpack.499")->Purchase(false);
    shop.GetProductByProductID("com.velkomarun.holidaydiamodpack.999")->Purchase(false);
    const struct
    {
        // The dates probe both sides of a bound: an expireDate of 20261231 still holds at midnight
        // on 1 January and fails one second later. A date that cannot be parsed sets no bound.
        const char *columns, *now, *state;
    } cases[] = {
        {R"("ref_product_id":"com.velkomarun.starterpack.499")", "2026-01-05", "Bought"},
        {R"("ref_product_id":"com.velkomarun.starterpack.999")", "2026-01-05", "open"},
        {R"("ref_product_id":"com.velkomarun.holidaydiamodpack.999")", "2026-01-05", "open"},
        {R"("ref_product_id":"no.such.product")", "2026-01-05", "open"},
        {R"("availableLevel":"1-1-5-2")", "2026-01-05", "open"},
        {R"("availableLevel":"1-1-5-3")", "2026-01-05", "Level"},
        {R"("availableLevel":"1-1-9")", "2026-01-05", "open"},
        {R"("availableLevel":"1-1-2-1","expireLevel":"1-1-5-2")", "2026-01-05", "Level"},
        {R"("availableLevel":"1-1-2-1","expireLevel":"1-1-6-1")", "2026-01-05", "open"},
        {R"("AvailableChannel":4001)", "2026-01-05", "Channel"},
        {R"("AvailableChannel":4002)", "2026-01-05", "open"},
        {R"("AvailableChannel":4004)", "2026-01-05", "Channel"},
        {R"("availableDate":"20260106")", "2026-01-05 23:59:59", "Date"},
        {R"("availableDate":"20260106")", "2026-01-06", "open"},
        {R"("expireDate":"20261231")", "2027-01-01", "open"},
        {R"("expireDate":"20261231")", "2027-01-01 00:00:01", "Date"},
        {R"("expireDate":"2020xx01")", "2026-01-05", "open"},
        {R"("WeeksControl":5002)", "2026-01-04 23:59:59", "open"},
        {R"("WeeksControl":5002)", "2026-01-05", "Week"},
        {R"("WeeksControl":5001)", "2026-01-11 23:59:59", "open"},
        {R"("WeeksControl":5003)", "2026-01-05", "Week"},
        {R"("adt":"6,7")", "2026-01-11", "open"},
        {R"("adt":"0")", "2026-01-11", "open"},
        {R"("adt":"6,7")", "2026-01-12", "WeekDay"},
    };
    for (const auto& [columns, now, state] : cases)
    {
        // A new row gets a new id, so nothing stored by one case reaches the next.
        PopupDataConfig row = RowOf(columns);
        EXPECT_EQ(StateAt(row, now), state) << columns << " at " << now;
    }

    // Level 9 has no stars here, so the row is open only because the option skips the level test
    // and the channel now matches.
    PopupDataConfig china = RowOf(R"("AvailableChannel":4003,"availableLevel":"1-1-9-1")");
    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_IOS_CN);
    EXPECT_EQ(State(china, {.ignoreAvailableLevel = true}), "open");
}

TEST_F(ScheduleRowTest, OnlyTheQueueWaitsForStartedLevels)
{
    Load("PopupDataConfig", R"({"id":1,"resourceName":"A","availableLevel":"1-1-1-0","enterFightCount":2})");
    // One start is below the required two, yet only the call with needCheckEnterFightCount
    // notices. The second start below meets the count.
    UserGameCountManager::Instance().UpdateUserEnterFightCount();
    EXPECT_EQ(State(Row("A")), "open");
    EXPECT_EQ(State(Row("A"), {.needCheckEnterFightCount = true}), "LevelsStarted");
    UserGameCountManager::Instance().UpdateUserEnterFightCount();
    EXPECT_EQ(State(Row("A"), {.needCheckEnterFightCount = true}), "open");
}

TEST_F(ScheduleRowTest, ADatedRowRunsOnceAndAgainWithNewDates)
{
    RecordingPolicy policy;
    Register("Event", policy);
    PopupDataConfig january = RowOf(R"("availableDate":"20260101","expireDate":"20260107")");
    // Both end dates count in full: 1 to 7 January is 7 days of 24 hours, or 168. At 22:00 on the
    // 7th, 7200 seconds are left until midnight.
    EXPECT_EQ(january.CountDown(), 168);
    EXPECT_EQ(StateAt(january, "2026-01-07 22:00"), "open");
    EXPECT_EQ(State(january), "open");
    EXPECT_EQ(january.GetLeftCountDownTime(), 7200);
    EXPECT_EQ(policy.Take(), Story{}) << "asking must not reset a running event";

    EXPECT_EQ(StateAt(january, "2026-01-09"), "Date");
    // Asking again after the end must not announce it twice, so the log holds a single "finish".
    EXPECT_EQ(State(january), "Date");
    EXPECT_EQ(policy.Take(), Story{"finish"});

    PopupDataConfig march = RowOf(R"("availableDate":"20260301","expireDate":"20260302")");
    // Sharing the id lets the March row inherit January's finished state. The new dates are what
    // clears it, hence the single "reset".
    march.id = january.id;
    EXPECT_EQ(StateAt(march, "2026-03-02"), "open");
    EXPECT_EQ(march.GetLeftCountDownTime(), 86400);
    EXPECT_EQ(policy.Take(), Story{"reset"});
}

TEST_F(ScheduleRowTest, ARowOfEveryYearBeginsAnewAlsoForWhoeverWasAway)
{
    RecordingPolicy policy;
    Register("Event", policy);
    PopupDataConfig winter = RowOf(R"("availableDate":"20261201","expireDate":"20270228","PopupType":105)");
    EXPECT_EQ(StateAt(winter, "2026-11-30"), "Date");
    // The end date lies in the next year, so the run spans New Year. One hour is left of 28
    // February.
    EXPECT_EQ(StateAt(winter, "2027-02-28 23:00"), "open");
    EXPECT_EQ(winter.GetLeftCountDownTime(), 3600);

    hasNetworkTime = false;
    EXPECT_EQ(StateAt(winter, "2028-12-01"), "Date");
    EXPECT_EQ(policy.Take(), Story{}) << "the device's clock alone ends nothing";
    hasNetworkTime = true;
    // Nobody looked with a sure clock between the two winters, so there is no "finish" to report.
    // The row goes straight to a "refresh" and counts towards the end of this winter.
    EXPECT_EQ(StateAt(winter, "2029-02-28 23:00"), "open");
    EXPECT_EQ(policy.Take(), Story{"refresh"});
    EXPECT_EQ(winter.GetLeftCountDownTime(), 3600);
    EXPECT_EQ(StateAt(winter, "2029-03-01 00:00:01"), "Date");
    // This time the end was seen first, so the next winter follows a "finish" with a "reset".
    EXPECT_EQ(StateAt(winter, "2029-12-01"), "open");
    EXPECT_EQ(policy.Take(), (Story{"finish", "reset"}));
}

TEST_F(ScheduleRowTest, AWrongDeviceClockOnlySuspendsADatedRow)
{
    RecordingPolicy policy;
    Register("Event", policy);
    PopupDataConfig row = RowOf(R"("availableDate":"20260101","expireDate":"20260630")");
    hasNetworkTime = false;
    // The device's clock is years ahead with no network time to confirm it. The row closes but
    // stores no end, so it opens again once the clock is back within the dates.
    EXPECT_EQ(StateAt(row, "2030-01-01"), "Date");
    EXPECT_EQ(StateAt(row, "2026-02-01"), "open");
    EXPECT_EQ(policy.Take(), Story{});
}

TEST_F(ScheduleRowTest, APolicyMayClearTheFinishedStateWithinItsDates)
{
    RecordingPolicy policy;
    policy.resetsWithinDates = true;
    Register("Event", policy);
    PopupDataConfig row = RowOf(R"("availableDate":"20260101","expireDate":"20260630","DisplayRefreshType":1001)");
    row.SetActivityFinished();
    EXPECT_EQ(State(row), "open");
    // On the next day daily rule 1001 is due as well, so both the policy and the rule want to
    // clear the same finished state in one call.
    row.SetActivityFinished();
    EXPECT_EQ(StateAt(row, "2026-01-06"), "open") << "the rule clears it too, without endless recursion";
}

TEST_F(ScheduleRowTest, AWeeklyEventComesBackEverySecondWeek)
{
    RecordingPolicy policy;
    Register("Event", policy);
    PopupDataConfig row =
        RowOf(R"("count_down":72,"autoTime":true,"DisplayRefreshType":1011,"adt":"5,6,7","WeeksControl":5001)");
    EXPECT_EQ(StateAt(row, "2026-01-08"), "WeekDay");
    EXPECT_EQ(StateAt(row, "2026-01-10 12:00"), "open");
    // The run starts at midnight on Friday the 9th and lasts 72 hours, to midnight before Monday
    // the 12th. From noon on Saturday that leaves 36 hours.
    EXPECT_EQ(row.GetLeftCountDownTime(), 36 * 3600);
    row.SetActivityFinished();
    EXPECT_EQ(StateAt(row, "2026-01-11"), "Finished");
    // A Friday again, but in the week that WeeksControl leaves out. The Friday after that opens
    // with 60 of the 72 hours left at noon.
    EXPECT_EQ(StateAt(row, "2026-01-16 12:00"), "Week");
    EXPECT_EQ(StateAt(row, "2026-01-23 12:00"), "open");
    EXPECT_EQ(row.GetLeftCountDownTime(), 60 * 3600);
    EXPECT_EQ(policy.Take(), (Story{"finish", "reset", "refresh"}));
}

TEST_F(ScheduleRowTest, WhatFollowsACountDown)
{
    const struct
    {
        const char *columns, *later, *state;
        // Goes negative once the count-down is over: 24 hours from 5 January 10:00 end on the 6th
        // at 10:00, which is 54 days before 1 March 10:00.
        int hoursLeft;
    } cases[] = {
        {R"("count_down":24)", "2026-01-06 09:00", "open", 1},
        {R"("count_down":24)", "2026-03-01 10:00", "CountDown", -54 * 24},
        {R"("count_down":24,"autoTime":true)", "2026-01-06 00:00", "CountDown", 0},
        {R"("count_down":2,"DisplayRefreshType":1001)", "2026-01-05 12:00", "CountDown", 0},
        {R"("count_down":2,"DisplayRefreshType":1001)", "2026-01-06 17:00", "open", 2},
        {R"("count_down":2,"DisplayRefreshType":1003)", "2026-01-05 13:00", "open", -1},
        {R"("count_down":24,"DisplayRefreshType":1001)", "2026-01-04 10:00", "open", 48},      // after a journey west
        {R"("count_down":24,"DisplayRefreshType":1001)", "2026-01-04 07:00", "CountDown", 51}, // the clock was wrong
        {R"("count_down":999,"adt":"1,2,3,5")", "2026-01-05 10:00", "open", 62},
        {R"("count_down":999,"adt":"6,7,1")", "2026-01-11 10:00", "open", 38},
        {R"("count_down":999,"adt":"6,7,1")", "2026-01-05 10:00", "open", 14},
    };
    for (const auto& [columns, later, state, hoursLeft] : cases)
    {
        PopupDataConfig row = RowOf(columns);
        EXPECT_EQ(StateAt(row, "2026-01-05 10:00"), "open") << columns;
        // Called for its effect: asking for the time left stores the start of the count-down. With
        // autoTime the start is midnight instead of 10:00, so 24 hours end at 00:00 on the 6th.
        // For the 999-hour rows the run of allowed days sets the end: "1,2,3,5" from Monday 10:00
        // stops at Thursday midnight, 62 hours later.
        row.GetLeftCountDownTime();
        EXPECT_EQ(StateAt(row, later), state) << columns;
        EXPECT_EQ(row.GetLeftCountDownTime(), hoursLeft * 3600) << columns;
    }
}

TEST_F(ScheduleRowTest, APurchaseDropsTimesInTheFuture)
{
    Load("PopupDataConfig", R"({"id":7,"resourceName":"A","count_down":24})");
    Row("A").GetLeftCountDownTime();
    Row("A").SetActivityFinished();
    PopupManager::Instance().AdjustUserData();
    // 1767607200 is 2026-01-05 10:00 UTC. Neither time lies in the future yet, so the adjustment
    // keeps both.
    EXPECT_EQ(Content(), "ActivityFinishedKeyPrefix7=true ActivityFinishedTimestampPrefix7=1767607200 "
                         "CountDownRecordPrefix7=1767607200");
    // Moving the clock back puts both stored times in the future. They are dropped only when
    // network time confirms the clock, so the first pass of the loop must still find the row
    // finished.
    EXPECT_EQ(StateAt(Row("A"), "2026-01-01"), "Finished");
    for (const bool isSure : {false, true})
    {
        hasNetworkTime = isSure;
        PopupManager::Instance().AdjustUserData();
        EXPECT_EQ(State(Row("A")), isSure ? "open" : "Finished") << "the phone's clock may be behind";
    }
}

TEST_F(ScheduleRowTest, WhatIsFinishedUnderAWrongClockStaysSoForTheRun)
{
    RecordingPolicy policy;
    Register("Weekly", policy);
    Load("PopupDataConfig",
         R"({"id":1,"resourceName":"Weekly","DisplayRefreshType":1011,"autoTime":true,"count_down":72,"adt":"5,6,7"},
        {"id":2,"resourceName":"Once","DisplayRefreshType":1016,"count_down":168})");
    At("2026-09-11 10:00"); // all of these are Fridays
    for (const char* name : {"Weekly", "Once"})
    {
        EXPECT_EQ(State(Row(name)), "open");
        // Stores a finish in September, which lies months ahead once the clock is put right below.
        Row(name).SetActivityFinished();
    }
    At("2026-01-09 10:00");
    PopupManager::Instance().ForgetWrongClock();
    EXPECT_EQ(State(Row("Weekly")), "Finished");
    // Discards what the setup logged, so that the next comparison covers only the new week.
    policy.Take();
    EXPECT_EQ(StateAt(Row("Weekly"), "2026-01-16 00:00:01"), "open");
    EXPECT_EQ(policy.Take(), (Story{"reset", "refresh"}));
    // A week has passed, but rule 1016 does not clear a finished state, unlike the weekly rule
    // 1011.
    EXPECT_EQ(State(Row("Once")), "Finished");
}

TEST_F(ScheduleRowTest, APolicysAnswerReplacesOnlyItsOwnTest)
{
    RecordingPolicy policy;
    Register("Event", policy);
    // Fails four tests at once: the date is years away, Tuesday is not today, the state is
    // finished, and a one-hour count-down started at second 1000 is long over. Each answer from
    // the policy lifts one failure and uncovers the next, which also fixes the order of the tests.
    PopupDataConfig row = RowOf(R"("availableDate":"20300101","adt":"2","count_down":1)");
    row.UpdateCountDownStartTime(1000);
    row.SetActivityFinished();
    EXPECT_EQ(State(row), "Date");
    policy.date = true;
    EXPECT_EQ(State(row), "Finished");
    policy.finished = false;
    EXPECT_EQ(State(row), "WeekDay");
    policy.weekDay = true;
    EXPECT_EQ(State(row), "CountDown");
    policy.afterCountDown = true;
    EXPECT_EQ(State(row), "open");
}

TEST_F(ScheduleRowTest, ARefreshAfterTheRunsEndCanBeRechecked)
{
    RecordingPolicy policy;
    Register("Event", policy);
    for (const bool rechecks : {false, true})
    {
        policy.rechecks = rechecks;
        // The refresh on Thursday the 8th sets the start to Monday the 5th, so the 24 hours are
        // already over. Only a recheck notices this. Each pass needs a fresh row, or the start
        // stored by the first would carry over.
        PopupDataConfig row = RowOf(R"("count_down":24,"autoTime":true,"DisplayRefreshType":1005)");
        EXPECT_EQ(StateAt(row, "2026-01-08"), rechecks ? "CountDown" : "open");
    }
}

TEST_F(ScheduleRowTest, DisplayLimits)
{
    PopupDataConfig row = RowOf(R"("displayCountPerDay":2,"displayCountPerSession":3,"popupInterval":2)");
    const auto displayAt = [&row](const char* time) {
        At(time);
        row.UpdateDailyDisplayTimestamp();
        row.UpdatePopupIntervalAvailable();
    };
    const auto limitsAt = [&row](const char* time) {
        At(time);
        // "day " and "session " keep their trailing space, so an expected text may end in one.
        return std::string(row.IsDailyDisplayCountAvailable() ? "" : "day ") +
               (row.IsSessionDisplayCountAvailable() ? "" : "session ") +
               (row.IsPopupIntervalAvailable() ? "" : "interval");
    };
    EXPECT_EQ(limitsAt("2026-01-05"), "");
    displayAt("2026-01-05 23:00");
    // The interval counts calendar days, not hours: two days after the 5th is midnight on the 7th,
    // only 25 hours after the display.
    EXPECT_EQ(limitsAt("2026-01-06 23:59"), "interval");
    EXPECT_EQ(limitsAt("2026-01-07"), "");
    displayAt("2026-01-07");
    EXPECT_EQ(limitsAt("2026-01-07 23:59"), "day interval") << "the earlier day's display counts too";
    // Turning the clock back must not free the limits.
    EXPECT_EQ(limitsAt("2026-01-01"), "day interval");
    EXPECT_EQ(limitsAt("2026-01-08"), "interval");
    displayAt("2026-01-08");
    // The third display used up the session's limit, while the daily count and the interval are
    // free again.
    EXPECT_EQ(limitsAt("2026-01-10"), "session ");
}

TEST_F(ScheduleRowTest, TheDriverTellsWhyAndUntilWhen)
{
    Load("PopupDataConfig", R"({"id":1,"resourceName":"A","count_down":72,"autoTime":true,"DisplayRefreshType":1005},
        {"id":2,"resourceName":"B","DisplayRefreshType":1003}, {"id":3,"resourceName":"C","count_down":5})");
    Row("B").SetActivityFinished();
    // A has 62 of its 72 hours left at Monday 10:00, printed as "2d 14h". C shows no time left
    // because nothing has started its count-down, and printing the schedule does not start it.
    DriverLine line({});
    driverCommands.Find("see schedule")->run(line);
    EXPECT_EQ(DriverLine::Json(line.printed).dump(),
              R"([{"id":1,"name":"A","available":true,"left":"2d 14h","refresh":"2026-01-12 00:00"},)"
              R"({"id":2,"name":"B","available":false,"fails":"Finished","refresh":"2026-02-01 00:00"},)"
              R"({"id":3,"name":"C","available":true}])");
    // B is finished, so expecting it to be available must fail the command.
    DriverLine wrong({"B", "available=true"});
    EXPECT_THROW(driverCommands.Find("expect schedule")->run(wrong), DriverLine::Failure);
}

TEST_F(ScheduleRowTest, TheBuildNamesABadRow)
{
    const std::pair<std::string, std::string> cells[] = {{"availableDate", "20260230"},
                                                         {"expireLevel", "1-2-10-4"},
                                                         {"availableLevel", "1-0-3-1"},
                                                         {"adt", "1,8"},
                                                         {"pn", "Act_WinStreakCake/fight/Prefab/dropp"},
                                                         {"ref_product_id", "nothing"}};
    std::string rows;
    // Each row has one bad cell and a line of its own, because the check reports faults by line
    // number.
    for (int id = 1; const auto& [column, text] : cells)
        rows += Format(R"({0}{{"id":{1},"resourceName":"R{1}","PopupType":105,"FloatPosition":3001,"{2}":"{3}"}})",
                       rows.empty() ? "" : ",\n", id++, column, text);
    WriteTable("PopupDataConfig", rows);
    Story faults = CheckTables();
    // Other tables may have faults of their own, which would upset the count below.
    std::erase_if(faults, [](const std::string& fault) { return fault.find("/PopupDataConfig.asset:") == fault.npos; });
    // Must stop the test on a mismatch, since the loop uses the index of a fault to pick its cell.
    ASSERT_EQ(faults.size(), std::size(cells));
    for (std::size_t i = 0; i < faults.size(); i++)
        EXPECT_NE(faults[i].find(Format(":{0}: {1} is", i + 2, cells[i].first)), std::string::npos) << faults[i];
}
