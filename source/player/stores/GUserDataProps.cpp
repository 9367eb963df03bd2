/*
 * Tracks what items and boosters the player holds and for how long. Counted items have a state,
 * timed boosters have a balance of seconds, and unlimited boosters have a stored start and end.
 * UnlimitedKindOf maps an item to the id under which its period is stored, and
 * UnlimitedSecondsLeft judges that period for HaveItemUnlimited and GetItemUnlimitedDateTime.
 * Reading can write: a state may turn to unlocked, and a period that is over or impossible may be
 * cleared once network time is valid.
 */
#include "config/CD0_GConfig_Helper.h"
#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/PlayerHooks.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/GUserData.h"

using std::chrono::seconds;

namespace
{
using Item = GUserData::Item;

// Stored starts and ends are seconds from this date, so changing it would shift the periods that
// players already hold.
constexpr DateTime UnlimitedItemTime{2022, 1, 1}; // from where unlimited items are counted
constexpr int UnlimitedItemDelaySeconds = 5;
constexpr int LongestUnlimited = 20 * 3600; // more is a sign of a clock that was moved

int Now() { return static_cast<int>((ZQTimeSystem::GetCurrentDateTime() - UnlimitedItemTime) / seconds(1)); }

// None for what never runs until a time.
std::optional<Item> UnlimitedKindOf(Item item)
{
    // This item is its own unlimited kind and needs no booster entry. For the others, ids that
    // find the same entry share one stored period.
    if (item == Item::DoubleScoreSeconds) return item;
    const ZQPropHelper::Booster* booster = ZQPropHelper::FindBooster(item);
    return booster ? std::optional(booster->unlimited) : std::nullopt;
}
} // namespace

// ---- items that are counted

int GUserData::GetItemState(Item item)
{
    // The two offsets turn the numbers of the unlock table into ids: 5 and 12 become kitchen 10005
    // and level 2000012.
    constexpr int FirstKitchen = 10000, FirstLevel = 2000000, JustUnlocked = -1;
    const int state = GetConfigValueIntP2(Key::S_PropState, item);
    const CD0_GConfig* unlock = CD0_GConfig_Helper::Instance().GetCD0_GConfigItemUnlockInfo(static_cast<int>(item));
    if (state >= 1 || !unlock) return state;
    const std::pair player(GetConfigValueIntP1(Key::S_CurrentMainKitchen),
                           GetConfigValueIntP1(Key::S_CurrentMainLevel));
    // Pairs compare the kitchen first, and the level only within the same kitchen. A player at
    // (10006, 2000001) is therefore past an unlock at (10005, 2000012).
    if (player < std::pair(unlock->p2_vint() + FirstKitchen, unlock->p3_vint() + FirstLevel)) return state;
    SetItemUnlock(item, JustUnlocked);
    return JustUnlocked;
}

bool GUserData::IsItemUnlock(Item item)
{
    constexpr std::pair<Item, LevelPlace> After[] = {
        {Item::UltraCooker, {1, 1, 12}}, {Item::DoubleProfit, {1, 2, 12}}, {Item::InstantCook, {1, 2, 5}},
        {Item::AutoServing, {1, 2, 22}}, {Item::Cake, {1, 2, 8}},          {Item::MagicWand, {1, 2, 18}},
        {Item::Candy, {1, 2, 3}},        {Item::MagicHat, {1, 3, 7}},
    };
    const ZQPropHelper::Booster* booster = ZQPropHelper::FindBooster(item);
    const auto found = std::ranges::find(After, booster ? booster->base : item, &std::pair<Item, LevelPlace>::first);
    LevelPlace latest = PlayerHooks::latestLevel();
    // Stars must not tip the strict comparison, or stars earned in level 12 could pass for being
    // beyond it.
    latest.stars = 0;
    return found != std::end(After) && latest > found->second;
}

// ---- boosters that hold seconds

void GUserData::AddItemBuf(Item item, int seconds)
{
    if (ZQPropHelper::IsTimeLimitPropsIds(item))
        AddConfigValueIntP2(Key::PropTimedParams, item, seconds);
    else
        AddItemUnlimited(item, seconds);
}

void GUserData::SetItemBuff(Item item, int seconds)
{
    if (ZQPropHelper::IsTimeLimitPropsIds(item))
        SetConfigValueIntP2(Key::PropTimedParams, item, seconds);
    else
        SetItemUnlimited(item, seconds);
}

int GUserData::GetItemBufSeconds(Item item)
{
    if (ZQPropHelper::IsTimeLimitPropsIds(item)) return GetConfigValueIntP2(Key::PropTimedParams, item);
    // The id is looked up as given, not mapped to its unlimited kind as AddItemUnlimited does.
    if (ZQPropHelper::IsInfiniteProp(item))
        return std::max(0, GetConfigValueIntP2(Key::PropUnlimitedParams, item)) - Now();
    return 0;
}

std::vector<Item> GUserData::GetItemBufList()
{
    std::vector<Item> held;
    for (const ZQPropHelper::Booster& booster : ZQPropHelper::Boosters)
        if (GetItemBufSeconds(booster.timed) > 0) held.push_back(booster.timed);
    return held;
}

void GUserData::ClearItemBufList()
{
    // The list is complete before the first write, so setting items to 0 doesn't disturb the loop.
    for (const Item item : GetItemBufList()) SetItemBuff(item, 0);
}

// ---- boosters that run until a time comes

void GUserData::AddItemUnlimited(Item item, int seconds)
{
    const std::optional<Item> unlimited = UnlimitedKindOf(item);
    if (!unlimited) return;
    // Without a grant the end is 0, which makes this negative, and the clamp below turns it into
    // nothing left.
    const int left = GetConfigValueIntP2(Key::PropUnlimitedParams, *unlimited) - Now();
    // SetItemUnlimited caps the sum again: 70000 seconds left plus 3600 granted makes 73600, of
    // which 72000 are stored.
    SetItemUnlimited(*unlimited, std::min(seconds, LongestUnlimited) + std::clamp(left, 0, LongestUnlimited));
}

void GUserData::SetItemUnlimited(Item item, int seconds)
{
    const std::optional<Item> unlimited = UnlimitedKindOf(item);
    if (!unlimited) return;
    // Read once, so that start and end are dated from the same moment.
    const int now = Now();
    SetConfigValueIntP2(Key::PropUnlimitedParams, *unlimited, now + std::min(seconds, LongestUnlimited));
    SetConfigValueIntP2(Key::PropUnlimitedTimestamp, *unlimited, now);
}

// None when it was never granted, and when that can't be: it has longer to run than anybody gets, or has begun in the
// future. Somebody has moved the clock then, and loses it; but only the server's time can tell.
std::optional<int> GUserData::UnlimitedSecondsLeft(Item unlimited)
{
    constexpr const char* Minutes = "yyyy-MM-dd HH:mm";
    const int end = GetConfigValueIntP2(Key::PropUnlimitedParams, unlimited);
    if (end == 0) return std::nullopt;
    const int start = GetConfigValueIntP2(Key::PropUnlimitedTimestamp, unlimited);
    // A start slightly ahead is taken as the present. If a full grant starts at 1000 and the clock
    // says 997, 72000 seconds are left; counting from 997 would give 72003 and look like cheating.
    const bool hasJustBegun = start > Now() && start - Now() <= ClockError;
    const int now = hasJustBegun ? start : Now(), left = end - now;
    // The result may be negative for a period that is over. HaveItemUnlimited needs that to apply
    // its delay.
    if (left <= LongestUnlimited && start <= now) return left;
    // Without network time the period is only withheld, so it counts again when the clock is
    // right.
    if (!ZQTimeSystem::IsNetworkTimeValid()) return std::nullopt;
    if (left > LongestUnlimited)
        ZQDebug::LogError(Format("玩家作弊，无限道具时间：{0}, {1}秒", NameOf(unlimited), left));
    else
        ZQDebug::LogError(Format("玩家作弊，往前调时间了！{0}, {1}秒,时间:{2},当前:{3}", NameOf(unlimited), left,
                                 (UnlimitedItemTime + seconds(start)).ToText(Minutes),
                                 (UnlimitedItemTime + seconds(now)).ToText(Minutes)));
    ClearItemUnlimitedById(unlimited);
    return std::nullopt;
}

bool GUserData::HaveItemUnlimited(Item item, For what)
{
    const std::optional<Item> unlimited = UnlimitedKindOf(item);
    const std::optional<int> left = unlimited ? UnlimitedSecondsLeft(*unlimited) : std::nullopt;
    // Off the screen a booster holds a little longer: with -3 left it still counts, with -5 it
    // doesn't.
    return left && *left > (what == For::Screen ? 0 : -UnlimitedItemDelaySeconds);
}

DateTime GUserData::GetItemUnlimitedDateTime(Item item)
{
    const std::optional<Item> unlimited = UnlimitedKindOf(item);
    const std::optional<int> left = unlimited ? UnlimitedSecondsLeft(*unlimited) : std::nullopt;
    if (!left) return UnlimitedItemTime;
    // The start only moves forward. With a start of 500 and the clock at 900 it becomes 899, so a
    // clock put back to 700 then lies before the start.
    if (ZQTimeSystem::IsNetworkTimeValid())
    {
        // What is over can't come back, and a clock that goes back to before this moment gives itself away.
        if (*left < 0)
            ClearItemUnlimitedById(*unlimited);
        else
            SetConfigValueIntP2(Key::PropUnlimitedTimestamp, *unlimited,
                                std::max(GetConfigValueIntP2(Key::PropUnlimitedTimestamp, *unlimited), Now() - 1));
    }
    return *left < 0 ? UnlimitedItemTime : UnlimitedItemTime + seconds(Now() + *left);
}

void GUserData::ClearItemUnlimitedById(Item item)
{
    // An end of 0 reads as never granted. The id must already be the unlimited kind, since nothing
    // maps it here.
    SetConfigValueIntP2(Key::PropUnlimitedParams, item, 0);
    SetConfigValueIntP2(Key::PropUnlimitedTimestamp, item, 0);
}
