/*
 * Times single writes and reads of small values through one template each, which takes the storage
 * as a type: the player's store, SQLite or a plain file. The storages are wrapped to offer the
 * same calls, so the loops are the same for all. Each run makes its own folder, fills it with the
 * same 2,000 keys outside the timed loop, and then goes round them. The folder has to be declared
 * before the database, so that the database closes before its files are deleted. A last benchmark
 * times opening a store that is already full.
 */
#include "framework/database/ZQKVDataBase.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <benchmark/benchmark.h>
#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>

#include <filesystem>

// Compares a player's store with SQLite in its fastest settings, and with a bare system call. In all three, a write is in
// the file before the next one begins.
namespace
{
// Must stay even, as Open fills the store two keys at a time.
constexpr std::size_t KeyCount = 2000;

// From k.119000 to k.120999, all of them 8 characters long. They are made beforehand, so that
// building strings isn't timed.
std::vector<std::string> Keys()
{
    std::vector<std::string> keys;
    for (std::size_t i = 0; i < KeyCount; i++) keys.push_back("k." + std::to_string(119000 + i));
    return keys;
}

struct Folder
{
    Folder()
    {
        ZQKVDatabaseDebug::DebugType_TYPE = ZQKVDatabaseDebugType::Error;
        std::filesystem::create_directories(path);
    }
    ~Folder() { std::filesystem::remove_all(path); }
    // The process number keeps two runs at the same time out of each other's folder.
    const std::string path = std::filesystem::temp_directory_path() / ("store-benchmark-" + std::to_string(getpid()));
};

class Store
{
public:
    explicit Store(const Folder& folder) : m_store(folder.path + "/store.ndb") {}
    void Write(const std::string& key, int value) { m_store.WriteInt(key, value); }
    void Write(const std::string& key, const std::string& text) { m_store.WriteString(key, text); }
    void Read(const std::string& key, int& value) { value = m_store.ReadInt(key, 1); }
    void Read(const std::string& key, std::string& text) { text = m_store.ReadString(key); }

private:
    ZQKVDataBase m_store;
};

// Keeps two prepared statements for its whole life, so that a call costs only binding, stepping
// and resetting, without parsing SQL.
class Sqlite
{
public:
    explicit Sqlite(const Folder& folder)
    {
        sqlite3_open((folder.path + "/store.sqlite").c_str(), &m_database);
        // The table must exist before the statements below are prepared, as SQLite checks its name
        // then. With synchronous off, SQLite hands a write to the system and doesn't wait for the
        // disk.
        sqlite3_exec(m_database,
                     "PRAGMA journal_mode=WAL; PRAGMA synchronous=OFF;"
                     "CREATE TABLE data (key TEXT PRIMARY KEY, value) WITHOUT ROWID;",
                     nullptr, nullptr, nullptr);
        sqlite3_prepare_v2(m_database, "REPLACE INTO data VALUES (?, ?)", -1, &m_write, nullptr);
        sqlite3_prepare_v2(m_database, "SELECT value FROM data WHERE key = ?", -1, &m_read, nullptr);
    }
    ~Sqlite()
    {
        // Statements go first: sqlite3_close refuses to close a connection that still has some.
        sqlite3_finalize(m_write);
        sqlite3_finalize(m_read);
        sqlite3_close(m_database);
    }

    void Write(const std::string& key, int value)
    {
        sqlite3_bind_int(m_write, 2, value);
        Run(m_write, key, SQLITE_DONE);
        // A statement that has been stepped takes no new bindings until it is reset, so without
        // this the next write would fail.
        sqlite3_reset(m_write);
    }
    void Write(const std::string& key, const std::string& text)
    {
        // SQLITE_STATIC makes no copy, so the text must stay alive until the step is done. The
        // caller's reference sees to that.
        sqlite3_bind_text(m_write, 2, text.data(), static_cast<int>(text.size()), SQLITE_STATIC);
        Run(m_write, key, SQLITE_DONE);
        sqlite3_reset(m_write);
    }
    void Read(const std::string& key, int& value)
    {
        Run(m_read, key, SQLITE_ROW);
        value = sqlite3_column_int(m_read, 0);
        sqlite3_reset(m_read);
    }
    void Read(const std::string& key, std::string& text)
    {
        Run(m_read, key, SQLITE_ROW);
        // Copied before the reset, which ends the life of the pointer SQLite returned.
        text = reinterpret_cast<const char*>(sqlite3_column_text(m_read, 0));
        sqlite3_reset(m_read);
    }

private:
    // Binds the key as parameter 1; a write has bound its value as parameter 2 before. A finished
    // write gives SQLITE_DONE, a found row SQLITE_ROW. Anything else, such as a missing key, ends
    // the program, so that no failed call gets timed.
    void Run(sqlite3_stmt* statement, const std::string& key, int expected)
    {
        sqlite3_bind_text(statement, 1, key.data(), static_cast<int>(key.size()), SQLITE_STATIC);
        if (sqlite3_step(statement) != expected) std::abort();
    }

    sqlite3* m_database = nullptr;
    sqlite3_stmt *m_write = nullptr, *m_read = nullptr;
};

// The lower bound for a system call: the value alone, at a known offset.
class BareCall
{
public:
    explicit BareCall(const Folder& folder) : m_file(open((folder.path + "/bare").c_str(), O_RDWR | O_CREAT, 0644)) {}
    ~BareCall() { close(m_file); }
    // Ignores the key. A pointer as the first argument leads to the private overload below, not
    // back to this one.
    void Write(const std::string&, int value) { Write(&value, sizeof value); }
    void Write(const std::string&, const std::string& text) { Write(text.data(), text.size()); }

private:
    void Write(const void* data, std::size_t size)
    {
        // Slots of 80 bytes, one for each key: the offset runs from 80 to 159,920 and then returns
        // to 0, so the file stays within 160,000 bytes. The text sample has 48 bytes and fits into
        // a slot.
        m_address = (m_address + 80) % (KeyCount * 80);
        if (pwrite(m_file, data, size, m_address) < 0) std::abort();
    }

    int m_file;
    off_t m_address = 0;
};

// Left without a value on purpose of the type: each type that is measured needs its own
// specialisation below.
template <class Value>
const Value Sample;
template <>
const int Sample<int> = 5;
template <>
const std::string Sample<std::string> = "3_12_4;2001:5,2002:3,2003:11;2026-01-05 10:00:00";

template <class Database, class Value>
void Write(benchmark::State& state)
{
    const Folder folder;
    const std::vector<std::string> keys = Keys();
    Database database(folder);
    // Fills in all keys first, so the timed writes replace values and don't add any.
    for (const std::string& key : keys) database.Write(key, Sample<Value>);
    std::size_t i = 0;
    for (auto _ : state) database.Write(keys[i++ % KeyCount], Sample<Value>);
}
BENCHMARK(Write<BareCall, int>);
BENCHMARK(Write<Store, int>);
BENCHMARK(Write<Sqlite, int>);
BENCHMARK(Write<BareCall, std::string>);
BENCHMARK(Write<Store, std::string>);
BENCHMARK(Write<Sqlite, std::string>);

// BareCall has no Read, so only the store and SQLite can be registered for this one.
template <class Database, class Value>
void Read(benchmark::State& state)
{
    const Folder folder;
    const std::vector<std::string> keys = Keys();
    Database database(folder);
    for (const std::string& key : keys) database.Write(key, Sample<Value>);
    std::size_t i = 0;
    Value value;
    for (auto _ : state)
    {
        database.Read(keys[i++ % KeyCount], value);
        benchmark::DoNotOptimize(value);
    }
}
BENCHMARK(Read<Store, int>);
BENCHMARK(Read<Sqlite, int>);
BENCHMARK(Read<Store, std::string>);
BENCHMARK(Read<Sqlite, std::string>);

// Half the keys hold numbers and half hold texts, 1,000 of each. The inner block closes the store
// before the timed loop opens the same file again. Closing it is part of the time of each pass.
void Open(benchmark::State& state)
{
    const Folder folder;
    const std::vector<std::string> keys = Keys();
    {
        Store store(folder);
        for (std::size_t i = 0; i < KeyCount; i += 2)
        {
            store.Write(keys[i], Sample<int>);
            store.Write(keys[i + 1], Sample<std::string>);
        }
    }
    for (auto _ : state) Store store(folder);
}
BENCHMARK(Open)->Unit(benchmark::kMillisecond);
} // namespace
