#include "services/Reminders.h"

#include "engine/time/Clock.h"
#include "services/Phone.h"

using Phone::Service;

namespace libmediation
{
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Reminders::Reminder, identifier, title, body, group, due, interval,
                                                repeats)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(Reminders::Plan, pending, launches, setupTime)

namespace
{
constexpr const char* RemindersFile = "reminders";
std::int64_t Now() { return (Clock::LocalTime() - Year1970) / std::chrono::seconds(1); }
} // namespace

Reminders::Reminders() : m_plan(Phone::Recall<Plan>(RemindersFile))
{
    NoteLaunch();
    for (const Reminder& reminder : m_plan.pending) Ring(reminder);
}

// Nobody can tap a reminder on this machine: who starts the game shortly after one has come because of it.
void Reminders::NoteLaunch()
{
    constexpr std::int64_t Shortly = 600;
    const std::int64_t now = Now();
    const std::size_t rung = std::erase_if(m_plan.pending, [&](const Reminder& reminder) {
        if (reminder.due <= now && now - reminder.due < Shortly) m_plan.launches[reminder.group] = now;
        return reminder.due <= now;
    });
    if (rung > 0) Phone::Remember(RemindersFile, m_plan);
}

void Reminders::requestNotificationAuthorization()
{
    const bool isAllowed = !Phone::Fails(Service::Notifications);
    Phone::Answer(Service::Notifications,
                  {{"HandleNotificationAuthorizeComplete", Phone::Msg(isAllowed ? "true" : "false")}});
}

void Reminders::addNotification(const std::string& identifier, const std::string& title, const std::string& body,
                                const std::string& groupName, std::int64_t interval, bool repeats)
{
    m_plan.setupTime = Now();
    m_plan.pending.push_back({identifier, title, body, groupName, Now() + interval, interval, repeats});
    Phone::Remember(RemindersFile, m_plan);
    Ring(m_plan.pending.back());
}

void Reminders::removeAllPendingNotifications()
{
    m_plan.pending.clear();
    Phone::Remember(RemindersFile, m_plan);
}

Task<> Reminders::Ring(Reminder reminder)
{
    co_await Wait(Wait::Until::RealTime, static_cast<double>(reminder.due - Now()));
    if (std::erase(m_plan.pending, reminder) == 0) co_return; // it was taken back
    Phone::Remember(RemindersFile, m_plan);
    Log::Info("The phone reminds its player: " + reminder.title + " - " + reminder.body);
    if (reminder.repeats)
        addNotification(reminder.identifier, reminder.title, reminder.body, reminder.group, reminder.interval, true);
    Phone::SendMessage("HandleNotificationTriggered", "");
}

std::string Reminders::getNotificationSetupTime() const { return std::to_string(m_plan.setupTime); }

std::string Reminders::getTimeToLaunchViaNotification(const std::string& groupName) const
{
    const auto launch = m_plan.launches.find(groupName);
    return std::to_string(launch == m_plan.launches.end() ? 0 : launch->second);
}
} // namespace libmediation
