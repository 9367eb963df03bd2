/*
 * Checks the countdowns, duration texts and calendar functions of ZQTimeSystem. Countdown
 * callbacks append to one shared string, so a single comparison shows what was called, how often
 * and in which order, even across several countdowns. Time passes only through the frames a test
 * runs, and calendar tests set the clock or replace a hook.
 */
#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "framework/time/ClockHooks.h"
#include "framework/time/ZQTimeSystem.h"

namespace
{
class ZQTimeSystemTest : public SceneTest
{
protected:
    Action<> Record(const char* what)
    {
        return [this, what] { calls += what; };
    }
    Action<std::int64_t> RecordSteps()
    {
        return [this](std::int64_t left) { calls += std::to_string(left) + " "; };
    }
    // Empties the record, so the next check sees only newer calls.
    std::string TakeCalls() { return std::exchange(calls, {}); }
    // Runs frames of the given lengths and returns all calls since the last look, including
    // reports made on opening a countdown.
    std::string After(std::initializer_list<double> frames)
    {
        for (const double seconds : frames) scene.Frame(seconds);
        return TakeCalls();
    }
    void SetTime(DateTime time) { Clock::SetLocalTime(time); }

    std::string calls;
};
using System = ZQTimeSystem;
} // namespace

TEST_F(ZQTimeSystemTest, CountsDownOnceASecondAndOnceForALongPause)
{
    System::OpenCountdown(3, Record("end"), RecordSteps());
    EXPECT_EQ(TakeCalls(), "3 ");
    // The sums are 0.9, 1.1, 2.1 and 3.1 s, so the first frame reports nothing and the next three
    // one step each. The last 5 s find the countdown ended.
    EXPECT_EQ(After({0.9, 0.2, 1, 1, 5}), "2 1 0 end");

    System::OpenCountdown(10, Record("end"), RecordSteps());
    // The 0.1 s left over from the frames above is kept: 0.1 + 3.5 = 3.6 s, which makes three
    // whole seconds but only one report.
    EXPECT_EQ(After({3.5}), "10 7 ") << "and 0.6 s towards the next";
    EXPECT_EQ(After({0.95}), "6 ");
    // The time left isn't held at 0: 6 - 3600 = -3594, reported once before the end.
    EXPECT_EQ(After({3600}), "-3594 end");
}

TEST_F(ZQTimeSystemTest, AZeroCountdownEndsInTheNextFrame)
{
    System::OpenCountdown(0, Record("end"), RecordSteps());
    // The 0 is reported on opening, but the end waits for a frame and comes only once.
    EXPECT_EQ(After({0.01, 2}), "0 end");
}

TEST_F(ZQTimeSystemTest, CountdownsCanBeClosedPausedAndChanged)
{
    const int id = System::OpenCountdown(9, Record("end"), RecordSteps());
    System::PauseCountdown(id);
    // The 9 is the report on opening. The four paused seconds aren't made up for after resuming,
    // so 8 follows.
    EXPECT_EQ(After({4}), "9 ");
    System::ResumeCountdown(id);
    EXPECT_EQ(After({1}), "8 ");
    // Sets the time left without a report of its own; the next second gives 2.
    System::UpdateCountdown(id, 3);
    EXPECT_EQ(After({1}), "2 ");
    // Closing is not ending: the end callback isn't called.
    System::CloseCountdown(id);
    EXPECT_EQ(After({5}), "");

    Countdown countdown;
    countdown = System::OpenCountdown(9, Record("end"), RecordSteps());
    countdown = System::SetTimeout(5, Record("end"), RecordSteps());
    EXPECT_EQ(After({1}), "9 5 4 ") << "the second replaces the first";
}

TEST_F(ZQTimeSystemTest, CountdownsEndWithTheirOwnerAndOutliveTheScene)
{
    Node& page = Node::New("page");
    System::OpenCountdown(1, Record("page"), RecordSteps(), &page);
    System::OpenCountdown(2, Record("egg"));
    TakeCalls();
    // The page goes with the old scene and takes its countdown along without an end call. The one
    // without an owner runs on and ends after 2 s.
    scene.Change("map", Template("map", std::make_unique<Node>("map")));
    EXPECT_EQ(After({1, 1}), "egg");
}

TEST_F(ZQTimeSystemTest, AFailureStopsNoOtherCountdown)
{
    System::OpenCountdown(4, Record("first"));
    System::OpenCountdown(4, Record("second"), [](std::int64_t left) {
        // Lets the report on opening pass and fails on the later ones, at 1 and at 0: hence two
        // logged errors. The end callback is still called after the failed step.
        if (left < 4) throw std::runtime_error("no such label");
    });
    System::OpenCountdown(4, Record("third"), RecordSteps());
    EXPECT_EQ(After({3, 0.5, 0.5}), "4 1 firstsecond0 third");
    EXPECT_EQ(logged.size(), 2u);
}

TEST_F(ZQTimeSystemTest, ACountdownOpenedByACallbackStartsInTheNextFrame)
{
    System::OpenCountdown(1, [this] { System::OpenCountdown(2, Record("end"), RecordSteps()); });
    // The new countdown reports its 2 at once but gets none of the 5 s of the frame in which it
    // was opened.
    EXPECT_EQ(After({5}), "2 ");
    EXPECT_EQ(After({2}), "0 end");
}

TEST_F(ZQTimeSystemTest, FormatsDurations)
{
    // Hours appear from 3600 s on, and from a full day on only days and hours are left, rounded
    // down: 50000 s is 13.9 hours and gives 13h.
    const std::pair<std::int64_t, std::string_view> cases[] = {
        {0, "00:00"},        {59, "00:59"},    {3599, "59:59"},  {3600, "01:00:00"},
        {86399, "23:59:59"}, {86400, "1d 0h"}, {90061, "1d 1h"}, {10 * 86400 + 50000, "10d 13h"},
    };
    for (const auto& [seconds, text] : cases) EXPECT_EQ(System::TimeSpanFormat(seconds), text);
    Replace(ClockHooks::isChannelCN, [] { return true; });
    EXPECT_EQ(System::TimeSpanFormat(2 * 86400 + 5 * 3600), "2天5时");
}

TEST_F(ZQTimeSystemTest, TimestampsAreLocalWallClockTime)
{
    Clock::SetSecondsAheadOfUtc(8 * 3600);
    SetTime(Year1970 + std::chrono::hours(100 * 24 + 7));
    EXPECT_EQ(System::GetTimeStamp(), 100 * 86400 + 7 * 3600);
    EXPECT_EQ(System::GetTodayTimeStamp(), 100 * 86400);
    // Here the given date is read as UTC and moved to local time, so 8 hours are added to the one
    // second.
    EXPECT_EQ(System::GetTimeStamp(1970, 1, 1, 0, 0, 1), 8 * 3600 + 1);
    // The same 100 days and 7 hours counted from the first day of year 1, which leads to 11 April.
    // OrignalDateTime turns this back into the real date.
    EXPECT_EQ(System::GetCurrentDateTimeSince1970(), DateTime(1, 4, 11, 7));
    EXPECT_EQ(System::OrignalDateTime(System::GetCurrentDateTimeSince1970()), System::GetCurrentDateTime());
    EXPECT_EQ(System::TimeSince1970(DateTime(1960, 1, 1)), DateTime());

    // A time from the hook goes before the device's clock; one before 1970 gives the stamp 0, not
    // a negative one.
    Replace(ClockHooks::currentTime, [] { return DateTime(2030, 5, 1); });
    EXPECT_EQ(System::GetCurrentDateTime(), DateTime(2030, 5, 1));
    Replace(ClockHooks::currentTime, [] { return DateTime(1969, 5, 1); });
    EXPECT_EQ(System::GetTimeStamp(), 0);
}

TEST_F(ZQTimeSystemTest, WeeksBeginOnMonday)
{
    const auto stamp = [](DateTime date) { return std::to_string((date - Year1970) / std::chrono::seconds(1)); };
    // Sunday 4 January still belongs to week 1, which began on 29 December. Without a week number
    // the weekend is the next Saturday from today on: the 10th on that Sunday, but the day itself
    // on Saturday 14 March.
    const struct
    {
        DateTime today;
        int week;
        DateTime monday, saturday, nextSaturday;
    } cases[] = {
        {{2026, 1, 4, 23}, 1, {2025, 12, 29}, {2026, 1, 3}, {2026, 1, 10}}, // a Sunday
        {{2026, 1, 5}, 2, {2026, 1, 5}, {2026, 1, 10}, {2026, 1, 10}},
        {{2026, 3, 14, 12}, 11, {2026, 3, 9}, {2026, 3, 14}, {2026, 3, 14}},
    };
    for (const auto& [today, week, monday, saturday, nextSaturday] : cases)
    {
        SetTime(today);
        EXPECT_EQ(System::GetWeekOfYear(), week);
        EXPECT_EQ(System::GetWeekdaysTimeStamp(week), stamp(monday));
        EXPECT_EQ(System::GetWeekendTimeStamp(week), stamp(saturday));
        EXPECT_EQ(System::GetWeekendTimeStamp(), stamp(nextSaturday));
    }
    // Week 12 begins on Monday 16 March, so its day 7 is Sunday the 22nd. The clock still stands
    // at the last case, a Saturday.
    EXPECT_EQ(System::GetWeekSomeDayTiemStamp(12, 7), stamp({2026, 3, 22}));
    EXPECT_TRUE(System::DayIsWeekend());
    EXPECT_FALSE(System::DayOfWeekRange(1, 5));
}
