#pragma once

#include "engine/time/DateTime.h"
#include "framework/core/SingleTon.h"

#include <string>
#include <vector>

struct NativeNotificationData
{
    std::string identifier, title, gropName, body;
    std::int64_t interval = 0; // seconds from now
    bool repeats = false;
};

// Turns the rows of NotificationConfig into local notifications, by the device's clock. Each run replaces the whole
// schedule, so the recall series only reaches a player who stays away.
class ZQLocalNotificationManager final : public SingleTon<ZQLocalNotificationManager>
{
public:
    enum class Mode { Normal, Debug }; // Debug: the daily reminders come within minutes

    // Asks for permission first. Without it, the pending notifications stay as they are.
    void ScheduleNotifications(Mode mode = Mode::Normal);
    void OnNotificationTriggered();

    // None when the native layer answers with something that is not a time.
    static std::optional<std::vector<NativeNotificationData>> ParseAvailableNotificationData(Mode mode);

private:
    void OnAuthorizationComplete(bool isGranted);

    Mode m_mode = Mode::Normal;
};
