#include "player/stores/UserItems.h"

#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/PlayerHooks.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserValues.h"

namespace
{
using Item = UserItems::Item;
using Key = UserValues::Key;

constexpr int LongestUnlimited = 20 * 3600; // more seconds left than this count as clock tampering
constexpr const char* SetBackError = "玩家作弊，往前调时间了！{0}, {1}秒,时间:{2},当前:{3}";

// Stored times are whole seconds since UserItems::UnlimitedItemTime.
DateTime DateOf(int time) { return UserItems::UnlimitedItemTime + std::chrono::seconds(time); }
int Now()
{
    return static_cast<int>((ZQTimeSystem::GetSteadyDateTime() - UserItems::UnlimitedItemTime) /
                            std::chrono::seconds(1));
}

// The item under which an unlimited period is stored; none for items that have no such period.
std::optional<Item> UnlimitedIdOf(Item item)
{
    if (item != Item::DoubleScoreSeconds && !ZQPropHelper::FindBooster(item)) return std::nullopt;
    return UserItems::GetItemUnlimited(item);
}
} // namespace

// ---- the variants of a booster

bool UserItems::IsBaseItem(Item item) { return ZQPropHelper::FindBooster(item) && GetRealItemEnum(item) == item; }
bool UserItems::IsBufItem(Item item) { return ZQPropHelper::IsTimeLimitPropsIds(item); }

Item UserItems::GetRealItemEnum(Item item)
{
    const ZQPropHelper::Booster* booster = ZQPropHelper::FindBooster(item);
    return booster ? booster->base : item;
}

Item UserItems::GetItemUnlimited(Item item)
{
    const ZQPropHelper::Booster* booster = ZQPropHelper::FindBooster(item);
    return booster ? booster->unlimited : item;
}

int UserItems::GetItemCount(Item item) { return m_values.GetConfigValueIntP2(Key::S_PropCount, item); }
void UserItems::AddItemCount(Item item, int count) { m_values.AddConfigValueIntP2(Key::S_PropCount, item, count); }
void UserItems::SetItemUnlock(Item item, int state) { m_values.SetConfigValueIntP2(Key::S_PropState, item, state); }

// ---- unlocking

std::optional<LevelPlace> UserItems::GetItemUnlockLevel(Item item)
{
    const int id = static_cast<int>(GetRealItemEnum(item));
    const CD0_GConfig* unlock = CD0_GConfig_Helper::Instance().GetCD0_GConfigItemUnlockInfo(id);
    if (!unlock) return std::nullopt;
    return LevelPlace{.kitchen = unlock->UnlockKitchen(), .level = unlock->UnlockLevel()};
}

bool UserItems::IsItemUnlock(Item item)
{
    const std::optional<LevelPlace> unlock = GetItemUnlockLevel(item);
    return unlock && PlayerHooks::latestLevel() >= *unlock;
}

// ---- timed boosters

void UserItems::AddItemBuf(Item item, int seconds)
{
    if (IsBufItem(item))
        m_values.AddConfigValueIntP2(Key::PropTimedParams, item, seconds);
    else
        AddItemUnlimited(item, seconds);
}

void UserItems::SetItemBuff(Item item, int seconds)
{
    if (IsBufItem(item))
        m_values.SetConfigValueIntP2(Key::PropTimedParams, item, seconds);
    else
        SetItemUnlimited(item, seconds);
}

int UserItems::GetItemBufSeconds(Item item)
{
    if (IsBufItem(item)) return m_values.GetConfigValueIntP2(Key::PropTimedParams, item);
    if (ZQPropHelper::IsInfiniteProp(item))
        return std::max(0, m_values.GetConfigValueIntP2(Key::PropUnlimitedParams, item)) - Now();
    return 0;
}

std::vector<Item> UserItems::GetItemBufList()
{
    std::vector<Item> held;
    for (const Item item : ZQPropHelper::TimeLimitPropsIds)
        if (GetItemBufSeconds(item) > 0) held.push_back(item);
    return held;
}

// ---- unlimited boosters

TimedPeriod UserItems::UnlimitedPeriod(Item unlimited)
{
    return {m_values.GetConfigValueIntP2(Key::PropUnlimitedTimestamp, unlimited),
            m_values.GetConfigValueIntP2(Key::PropUnlimitedParams, unlimited)};
}

// Capped, or the next read would take a large reward for tampering and clear all of it.
void UserItems::StoreUnlimited(Item unlimited, const TimedPeriod& period)
{
    if (!ZQTimeSystem::IsNetworkTimeValid()) m_inDoubt[unlimited].Watch(UnlimitedPeriod(unlimited));
    const auto end = static_cast<int>(std::min<std::int64_t>(period.end, period.start + LongestUnlimited));
    m_values.SetConfigValueIntP2(Key::PropUnlimitedParams, unlimited, end);
    m_values.SetConfigValueIntP2(Key::PropUnlimitedTimestamp, unlimited, static_cast<int>(period.start));
}

void UserItems::AddItemUnlimited(Item item, int seconds)
{
    const std::optional<Item> unlimited = UnlimitedIdOf(item);
    if (!unlimited) return;
    const std::optional<int> left = CheckedSecondsLeft(*unlimited, SetBackError);
    const TimedPeriod before = UnlimitedPeriod(*unlimited);
    seconds = std::min(seconds, LongestUnlimited);
    if (!ZQTimeSystem::IsNetworkTimeValid()) m_inDoubt[*unlimited].NoteGrant(seconds);
    if (!left && before.end != 0) // suspended, and so is what comes now
        return StoreUnlimited(*unlimited, {before.start, before.end + seconds});

    const int now = Now();
    StoreUnlimited(*unlimited, {now, now + std::max(left.value_or(0), 0) + seconds});
    if (!ZQGameConfigManager::IsDebugMode) return;
    const int total = m_values.GetConfigValueIntP2(Key::PropUnlimitedParams, *unlimited) - now;
    ZQDebug::LogWarning(Format("增加无限道具：{0}, {1}秒，当前时间：{2}，当前剩余：{3}秒", NameOf(*unlimited), seconds,
                               DateOf(now).ToText("yyyy-MM-dd HH:mm:ss"), total));
    ZQDebug::LogWarning(Format("增加无限道具：{0}, {1}秒", NameOf(*unlimited), total));
}

void UserItems::SetItemUnlimited(Item item, int seconds)
{
    ClearItemUnlimitedById(item);
    AddItemUnlimited(item, seconds);
}

// The seconds to the end, negative after it. None when no period is stored, and while only the device's clock says that it is
// still to begin. `setBackError` takes the item, the seconds left, the start and the current time.
std::optional<int> UserItems::CheckedSecondsLeft(Item unlimited, std::string_view setBackError)
{
    constexpr const char* Minutes = "yyyy-MM-dd HH:mm";
    m_values.FollowTimeZone();
    const TimedPeriod period = UnlimitedPeriod(unlimited);
    if (period.end == 0) return std::nullopt;
    const int start = static_cast<int>(period.start), end = static_cast<int>(period.end);
    const int now = Now(), left = end - now;
    if (left <= LongestUnlimited && start <= now) return left;

    if (start <= now || end - start > LongestUnlimited + 1) // no clock does this
    {
        ZQDebug::LogError(Format("玩家作弊，无限道具时间：{0}, {1}秒", NameOf(unlimited), left));
        ClearItemUnlimitedById(unlimited);
        return std::nullopt;
    }
    // The clock is behind its last reading. Since times follow the zone, that was no journey: one of the two was wrong, and only
    // the server can tell which. The end then moves along, so nothing is gained or lost.
    if (start - now > UserValues::ClockTolerance)
    {
        if (!ZQTimeSystem::IsNetworkTimeValid()) return std::nullopt;
        ZQDebug::LogError(
            Format(setBackError, NameOf(unlimited), left, DateOf(start).ToText(Minutes), DateOf(now).ToText(Minutes)));
    }
    StoreUnlimited(unlimited, {now, now + period.Length()});
    return end - start;
}

bool UserItems::HaveItemUnlimited(Item item, For what)
{
    const std::optional<Item> unlimited = UnlimitedIdOf(item);
    if (!unlimited) return false;
    const std::optional<int> left = CheckedSecondsLeft(*unlimited, SetBackError);
    return left && *left > (what == For::Screen ? 0 : -UnlimitedItemDelaySeconds);
}

DateTime UserItems::GetItemUnlimitedDateTime(Item item)
{
    const std::optional<Item> unlimited = UnlimitedIdOf(item);
    if (!unlimited) return UnlimitedItemTime;
    const std::optional<int> left = CheckedSecondsLeft(*unlimited, "玩家作弊，往前调时间了！{0},时间:{2},当前:{3}");
    if (!left) return UnlimitedItemTime;
    if (*left < 0)
    {
        if (ZQTimeSystem::IsNetworkTimeValid())
            ClearItemUnlimitedById(*unlimited); // so that no clock can bring it back
        return UnlimitedItemTime;
    }
    if (!ZQTimeSystem::IsNetworkTimeValid()) m_inDoubt[*unlimited].Watch(UnlimitedPeriod(*unlimited));
    // From now on, a clock that is set back before this moment fails the check of the start.
    m_values.SetConfigValueIntP2(Key::PropUnlimitedTimestamp, *unlimited, Now() - 1);
    return DateOf(m_values.GetConfigValueIntP2(Key::PropUnlimitedParams, *unlimited));
}

void UserItems::ClearItemUnlimitedById(Item item)
{
    const std::optional<Item> unlimited = UnlimitedIdOf(item);
    if (!unlimited) return;
    StoreUnlimited(*unlimited, {});
    m_inDoubt.erase(*unlimited);
}

void UserItems::FollowServerTime()
{
    m_values.FollowTimeZone();
    for (auto& [item, inDoubt] : std::exchange(m_inDoubt, {}))
        if (const std::optional<TimedPeriod> corrected = inDoubt.Settle(Now())) StoreUnlimited(item, *corrected);
}
