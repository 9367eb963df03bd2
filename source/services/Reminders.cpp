/*
 * Keeps the pending reminders in a saved schedule and runs one waiting task for each. Each change
 * to the schedule is written at once, so a restart can take up the rest. Removing a reminder
 * doesn't end its task: the task looks for its entry when it wakes, and stops if that is gone.
 */
#include "services/Reminders.h"

#include "engine/time/Clock.h"
#include "services/Phone.h"

using Phone::Service;

namespace libmediation
{
// The field names are the keys in the file. A key that is missing there leaves the field at its
// default, so a renamed field loses its saved value.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Reminders::Reminder, identifier, title, body, group, due, interval,
                                                repeats)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Reminders::Schedule, pending, launches, setupTime)

namespace
{
constexpr const char* RemindersFile = "reminders";
std::int64_t Now() { return (Clock::LocalTime() - Year1970) / std::chrono::seconds(1); }
} // namespace

// RecordLaunch comes first: it takes out what fell due while the game was off, so that only
// reminders still ahead get a task.
Reminders::Reminders() : m_schedule(Phone::LoadState<Schedule>(RemindersFile))
{
    RecordLaunch();
    for (const Reminder& reminder : m_schedule.pending) FireWhenDue(reminder);
}

// Notifications can't be tapped here, so a start shortly after one counts as launched by it.
void Reminders::RecordLaunch()
{
    constexpr std::int64_t LaunchWindow = 600;
    const std::int64_t now = Now();
    // With now at 10000, a reminder due at 9500 counts as the launch of its group, and one due at
    // 9000 is only dropped, as 1000 seconds exceed the window.
    const std::size_t fired = std::erase_if(m_schedule.pending, [&](const Reminder& reminder) {
        if (reminder.due <= now && now - reminder.due < LaunchWindow) m_schedule.launches[reminder.group] = now;
        return reminder.due <= now;
    });
    if (fired > 0) Phone::SaveState(RemindersFile, m_schedule);
}

void Reminders::requestNotificationAuthorization()
{
    const bool isAllowed = !Phone::Fails(Service::Notifications);
    Phone::Answer(Service::Notifications,
                  {{"HandleNotificationAuthorizeComplete", Phone::Msg(isAllowed ? "true" : "false")}});
}

// An identifier that is already pending isn't replaced: both entries stay, and removal by
// identifier takes both.
void Reminders::addNotification(const std::string& identifier, const std::string& title, const std::string& body,
                                const std::string& groupName, std::int64_t interval, bool repeats)
{
    m_schedule.setupTime = Now();
    m_schedule.pending.push_back({identifier, title, body, groupName, Now() + interval, interval, repeats});
    Phone::SaveState(RemindersFile, m_schedule);
    FireWhenDue(m_schedule.pending.back());
}

void Reminders::removeAllPendingNotifications()
{
    m_schedule.pending.clear();
    Phone::SaveState(RemindersFile, m_schedule);
}

void Reminders::removePendingNotificationWithIdentifier(const std::string& identifier)
{
    std::erase_if(m_schedule.pending, [&](const Reminder& reminder) { return reminder.identifier == identifier; });
    Phone::SaveState(RemindersFile, m_schedule);
}

// Takes the reminder by value, since the entry in the list may move or go during the wait. A
// repeating one is added again, due an interval from now, before the game hears of this one, so
// the game's handler can already remove it.
Task<> Reminders::FireWhenDue(Reminder reminder)
{
    co_await Wait(Wait::Until::RealTime, static_cast<double>(reminder.due - Now()));
    if (std::erase(m_schedule.pending, reminder) == 0) co_return; // it was removed meanwhile
    Phone::SaveState(RemindersFile, m_schedule);
    Log::Info("Notification: " + reminder.title + " - " + reminder.body);
    if (reminder.repeats)
        addNotification(reminder.identifier, reminder.title, reminder.body, reminder.group, reminder.interval, true);
    Phone::SendMessage("HandleNotificationTriggered", "");
}

std::string Reminders::getNotificationSetupTime() const { return std::to_string(m_schedule.setupTime); }

std::string Reminders::getTimeToLaunchViaNotification(const std::string& groupName) const
{
    const auto launch = m_schedule.launches.find(groupName);
    return std::to_string(launch == m_schedule.launches.end() ? 0 : launch->second);
}
} // namespace libmediation
