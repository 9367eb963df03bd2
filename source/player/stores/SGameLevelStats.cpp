/*
 * Counts what the player does, in total and for the session. Split turns the values of a call into
 * a key and an amount, and Read and Write then choose between a database and m_StatsDict. The
 * session's map is kept beside both, whatever the statistic. Daily statistics live in a file of
 * their own, which GetDataBaseDaily empties when a new day begins.
 */
#include "player/stores/SGameLevelStats.h"

#include "framework/math/ZQMath.h"
#include "framework/scene/ZQGameUtil.h"

#include <algorithm>

namespace
{
using Stat = SGameLevelStats::Stat;

bool IsOneOf(Stat st, std::initializer_list<Stat> stats) { return std::ranges::find(stats, st) != stats.end(); }
// Relies on the order of the enum: the statistics of the running level must stay together between
// these two.
bool IsOfRunningLevel(Stat st) { return st >= Stat::LevelCustomersServed && st <= Stat::LevelPropUses; }
std::string StatId(Stat st) { return std::to_string(static_cast<int>(st)); }

// The three values of a call, split into the key ("2101.11003.2") and the amount.
struct StatEntry
{
    std::string key;
    int amount;
};
StatEntry Split(Stat st, int value1, int value2, int value3 = 0)
{
    // The kind of statistic decides which value is the amount. For LevelStarts with 11003, 2, 1
    // the key ends in ".11003.2" and the amount is 1; with one sub key the second value is the
    // amount and the third is ignored.
    if (SGameLevelStats::ReadKeyValue3(st))
        return {StatId(st) + "." + std::to_string(value1) + "." + std::to_string(value2), value3};
    if (SGameLevelStats::ReadKeyValue2(st)) return {StatId(st) + "." + std::to_string(value1), value2};
    return {StatId(st), value1};
}

int ValueIn(const std::map<std::string, int>& values, const std::string& key)
{
    // Looks up with find, because operator[] would add an entry for each key that is merely read.
    const auto found = values.find(key);
    return found == values.end() ? 0 : found->second;
}

void EraseStat(std::map<std::string, int>& values, Stat st)
{
    values.erase(StatId(st));
    // The dot ends the id, so erasing 21 leaves "210.3" alone.
    std::erase_if(values, [prefix = StatId(st) + "."](const auto& entry) { return entry.first.starts_with(prefix); });
}
} // namespace

bool SGameLevelStats::CanReadWriteDB(Stat st)
{
    return !IsOfRunningLevel(st) && !IsOneOf(st, {Stat::LevelStartsInWinStreak, Stat::LevelStartsInLoseStreak});
}

bool SGameLevelStats::ReadKeyValue2(Stat st)
{
    using enum Enum_CD0_GEnum_stats;
    // Moving a statistic into or out of these lists changes its keys, and values stored under the
    // old ones are no longer found.
    return IsOneOf(st, {LevelPropUses, CakeStreakStageCount, IceCreamStreakStageCount, TotalPropUses, WonLevelsPropUses,
                        ChallengeKitchenChallenges, TodayChallengeKitchenChallenges, ChallengeKitchenLevel,
                        ChallengeKitchenExp, YachtKitchenGuideDoneLevel});
}

bool SGameLevelStats::ReadKeyValue3(Stat st)
{
    using enum Enum_CD0_GEnum_stats;
    return IsOneOf(st, {LevelStarts, LevelFails, LevelPropUseCount, LevelStartsInWinStreak, LevelStartsInLoseStreak,
                        TodayLevelFails, ChallengeKitchenStageCount, YachtKitchenStageCount});
}

// ---- values

int SGameLevelStats::Read(Stat st, const std::string& key)
{
    return CanReadWriteDB(st) ? GetDataBase(st).ReadInt(key) : ValueIn(m_StatsDict, key);
}

void SGameLevelStats::Write(Stat st, const std::string& key, int value)
{
    if (CanReadWriteDB(st))
        GetDataBase(st).WriteInt(key, value);
    else
        m_StatsDict[key] = value;
}

int SGameLevelStats::Get(Stat st, Scope scope, int value1, int value2)
{
    const std::string key = Split(st, value1, value2).key;
    // The session's map also covers statistics that have a file, so this needs no look at the
    // kind.
    return scope == Scope::Session ? ValueIn(m_StatsDictSession, key) : Read(st, key);
}

void SGameLevelStats::Set(Stat st, int value1, int value2, int value3)
{
    const auto [key, amount] = Split(st, value1, value2, value3);
    Write(st, key, amount);
    // The session takes the same amount, so setting 5 and then adding 2 gives 7 in both scopes.
    m_StatsDictSession[key] = amount;
}

void SGameLevelStats::Add(Stat st, int value1, int value2, int value3)
{
    const auto [key, amount] = Split(st, value1, value2, value3);
    // Added in 64 bits, since 2147483647 + 1 would overflow an int before Saturate could limit it.
    Write(st, key, ZQMath::Saturate(std::int64_t{Read(st, key)} + amount));
    int& inSession = m_StatsDictSession[key];
    inSession = ZQMath::Saturate(std::int64_t{inSession} + amount);
}

void SGameLevelStats::Delete(Stat st, Scope scope, int value1, int value2)
{
    const std::string key = Split(st, value1, value2).key;
    m_StatsDictSession.erase(key);
    if (scope == Scope::Session) return;
    m_StatsDict.erase(key);
    if (CanReadWriteDB(st)) GetDataBase(st).Delete(key);
}

void SGameLevelStats::DeleteAll(Stat st, Scope scope)
{
    EraseStat(m_StatsDictSession, st);
    if (scope == Scope::Session) return;
    EraseStat(m_StatsDict, st);
    if (CanReadWriteDB(st)) DeleteKey(GetDataBase(st), st);
}

void SGameLevelStats::DeleteKey(ZQKVDataBase& store, Stat st)
{
    // With sub keys the values are found by prefix, and the dot keeps longer ids out. Without them
    // the id is the whole key.
    if (ReadKeyValue2(st) || ReadKeyValue3(st))
        store.DeleteAll(StatId(st) + ".");
    else
        store.Delete(StatId(st));
}

// ---- the running level

void SGameLevelStats::ClearLvData()
{
    // Goes through the ids by number and stops at the first one outside the range.
    for (int id = static_cast<int>(Stat::LevelCustomersServed); IsOfRunningLevel(Stat{id}); id++) DeleteAll(Stat{id});
}

// ---- the files

ZQKVDataBase& SGameLevelStats::GetDataBaseDaily()
{
    constexpr const char* DayKey = "CFG_TICK";
    ZQKVDataBase& store = m_daily.GetDataBase();
    const std::int64_t today = ZQGameUtil::CurrentDayTimeStamp();
    // A stored day later than today is accepted too, so setting the clock back doesn't empty the
    // file.
    if (store.ReadLong(DayKey) >= today) return store;
    store.Clear();
    // Must follow Clear, which would remove the mark and have the file emptied again on the next
    // use.
    store.WriteLong(DayKey, today);
    return store;
}

ZQKVDataBase& SGameLevelStats::GetDataBase(Stat st)
{
    const bool isDaily = IsOneOf(st, {Stat::TodayLevelFails, Stat::TodayChallengeKitchenChallenges});
    return isDaily ? GetDataBaseDaily() : GetDataBase();
}

void SGameLevelStats::Clear()
{
    m_StatsDict.clear();
    m_StatsDictSession.clear();
}

bool SGameLevelStats::Restore(File& file, std::span<const std::uint8_t> bytes)
{
    // When the image is refused the old file stays, and so must the values in memory that belong
    // to it.
    if (!file.WriteFileFromMemory(bytes)) return false;
    Clear();
    return true;
}

bool SGameLevelStats::WriteFileFromMemory(std::span<const std::uint8_t> bytes)
{
    return Instance().Restore(Instance().m_main, bytes);
}
