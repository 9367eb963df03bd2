/*
 * Answers the popup schedule's questions about the daily tasks' row: whether it is available, when
 * its count-down began, how long that still runs and which dialog to open. The policy holds no
 * state of its own. The start of the week is kept in the row's store, and the end comes from the
 * task manager.
 */
#include "events/passes/daily_tasks/ZQDailyTaskPopupPolicy.h"

#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "events/passes/daily_tasks/DailyTaskDialog.h"

void ZQDailyTaskPopupPolicy::RegisterPolicy(ZQPopupPolicyRegistry& registry) const
{
    registry.Register(DailyTaskDataManager::ResourceName, this);
}

bool ZQDailyTaskPopupPolicy::CanShowPopup(Row&) const
{
    return DailyTaskDataManager::Instance().ExistNotObtainedPhaseAward();
}

// Also after the week's end, so that nothing refreshes the row before the settlement has seen that.
std::optional<bool> ZQDailyTaskPopupPolicy::CheckAvailable(Row& row) const
{
    // An empty result is not a "no": it means that this policy gives no answer of its own.
    return row.IsProductInAvailableLevel() ? std::optional(true) : std::nullopt;
}

std::optional<std::int64_t> ZQDailyTaskPopupPolicy::GetCountDownStartTime(Row& row) const
{
    const std::string key = row.KeyOf(Row::CountDownRecordPrefix);
    const std::int64_t stored = Row::Store().ReadLong(key);
    const std::int64_t day = stored != 0 ? stored : ZQTimeSystem::GetCurrentDayStartTimestamp();
    // Goes back to the week's first day: on a day whose DayOfWeek is 3, two days are taken off. A
    // stored Monday has 1, loses nothing and so stays as it is.
    const std::int64_t monday = day - (ZQTimeSystem::DateTimeOf(day).DayOfWeek() - 1) * ZQTimeSystem::SecondsPerDay;
    // Asking repeatedly writes nothing more once the Monday is stored.
    if (monday != stored) Row::Store().WriteLong(key, monday);
    return monday;
}

std::optional<std::int64_t> ZQDailyTaskPopupPolicy::GetLeftCountDownSeconds(Row&) const
{
    return ZQTimeSystem::TimeStampOf(DailyTaskDataManager::Instance().WeekEnd()) - ZQTimeSystem::GetTimeStamp();
}

Task<OpenedPopup> ZQDailyTaskPopupPolicy::CreatePopup(Row&, std::string resourcePath, bool) const
{
    return OpenDialog<DailyTaskDialog>(std::move(resourcePath));
}
