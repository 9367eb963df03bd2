/*
 * Connects the schedule to the rest of the game: it registers the table, reports the levels that
 * unlock rows, has wrong stamps corrected when the server's time arrives, and adds two driver
 * commands. Both commands describe a row through StateOf, which gathers its availability, time
 * left and next refresh; one prints the result, the other compares it with what is expected. They
 * reach the manager only once the tables are loaded.
 */
#include "config/AddressableAssetManager.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/driver/DriverLine.h"
#include "framework/time/ClockHooks.h"
#include "player/PlayerHooks.h"
#include "popups/schedule/PopupManager.h"

namespace
{
// The first minute at which the row's refresh rule clears its finished state or restarts its count-down.
std::optional<DateTime> NextRefresh(PopupDataConfig& row)
{
    using namespace ZQActivityRefreshHelper;
    using namespace std::chrono;
    const std::int64_t start = row.GetCountDownStartTime();
    const std::int64_t finishedAt = row.Store().ReadLong(row.KeyOf(PopupDataConfig::ActivityFinishedTimestampPrefix));
    if (row.DisplayRefreshType == RefreshType{} || (start == 0 && finishedAt == 0)) return std::nullopt;

    DateTime from = ZQTimeSystem::GetCurrentDateTime();
    // IsCountDownAvailable doesn't ask the refresh rule while a count-down is active, so the
    // search starts where it ends. A finished row is searched from now on.
    if (finishedAt == 0) from = std::max(from, ZQTimeSystem::DateTimeOf(start) + hours(row.CountDown()));
    // Tries the last second of each minute, so that a refresh at any second in it is seen: one due
    // at 10:21:00 is found at 10:21:59 and printed as 10:21.
    from = DateTime(floor<minutes>(from.SinceYear1()) + seconds(59));
    constexpr days LongestGap(36); // between two first Fridays
    // Tries at most 36 * 24 * 60 = 51,840 minutes.
    for (DateTime time = from; time < from + LongestGap; time = time + minutes(1))
        if (finishedAt != 0
                ? CheckRefreshByFinishedTime(row.DisplayRefreshType, finishedAt, time)
                : CheckRefreshByCountDownStart(row.DisplayRefreshType, start, row.autoTime, time).NeedRefresh)
            return time;
    return std::nullopt;
}

// Asks as the map does, so it may refresh the row; but it starts no count-down that waits for its first display.
DriverLine::Json StateOf(PopupDataConfig& row)
{
    const std::optional<ScheduleTest> failed = row.FirstFailedTest({});
    DriverLine::Json state{{"id", row.id}, {"name", row.resourceName}, {"available", !failed}};
    if (failed) state["fails"] = NameOf(*failed);
    if (!failed && row.GetCountDownStartTime() != 0)
        state["left"] = ZQTimeSystem::TimeSpanFormat(std::max<std::int64_t>(row.GetLeftCountDownTime(), 0));
    // Comes after the availability test, which may have given the row a new start.
    if (const std::optional<DateTime> next = NextRefresh(row)) state["refresh"] = next->ToText("yyyy-MM-dd HH:mm");
    return state;
}

bool HaveTables() { return AddressableAssetManager::Instance().GetAssets<PopupDataConfig>() != nullptr; }

// A manager that is made before the tables would have no rows in the whole run.
PopupManager& ScheduleOfARunningGame()
{
    if (!HaveTables()) throw DriverLine::Mistake("the game has no schedule before it has loaded its tables");
    return PopupManager::Instance();
}

void SeeSchedule(DriverLine& line)
{
    // An empty text is found in every name, so without an argument the whole table is printed.
    for (PopupDataConfig* row :
         ScheduleOfARunningGame().GetPopupDataConfigByResourceNameSubString(line.Has(0) ? line[0] : ""))
        line.printed.push_back(StateOf(*row));
}

void ExpectSchedule(DriverLine& line)
{
    PopupDataConfig* row = ScheduleOfARunningGame().GetPopupDataConfigByResourceName(line[0]);
    if (!row) throw DriverLine::Mistake("the schedule has no row " + line[0]);
    const DriverLine::Json state = StateOf(*row);
    if (!line.Matches(state, 1)) DriverLine::Fail("it is " + state.dump());
}

std::vector<std::string> UnlockLevels()
{
    std::vector<std::string> levels;
    // Reads the table itself, so that asking for levels doesn't make the manager.
    for (const PopupDataConfig& row : AddressableAssetManager::Instance().GetRows<PopupDataConfig>())
        if (!row.availableLevel.empty()) levels.push_back(row.availableLevel);
    return levels;
}
} // namespace

PLUG_IN(Schedule)
{
    AddToCatalogue<PopupDataConfig>();
    ClockHooks::onServerTime.Add("Schedule", [] {
        if (HaveTables()) PopupManager::Instance().ForgetWrongClock();
    });
    PlayerHooks::unlockLevels.Add("Schedule", UnlockLevels);
    driverCommands.Add("see schedule", {"[NAME]", SeeSchedule});
    driverCommands.Add("expect schedule", {"NAME [MEMBER=VALUE...]", ExpectSchedule});
}
