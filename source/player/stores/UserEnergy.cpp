/*
 * Manages the player's energy, the part of it reserved for costs, and periods of unlimited energy.
 * A reservation is a separate count that is subtracted when energy is judged, while the stored
 * energy stays as it is. Unlimited energy is a start and an end; a start that lies ahead of the
 * clock suspends it. Grants made without network time are noted in m_inDoubt, and FollowServerTime
 * dates them anew once that time is valid. IsIthewInInfinite is more than a query, since it clears
 * a period that is over.
 */
#include "player/stores/UserEnergy.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserValues.h"

#include <algorithm>
#include <charconv>

namespace
{
using Key = UserValues::Key;

// Saved values are found by this exact spelling, so it has to stay.
constexpr const char* ReservedKey = "KEY_TEMP_THEW_COST_VALUE";
constexpr const char* PurchasedKey = "PurchaseuUlimitedThew";

std::string TimeText(std::int64_t since1970)
{
    return (Year1970 + std::chrono::seconds(since1970)).ToText("yyyyMMddHHmmss");
}
} // namespace

// ---- units

int UserEnergy::MaxThewValue() { return PlayerHooks::isPassBought() ? MAX_THEW_VALUE_PAID : MAX_THEW_VALUE; }

int UserEnergy::GetThewValue() { return m_values.GetConfigValueIntP1(Key::S_Energy); }

// Reserved energy counts as spent: at a maximum of 30, a value of 30 with 2 reserved is not full.
bool UserEnergy::IsThewFull() { return GetThewValue() - GetTempThewCostValue() >= MaxThewValue(); }

// Strictly more is needed, because with 3 held and 3 reserved nothing is left for another play.
bool UserEnergy::HaveEnoughIthewToPlay() { return IsIthewInInfinite() || GetThewValue() > GetTempThewCostValue(); }

void UserEnergy::SetCurrentThewValue(int thewValue)
{
    // A value out of range is dropped, not clamped, and the old one stays.
    if (thewValue < 0 || thewValue > MaxThewValue()) return;
    // Comes before the write, so the reservation is cut to the energy held so far. With 2 held, 3
    // reserved and a new value of 10, 2 stay reserved; after the write it would still be 3.
    ForgetUncoveredCost();
    m_values.SetConfigValueIntP1(Key::S_Energy, thewValue);
}

// ---- the reservation

int UserEnergy::GetTempThewCostValue() { return m_values.GetDataBase().ReadInt(ReservedKey); }

void UserEnergy::IncreaseTempThewCostValue()
{
    if (!IsIthewInInfinite()) m_values.GetDataBase().WriteInt(ReservedKey, GetTempThewCostValue() + 1);
}

void UserEnergy::SubtractTempThewCostValue()
{
    if (!IsIthewInInfinite()) m_values.GetDataBase().WriteInt(ReservedKey, std::max(GetTempThewCostValue() - 1, 0));
}

void UserEnergy::ClearTempThewCostValue() { m_values.GetDataBase().Delete(ReservedKey); }

void UserEnergy::ForgetUncoveredCost()
{
    if (GetTempThewCostValue() > GetThewValue()) m_values.GetDataBase().WriteInt(ReservedKey, GetThewValue());
}

// ---- unlimited energy, in seconds since 1970 on the game clock

std::int64_t UserEnergy::GetInfiniteRefreshTimeStamp()
{
    const std::string text = m_values.GetConfigValueStringP1(Key::UnlimitedEnergyRefreshTime);
    std::int64_t granted = 0;
    // On empty or unreadable text from_chars leaves the 0, which then counts as a start long past.
    std::from_chars(text.data(), text.data() + text.size(), granted);
    return granted;
}

bool UserEnergy::GetPurchaseuUlimitedThewStatus() { return m_values.GetDataBase().ReadBool(PurchasedKey); }
void UserEnergy::SetPurchaseUlimitedThewStatus(bool isBought)
{
    m_values.GetDataBase().WriteBool(PurchasedKey, isBought);
}

TimedPeriod UserEnergy::UnlimitedPeriod()
{
    // Comes before both reads, so that start and end are taken after the same adjustment.
    m_values.FollowTimeZone();
    return {GetInfiniteRefreshTimeStamp(), m_values.GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp)};
}

void UserEnergy::StoreUnlimited(const TimedPeriod& period)
{
    // The end is stored as an int and has to be limited, while the start is text and keeps its
    // full range.
    m_values.SetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp, ZQMath::Saturate(period.end));
    m_values.SetConfigValueStringP1(Key::UnlimitedEnergyRefreshTime, std::to_string(period.start));
}

void UserEnergy::AddIthewTime(int seconds, bool fromPurchase)
{
    if (fromPurchase)
    {
        SetPurchaseUlimitedThewStatus(true);
        PlayerHooks::reportEnergy("用户购买无限体力:" + std::to_string(seconds / 60) + "分钟");
    }
    ClearTempThewCostValue();
    const std::int64_t now = ZQTimeSystem::GetSteadyTimeStamp();
    const TimedPeriod before = UnlimitedPeriod();
    if (!ZQTimeSystem::IsNetworkTimeValid())
    {
        // Needs the period from before this grant, because Settle adds the noted grants to it
        // again.
        m_inDoubt.Watch(before);
        m_inDoubt.NoteGrant(seconds);
    }
    // Time left is carried over: at 1000 with an end of 1600, a grant of 300 runs until 1900.
    std::int64_t left = std::max<std::int64_t>(before.end - now, 0);
    if (now + UserValues::ClockTolerance < before.start) // suspended, as the clock was set back
    {
        // A gift waits with what was bought. Who buys gets all of it at once.
        if (!fromPurchase && before.Length() > 0 && GetPurchaseuUlimitedThewStatus())
            return StoreUnlimited({before.start, before.end + seconds});
        // A purchase revives the whole suspended period. With 5000 to 8600 stored, buying 600 at
        // 1000 gives 1000 to 5200. A gift on top of a suspended period that wasn't bought starts
        // afresh.
        left = fromPurchase ? before.Length() : 0;
    }
    StoreUnlimited({now, now + left + seconds});
}

// What an earlier run has dated ahead begins now.
void UserEnergy::FollowServerTime()
{
    if (!ZQTimeSystem::IsNetworkTimeValid()) return;
    const std::int64_t now = ZQTimeSystem::GetSteadyTimeStamp();
    const TimedPeriod stored = UnlimitedPeriod();
    // Settle comes first because its result already includes this run's grants. It also forgets
    // them, so a later call can only reach the other branch until new ones are noted.
    if (const std::optional<TimedPeriod> corrected = m_inDoubt.Settle(now))
        StoreUnlimited(*corrected);
    else if (stored.start > now && stored.Length() > 0)
        StoreUnlimited({now, now + stored.Length()});
}

bool UserEnergy::IsIthewInInfinite()
{
    m_values.FollowTimeZone(); // else a journey would look like the end, or like a wrong clock
    const std::int64_t now = ZQTimeSystem::GetSteadyTimeStamp();
    const std::int64_t end = m_values.GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp);
    // The tolerance keeps a small step back of the clock from suspending a period that has just
    // begun.
    const bool isBeforeGrant = now + UserValues::ClockTolerance < GetInfiniteRefreshTimeStamp();
    if (!isBeforeGrant && now < end) return true;
    // Unlimited energy may be paid for, so only network time clears it. On a wrong clock it is merely suspended.
    if (!ZQTimeSystem::IsNetworkTimeValid()) return false;
    // An end of 0 has been cleared already, so the report is sent once for each period.
    if (!isBeforeGrant && end != 0)
    {
        m_values.SetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp, 0);
        PlayerHooks::reportEnergy("清空用户无限体力,当前时间:" + TimeText(now) + ",到期时间:" + TimeText(end) +
                                  ",是否为内购无限体力:" + (GetPurchaseuUlimitedThewStatus() ? "True" : "False"));
    }
    // Has to follow the report, which still reads whether the period was bought.
    if (GetPurchaseuUlimitedThewStatus()) SetPurchaseUlimitedThewStatus(false);
    return false;
}

int UserEnergy::GetIthewTimeSeconds()
{
    const std::int64_t now = ZQTimeSystem::GetSteadyTimeStamp();
    // A suspended period shows as 0 seconds, though its stored start and end are kept.
    if (now + UserValues::ClockTolerance < GetInfiniteRefreshTimeStamp()) return 0;
    return ZQMath::Saturate(
        std::max<std::int64_t>(m_values.GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp) - now, 0));
}

// Old versions counted the end of unlimited energy from 2021. Such a value is smaller than any counted from 1970.
void UserEnergy::CheckOldVersionThewData()
{
    constexpr const char* CheckedKey = "KEY_THEW_OLD_VERSION_CHECKED";
    constexpr std::int64_t From1970To2021 = (DateTime(2021, 1, 1) - Year1970) / std::chrono::seconds(1);
    if (m_values.GetDataBase().ReadBool(CheckedKey)) return;
    m_values.GetDataBase().WriteBool(CheckedKey, true);
    const int old = m_values.GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp);
    // 0 means no period and stays 0. An old value of 20000000 becomes 1629459200; a large one
    // could exceed an int, so the sum is made in 64 bits and then limited.
    if (old != 0 && old < From1970To2021)
        m_values.SetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp, ZQMath::Saturate(old + From1970To2021));
}
