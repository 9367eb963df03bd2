/*
 * Scheduling starts with a request for permission, and the rest happens in the callback. There
 * each row is expanded into target times, those that are past or too close to the group's last
 * launch are dropped, and the others become native data with a delay in seconds. The complete list
 * is built before the pending notifications are removed, so a failed run leaves the old schedule
 * alone.
 */
#include "platform/notifications/ZQLocalNotificationManager.h"

#include "config/AddressableAssetManager.h"
#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "engine/time/Clock.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/notifications/NotificationConfig.h"
#include "ui/language/ZQLanguageManager.h"

namespace
{
using NoticeType = Enum_NotificationConfig_NoticeType;
using Mode = ZQLocalNotificationManager::Mode;
using std::chrono::days, std::chrono::hours, std::chrono::minutes, std::chrono::seconds;

// A time at which a row wants to remind the player. The rows that make a series number theirs.
struct Target
{
    DateTime time;
    std::optional<int> index;
};

// Lists times without judging them, except that Daily leaves out today; IsAvailable sorts out the
// rest. A type that isn't listed gives no targets.
std::vector<Target> TargetsOf(const NotificationConfig& row, DateTime now)
{
    constexpr int DaysOfWeek = 7, Recalls = 10;
    const DateTime today = now.Date(), first = today + hours(row.hourOfDay);
    std::vector<Target> targets;
    switch (row.NoticeType)
    {
    case NoticeType::Daily:
        // Day 0 is today and is skipped, which leaves six reminders, numbered 1 to 6.
        for (int i = 0; i < DaysOfWeek; i++)
            if (const DateTime time = first + days(i); time.Date() != today) targets.push_back({time, i});
        break;
    case NoticeType::Activity1:
    case NoticeType::Activity2:
        // Adding 7 keeps the remainder from going negative: from day 5 to weekday 2 it is (2 - 5 +
        // 7) % 7 = 4 days. On the day itself the result is 0, and an hour already past is dropped
        // later.
        targets.push_back({first + days((row.weekday - now.DayOfWeek() + DaysOfWeek) % DaysOfWeek), std::nullopt});
        break;
    case NoticeType::Recall:
        // With hourOfDay 20, startTime 24 and interval 48, the first recall comes tomorrow at
        // 20:00, the next two days later, and so on for ten.
        for (int i = 0; i < Recalls; i++) targets.push_back({first + hours(row.startTime + row.interval * i), i});
        break;
    }
    return targets;
}

// The name goes out with the notification and is also the key by which the last launch is asked
// for, so both uses must get the same text.
std::string GroupName(NoticeType type)
{
    switch (type)
    {
    case NoticeType::Daily: return "日常通知";
    case NoticeType::Activity1: return "活动通知1";
    case NoticeType::Activity2: return "活动通知2";
    case NoticeType::Recall: return "召回通知";
    }
    return NameOf(type);
}

std::optional<seconds> ReadNativeTime(const std::string& text)
{
    std::int64_t count = 0;
    if (ReadWhole(text, count)) return seconds(count);
    Log::Error("The notification service's time is not a number: " + text);
    return std::nullopt;
}

// `lastLaunch` is when a notification of the row's group last opened the game, counted from 1970 in local time.
bool IsAvailable(const NotificationConfig& row, DateTime target, DateTime now, seconds lastLaunch)
{
    // A target exactly one interval after the last launch still counts as cooling down. With an
    // interval of 24 and a launch on Monday at 12:00, Tuesday at 12:00 is dropped and 12:01
    // passes.
    const bool isCoolingDown = std::chrono::floor<seconds>(target - Year1970) - hours(row.interval) <= lastLaunch;
    if (isCoolingDown)
        Log::Info(Format("VelkoMarunNotification--->CD时间未到,跳过通知{0}", row.id));
    else if (target <= now)
        Log::Info(Format("VelkoMarunNotification--->当前时间在目标时间之后,跳过通知{0}", row.id));
    return !isCoolingDown && target > now;
}

NativeNotificationData MakeNotification(const NotificationConfig& row, const Target& target, DateTime now, Mode mode)
{
    Log::Info(Format("VelkoMarunNotification--->添加本地通知数据------->{0}", row.id));
    const bool isHurried = mode == Mode::Debug && row.NoticeType == NoticeType::Daily;
    // Index 1 comes after two minutes and index 6 after seven. Reading the index is valid here
    // because Daily targets always have one.
    const TimeSpan delay = isHurried ? minutes(*target.index + 1) : target.time - now;
    const ZQLanguageManager& texts = ZQLanguageManager::Instance();
    // The index keeps the identifiers of a series apart: row 7 gives "VelkoMaruy_7_3" for index 3,
    // and plain "VelkoMaruy_7" without one.
    return {.identifier = Format("VelkoMaruy_{0}", row.id) + (target.index ? Format("_{0}", *target.index) : ""),
            .title = texts.GetLanString(row.title),
            .gropName = GroupName(row.NoticeType),
            .body = texts.GetLanString(row.body),
            .interval = delay / seconds(1)};
}
} // namespace

void ZQLocalNotificationManager::ScheduleNotifications(Mode mode)
{
    // Kept in a member because the callback is told only whether permission was granted.
    m_mode = mode;
    ZQBaseSDKManager::Instance().RequestNotificationAuthorization(
        {this, &ZQLocalNotificationManager::OnAuthorizationComplete});
}

void ZQLocalNotificationManager::OnNotificationTriggered()
{
    Log::Info("VelkoMarunNotification--->重新创建通知------->");
    ScheduleNotifications();
}

void ZQLocalNotificationManager::OnAuthorizationComplete(bool isGranted)
{
    Log::Info(Format("VelkoMarunNotification----->Authorization complete  [{0}]", isGranted ? "True" : "False"));
    // None and an empty list differ: none keeps the pending notifications, while an empty list
    // still clears them.
    const auto notifications = isGranted ? ParseAvailableNotificationData(m_mode) : std::nullopt;
    if (!notifications) return;
    ZQBaseSDKManager& bridge = ZQBaseSDKManager::Instance();
    bridge.RemoveAllPendingNotifications();
    for (const NativeNotificationData& data : *notifications)
    {
        Log::Info("VelkoMarunNotification--->添加通知：identifier" + data.identifier);
        bridge.AddNotification(data.identifier, data.title, data.body, data.gropName, data.interval, data.repeats);
    }
}

std::optional<std::vector<NativeNotificationData>> ZQLocalNotificationManager::ParseAvailableNotificationData(Mode mode)
{
    Log::Info("VelkoMarunNotification----->being ParseAvailableNotificationData");
    const ZQBaseSDKManager& bridge = ZQBaseSDKManager::Instance();
    // An unreadable answer ends the run here, before any row is looked at.
    if (!ReadNativeTime(bridge.GetNotificationSetupTime())) return std::nullopt;
    // In whole seconds, or a notification would come just before its time, and the run that it causes would add it again.
    const DateTime now(std::chrono::floor<seconds>(Clock::LocalTime().SinceYear1()));

    std::vector<NativeNotificationData> notifications;
    for (const NotificationConfig& row : AddressableAssetManager::Instance().GetRows<NotificationConfig>())
    {
        Log::Info(Format("VelkoMarunNotification----->NotificationConfigs--->{0}", row.id));
        // Rows of one type share a group, so a launch through one of them starts the cool-down for
        // all. A single unreadable time gives up the whole list, not just this row.
        const auto lastLaunch = ReadNativeTime(bridge.GetTimeToLaunchViaNotification(GroupName(row.NoticeType)));
        if (!lastLaunch) return std::nullopt;
        for (const Target& target : TargetsOf(row, now))
            if (IsAvailable(row, target.time, now, *lastLaunch))
                notifications.push_back(MakeNotification(row, target, now, mode));
    }
    Log::Info("VelkoMarunNotification----->end ParseAvailableNotificationData");
    return notifications;
}
