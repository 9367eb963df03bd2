#include "player/stores/GUserData.h"

#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "framework/math/ZQMath.h"
#include "player/PlayerHooks.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserStore.h"

#include <random>

namespace
{
using Key = GUserData::Key;
using DailyTask = Enum_DailyTaskConfig_TaskType;

std::string KeyText(Key key) { return "k." + std::to_string(static_cast<int>(key)); }
std::string KeyText(Key key, GUserData::Which p1) { return KeyText(key) + ",p1." + std::to_string(p1.id); }
std::string KeyText(Key key, GUserData::Which p1, int p2) { return KeyText(key, p1) + ",p2." + std::to_string(p2); }

int Sum(int before, int value) { return std::max(0, ZQMath::Saturate(std::int64_t{before} + value)); }

void LogIfNegative(int before, int value, const char* message)
{
    if (std::int64_t{before} + value < 0) ZQDebug::LogError(message);
}

void CountForTask(int value, DailyTask earned, DailyTask spent)
{
    PlayerHooks::countForTask(value > 0 ? earned : spent, ZQMath::Saturate(std::abs(std::int64_t{value})));
}
} // namespace

ZQKVDataBase& UserStore() { return GUserData::Instance().GetDataBase(); }

// ---- opening

void GUserData::Opened()
{
    CheckOldVersionThewData();
    FollowTimeZone();
}

void GUserData::Restored()
{
    GetDataBase().DebugAllData();
    ZQDebug::Log(Format("ud.ndb:\nS_钻石:{0}\nS_钞票:{1}\nS_金币:{2}", GetConfigValueIntP1(Key::S_Diamond),
                        GetConfigValueIntP1(Key::S_Banknote), GetConfigValueIntP1(Key::S_Coin)));
}

// Old versions counted the end of unlimited energy from 2021. Such a value is smaller than any counted from 1970.
void GUserData::CheckOldVersionThewData()
{
    constexpr const char* CheckedKey = "KEY_THEW_OLD_VERSION_CHECKED";
    constexpr std::int64_t From1970To2021 = (DateTime(2021, 1, 1) - Year1970) / std::chrono::seconds(1);
    if (GetDataBase().ReadBool(CheckedKey)) return;
    GetDataBase().WriteBool(CheckedKey, true);
    const int old = GetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp);
    if (old != 0 && old < From1970To2021)
        SetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp, ZQMath::Saturate(old + From1970To2021));
}

void GUserData::FollowTimeZone()
{
    constexpr const char* ZoneKey = "SecondsAheadOfUtc";
    const int now = Clock::SecondsAheadOfUtc(), before = GetDataBase().ReadInt(ZoneKey, now);
    if (now == before && GetDataBase().HasKey(ZoneKey)) return;
    GetDataBase().WriteInt(ZoneKey, now);
    if (now == before) return;

    const auto shifted = [&](std::int64_t time) { return time == 0 ? 0 : ZQMath::Saturate(time + now - before); };
    constexpr Key End = Key::UnlimitedEnergyExpireTimestamp;
    SetConfigValueIntP1(End, shifted(GetConfigValueIntP1(End)));
    SetConfigValueStringP1(Key::UnlimitedEnergyRefreshTime, std::to_string(shifted(GetInfiniteRefreshTimeStamp())));
    for (const Item item : ZQPropHelper::TimePropsIds)
        for (const Key time : {Key::PropUnlimitedParams, Key::PropUnlimitedTimestamp})
            if (const int seconds = GetConfigValueIntP2(time, item); seconds != 0)
                SetConfigValueIntP2(time, item, shifted(seconds));
}

// ---- reading

int GUserData::GetConfigValueIntP1(Key key, int defaultValue)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    return GetDataBase().ReadInt(KeyText(key), row ? row->DefaultValue() : defaultValue);
}

int GUserData::GetConfigValueIntP2(Key key, Which p1, int defaultValue)
{
    const CD0_GConfig_Helper& table = CD0_GConfig_Helper::Instance();
    if (key == Key::S_PropState)
    {
        const CD0_GConfig* row = table.GetCD0_GConfigItemState(p1.id);
        defaultValue = row ? std::max(row->InitialValue(), 0) : 0;
    }
    else if (key == Key::S_PropCount)
    {
        if (const CD0_GConfig* row = table.GetCD0_GConfigItemCount(p1.id)) defaultValue = row->InitialValue();
    }
    return GetDataBase().ReadInt(KeyText(key, p1), defaultValue);
}

int GUserData::GetConfigValueIntP3(Key key, Which p1, int p2, int defaultValue)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    return GetDataBase().ReadInt(KeyText(key, p1, p2), row ? row->p3_vint() : defaultValue);
}

std::string GUserData::GetConfigValueStringP1(Key key)
{
    const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetCD0_GConfigByK(key);
    return GetDataBase().ReadString(KeyText(key), row ? row->p1 : "");
}

std::string GUserData::GetConfigValueStringP1_OnlySave(Key key) { return GetDataBase().ReadString(KeyText(key)); }

// ---- writing

void GUserData::SetConfigValueIntP1(Key key, int value) { GetDataBase().WriteInt(KeyText(key), value); }

void GUserData::SetConfigValueIntP2(Key key, Which p1, int value)
{
    GetDataBase().WriteInt(KeyText(key, p1), value);
    if (key == Key::S_PropCount && Item{p1.id} == Item::SkipAd) PlayerHooks::skipChancesChanged();
}

void GUserData::SetConfigValueIntP3(Key key, Which p1, int p2, int value)
{
    GetDataBase().WriteInt(KeyText(key, p1, p2), value);
}

void GUserData::SetConfigValueStringP1(Key key, std::string_view value)
{
    GetDataBase().WriteString(KeyText(key), value);
}

void GUserData::AddConfigValueIntP1(Key key, int value)
{
    if (value == 0) return;
    const int before = GetConfigValueIntP1(key);
    LogIfNegative(before, value, "AddConfigValueIntP1 value<0!");
    SetConfigValueIntP1(key, Sum(before, value));
    if (key == Key::S_Diamond) CountForTask(value, DailyTask::DiamondsEarned, DailyTask::DiamondsSpent);
}

void GUserData::AddConfigValueIntP2(Key key, Which p1, int value)
{
    if (value == 0) return;
    const int before = GetConfigValueIntP2(key, p1), after = Sum(before, value);
    SetConfigValueIntP2(key, p1, after);
    if (key == Key::S_Coin) CountForTask(value, DailyTask::CoinsEarned, DailyTask::CoinsSpent);
    if (key == Key::S_PropCount && value < 0) PlayerHooks::itemUsed(p1.id, before, after);
}

void GUserData::AddConfigValueIntP3(Key key, Which p1, int p2, int value)
{
    if (value == 0) return;
    const int before = GetConfigValueIntP3(key, p1, p2);
    LogIfNegative(before, value, "AddConfigValueIntP3 value<0!");
    SetConfigValueIntP3(key, p1, p2, Sum(before, value));
}

void GUserData::DeleteKeyP1(ZQKVDataBase& store, Key key) { store.Delete(KeyText(key)); }
void GUserData::DeleteKeyP2(ZQKVDataBase& store, Key key, Which p1) { store.Delete(KeyText(key, p1)); }
void GUserData::DeleteKeyP3(ZQKVDataBase& store, Key key, Which p1, int p2) { store.Delete(KeyText(key, p1, p2)); }

// ---- plain keys

std::string GUserData::GetGUID()
{
    constexpr const char* KEY_USER_GUID = "VELKO_MARUN_GUID";
    std::string guid = GetDataBase().ReadString(KEY_USER_GUID);
    if (!guid.empty()) return guid;
    guid = "VM_xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx";
    std::random_device random; // not the game's generator, which may be seeded
    for (char& letter : guid)
        if (letter == 'x') letter = "0123456789abcdef"[random() % 16];
    GetDataBase().WriteString(KEY_USER_GUID, guid);
    return guid;
}

namespace
{
constexpr const char* LastPurchaseKey = "KEY_LAST_PURCHASE_TIMESTAMP";
constexpr std::string_view TimePattern = "yyyy-MM-dd HH:mm:ss";
} // namespace

void GUserData::UpdateLastPurchaseTime(DateTime dateTime)
{
    GetDataBase().WriteString(LastPurchaseKey, dateTime.ToText(TimePattern));
}

DateTime GUserData::GetLastPurchaseDateTime()
{
    return DateTime::Parse(GetDataBase().ReadString(LastPurchaseKey), TimePattern).value_or(DateTime());
}

void GUserData::RemoveInterstitial()
{
    GetDataBase().WriteBool("KEY_REMOVE_INTERSTITIAL", true);
    ZQDebug::Log("------------------>RemoveInterstitial");
}
