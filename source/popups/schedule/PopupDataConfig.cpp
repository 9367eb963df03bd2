/*
 * Decides whether a schedule row is available now, and keeps the stored state that this depends
 * on: the start of its count-down, and its finished mark with the time it was set. FirstFailedTest
 * runs the tests in a fixed order, and several of them let the row's policy answer first. Some
 * tests also write, so asking changes state: the date test ends a run or clears an older one, and
 * the finished test then reads what is left. State lives in the player's store under keys made of
 * a prefix and the row's id.
 */
#include "popups/schedule/PopupDataConfig.h"

#include "config/ZQGameConfigManager.h"
#include "config/ZQPADManager.h"
#include "engine/scene/FieldValue.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/Yearly.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/PlayerHooks.h"
#include "player/UserGameCountManager.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

#include <algorithm>

namespace
{
// Whether the level of "1-2-10-3" has those stars. None for a text that names no level.
std::optional<bool> HasStars(const std::string& threshold)
{
    // "1-2-10-3" asks for at least 3 stars at level 1-2-10. "1-2-10" has too few parts and gives
    // none, which IsProductInAvailableLevel takes as no bound.
    const std::vector<int> parts = ZQStringExtensions::SplitToIntList(threshold, '-');
    if (parts.size() < 4) return std::nullopt;
    return PlayerHooks::levelStars(parts[0], parts[1], parts[2]) >= parts[3];
}

// An event or a pack between two dates comes again on the same days of each year.
bool ComesEachYear(const PopupDataConfig& row)
{
    using enum Enum_PopupDataConfig_PopupType;
    return (row.PopupType == Activity || row.PopupType == GiftPack) && !row.availableDate.empty() &&
           !row.expireDate.empty();
}

// Now; but after a journey west, no earlier than the start of the run.
DateTime TimeOfRun(const PopupDataConfig& row)
{
    const std::int64_t start = row.Store().ReadLong(row.KeyOf(PopupDataConfig::CountDownRecordPrefix));
    return StoredMoment(start).IsAheadByJourney() ? ZQTimeSystem::DateTimeOf(start)
                                                  : ZQTimeSystem::GetCurrentDateTime();
}

int YearsSinceFirstRun(const PopupDataConfig& row)
{
    // 0 leaves the dates as written. GetAvailableDateTime and GetExpireDateTime both add this
    // number of years, so the window moves as a whole.
    if (!ComesEachYear(row)) return 0;
    const auto firstDay = DateTime::Parse(row.availableDate, PopupDataConfig::DATE_FORMAT_STR);
    return firstDay ? Yearly::LatestRun(*firstDay, TimeOfRun(row)) : 0;
}

// Who was away since an earlier year's run has never seen its end. What is left of it goes only by the server's time.
bool IsEarlierYearSettled(PopupDataConfig& row)
{
    const std::int64_t start = ComesEachYear(row) ? row.GetCountDownStartTime() : 0;
    // A run that started on or after this window's first day is the present one, and nothing is
    // left to settle.
    if (start == 0 || ZQTimeSystem::DateTimeOf(start) >= row.GetAvailableDateTime()) return true;
    // The caller reports the row as unavailable until network time arrives, and the old run's
    // state stays untouched.
    if (!ZQTimeSystem::IsNetworkTimeValid()) return false;
    row.ClearCountDownStartTime();
    row.Policy().OnRefresh(row);
    return true;
}
} // namespace

ZQKVDataBase& PopupDataConfig::Store() { return UserStore(); }
// Stored state hangs on the id: a row that gets another id starts afresh, and a reused id inherits
// old state.
std::string PopupDataConfig::KeyOf(std::string_view prefix) const { return std::string(prefix) + std::to_string(id); }

const ZQPopupPolicy& PopupDataConfig::Policy() const
{
    static const ZQPopupPolicy noOpinion;
    const ZQPopupPolicy* policy = ZQPopupPolicyRegistry::Instance().FindPolicy(resourceName);
    return policy ? *policy : noOpinion;
}

// ---- availability

std::optional<ScheduleTest> PopupDataConfig::FirstFailedTest(Options options)
{
    if (IsBought()) return ScheduleTest::Bought;
    if (!options.ignoreAvailableLevel && !IsProductInAvailableLevel()) return ScheduleTest::Level;
    if (!IsProductInAvailableChannel()) return ScheduleTest::Channel;
    // This has to run before the finished test, because it may set the finished mark or clear one
    // from an earlier window.
    if (!IsActivityInAvailableDate()) return ScheduleTest::Date;
    const bool waitsForLevels = options.needCheckEnterFightCount && Policy().ShouldCheckEnterFightCount(*this);
    if (waitsForLevels && !CheckAvailableCountFromLevel()) return ScheduleTest::LevelsStarted;
    if (IsActivityFinished()) return ScheduleTest::Finished;
    if (!CheckWeeksControlAvailable()) return ScheduleTest::Week;
    if (!IsAvailableWeekDay()) return ScheduleTest::WeekDay;
    // The count-down comes last, because asking for it can begin a run; a row that fails an
    // earlier test must not start its clock.
    if (IsCountDownProduct() && !IsCountDownAvailable()) return ScheduleTest::CountDown;
    return std::nullopt;
}

bool PopupDataConfig::IsBought() const
{
    // Packs that are collected over days: their rows stay after the purchase.
    constexpr std::string_view Lasting[] = {"com.velkomarun.goldpass.599", "com.velkomarun.velkoticket.599",
                                            "com.velkomarun.holidaydiamodpack.999"};
    return !ref_product_id.empty() && ScheduleHooks::isProductBought(ref_product_id) &&
           std::ranges::count(Lasting, ref_product_id) == 0;
}

bool PopupDataConfig::IsProductInAvailableLevel() const
{
    const std::optional<bool> isReached = HasStars(availableLevel);
    // With "1-1-5-1" and "1-2-10-3" the row is open from the first star at 1-1-5 until the third
    // at 1-2-10. Without a readable first threshold the last one isn't looked at.
    return !isReached.has_value() || (*isReached && !HasStars(expireLevel).value_or(false));
}

bool PopupDataConfig::IsProductInAvailableChannel() const
{
    using Channel = Enum_PopupDataConfig_AvailableChannel;
    switch (AvailableChannel)
    {
    case Channel::CN:
    case Channel::CN_WITHOUT_WX: return ZQGameConfigManager::Instance().IsChannelCN();
    case Channel::OVERSEA: return !ZQGameConfigManager::Instance().IsChannelCN();
    case Channel::WX: return false;
    }
    return true;
}

bool PopupDataConfig::IsActivityInAvailableDate()
{
    const ZQPopupPolicy& policy = Policy();
    // A policy's answer replaces the whole date test, including the clean-up of earlier runs
    // below.
    if (const std::optional<bool> answer = policy.CheckActivityDate(*this)) return *answer;
    if (!HasFirstDay() && !HasLastDay()) return true;

    // Whoever was in it on its first day is still in it when a journey west leads back to the day before.
    const DateTime now = policy.HasSomethingToLose(*this) ? TimeOfRun(*this) : ZQTimeSystem::GetCurrentDateTime();
    if (now < GetAvailableDateTime()) return false;
    const std::int64_t finishedAt = Store().ReadLong(KeyOf(ActivityFinishedTimestampPrefix));
    // A mark set before this window's first day belongs to an earlier run. It is cleared together
    // with the count-down, or a yearly event finished last year could stay closed this year.
    if (finishedAt != 0 && ZQTimeSystem::DateTimeOf(finishedAt) < GetAvailableDateTime()) // in an earlier window
    {
        ClearCountDownStartTime();
        ClearFinishedState();
    }
    // The mark above covers runs whose end was noted; this covers one that was left without a
    // mark.
    if (!IsEarlierYearSettled(*this)) return false;
    if (now > GetExpireDateTime())
    {
        // The mark lasts, and erases some events, so the device's clock alone only suspends the row.
        if (ZQTimeSystem::IsNetworkTimeValid() && !IsActivityFinished()) SetActivityFinished();
        return false;
    }
    if (policy.ShouldResetFinishedStateWithinDates(*this)) policy.OnFinishedStateReset(*this);
    return true;
}

bool PopupDataConfig::CheckAvailableCountFromLevel() const
{
    return UserGameCountManager::Instance().GetUserEnterFightCount(availableLevel) >= enterFightCount;
}

bool PopupDataConfig::CheckWeeksControlAvailable() const
{
    using Weeks = Enum_PopupDataConfig_WeeksControl;
    if (WeeksControl == Weeks{}) return true;
    // Counted on from year 1 without a restart at New Year, so odd and even alternate across
    // years: days 0 to 6 are week 1, days 7 to 13 week 2.
    const auto week = ZQTimeSystem::GetCurrentDateTime().SinceYear1() / std::chrono::weeks(1) + 1; // from a Monday
    return WeeksControl == (week % 2 == 1 ? Weeks::OddWeeks : Weeks::EvenWeeks);
}

bool PopupDataConfig::IsAvailableWeekDay()
{
    const std::optional<bool> answer = Policy().CheckAvailableWeekDay(*this);
    return answer ? *answer : ZQActivityRefreshHelper::IsTodayListed(adt);
}

DateTime PopupDataConfig::GetAvailableDateTime() const
{
    if (!m_cachedAvailableDateTime)
        m_cachedAvailableDateTime = DateTime::Parse(availableDate, DATE_FORMAT_STR).value_or(DateTime());
    // Only the written date is cached; the shift in years depends on the current time and is
    // worked out on each call.
    return Yearly::Later(*m_cachedAvailableDateTime, YearsSinceFirstRun(*this));
}

DateTime PopupDataConfig::GetExpireDateTime() const
{
    if (!m_cachedExpireDateTime)
    {
        const std::optional<DateTime> lastDay = DateTime::Parse(expireDate, DATE_FORMAT_STR);
        // The bound is the day after, so the last day counts in full: "20250110" gives January 11.
        m_cachedExpireDateTime = lastDay ? *lastDay + std::chrono::days(1) : DateTime(9999, 12, 31);
    }
    return Yearly::Later(*m_cachedExpireDateTime, YearsSinceFirstRun(*this));
}

LevelPlace PopupDataConfig::GetAvailableLevel() const
{
    const std::vector<std::string_view> parts = SplitList(availableLevel, '-');
    const auto part = [&parts](std::size_t i) {
        const std::vector<int> number = ZQStringExtensions::SplitToIntList(i < parts.size() ? parts[i] : "");
        return number.empty() ? 0 : number.front();
    };
    return {part(0), part(1), part(2), part(3)};
}

bool PopupDataConfig::IsActiveWin(LevelPlace place) const
{
    const LevelPlace from = GetAvailableLevel();
    // From 2-1-1-0, the place 1-2-1-0 counts as above, because its kitchen is higher although its
    // world is lower.
    return from.world < place.world || from.kitchen < place.kitchen || from.level < place.level ||
           from.stars < place.stars;
}

// ---- the finished state

bool PopupDataConfig::IsActivityFinished()
{
    if (!Store().ReadBool(KeyOf(ActivityFinishedKeyPrefix))) return false;
    if (const std::optional<bool> answer = Policy().CheckActivityFinished(*this)) return *answer;
    const std::int64_t finishedAt = Store().ReadLong(KeyOf(ActivityFinishedTimestampPrefix));
    // A mark without its time can't be checked for a refresh, so it counts as not finished.
    if (finishedAt == 0) return false;
    if (!ZQActivityRefreshHelper::CheckRefreshByFinishedTime(DisplayRefreshType, finishedAt)) return true;
    ClearFinishedState();
    return false;
}

void PopupDataConfig::SetActivityFinished()
{
    Policy().OnMarkActivityFinished(*this);
    // The time is written before the flag here, and the flag is cleared before the time in
    // ResetActivityFinishStatus, so neither leaves a moment in which a set flag lacks its time.
    Store().WriteLong(KeyOf(ActivityFinishedTimestampPrefix), ZQTimeSystem::GetTimeStamp());
    Store().WriteBool(KeyOf(ActivityFinishedKeyPrefix), true);
}

void PopupDataConfig::ResetActivityFinishStatus()
{
    Store().WriteBool(KeyOf(ActivityFinishedKeyPrefix), false);
    Store().Delete(KeyOf(ActivityFinishedTimestampPrefix));
}

// The policy comes second, because it may ask IsActivityFinished itself.
void PopupDataConfig::ClearFinishedState()
{
    ResetActivityFinishStatus();
    Policy().OnFinishedStateReset(*this);
}

// ---- assets

std::string PopupDataConfig::GetPopupResourcePath()
{
    return Policy().GetPopupResourcePath(*this).value_or("Assets/Duviriz/Act_" + resourceName + "/map/Prefab/" +
                                                         resourceName);
}

std::string PopupDataConfig::GetFloatResourcePath()
{
    // An event "Sale" whose policy names no address gets
    // "Assets/Duviriz/UI_Float/Prefab/items/Sale".
    return Policy().GetFloatResourcePath(*this).value_or("Assets/Duviriz/UI_Float/Prefab/items/" + resourceName);
}

bool PopupDataConfig::IsPackReady() const
{
    return remotePackName.empty() || ZQPADManager::Instance().IsPackReady(remotePackName);
}
