#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Component.h"
#include "engine/time/Clock.h"
#include "engine/time/DateTime.h"

#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>

// What the game's clock asks of those who know more. Each of them says so once, when the game starts; until then this holds.
struct ClockSources
{
    std::function<DateTime()> currentTime = Clock::LocalTime; // where servers tell the time: theirs
    std::function<bool()> networkTimeValid = [] { return true; };
    std::function<bool()> isChannelCN = [] { return false; };
};

// The game's clock, and all that is counted down on the screens.
//
// The clock shows the time on the wall, not UTC. A time stamp is how many whole seconds the wall's clock is past 1970. A
// date "since 1970" is how long ago that was, written as a date: one day is the 2nd of January of the year 1.
class ZQTimeSystem final : public Component
{
public:
    static constexpr std::int64_t SecondsPerDay = 86400, SecondsPerHour = 3600, SecondsPerMinute = 60,
                                  MinutesPerHour = 60;

    static ClockSources& Sources();

    // ---- now

    static DateTime GetCurrentDateTime();
    static bool IsNetworkTimeValid() { return Sources().networkTimeValid(); }
    static TimeSpan GetCurrentTimeSpan(); // since 1970
    static std::int64_t GetTimeStamp() { return GetCurrentTimeSpan() / std::chrono::seconds(1); }
    static std::string GetTimeStampString() { return std::to_string(GetTimeStamp()); }
    static std::string GetAfterOnyDayTimeStamp() { return std::to_string(GetTimeStamp() + SecondsPerDay); }
    static std::int64_t GetTimeStampRuntime() { return static_cast<std::int64_t>(Clock::Now()); } // since the start

    // ---- days, which begin at 0:00

    static DateTime GetCurrentDayStartDateTime() { return GetCurrentDateTime().Date(); }
    static std::int64_t GetTodayTimeStamp() { return GetTimeStamp() / SecondsPerDay * SecondsPerDay; }
    static std::int64_t GetCurrentDayStartTimestamp() { return GetTodayTimeStamp(); }
    static std::string GetTodayTimeStampString() { return std::to_string(GetTodayTimeStamp()); }
    static std::int64_t GetTomorrowTimeStamp() { return GetTodayTimeStamp() + SecondsPerDay; }

    // ---- dates since 1970, and back

    static DateTime GetCurrentDateTimeSince1970(); // in whole seconds
    static DateTime GetCurrentDayStartDateTimeSince1970() { return GetCurrentDateTimeSince1970().Date(); }
    static DateTime TimeSince1970(DateTime date);
    static DateTime OrignalDateTime(DateTime since1970);
    // Of a date in UTC.
    static std::int64_t GetTimeStamp(int year, int mot, int day, int hour, int min, int sec);

    // ---- weeks, from Monday (1) to Sunday (7); the first of a year is the one with the 1st of January

    static int GetWeekOfYear();
    static std::string GetWeekSomeDayTiemStamp(int week, int day); // of this year
    static std::string GetWeekdaysTimeStamp(int week) { return GetWeekSomeDayTiemStamp(week, 1); }
    static std::string GetWeekendTimeStamp(int week) { return GetWeekSomeDayTiemStamp(week, 6); }
    static std::string GetWeekendTimeStamp(); // of the Saturday that comes, or is
    static bool DayOfWeekRange(int day1, int day2);
    static bool DayIsWeekend() { return DayOfWeekRange(6, 7); }
    static int DayIndexOfWeek(int week) { return week >= 0 && week <= 6 ? week : 0; } // here Sunday is 0

    // ---- countdowns

    // "2d 5h", "01:05:09" or "59:59"
    static std::string TimeSpanFormat(std::int64_t interval);

    // Calls `step` with the seconds that are left, at once and then every second, and `complete` at the end. After a long
    // pause there is one step for all of it, and it may be below 0. With its owner the countdown ends without a word.
    static int OpenCountdown(std::int64_t interval, Action<> complete, Action<std::int64_t> step = {},
                             const Node* owner = nullptr);
    static void CloseCountdown(int timerID);
    static void UpdateCountdown(int timerID, std::int64_t interval); // another time left
    static void PauseCountdown(int timerID);
    static void ResumeCountdown(int timerID);

    void Created() override { m_lastDirtyTime = Clock::Now(); }
    void Update() override;

private:
    struct Timer
    {
        std::int64_t TimeCount; // seconds left
        Action<> Complete;
        Action<std::int64_t> Step;
        std::optional<Ref<const Node>> Owner;
        bool isPaused = false, isClosed = false;
    };
    static void Advance(Timer& timer, std::int64_t seconds);
    static Timer* Find(int timerID);

    static inline Ref<ZQTimeSystem> s_instance;
    static inline int ID = 0; // the last one given

    std::map<int, Timer> m_timers;
    double m_time = 0; // towards the next whole second, which comes to all countdowns together
    double m_lastDirtyTime = 0;
};

// The countdown of a screen: it is closed when the next one is opened in its place, and with the screen.
//
//     m_countdown = ZQTimeSystem::OpenCountdown(secondsLeft, {this, &Page::UpdateView}, {this, &Page::ShowTimeLeft});
class Countdown
{
public:
    Countdown() = default;
    ~Countdown() { Close(); }
    Countdown(const Countdown&) = delete;
    Countdown& operator=(int timerID)
    {
        Close();
        m_timerID = timerID;
        return *this;
    }
    void Close() { ZQTimeSystem::CloseCountdown(std::exchange(m_timerID, 0)); }

private:
    int m_timerID = 0;
};
