#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Component.h"
#include "engine/time/Clock.h"
#include "engine/time/DateTime.h"

#include <algorithm>
#include <cstdint>
#include <map>
#include <optional>
#include <string>

// The game clock, and the countdowns shown on screens.
//
// The clock reads local wall-clock time, not UTC: a timestamp is the whole seconds from 1970-01-01 00:00 to that time. A
// "Since1970" value is the same span stored as a DateTime, so one day is January 2 of the year 1.
class ZQTimeSystem final : public Component
{
public:
    static constexpr std::int64_t SecondsPerDay = 86400, SecondsPerHour = 3600, SecondsPerMinute = 60,
                                  MinutesPerHour = 60;

    static ZQTimeSystem& Instance(); // created on first use; survives scene changes

    // ---- now

    static DateTime GetCurrentDateTime();
    static bool IsNetworkTimeValid();
    // For what runs for a time that may have been paid for. Once the server's time was known in this run, no clock of the device's
    // suspends or ends it, also while IsNetworkTimeValid() is false.
    static DateTime GetSteadyDateTime();
    static std::int64_t GetSteadyTimeStamp() { return TimeStampOf(GetSteadyDateTime()); }
    static TimeSpan GetCurrentTimeSpan(); // since 1970
    static std::int64_t GetTimeStamp() { return GetCurrentTimeSpan() / std::chrono::seconds(1); }
    static std::int64_t GetTimeStampRuntime() { return static_cast<std::int64_t>(Clock::Now()); } // since launch

    // ---- days, which begin at 0:00

    static DateTime GetCurrentDayStartDateTime() { return GetCurrentDateTime().Date(); }
    static std::int64_t GetTodayTimeStamp() { return GetTimeStamp() / SecondsPerDay * SecondsPerDay; }
    static std::int64_t GetCurrentDayStartTimestamp() { return GetTodayTimeStamp(); }
    static std::int64_t GetTomorrowTimeStamp() { return GetTodayTimeStamp() + SecondsPerDay; }

    // ---- dates since 1970, and back

    static DateTime GetCurrentDateTimeSince1970(); // in whole seconds
    static DateTime GetCurrentDayStartDateTimeSince1970() { return GetCurrentDateTimeSince1970().Date(); }
    static DateTime TimeSince1970(DateTime date);
    static DateTime OrignalDateTime(DateTime since1970);
    static DateTime DateTimeOf(std::int64_t timeStamp); // a damaged one is clamped to the years 1970 to 9999
    static std::int64_t TimeStampOf(DateTime date)
    {
        return TimeSince1970(date).SinceYear1() / std::chrono::seconds(1);
    }
    // The timestamp of the local time that corresponds to a UTC date.
    static std::int64_t GetTimeStamp(int year, int mot, int day, int hour, int min, int sec);

    // ---- countdowns

    // "2d 5h", "01:05:09" or "59:59"
    static std::string TimeSpanFormat(std::int64_t interval);
    // For a countdown's `step`: writes the time that is left on the label, a Text or a ZQUILangText.
    template <class Label>
    static Action<std::int64_t> WriteTo(Label& label)
    {
        return [text = Ref<Label>(&label)](std::int64_t seconds) {
            if (text) text->SetText(TimeSpanFormat(std::max<std::int64_t>(seconds, 0)));
        };
    }

    // Calls `step` with the remaining seconds, at once and then every second, and `complete` at the end. A long frame gap
    // gives a single step, which may be negative. When `owner` is destroyed, the countdown is dropped silently.
    static int OpenCountdown(std::int64_t interval, Action<> complete, Action<std::int64_t> step = {},
                             const Node* owner = nullptr);
    static int SetTimeout(std::int64_t interval, Action<> complete, Action<std::int64_t> step = {},
                          const Node* owner = nullptr)
    {
        return OpenCountdown(interval, std::move(complete), std::move(step), owner);
    }
    static void CloseCountdown(int timerID);

    void Created() override { m_lastDirtyTime = Clock::Now(); }
    void Update() override;

    // asleep
    static std::string GetWeekendTimeStamp(int week) { return GetWeekSomeDayTiemStamp(week, 6); }
    static std::string GetWeekendTimeStamp(); // of the next Saturday, or today if it is one
    static std::int64_t GetNetworkTimeStamp() { return GetTimeStamp(); }
    static std::string GetTimeStampString() { return std::to_string(GetTimeStamp()); }
    static std::string GetAfterOnyDayTimeStamp() { return std::to_string(GetTimeStamp() + SecondsPerDay); }
    static std::string GetTodayTimeStampString() { return std::to_string(GetTodayTimeStamp()); }
    static std::string GetWeekdaysTimeStamp(int week) { return GetWeekSomeDayTiemStamp(week, 1); }
    static bool DayIsWeekend() { return DayOfWeekRange(6, 7); }
    static int DayIndexOfWeek(int week) { return week >= 0 && week <= 6 ? week : 0; } // here Sunday is 0
    static void ClearTimeout(int timerID) { CloseCountdown(timerID); }
    static void UpdateCountdown(int timerID, std::int64_t interval); // sets the remaining seconds
    static void PauseCountdown(int timerID);
    static void ResumeCountdown(int timerID);
    // Weeks go from Monday (1) to Sunday (7); week 1 contains January 1.
    static int GetWeekOfYear();
    static std::string GetWeekSomeDayTiemStamp(int week, int day); // of this year
    static bool DayOfWeekRange(int day1, int day2);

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
    static inline int ID = 0; // the last id issued

    std::map<int, Timer> m_timers;
    double m_time = 0; // the fraction of a second carried over; all countdowns step together
    double m_lastDirtyTime = 0;
    int m_secondsAheadOfUtc = Clock::SecondsAheadOfUtc();
};

// Owns a countdown's id, and closes the countdown when it is reassigned or destroyed.
//
//     m_countdown = ZQTimeSystem::OpenCountdown(secondsLeft, {this, &Page::UpdateView}, {this, &Page::ShowTimeLeft});
class Countdown
{
public:
    Countdown() = default;
    ~Countdown() { Close(); }
    Countdown(const Countdown&) = delete;
    Countdown& operator=(const Countdown&) = delete;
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
