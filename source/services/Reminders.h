#pragma once

#include "engine/time/Task.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace libmediation
{
// Calls players back to the game at times that the game has asked for. Times are seconds since 1970, on the wall's clock.
class Reminders
{
public:
    Reminders();

    void requestNotificationAuthorization();
    void addNotification(const std::string& identifier, const std::string& title, const std::string& body,
                         const std::string& groupName, std::int64_t interval, bool repeats);
    void removeAllPendingNotifications();
    std::string getNotificationSetupTime() const; // when the last one was added
    // When a reminder of the group last brought the player back.
    std::string getTimeToLaunchViaNotification(const std::string& groupName) const;

    struct Reminder
    {
        std::string identifier, title, body, group;
        std::int64_t due = 0, interval = 0;
        bool repeats = false;
        friend bool operator==(const Reminder&, const Reminder&) = default;
    };
    struct Plan
    {
        std::vector<Reminder> pending;
        std::map<std::string, std::int64_t> launches; // by group
        std::int64_t setupTime = 0;
    };

private:
    void NoteLaunch();
    Task<> Ring(Reminder reminder);

    Plan m_plan;
};
} // namespace libmediation
