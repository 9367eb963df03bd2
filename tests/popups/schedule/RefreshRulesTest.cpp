/*
 * Pins down when refresh rules fall due and which start time they then yield. In the first test a
 * table puts the clock one second before a boundary and then on it, and passes the same stored
 * time to both checks of ZQActivityRefreshHelper. The second test starts from time 0 to show which
 * of many missed boundaries is taken.
 */
#include "popups/schedule/ScheduleTest.h"

using RefreshRulesTest = ScheduleFixture;

// 2026-01-05 is a Monday.
TEST_F(RefreshRulesTest, EachRuleTurnsAtItsBoundary)
{
    using namespace ZQActivityRefreshHelper;
    const struct
    {
        int rule;
        // firstDue is the earliest second at which the rule fires and newStart is the time it
        // returns. They may differ: 1002 fires at 00:00:01 but starts at 00:00:00, and 1012 fires
        // at 10:00, 24 hours after last, yet starts at that day's midnight.
        const char *last, *firstDue, *newStart;
        // Some rules restart a count-down but leave a finished state alone, so the two checks need
        // separate expectations.
        bool clearsFinished;
    } cases[] = {
        {1001, "2026-12-31 23:50", "2027-01-01", "2027-01-01", true},
        {1002, "2026-01-10 09:00", "2026-01-17 00:00:01", "2026-01-17", true},
        {1003, "2026-12-01", "2027-01-01", "2027-01-01", true},
        {1004, "2026-01-05 02:00", "2026-01-06 08:00", "2026-01-06 08:00", false},
        {1005, "2026-01-11 23:00", "2026-01-12 00:00:01", "2026-01-12", true},
        {1006, "2026-01-05 10:00", "2026-01-11 00:00:01", "2026-01-11", false},
        {1007, "2025-12-27 10:00", "2026-01-01 00:00:01", "2026-01-01", true},
        {1008, "2026-01-08 10:00", "2026-01-14 00:00:01", "2026-01-14", false},
        {1009, "2026-01-05 10:00", "2026-01-09", "2026-01-09", false},
        {1011, "2026-01-05 10:00", "2026-01-09 00:00:01", "2026-01-09", true},
        {1012, "2026-01-05 10:00", "2026-01-06 10:00", "2026-01-06", true},
        {1012, "2026-01-06", "2026-01-10", "2026-01-10", true},
        {1013, "2026-01-06", "2026-01-11", "2026-01-11", true},
        {1013, "2026-01-11", "2026-01-13", "2026-01-13", true},
        {1014, "2026-01-05", "2026-01-09", "2026-01-09", true},
        {1014, "2026-01-09", "2026-01-12", "2026-01-12", true},
        {1015, "2026-01-05", "2026-01-07", "2026-01-07", true},
        {1015, "2026-01-07", "2026-01-12", "2026-01-12", true},
        {1016, "2028-02-25 10:00", "2028-03-03", "2028-03-03", false},
        {1017, "2026-01-07", "2026-01-10", "2026-01-10", false},
        {1017, "2026-01-10", "2026-01-14", "2026-01-14", false},
        {1018, "2026-07-03", "2026-08-07", "2026-08-07", false}, // August begins on a Saturday
        {1018, "2026-04-03", "2026-05-01", "2026-05-01", false},
    };
    for (const auto& [rule, last, firstDue, newStart, clearsFinished] : cases)
    {
        SCOPED_TRACE(Format("{0} from {1}", rule, last));
        const auto type = static_cast<RefreshType>(rule);
        const std::int64_t since = ZQTimeSystem::TimeStampOf(Time(last));
        Clock::SetLocalTime(Time(firstDue) - std::chrono::seconds(1));
        EXPECT_FALSE(CheckRefreshByCountDownStart(type, since, true).NeedRefresh);
        EXPECT_FALSE(CheckRefreshByFinishedTime(type, since));

        At(firstDue);
        const RefreshResult due = CheckRefreshByCountDownStart(type, since, true);
        EXPECT_TRUE(due.NeedRefresh);
        EXPECT_EQ(due.RefreshTimestamp, ZQTimeSystem::TimeStampOf(Time(newStart)));
        // With false as the last argument the new start is 0, even though the boundary has been
        // reached.
        EXPECT_EQ(CheckRefreshByCountDownStart(type, since, false).RefreshTimestamp, 0);
        EXPECT_EQ(CheckRefreshByFinishedTime(type, since), clearsFinished);
    }
}

TEST_F(RefreshRulesTest, ALateRefreshStartsAtTheMostRecentBoundary)
{
    // A stored time of 0 lies many periods back, which tells the latest boundary from the first
    // one missed: 1018 gives 2 January, the first Friday of the month. A null start means that the
    // rule asks for no refresh, even from time 0.
    At("2026-01-11 15:00"); // a Sunday
    const std::pair<int, const char*> cases[] = {{1002, "2026-01-10"}, {1003, "2026-01-01"}, {1005, "2026-01-05"},
                                                 {1015, "2026-01-07"}, {1018, "2026-01-02"}, {1010, nullptr},
                                                 {0, nullptr},         {1999, nullptr}};
    for (const auto& [rule, start] : cases)
    {
        const auto result = ZQActivityRefreshHelper::CheckRefreshByCountDownStart(
            static_cast<Enum_PopupDataConfig_DisplayRefreshType>(rule), 0, true);
        EXPECT_EQ(result.RefreshTimestamp, start ? ZQTimeSystem::TimeStampOf(Time(start)) : 0) << rule;
        EXPECT_EQ(result.NeedRefresh, start != nullptr) << rule;
    }
}
