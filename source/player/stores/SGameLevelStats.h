#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/stores/Enum_CD0_GEnum_stats.h"
#include "player/stores/PlayerStore.h"

#include <map>

// Integer statistics of the player's play. By its id a statistic has no, one or two sub keys; they come first among the
// values, and the amount follows them:
//
//     stats.Add(Stat::LevelStarts, SGameLevelStats::LevelKey(world, kitchen, level), star, 1);
//     stats.Get(Stat::LevelStarts, Scope::Total, SGameLevelStats::LevelKey(world, kitchen, level), star);
class SGameLevelStats final : public ZQSingleton<SGameLevelStats>
{
public:
    using Stat = Enum_CD0_GEnum_stats;
    enum class Scope { Total, Session }; // Session: only what was set or added since the app started
    static int LevelKey(int world, int kitchen, int level) { return 10'000 * world + 1'000 * kitchen + level; }

    int Get(Stat st, Scope scope = Scope::Total, int value1 = 0, int value2 = 0);
    void Set(Stat st, int value1, int value2 = 0, int value3 = 0);
    void Add(Stat st, int value1, int value2 = 0, int value3 = 0);
    // Total deletes the session's value too.
    void Delete(Stat st, Scope scope = Scope::Total, int value1 = 0, int value2 = 0);
    void DeleteAll(Stat st, Scope scope = Scope::Total);
    static void DeleteKey(ZQKVDataBase& store, Stat st); // with all its sub keys, in any database

    static bool CanReadWriteDB(Stat st); // false: kept in memory only
    static bool ReadKeyValue2(Stat st);  // one sub key
    static bool ReadKeyValue3(Stat st);  // two

    // ---- the files

    ZQKVDataBase& GetDataBase() { return m_main.GetDataBase(); }
    ZQKVDataBase& GetDataBaseDaily(); // emptied on its first use of a day
    ZQKVDataBase& GetDataBase(Stat st);

    void Clear(); // forgets what is in memory; the files stay
    // An erase or a restore also forgets what is in memory, since that belongs to the old save.
    static bool WriteFileFromMemory(std::span<const std::uint8_t> bytes);

    // asleep
    void Submit();      // adds the running level's statistics to the totals of won levels
    void ClearLvData(); // deletes the running level's statistics
    void ClearDataBase();
    static bool WriteFileFromMemoryDaily(std::span<const std::uint8_t> bytes);
    void SaveAndClose();

private:
    struct File final : PlayerStore
    {
        explicit File(const char* name) : PlayerStore(name) {}
    };
    bool Restore(File& file, std::span<const std::uint8_t> bytes);
    int Read(Stat st, const std::string& key);
    void Write(Stat st, const std::string& key, int value);

    File m_main{"ustats.ndb"}, m_daily{"ustatsd.ndb"};
    std::map<std::string, int> m_StatsDict; // only the statistics that have no file
    std::map<std::string, int> m_StatsDictSession;
};
