/*
 * Keeps the player's energy: the stored units, the units reserved on top of them, and a period of
 * unlimited energy. That period is saved as its end and the time of the last grant, and it counts
 * only while the clock lies between the two. While it runs, the reservation isn't touched, and
 * playing needs no units.
 */
#include "config/Enum_CD0_GConfig_k.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"

#include <charconv>

namespace
{
constexpr const char* ReservedKey = "KEY_TEMP_THEW_COST_VALUE";
constexpr const char* PurchasedKey = "PurchaseuUlimitedThew";

std::string TimeText(std::int64_t since1970)
{
    return (Year1970 + std::chrono::seconds(since1970)).ToText("yyyyMMddHHmmss");
}
} // namespace

// ---- units

int GUserData::MaxThewValue() { return PlayerHooks::isPassBought() ? MAX_THEW_VALUE_PAID : MAX_THEW_VALUE; }

// Reserved units count as spent: 5 units with 2 reserved count as 3.
bool GUserData::IsThewFull() { return GetConfigValueIntP1(Key::S_Energy) - GetTempThewCostValue() >= MaxThewValue(); }

bool GUserData::HaveEnoughIthewToPlay()
{
    // One unreserved unit must be left, so 1 unit with 1 reserved isn't enough.
    return IsIthewInInfinite() || GetConfigValueIntP1(Key::S_Energy) > GetTempThewCostValue();
}

void GUserData::SetCurrentThewValue(int thewValue)
{
    // A value out of range is ignored, not clamped, and the old one stays.
    if (thewValue >= 0 && thewValue <= MaxThewValue()) SetConfigValueIntP1(Key::S_Energy, thewValue);
}

// ---- the reservation

int GUserData::GetTempThewCostValue() { return GetDataBase().ReadInt(ReservedKey); }

void GUserData::IncreaseTempThewCostValue()
{
    if (!IsIthewInInfinite()) GetDataBase().WriteInt(ReservedKey, GetTempThewCostValue() + 1);
}

void GUserData::SubtractTempThewCostValue()
{
    // Stops at 0, so a surplus call can't create a negative reservation, which would count as
    // extra energy.
    if (!IsIthewInInfinite()) GetDataBase().WriteInt(ReservedKey, std::max(GetTempThewCostValue() - 1, 0));
}

void GUserData::ClearTempThewCostValue() { GetDataBase().Delete(ReservedKey); }

// ---- unlimited energy, in seconds since 1970 on the game clock

std::int64_t GUserData::GetInfiniteRefreshTimeStamp()
{
    const std::string text = GetConfigValueStringP1(Key::UnlimitedEnergyRefreshTime);
    std::int64_t granted = 0;
    // When the text is empty or no number, from_chars leaves `granted` at 0, which reads as no
    // grant.
    std::from_chars(text.data(), text.data() + text.size(), granted);
    return granted;
}

bool GUserData::GetPurchaseuUlimitedThewStatus() { return GetDataBase().ReadBool(PurchasedKey); }
void GUserData::SetPurchaseUlimitedThewStatus(bool isBought) { GetDataBase().WriteBool(PurchasedKey, isBought); }

void GUserData::AddIthewTime(int seconds, bool fromPurchase)
{
    if (fromPurchase)
    {
        SetPurchaseUlimitedThewStatus(true);
        PlayerHooks::reportEnergy("用户购买无限体力:" + std::to_string(seconds / 60) + "分钟");
    }
    const std::int64_t now = ZQTimeSystem::GetTimeStamp();
    const std::int64_t end = GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp);
    // A running period is extended, an ended one starts anew. At 1000, adding 300 to an end of
    // 1600 gives 1900; with an end of 400 it gives 1300.
    const bool isRunning = now + ClockTolerance >= GetInfiniteRefreshTimeStamp() && end >= now;
    // Has to come before the new end is written: once energy is unlimited,
    // SubtractTempThewCostValue does nothing, and units reserved earlier would stay taken.
    ClearTempThewCostValue();
    SetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp, ZQMath::Saturate((isRunning ? end : now) + seconds));
    SetConfigValueStringP1(Key::UnlimitedEnergyRefreshTime, std::to_string(now));
}

// More than a query: it may shift saved times to a new zone, and clear an ended period along with
// its purchase flag.
bool GUserData::IsIthewInInfinite()
{
    FollowTimeZone(); // else a journey would look like the end, or like a wrong clock
    const std::int64_t now = ZQTimeSystem::GetTimeStamp();
    const std::int64_t end = GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp);
    // A clock earlier than the last grant can't be right. The tolerance lets small steps backwards
    // pass.
    const bool isBeforeGrant = now + ClockTolerance < GetInfiniteRefreshTimeStamp();
    if (!isBeforeGrant && now < end) return true;
    // It may have been paid for, so only network time clears it. On a wrong device clock it is merely suspended.
    if (!ZQTimeSystem::IsNetworkTimeValid()) return false;
    // An end of 0 is already cleared, so each ending is reported once.
    if (!isBeforeGrant && end != 0)
    {
        SetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp, 0);
        PlayerHooks::reportEnergy("清空用户无限体力,当前时间:" + TimeText(now) + ",到期时间:" + TimeText(end) +
                                  ",是否为内购无限体力:" + (GetPurchaseuUlimitedThewStatus() ? "True" : "False"));
    }
    if (GetPurchaseuUlimitedThewStatus()) SetPurchaseUlimitedThewStatus(false);
    return false;
}

// Only reads, so unlike IsIthewInInfinite it neither follows the time zone nor clears an ended
// period.
int GUserData::GetIthewTimeSeconds()
{
    const std::int64_t now = ZQTimeSystem::GetTimeStamp();
    if (now + ClockTolerance < GetInfiniteRefreshTimeStamp()) return 0;
    // An end of 1600 at 1000 leaves 600 seconds; a past end gives 0.
    return ZQMath::Saturate(std::max<std::int64_t>(GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp) - now, 0));
}
