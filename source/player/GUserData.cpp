/*
 * Reads and writes the player's values under names built from a key and up to two parameters.
 * Where nothing is saved, the Get methods for numbers fall back on the config table, and failing a
 * row there on the caller's default. The Add methods go through a Get, the clamping in Sum and a
 * Set, and some then report to PlayerSources for tasks and item use. At the end come the player's
 * id, the time of the last purchase and the flag that removes interstitials.
 */
#include "player/GUserData.h"

#include "config/CD0_GConfig_Helper.h"
#include "framework/ZQDebug.h"
#include "framework/ZQMath.h"
#include "player/PlayerSources.h"

#include <random>

namespace
{
using Key = GUserData::Key;
using Task = Enum_DailyTaskConfig_TaskType;

// These names are in players' saves, so changing their form would lose stored values. Key 7 with
// parameters 3 and 2 becomes "k.7,p1.3,p2.2".
std::string NameOfValue(Key key) { return "k." + std::to_string(static_cast<int>(key)); }
std::string NameOfValue(Key key, int p1) { return NameOfValue(key) + ",p1." + std::to_string(p1); }
std::string NameOfValue(Key key, int p1, int p2) { return NameOfValue(key, p1) + ",p2." + std::to_string(p2); }

// Adds in 64 bits, so that the sum can't overflow before it is saturated, and stops at 0: 5 and -8
// give 0.
int Sum(int before, int value) { return std::max(0, ZQMath::Saturate(std::int64_t{before} + value)); }

void LogIfTooMuch(int before, int value, const char* message)
{
    if (std::int64_t{before} + value < 0) ZQDebug::LogError(message);
}

void CountForTask(int value, Task earned, Task spent)
{
    // The absolute value is taken in 64 bits because the lowest int has no positive counterpart in
    // int. Callers return early on 0, which would otherwise be reported as spending.
    PlayerSources::Instance().countForTask(value > 0 ? earned : spent, ZQMath::Saturate(std::abs(std::int64_t{value})));
}
} // namespace

// ---- reading

int GUserData::GetConfigValueIntP1(Key key, int defaultValue)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    return GetDataBase().ReadInt(NameOfValue(key), row ? row->p1_vint() : defaultValue);
}

int GUserData::GetConfigValueIntP2(Key key, int p1, int defaultValue)
{
    const CD0_GConfig_Helper& table = CD0_GConfig_Helper::Instance();
    // Just these two keys are looked up in the table, by item; for others the caller's default
    // decides.
    const CD0_GConfig* row = key == Key::S_PropCount   ? table.GetCD0_GConfigItemCount(p1)
                             : key == Key::S_PropState ? table.GetCD0_GConfigItemState(p1)
                                                       : nullptr;
    return GetDataBase().ReadInt(NameOfValue(key, p1), row ? row->p2_vint() : defaultValue);
}

int GUserData::GetConfigValueIntP3(Key key, int p1, int p2, int defaultValue)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    return GetDataBase().ReadInt(NameOfValue(key, p1, p2), row ? row->p3_vint() : defaultValue);
}

std::string GUserData::GetConfigValueStringP1(Key key)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    return GetDataBase().ReadString(NameOfValue(key), row ? row->p1 : "");
}

std::string GUserData::GetConfigValueStringP1_OnlySave(Key key) { return GetDataBase().ReadString(NameOfValue(key)); }

// ---- writing

void GUserData::SetConfigValueIntP1(Key key, int value) { GetDataBase().WriteInt(NameOfValue(key), value); }

void GUserData::SetConfigValueIntP2(Key key, int p1, int value)
{
    GetDataBase().WriteInt(NameOfValue(key, p1), value);
    // AddConfigValueIntP2 writes through here too, so the hook fires for grants and uses alike.
    if (key == Key::S_PropCount && Item{p1} == Item::SkipAd) PlayerSources::Instance().skipChancesChanged();
}

void GUserData::SetConfigValueIntP3(Key key, int p1, int p2, int value)
{
    GetDataBase().WriteInt(NameOfValue(key, p1, p2), value);
}

void GUserData::SetConfigValueStringP1(Key key, std::string_view value)
{
    GetDataBase().WriteString(NameOfValue(key), value);
}

void GUserData::AddConfigValueIntP1(Key key, int value)
{
    if (value == 0) return;
    const int before = GetConfigValueIntP1(key);
    LogIfTooMuch(before, value, "AddConfigValueIntP1 value<0!");
    SetConfigValueIntP1(key, Sum(before, value));
    if (key == Key::S_Diamond) CountForTask(value, Task::DiamondsEarned, Task::DiamondsSpent);
}

void GUserData::AddConfigValueIntP2(Key key, int p1, int value)
{
    if (value == 0) return;
    const int before = GetConfigValueIntP2(key, p1), after = Sum(before, value);
    SetConfigValueIntP2(key, p1, after);
    if (key == Key::S_Coin) CountForTask(value, Task::CoinsEarned, Task::CoinsSpent);
    // Comes after the write, and only for a decrease; gains and direct sets don't report.
    if (key == Key::S_PropCount && value < 0) PlayerSources::Instance().itemUsed(p1, before, after);
}

void GUserData::AddConfigValueIntP3(Key key, int p1, int p2, int value)
{
    if (value == 0) return;
    const int before = GetConfigValueIntP3(key, p1, p2);
    LogIfTooMuch(before, value, "AddConfigValueIntP3 value<0!");
    SetConfigValueIntP3(key, p1, p2, Sum(before, value));
}

// Works on the store it is handed, which need not be this object's own, and reaches only values
// without parameters.
void GUserData::DeleteKeyP1(ZQKVDataBase& store, Key key) { store.Delete(NameOfValue(key)); }

// ---- other things

std::string GUserData::GetGUID()
{
    constexpr const char* KEY_USER_GUID = "VELKO_MARUN_GUID";
    std::string guid = GetDataBase().ReadString(KEY_USER_GUID);
    if (!guid.empty()) return guid;
    // Only each x is replaced. The fixed 4 and 8 stand where a version 4 UUID has its version and
    // variant.
    guid = "VM_xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx";
    std::random_device chance; // not the game's, which a story can repeat
    for (char& letter : guid)
        if (letter == 'x') letter = "0123456789abcdef"[chance() % 16];
    GetDataBase().WriteString(KEY_USER_GUID, guid);
    return guid;
}

namespace
{
constexpr const char* LastPurchase = "KEY_LAST_PURCHASE_TIMESTAMP";
constexpr std::string_view TimePattern = "yyyy-MM-dd HH:mm:ss";
} // namespace

void GUserData::UpdateLastPurchaseTime(DateTime dateTime)
{
    GetDataBase().WriteString(LastPurchase, dateTime.ToText(TimePattern));
}

DateTime GUserData::GetLastPurchaseDateTime()
{
    // Missing or unreadable text gives a default DateTime. The pattern has no fractions, so whole
    // seconds are all that survives saving.
    return DateTime::Parse(GetDataBase().ReadString(LastPurchase), TimePattern).value_or(DateTime());
}

void GUserData::RemoveInterstitial()
{
    GetDataBase().WriteBool("KEY_REMOVE_INTERSTITIAL", true);
    ZQDebug::Log("------------------>RemoveInterstitial");
}
