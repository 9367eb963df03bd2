/*
 * Turns a key and its indices into a text key and reads or writes the value under it in the
 * player's database. Reads fall back to the config table. The Add methods read, sum and then store
 * through the setters, so a setter's hook also runs for them; task counts and item use are
 * reported after the write.
 */
#include "player/stores/UserValues.h"

#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "framework/core/ZQDebug.h"
#include "framework/math/ZQMath.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"

namespace
{
using Key = UserValues::Key;
using Item = Enum_CD0_GConfig_data;
using DailyTask = Enum_DailyTaskConfig_TaskType;

// Key 7 with p1 3 and p2 2 becomes "k.7,p1.3,p2.2". Saves hold these texts, so a new format or
// renumbered keys would orphan stored values.
std::string KeyText(Key key) { return "k." + std::to_string(static_cast<int>(key)); }
std::string KeyText(Key key, UserValues::Which p1) { return KeyText(key) + ",p1." + std::to_string(p1.id); }
std::string KeyText(Key key, UserValues::Which p1, int p2) { return KeyText(key, p1) + ",p2." + std::to_string(p2); }

// Adds in 64 bits, as two ints can overflow. Spending 50 of 30 gives 0, not -20.
int Sum(int before, int value) { return std::max(0, ZQMath::Saturate(std::int64_t{before} + value)); }

// Only reports the overdraft; the caller still goes on and stores 0.
void LogIfNegative(int before, int value, const char* message)
{
    if (std::int64_t{before} + value < 0) ZQDebug::LogError(message);
}

void CountForTask(int value, DailyTask earned, DailyTask spent)
{
    // Counts the amount asked for, even where the balance was clamped: spending 50 of 30 counts
    // 50. The widening is needed because the lowest int has no positive counterpart.
    PlayerHooks::countForTask(value > 0 ? earned : spent, ZQMath::Saturate(std::abs(std::int64_t{value})));
}
} // namespace

// ---- reading

int UserValues::GetConfigValueIntP1(Key key, int defaultValue)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    // The caller's default counts only when the table has no row for the key.
    return GetDataBase().ReadInt(KeyText(key), row ? row->DefaultValue() : defaultValue);
}

int UserValues::GetConfigValueIntP2(Key key, Which p1, int defaultValue)
{
    const CD0_GConfig_Helper& table = CD0_GConfig_Helper::Instance();
    if (key == Key::S_PropState)
    {
        const CD0_GConfig* row = table.GetCD0_GConfigItemState(p1.id);
        // Replaces the caller's default even without a row, and a negative initial state reads as
        // 0.
        defaultValue = row ? std::max(row->InitialValue(), 0) : 0;
    }
    else if (key == Key::S_PropCount)
    {
        if (const CD0_GConfig* row = table.GetCD0_GConfigItemCount(p1.id)) defaultValue = row->InitialValue();
    }
    return GetDataBase().ReadInt(KeyText(key, p1), defaultValue);
}

int UserValues::GetConfigValueIntP3(Key key, Which p1, int p2, int defaultValue)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    return GetDataBase().ReadInt(KeyText(key, p1, p2), row ? row->p3_vint() : defaultValue);
}

std::string UserValues::GetConfigValueStringP1(Key key)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    return GetDataBase().ReadString(KeyText(key), row ? row->p1 : "");
}

std::string UserValues::GetConfigValueStringP1_OnlySave(Key key) { return GetDataBase().ReadString(KeyText(key)); }

// ---- writing

void UserValues::SetConfigValueIntP1(Key key, int value) { GetDataBase().WriteInt(KeyText(key), value); }

void UserValues::SetConfigValueIntP2(Key key, Which p1, int value)
{
    GetDataBase().WriteInt(KeyText(key, p1), value);
    // Runs on every write of this count, including those from AddConfigValueIntP2.
    if (key == Key::S_PropCount && Item{p1.id} == Item::SkipAd) PlayerHooks::skipChancesChanged();
}

void UserValues::SetConfigValueIntP3(Key key, Which p1, int p2, int value)
{
    GetDataBase().WriteInt(KeyText(key, p1, p2), value);
}

void UserValues::SetConfigValueStringP1(Key key, std::string_view value)
{
    GetDataBase().WriteString(KeyText(key), value);
}

void UserValues::AddConfigValueIntP1(Key key, int value)
{
    // Returning early also avoids a write, so a value never stored keeps following the table's
    // default.
    if (value == 0) return;
    // A first addition builds on the default: with a default of 5, adding 3 stores 8.
    const int before = GetConfigValueIntP1(key);
    LogIfNegative(before, value, "AddConfigValueIntP1 value<0!");
    SetConfigValueIntP1(key, Sum(before, value));
    if (key == Key::S_Diamond) CountForTask(value, DailyTask::DiamondsEarned, DailyTask::DiamondsSpent);
}

void UserValues::AddConfigValueIntP2(Key key, Which p1, int value)
{
    if (value == 0) return;
    const int before = GetConfigValueIntP2(key, p1), after = Sum(before, value);
    SetConfigValueIntP2(key, p1, after);
    if (key == Key::S_Coin) CountForTask(value, DailyTask::CoinsEarned, DailyTask::CoinsSpent);
    // The hook gets the clamped result: using 3 of 2 reports 2 before and 0 after.
    if (key == Key::S_PropCount && value < 0) PlayerHooks::itemUsed(p1.id, before, after);
}

void UserValues::AddConfigValueIntP3(Key key, Which p1, int p2, int value)
{
    if (value == 0) return;
    const int before = GetConfigValueIntP3(key, p1, p2);
    LogIfNegative(before, value, "AddConfigValueIntP3 value<0!");
    SetConfigValueIntP3(key, p1, p2, Sum(before, value));
}

// A deleted key reads as its default again, not necessarily as 0.
void UserValues::DeleteKeyP1(ZQKVDataBase& store, Key key) { store.Delete(KeyText(key)); }
void UserValues::DeleteKeyP2(ZQKVDataBase& store, Key key, Which p1) { store.Delete(KeyText(key, p1)); }
void UserValues::DeleteKeyP3(ZQKVDataBase& store, Key key, Which p1, int p2) { store.Delete(KeyText(key, p1, p2)); }
