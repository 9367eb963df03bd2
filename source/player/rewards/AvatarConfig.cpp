/*
 * Works out whether an avatar or frame is owned, on offer or already looked at. The row itself is
 * fixed configuration; what changes lies in the player's store under keys made of a prefix and the
 * row's id. IsUnlocked is the centre: it grants level avatars when their level is reached and ends
 * monthly ones, so asking can write. Unlock sets the flag and the time together, as the monthly
 * check needs both.
 */
#include "player/rewards/AvatarConfig.h"

#include "config/AddressableAssetManager.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/Yearly.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserStore.h"

#include <algorithm>

namespace
{
using UnlockedBy = Enum_AvatarConfig_UnlockType;

ZQKVDataBase& Store() { return UserStore(); }
std::string UnlockedKey(int id) { return AvatarConfig::AvatarUnlockedPrefix + std::to_string(id); }
std::string ViewedKey(int id) { return AvatarConfig::AvatarViewedPrefix + std::to_string(id); }
std::string TimeKey(int id) { return AvatarConfig::AvatarUnlockedTimestampKey + std::to_string(id); }
} // namespace

const AvatarConfig* AvatarConfig::Find(int id)
{
    const std::span<const AvatarConfig> rows = AddressableAssetManager::Instance().GetRows<AvatarConfig>();
    // The result points into the loaded table and is not a copy.
    const auto row = std::ranges::find(rows, id, &AvatarConfig::id);
    return row == rows.end() ? nullptr : &*row;
}

bool AvatarConfig::IsUnlocked() const
{
    if (UnlockType == UnlockedBy{}) return true;
    if (!Store().ReadBool(UnlockedKey(id)))
    {
        // Level avatars are granted lazily: the first query after the level is reached stores the
        // flag and the time. The other types wait for a call to Unlock.
        if (UnlockType != UnlockedBy::LevelUnlock || !IsInAvailableLevel()) return false;
        Unlock();
    }
    if (PurchaseResetType != Enum_AvatarConfig_PurchaseResetType::MonthlyReset) return true;

    const std::int64_t unlockedAt = Store().ReadLong(TimeKey(id));
    if (StoredMoment(unlockedAt).IsFromWrongClock()) return true; // until ForgetWrongClock
    const DateTime thisMonth = ZQTimeSystem::GetCurrentDateTime().MonthStart();
    // Ownership lasts for the calendar month, not for thirty days: a frame unlocked on 20 March is
    // kept through 31 March and lapses on 1 April. A missing time counts as lapsed.
    const bool isKept = unlockedAt != 0 && GetAvatarUnlockedDateTime().MonthStart() == thisMonth;
    // Without network time the answer is still no, but flag and time stay, so the item returns
    // once the clock shows the right month.
    if (!isKept && ZQTimeSystem::IsNetworkTimeValid()) // a wrong device date must not erase a purchase
    {
        Store().WriteBool(UnlockedKey(id), false);
        Store().Delete(TimeKey(id));
    }
    return isKept;
}

void AvatarConfig::Unlock() const
{
    Store().WriteBool(UnlockedKey(id), true);
    UpdateAvatarUnlockedDateTime();
}

// A wrong clock's month isn't known, so it counts as this one.
void AvatarConfig::ForgetWrongClock() const
{
    if (StoredMoment(Store().ReadLong(TimeKey(id))).IsFromWrongClock()) UpdateAvatarUnlockedDateTime();
}

void AvatarConfig::UpdateAvatarUnlockedDateTime() const
{
    Store().WriteLong(TimeKey(id), ZQTimeSystem::GetTimeStamp());
}

DateTime AvatarConfig::GetAvatarUnlockedDateTime() const
{
    return Year1970 + std::chrono::seconds(StoredMoment(Store().ReadLong(TimeKey(id))).TimeStamp());
}

bool AvatarConfig::IsInAvailableLevel() const
{
    // "12-3" becomes GlobalLevel{12, 3}. Text that doesn't split into exactly two numbers never
    // unlocks.
    const std::vector<int> parts = ZQStringExtensions::SplitToIntList(level, '-');
    return parts.size() == 2 && PlayerHooks::latestGlobalLevel() >= GlobalLevel{parts[0], parts[1]};
}

bool AvatarConfig::IsInAvailableDate() const
{
    constexpr std::string_view Day = "yyyyMMdd";
    const std::optional<DateTime> from = DateTime::Parse(availableDate, Day), to = DateTime::Parse(expireDate, Day);
    const DateTime now = ZQTimeSystem::GetCurrentDateTime();
    const int years = from && to ? Yearly::LatestRun(*from) : 0; // with its event, it comes again each year
    // A missing date leaves its side open. The end date parses as midnight, so a day is added to
    // include it: an end of 31 January holds until 1 February, 00:00. Only the end is moved by
    // `years`; the start is compared as stored.
    const bool isOffered = (!from || now >= *from) && (!to || now <= Yearly::Later(*to, years) + std::chrono::days(1));
    return isOffered || IsUnlocked();
}

bool AvatarConfig::isCurrencyLock() const
{
    return UnlockType == UnlockedBy::DiamondUnlock || UnlockType == UnlockedBy::CoinUnlock;
}

// Items owned from the start count as viewed, so they never show up as news.
bool AvatarConfig::IsViewed() const { return UnlockType == UnlockedBy{} || Store().ReadBool(ViewedKey(id)); }
void AvatarConfig::SetViewed() const { Store().WriteBool(ViewedKey(id), true); }
