/*
 * Describes one row of the notification table and the ranges that its columns accept.
 */
#pragma once

#include "config/Rules.h"

NAMED_ENUM(Enum_NotificationConfig_NoticeType, Daily = 201, Activity1 = 202, Activity2 = 203, Recall = 204)

// A local notification, scheduled for when the game is closed.
struct NotificationConfig
{
    int id = 0, title = 0, body = 0;
    // Both 0 and 7 are allowed and mean the same day, since the day is worked out modulo 7.
    int weekday = 0, hourOfDay = 0;
    Enum_NotificationConfig_NoticeType NoticeType{};
    // In hours. The interval is also the group's cool-down; startTime counts for Recall rows only.
    int interval = 0, startTime = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("title", title, TextId);
        has.Column("body", body, TextId);
        has.Column("weekday", weekday, Between(0, 7));
        has.Column("hourOfDay", hourOfDay, Between(0, 23));
        has.Column("NoticeType", NoticeType);
        has.Column("interval", interval);
        has.Column("startTime", startTime);
    }
};
