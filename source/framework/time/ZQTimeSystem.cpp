/*
 * Turns the answers of the clock hooks, or else the device clock, into local dates and timestamps,
 * and runs countdowns from the frame update of a single component. OpenCountdown stores a timer in
 * that component's map. Update gathers frame time into whole seconds and gives the same number to
 * Advance for each timer, which calls step and complete. Closing only marks a timer; Update erases
 * it after its walk, so callbacks may close countdowns while the map is being walked.
 */
#include "framework/time/ZQTimeSystem.h"

#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "framework/core/Guarded.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ClockHooks.h"

#include <algorithm>
#include <cstdio>

using std::chrono::days;
using std::chrono::seconds;

ZQTimeSystem& ZQTimeSystem::Instance()
{
    if (!s_instance)
    {
        Node& node = Node::New("ZQTimeSystem");
        node.SurviveSceneChange();
        s_instance = &node.Add<ZQTimeSystem>();
    }
    return *s_instance;
}

// ---- the clock

DateTime ZQTimeSystem::GetCurrentDateTime()
{
    const std::optional<DateTime> now = ClockHooks::currentTime();
    return std::max(now ? *now : Clock::LocalTime(), DateTime());
}

bool ZQTimeSystem::IsNetworkTimeValid() { return ClockHooks::networkTimeValid().value_or(true); }

DateTime ZQTimeSystem::GetSteadyDateTime()
{
    if (IsNetworkTimeValid()) return GetCurrentDateTime();
    return ClockHooks::lastKnownServerTime().value_or(GetCurrentDateTime());
}

TimeSpan ZQTimeSystem::GetCurrentTimeSpan()
{
    const DateTime now = GetCurrentDateTime();
    // GetCurrentDateTime raises anything earlier to DateTime(), so that value is taken as no
    // usable answer and the device clock is read instead. Times before 1970 give 0.
    return std::max((now == DateTime() ? Clock::LocalTime() : now) - Year1970, TimeSpan(0));
}

DateTime ZQTimeSystem::GetCurrentDateTimeSince1970() { return DateTime(seconds(GetTimeStamp())); }
DateTime ZQTimeSystem::TimeSince1970(DateTime date) { return DateTime(std::max(date - Year1970, TimeSpan(0))); }
DateTime ZQTimeSystem::DateTimeOf(std::int64_t timeStamp)
{
    constexpr std::int64_t Latest = (DateTime(9999, 1, 1) - Year1970) / seconds(1);
    return Year1970 + seconds(std::clamp<std::int64_t>(timeStamp, 0, Latest));
}
DateTime ZQTimeSystem::OrignalDateTime(DateTime since1970)
{
    // January 2 of the year 1 is one day after the start of year 1, so it becomes 1970-01-02.
    return std::max(Year1970 + since1970.SinceYear1(), DateTime());
}

std::int64_t ZQTimeSystem::GetTimeStamp(int year, int mot, int day, int hour, int min, int sec)
{
    // The offset is the present one, whatever the date. Two hours ahead of UTC, 1970-01-01 00:00
    // gives 7200.
    const DateTime local = DateTime(year, mot, day, hour, min, sec) + seconds(Clock::SecondsAheadOfUtc());
    return std::max<std::int64_t>((local - Year1970) / seconds(1), 0);
}

int ZQTimeSystem::GetWeekOfYear()
{
    const DateTime today = GetCurrentDayStartDateTime();
    const DateTime newYear(today.Year(), 1, 1);
    // If January 1 is a Thursday (4), Sunday the 4th gives (3 + 4 - 1) / 7 + 1 = 1, and Monday the
    // 5th gives 7 / 7 + 1 = 2.
    return static_cast<int>((today - newYear) / days(1) + newYear.DayOfWeek() - 1) / 7 + 1;
}

std::string ZQTimeSystem::TimeSpanFormat(std::int64_t interval)
{
    const std::int64_t day = interval / SecondsPerDay, hour = interval % SecondsPerDay / SecondsPerHour;
    if (day >= 1)
    {
        const bool isChinese = ClockHooks::isChannelCN();
        return std::to_string(day) + (isChinese ? "天" : "d ") + std::to_string(hour) + (isChinese ? "时" : "h");
    }
    const int minute = static_cast<int>(interval % SecondsPerHour / SecondsPerMinute);
    const int second = static_cast<int>(interval % SecondsPerMinute);
    char text[40];
    if (hour >= 1)
        std::snprintf(text, sizeof text, "%02d:%02d:%02d", static_cast<int>(hour), minute, second);
    else
        std::snprintf(text, sizeof text, "%02d:%02d", minute, second);
    return text;
}

// ---- countdowns

int ZQTimeSystem::OpenCountdown(std::int64_t interval, Action<> complete, Action<std::int64_t> step, const Node* owner)
{
    // Ids start at 1, so the 0 in an idle Countdown matches no timer.
    const int id = ++ID;
    // Runs before the timer is stored and isn't guarded: an exception reaches the caller and
    // leaves no timer behind.
    step(interval);
    Timer& timer = Instance().m_timers[id];
    timer = {interval, std::move(complete), std::move(step)};
    // Stays unset without an owner, because Advance takes a set but null Ref for a destroyed
    // owner.
    if (owner) timer.Owner = owner;
    return id;
}

ZQTimeSystem::Timer* ZQTimeSystem::Find(int timerID)
{
    // Closing must not create the component, for instance when a Countdown is destroyed that never
    // held a timer.
    if (!s_instance) return nullptr;
    const auto found = s_instance->m_timers.find(timerID);
    return found == s_instance->m_timers.end() ? nullptr : &found->second;
}

void ZQTimeSystem::CloseCountdown(int timerID)
{
    if (Timer* timer = Find(timerID)) timer->isClosed = true;
}

void ZQTimeSystem::Update()
{
    const double now = Clock::Now();
    // With 0.7 carried over and a frame of 0.5 seconds, the sum is 1.2: the timers advance by 1,
    // and 0.2 is kept.
    m_time += now - std::exchange(m_lastDirtyTime, now);
    const auto seconds = static_cast<std::int64_t>(m_time);
    m_time -= static_cast<double>(seconds);

    // Callbacks may open and close countdowns: new ones start in the next frame, closed ones are erased below.
    const int last = ID;
    // Opening a countdown inside a callback keeps this walk valid, as inserting into a std::map
    // doesn't move its other entries.
    for (auto& [id, timer] : m_timers)
        if (id <= last) Advance(timer, seconds);
    std::erase_if(m_timers, [](const auto& entry) { return entry.second.isClosed; });

    // What ends at a local time is an hour nearer when summer time begins, so the map's icons count anew.
    if (const int zone = Clock::SecondsAheadOfUtc(); std::exchange(m_secondsAheadOfUtc, zone) != zone)
        ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

void ZQTimeSystem::Advance(Timer& timer, std::int64_t seconds)
{
    const auto isOrphan = [&timer] { return timer.Owner && !*timer.Owner; };

    if (isOrphan()) timer.isClosed = true;
    // Seconds that pass during a pause are not subtracted later.
    if (timer.isClosed || timer.isPaused) return;
    timer.TimeCount -= seconds;
    // An exception in one callback must not stop the other countdowns.
    if (seconds > 0) Guarded([&] { timer.Step(timer.TimeCount); });
    // The step may have destroyed the owner, so that is checked again before complete runs; the
    // next Update then closes the timer.
    if (timer.TimeCount > 0 || isOrphan()) return;
    timer.isClosed = true;
    if (!timer.Complete) Log::Info("Target is null");
    Guarded([&] { timer.Complete(); });
}
