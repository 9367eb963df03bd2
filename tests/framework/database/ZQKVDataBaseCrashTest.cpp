/*
 * Kills a process at random moments while it writes to a store, then checks that the file holds
 * the state before or after the write it was at. Parent and child have the same list of changes,
 * and the child counts the begun ones in shared memory. The parent replays them on a plain map and
 * compares this with what it reads from the file.
 */
#include "Fork.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/database/ZQKVDatabaseDebug.h"

#include <gtest/gtest.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <csignal>
#include <filesystem>
#include <random>

namespace
{
using Values = std::map<std::string, ZQKVValue>;

// One of a few keys gets a new value, often of another type, or is deleted.
struct Change
{
    // With 12 keys, most of the 50 changes hit a key that another one has touched, so old values
    // get replaced or removed.
    explicit Change(std::mt19937& random) : key("key." + std::to_string(random() % 12))
    {
        const std::uint32_t number = random();
        switch (random() % 8)
        {
        // No value means that the key is deleted.
        case 0: break;
        case 1: value = static_cast<std::int64_t>(number) << 32 | number; break;
        case 2: value = std::vector<std::uint8_t>(number % 700, static_cast<std::uint8_t>(number)); break;
        case 3:
        // Up to 1499 letters, more than one slot holds, so a kill can fall between the pieces of a
        // text.
        case 4: value = std::string(number % 1500, static_cast<char>('a' + number % 26)); break;
        default: value = static_cast<std::int32_t>(number); break;
        }
    }
    void Do(ZQKVDataBase& store) const
    {
        if (value)
            store.WriteValue(key, *value);
        else
            store.Delete(key);
    }
    void Do(Values& values) const
    {
        // emplace() leaves an existing key as it is, so the old value has to go first.
        values.erase(key);
        if (value) values.emplace(key, *value);
    }

    std::string key;
    std::optional<ZQKVValue> value;
};

TEST(ZQKVDataBaseCrashTest, AKilledProcessLeavesEachKeyWithItsOldOrItsNewValue)
{
    const std::string file = testing::TempDir() + "killed.ndb";
    void* const shared =
        mmap(nullptr, sizeof(std::atomic<int>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    auto& begun = *new (shared) std::atomic<int>;
    ZQKVDatabaseDebug::DebugType_TYPE = ZQKVDatabaseDebugType::None;

    constexpr int Crashes = 200, CrashesPerFile = 10;
    std::mt19937 random(1);
    Values values;
    for (int crash = 0; crash < Crashes; crash++)
    {
        if (crash % CrashesPerFile == 0)
        {
            std::filesystem::remove(file);
            values.clear();
        }
        // Made before the fork, so that the parent can replay what the child has done.
        std::vector<Change> changes;
        while (changes.size() < 50) changes.emplace_back(random);
        // Reset before the fork, because the parent waits for it to leave 0.
        begun = 0;
        const pid_t game = Fork();
        if (game == 0)
        {
            ZQKVDataBase store(file);
            for (int i = 0; i < 10'000'000; i++)
            {
                // Counted before the change is made. With 3 begun, changes 0 and 1 are done, and
                // change 2 may or may not be.
                begun++;
                changes[i % changes.size()].Do(store);
            }
            // The child must not run on into the parent's part of the test.
            _exit(1);
        }
        while (begun == 0) usleep(10);
        usleep(random() % 500);
        kill(game, SIGKILL);
        waitpid(game, nullptr, 0);

        const int last = begun - 1;
        for (int i = 0; i < last; i++) changes[i % changes.size()].Do(values);
        Values newValues = values;
        changes[last % changes.size()].Do(newValues);
        const Values found = ZQKVDataBase(file).ReadAllData();
        ASSERT_TRUE(found == values || found == newValues)
            << "crash " << crash << ", while writing " << changes[last % changes.size()].key;
        // Either state is allowed, so the next crash starts from the one that was really found.
        values = found;
        // Four blocks make 66560 bytes. The file is kept for ten crashes, so slots lost in each of
        // them would add up and exceed this.
        ASSERT_LE(std::filesystem::file_size(file), 1024u + 4 * 16384) << "crashes leak slots";
    }
    ZQKVDatabaseDebug::DebugType_TYPE = ZQKVDatabaseDebugType::Debug;
    munmap(shared, sizeof begun);
    std::filesystem::remove(file);
}
} // namespace
