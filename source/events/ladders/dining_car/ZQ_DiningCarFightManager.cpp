/*
 * Picks the kitchen for the dining car's levels from the date and keeps it in memory. Init makes
 * the first choice, and the plain StartAct later keeps it. GetDatetimeIndex turns a date into a
 * running number, and the remainder by the count of open kitchens gives the row for Choose.
 * GetUserLevel stands apart from this and follows the wins in TheDiningCar().
 */
#include "events/ladders/dining_car/ZQ_DiningCarFightManager.h"

#include "config/CD0_GConfig_Helper.h"
#include "engine/time/Clock.h"
#include "events/ladders/dining_car/DiningCarDataManager.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"

#include <algorithm>

namespace
{
const CD0_GConfig_Helper::Rows& OpenKitchens()
{
    const auto& rows = CD0_GConfig_Helper::Instance().GetConfigLittleDiningList();
    if (rows.empty()) ZQDebug::LogError("迷你餐车活动配置，没有配置餐厅，请检查配置表");
    return rows;
}
} // namespace

int ZQ_DiningCarFightManager::GetUserLevel()
{
    // No wins give level 1, and 4 wins give level 5. The upper limit lies one above LastLevel, so
    // callers have to be ready for 6.
    return std::clamp(TheDiningCar().GetCurrentUserLevel() + 1, 1, DiningCarDataManager::LastLevel + 1);
}

void ZQ_DiningCarFightManager::Init()
{
    // Local time less its lead over UTC is UTC, so players in different time zones get the same
    // kitchen at the same moment.
    StartAct(/*refresh=*/true, Clock::LocalTime() - std::chrono::seconds(Clock::SecondsAheadOfUtc()));
}

bool ZQ_DiningCarFightManager::StartAct() { return StartAct(/*refresh=*/false, ZQTimeSystem::GetCurrentDateTime()); }

bool ZQ_DiningCarFightManager::StartAct(bool refresh, DateTime now)
{
    const int kitchens = std::ssize(OpenKitchens());
    if (kitchens == 0) return false;
    // World and kitchen are 0 until the first choice, so this keeps a kitchen that is already
    // chosen.
    if (!refresh && m_world >= 1 && m_kitchen >= 1) return true;
    const int remainder = GetDatetimeIndex(now) % kitchens;
    // A date before FirstSunday has a negative index, and % keeps the sign. With 5 kitchens, -1
    // becomes 4.
    Choose(remainder < 0 ? remainder + kitchens : remainder); // before the first run
    return true;
}

int ZQ_DiningCarFightManager::GetDatetimeIndex(DateTime now)
{
    constexpr DateTime FirstSunday{2024, 4, 14};
    constexpr int RunsAWeek = 2;
    enum { Sunday, Monday, Tuesday };
    // Rounds down rather than toward zero, so the day before FirstSunday is in week -1, not in
    // week 0.
    const int weeks = static_cast<int>(std::chrono::floor<std::chrono::weeks>(now - FirstSunday).count());
    const int day = now.WeekDayIndex();
    // Nine days after FirstSunday is a Tuesday in week 1, which gives 1 * 2 + 1 = 3. The Sunday
    // before it gives 2, and so does the Wednesday after it, with a warning.
    if (day == Tuesday) return weeks * RunsAWeek + 1;
    if (day != Sunday) ZQDebug::LogWarning("迷你餐车活动时间不对，不是周二或周日，默认使用周日时间");
    return weeks * RunsAWeek;
}

void ZQ_DiningCarFightManager::Choose(int index)
{
    // The index has to lie within the list. Callers ensure this by a remainder or by a search.
    const CD0_GConfig& row = *OpenKitchens()[index];
    m_index = index;
    m_world = row.p1_vint();
    m_kitchen = row.p2_vint();
}

void ZQ_DiningCarFightManager::ChangeNextKitchen()
{
    // Goes from the last kitchen back to the first. An empty list is skipped, which also avoids a
    // remainder by 0.
    if (const int kitchens = std::ssize(OpenKitchens())) Choose((m_index + 1) % kitchens);
}

// ---- for developers

bool ZQ_DiningCarFightManager::ChangeKitchen(int world, int kitchen)
{
    const auto& rows = OpenKitchens();
    const auto found = std::ranges::find_if(
        rows, [&](const CD0_GConfig* row) { return row->p1_vint() == world && row->p2_vint() == kitchen; });
    // A kitchen that is not in the list is refused, and the present choice stays.
    if (found != rows.end())
    {
        Choose(static_cast<int>(found - rows.begin()));
        return true;
    }
    // For an empty list OpenKitchens has logged an error already.
    if (!rows.empty())
        ZQDebug::LogError(Format("迷你餐车活动配置，没有找到对应的餐厅，world:{0}, kitchen:{1}", world, kitchen));
    return false;
}
