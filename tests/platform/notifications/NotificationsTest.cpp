/*
 * Schedules local notifications at a chosen local time and reads back what the phone has pending.
 * ScheduleAt sets the clock before Schedule loads the table and asks the manager for a schedule;
 * Pending then turns the phone's saved reminders into short texts. Later steps restart the game or
 * let time run, to see how a launch, a firing or a refused permission changes the next schedule.
 */
#include "config/AddressableAssetManager.h"
#include "platform/PhoneTest.h"
#include "platform/notifications/ZQLocalNotificationManager.h"

namespace
{
// With the game's own table: daily at 19:00 (row 1), Mondays at 12:00 (2), Saturdays at 11:00 (3), and a recall every
// third day at 13:00 (4). The 21st of December is a Monday.
class NotificationsTest : public PhoneTest
{
protected:
    using Mode = ZQLocalNotificationManager::Mode;

    // The table is loaded on each call, so this also works right after a restart. The half second
    // gives the request time to reach the phone.
    void Schedule(Mode mode = Mode::Normal)
    {
        AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf("NotificationConfig"));
        ZQLocalNotificationManager::Instance().ScheduleNotifications(mode);
        Run(0.5);
    }
    void ScheduleAt(DateTime now, Mode mode = Mode::Normal)
    {
        Clock::SetLocalTime(now);
        Schedule(mode);
    }

    // The day and time of the phone's pending notifications of a row: "_1 22 19:00".
    static Lines Pending(int row)
    {
        // What follows the row number stays in the text: "_1" and so on in a series, nothing for a
        // weekly reminder.
        const std::string prefix = "VelkoMaruy_" + std::to_string(row);
        const auto schedule = Phone::LoadState<nlohmann::json>("reminders");
        Lines lines;
        for (const nlohmann::json& reminder : schedule.at("pending"))
        {
            const std::string identifier = reminder["identifier"];
            const DateTime due = Year1970 + std::chrono::seconds(reminder["due"].get<std::int64_t>());
            if (identifier.starts_with(prefix))
                lines.push_back(identifier.substr(prefix.size()) + due.ToText(" dd HH:mm"));
        }
        return lines;
    }
};

TEST_F(NotificationsTest, DailyRemindersStartTomorrowAndRecallsComeInASeries)
{
    ScheduleAt({2026, 12, 21, 10});
    EXPECT_EQ(Pending(1),
              (Lines{"_1 22 19:00", "_2 23 19:00", "_3 24 19:00", "_4 25 19:00", "_5 26 19:00", "_6 27 19:00"}));
    ASSERT_EQ(Pending(4).size(), 10u);
    // Ten recalls three days apart span 27 days, from the 24th of December to the 20th of January.
    // Today's 19:00 is still ahead, yet the daily series begins on the 22nd.
    EXPECT_EQ(Pending(4).front(), "_0 24 13:00");
    EXPECT_EQ(Pending(4).back(), "_9 20 13:00");

    // Debug mode brings the first daily reminder to two minutes from now.
    ScheduleAt({2026, 12, 21, 10}, Mode::Debug);
    EXPECT_EQ(Pending(1).front(), "_1 21 10:02");
}

TEST_F(NotificationsTest, AWeeklyReminderThatHasPassedTodayIsNotMovedToNextWeek)
{
    // At 13:00 on Monday the reminder is an hour past, and none is pending until a schedule made
    // on another day finds the 28th.
    const std::pair<DateTime, Lines> cases[] = {
        {{2026, 12, 20, 23}, {" 21 12:00"}},
        {{2026, 12, 21, 11}, {" 21 12:00"}},
        {{2026, 12, 21, 13}, {}},
        {{2026, 12, 22, 9}, {" 28 12:00"}},
    };
    for (const auto& [now, pending] : cases)
    {
        ScheduleAt(now);
        EXPECT_EQ(Pending(2), pending) << now.ToText("dd HH");
    }
}

TEST_F(NotificationsTest, AGroupCoolsDownAfterItHasLaunchedTheGame)
{
    ScheduleAt({2026, 12, 21, 12, 55});
    Restart(3 * 24 * 3600 + 300); // as the first recall comes
    Schedule();
    EXPECT_EQ(Pending(4).front(), "_1 30 13:00"); // the 27th is no more than 72 hours away
    // The daily group didn't launch the game, so its series starts tomorrow as usual.
    EXPECT_EQ(Pending(1).front(), "_1 25 19:00");
}

TEST_F(NotificationsTest, OneThatFiresInTheGameRenewsTheScheduleUnlessPermissionIsGone)
{
    ScheduleAt({2026, 12, 21, 11, 59, 58});
    // Drops the log of the first schedule, so that what is found below comes from the reminder at
    // 12:00:00. Finding the same position from both ends means it is there exactly once.
    TakeLog();
    Run(4);
    const std::string log = TakeLog(), renewal = "重新创建通知";
    EXPECT_NE(log.find(renewal), log.npos);
    EXPECT_EQ(log.find(renewal), log.rfind(renewal));
    EXPECT_EQ(Pending(1).size(), 6u);

    Phone::SetAnswers(Phone::Service::Notifications, Phone::Answers::Fail);
    ScheduleAt({2026, 12, 22, 9});
    // A new schedule would start on the 23rd. The 22nd shows that the earlier one was left in
    // place.
    EXPECT_EQ(Pending(1).front(), "_1 22 19:00");
}
} // namespace
