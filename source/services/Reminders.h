#pragma once

#include "engine/time/Task.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace libmediation
{
// The simulated local notifications, kept in phone/reminders.json. Times are local seconds since 1970.
class Reminders
{
public:
    Reminders();

    void requestNotificationAuthorization();
    void addNotification(const std::string& identifier, const std::string& title, const std::string& body,
                         const std::string& groupName, std::int64_t interval, bool repeats);
    void removeAllPendingNotifications();
    void removePendingNotificationWithIdentifier(const std::string& identifier);
    std::string getNotificationSetupTime() const; // when the last one was added
    // When a notification of the group last launched the game.
    std::string getTimeToLaunchViaNotification(const std::string& groupName) const;

    struct Reminder
    {
        std::string identifier, title, body, group;
        std::int64_t due = 0, interval = 0;
        bool repeats = false;
        friend bool operator==(const Reminder&, const Reminder&) = default;
    };
    struct Schedule
    {
        std::vector<Reminder> pending;
        std::map<std::string, std::int64_t> launches; // by group
        std::int64_t setupTime = 0;
    };

private:
    void RecordLaunch();
    Task<> FireWhenDue(Reminder reminder);

    Schedule m_schedule;
};
} // namespace libmediation
