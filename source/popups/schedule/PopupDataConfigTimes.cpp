// A schedule row's count-down and display limits.
#include "popups/schedule/PopupDataConfig.h"

#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/time/StoredMoment.h"
#include "framework/util/ZQStringExtensions.h"
#include "popups/schedule/ZQPopupPolicy.h"

#include <algorithm>

namespace
{
// Unlike GetDayOffset, this counts a stamp that was never written from 1970.
std::int64_t DaysSinceStamp(const std::string& key)
{
    // Both stamps are cut to whole days before the subtraction, so this counts day boundaries, not
    // spans of 24 hours: two minutes across a boundary give 1.
    return ZQTimeSystem::GetTimeStamp() / ZQTimeSystem::SecondsPerDay -
           PopupDataConfig::Store().ReadLong(key) / ZQTimeSystem::SecondsPerDay;
}
} // namespace

// ---- the count-down

int PopupDataConfig::CountDown()
{
    if (const std::optional<int> hours = Policy().GetCountDownHours(*this)) return *hours;
    // The window only supplies the length when the table gives no hours and both of its days are
    // set.
    if (count_down != 0 || !HasFirstDay() || !HasLastDay()) return count_down;
    // Parts of an hour are dropped: a window of 2 days, 12 hours and 40 minutes gives 60. One that
    // ends before it opens gives 0.
    return std::max(static_cast<int>((GetExpireDateTime() - GetAvailableDateTime()) / std::chrono::hours(1)), 0);
}

// A count-down that has run out blocks the row until it is refreshed; one that has never started doesn't.
bool PopupDataConfig::IsCountDownAvailable()
{
    using namespace ZQActivityRefreshHelper;
    const std::int64_t start = StoredMoment(GetCountDownStartTime()).TimeStamp();
    if (start > ZQTimeSystem::GetTimeStamp()) return false; // until the server tells which clock is wrong
    if (IsCountDownActive(start, CountDown())) return true;

    const ZQPopupPolicy& policy = Policy();
    if (const std::optional<bool> answer = policy.CheckAvailable(*this)) return *answer;
    // The device's clock alone doesn't end a run with something to lose: it is closed, and keeps that.
    if (start != 0 && !ZQTimeSystem::IsNetworkTimeValid() && policy.HasSomethingToLose(*this)) return false;
    const RefreshResult refresh = CheckRefreshByCountDownStart(DisplayRefreshType, start, autoTime);
    if (refresh.NeedRefresh)
    {
        // Comes before the new start is written, so the policy still finds the old one in the
        // store. A first start has no earlier run to refresh.
        if (start != 0) policy.OnRefresh(*this);
        UpdateCountDownStartTime(refresh.RefreshTimestamp);
        // The new start may lie so far back that its run is over too, so a policy can ask for a
        // second look. The start is read again because a refresh timestamp of 0 has been stored as
        // the current time.
        return !policy.ShouldRecheckCountDownAfterRefresh(*this) ||
               IsCountDownActive(GetCountDownStartTime(), CountDown());
    }
    if (refresh.IsAlwaysAvailable) return true;
    // A row with only a window counts from the window's opening, to match the length that
    // CountDown() takes from it. The variable start keeps the old value, so this write affects the
    // next call and not this answer.
    if (count_down == 0 && HasFirstDay() && HasLastDay())
        UpdateCountDownStartTime(ZQTimeSystem::TimeStampOf(GetAvailableDateTime()));
    return start == 0;
}

std::int64_t PopupDataConfig::GetCountDownStartTime()
{
    // A start from the policy hides the stored one, even one that UpdateCountDownStartTime has
    // just written.
    const std::optional<std::int64_t> start = Policy().GetCountDownStartTime(*this);
    return start ? *start : Store().ReadLong(KeyOf(CountDownRecordPrefix));
}

DateTime PopupDataConfig::GetCountDownStartDateTime()
{
    return ZQTimeSystem::TimeSince1970(ZQTimeSystem::DateTimeOf(GetCountDownStartTime()));
}

void PopupDataConfig::UpdateCountDownStartTime(std::int64_t timeStamp)
{
    // A stored 0 would read as a count-down that never started, so 0 stands for now.
    Store().WriteLong(KeyOf(CountDownRecordPrefix), timeStamp != 0 ? timeStamp : ZQTimeSystem::GetTimeStamp());
}

void PopupDataConfig::ClearCountDownStartTime() { Store().Delete(KeyOf(CountDownRecordPrefix)); }

std::int64_t PopupDataConfig::GetLeftCountDownTime()
{
    if (const std::optional<std::int64_t> left = Policy().GetLeftCountDownSeconds(*this)) return *left;
    const std::int64_t now = ZQTimeSystem::GetTimeStamp();
    std::int64_t start = GetCountDownStartTime();
    // Asking for the time left starts a count-down that hasn't begun, so a caller that only wants
    // to look must check the start first.
    if (start == 0)
    {
        start = autoTime ? ZQTimeSystem::GetTodayTimeStamp() : now;
        UpdateCountDownStartTime(start);
    }
    // Falls below 0 once the run is over: started at 1000 with 2 hours, it gives 3600 at 4600 and
    // -800 at 9000.
    const std::int64_t left = start + CountDown() * ZQTimeSystem::SecondsPerHour - now;
    return adt.empty() ? left : std::min(left, GetAvailableWeekDayLeftTime());
}

std::int64_t PopupDataConfig::GetAvailableWeekDayLeftTime() const
{
    if (adt.empty()) return 0;
    std::vector<int> daysAhead = ZQStringExtensions::SplitToIntList(adt);
    if (daysAhead.size() != SplitList(adt, ',').size()) ZQDebug::LogError("数据配置错误!");
    if (daysAhead.empty()) return 0;

    const int today = ZQTimeSystem::GetCurrentDateTime().DayOfWeek();
    // Turns weekdays into days from today, wrapping into next week: on day 5, the list 5,6,0
    // becomes 0,1,2.
    for (int& day : daysAhead) day = day < today ? day - today + 7 : day - today;
    std::ranges::sort(daysAhead);
    // Finds the end of the first unbroken run of days: 0,1,3 stops at 1. A repeated day makes no
    // gap.
    const auto beforeGap = std::ranges::adjacent_find(daysAhead, [](int day, int next) { return next > day + 1; });
    const int lastDay = beforeGap == daysAhead.end() ? daysAhead.back() : *beforeGap;
    // The last day counts in full, hence tomorrow's stamp: a lastDay of 0 gives what is left of
    // today.
    return ZQTimeSystem::GetTomorrowTimeStamp() + lastDay * ZQTimeSystem::SecondsPerDay - ZQTimeSystem::GetTimeStamp();
}

void PopupDataConfig::AdjustUserData()
{
    for (const std::string_view prefix : {CountDownRecordPrefix, ActivityFinishedTimestampPrefix})
        if (StoredMoment(Store().ReadLong(KeyOf(prefix))).IsFromWrongClock()) Store().Delete(KeyOf(prefix));
}

void PopupDataConfig::ForgetWrongClock()
{
    const auto isWrong = [this](std::string_view prefix) {
        return StoredMoment(Store().ReadLong(KeyOf(prefix))).IsFromWrongClock();
    };
    // Without a last day, only the player finishes an event. It stays so for the present run, and the next one refreshes it.
    if (!HasLastDay() && isWrong(ActivityFinishedTimestampPrefix))
    {
        Store().WriteLong(KeyOf(ActivityFinishedTimestampPrefix), ZQTimeSystem::GetTimeStamp());
        if (isWrong(CountDownRecordPrefix))
            UpdateCountDownStartTime(
                ZQActivityRefreshHelper::CheckRefreshByCountDownStart(DisplayRefreshType, 0, autoTime)
                    .RefreshTimestamp);
    }
    // Without its stamp, a used-up daily limit or a popup interval is measured from 1970 and no
    // longer holds the row back.
    for (const std::string_view prefix : {CountDownRecordPrefix, ActivityFinishedTimestampPrefix,
                                          KeyDailyDisplayTimestampPrefix, KeyLastPopupIntervalTimestampPrefix})
        if (isWrong(prefix)) Store().Delete(KeyOf(prefix));
}

// ---- display limits

void PopupDataConfig::UpdateDailyDisplayTimestamp()
{
    // Must come before the early return, since a row may have a session limit without a daily one.
    if (displayCountPerSession != 0) m_sessionDisplayCount++;
    if (displayCountPerDay == 0) return;
    ZQKVDataBase& store = Store();
    store.WriteLong(KeyOf(KeyDailyDisplayTimestampPrefix), ZQTimeSystem::GetTodayTimeStamp());
    store.WriteInt(KeyOf(KeyDailyDisplayCountPrefix), store.ReadInt(KeyOf(KeyDailyDisplayCountPrefix)) + 1);
}

// The count restarts only once it has reached the limit, so displays of earlier days count toward it.
bool PopupDataConfig::IsDailyDisplayCountAvailable()
{
    if (displayCountPerDay == 0) return true;
    if (Store().ReadInt(KeyOf(KeyDailyDisplayCountPrefix)) < displayCountPerDay) return true;
    // With a limit of 3, two displays on Monday and one on Tuesday use it up. The stamp is then
    // Tuesday's, so the count is cleared on Wednesday.
    if (DaysSinceStamp(KeyOf(KeyDailyDisplayTimestampPrefix)) < 1) return false;
    ClearDailyDisplayCount();
    return true;
}

void PopupDataConfig::ClearDailyDisplayCount() { Store().WriteInt(KeyOf(KeyDailyDisplayCountPrefix), 0); }

bool PopupDataConfig::IsSessionDisplayCountAvailable() const
{
    return displayCountPerSession == 0 || m_sessionDisplayCount < displayCountPerSession;
}

bool PopupDataConfig::IsPopupIntervalAvailable() const
{
    // With an interval of 3, a popup shown on day 10 may come again on day 13.
    return popupInterval == 0 || DaysSinceStamp(KeyOf(KeyLastPopupIntervalTimestampPrefix)) >= popupInterval;
}

void PopupDataConfig::UpdatePopupIntervalAvailable()
{
    if (popupInterval != 0)
        Store().WriteLong(KeyOf(KeyLastPopupIntervalTimestampPrefix), ZQTimeSystem::GetTodayTimeStamp());
}
