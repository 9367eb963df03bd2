/*
 * Checks that the changes of a SaveStep reach the disk together or not at all, across two stores,
 * when the game is killed, the disk is full or fails, or the journal is torn. Tests write numbered
 * steps with Stores::Step() and read the state back with LastStep(); a fresh Stores on the folder,
 * or on a copy while the first is open, plays the next start. Files::afterChange and the counters
 * in OpenFile are static and bring about the failures, so a test that sets them must leave them
 * reset.
 */
#include "framework/database/SaveStep.h"

#include "Fork.h"
#include "engine/system/Files.h"
#include "engine/system/OpenFile.h"
#include "framework/database/StoreBytes.h"
#include "framework/database/ZQKVDataBase.h"

#include <gtest/gtest.h>
#include <libdeflate.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <csignal>
#include <filesystem>
#include <random>

namespace
{
namespace fs = std::filesystem;

// Two stores of one folder, and a step that changes both: each holds its number, and texts of several blocks.
class SaveStepTest : public testing::Test
{
protected:
    struct Stores
    {
        explicit Stores(const std::string& folder) : coins(folder + "/coins.ndb"), cards(folder + "/packs.ndb") {}

        void Step(int number)
        {
            // Joins the writes below until the end of this function. Without it a kill between two
            // of them would leave the stores at different steps.
            const SaveStep step;
            coins.WriteInt("count", number);
            coins.WriteInt(NoteOf(number), number);
            if (number % 7 == 0) cards.Clear(); // its file becomes shorter
            cards.WriteString("text." + std::to_string(number % 3), TextOf(number));
            cards.WriteInt("count", number);
        }
        // The number of the last step, or -1 when the stores don't agree on it.
        int LastStep() const
        {
            const int number = coins.ReadInt("count");
            const bool isWhole =
                number == 0 || (cards.ReadInt("count") == number &&
                                cards.ReadString("text." + std::to_string(number % 3)) == TextOf(number));
            // The 100 note keys are used in turn, so after step 150 note.51 holds 51 from the
            // round before. If it held 151, a part of step 151 would have come through.
            const bool hasLaterNote = coins.ReadInt(NoteOf(number + 1)) > number;
            return isWhole && !hasLaterNote ? number : -1;
        }
        static std::string NoteOf(int number) { return "note." + std::to_string(number % 100); }
        // Between 1 and 9000 letters, jumping from step to step: step 9 has 8974, step 10 has 971.
        // So values both grow and shrink.
        static std::string TextOf(int number) { return std::string(number * 997 % 9000 + 1, 'a' + number % 26); }

        ZQKVDataBase coins, cards;
    };

    SaveStepTest() { fs::remove_all(folder); }
    ~SaveStepTest() override
    {
        // The hook refers to locals of its test and would run again while the folders are removed.
        Files::afterChange = nullptr;
        fs::remove_all(folder);
        fs::remove_all(copy);
    }

    // What the next start finds if the game dies now.
    int LastStepAfterDeath()
    {
        // The stores stay open; their files are copied as they are at this moment, and opening the
        // copy has to recover from them.
        fs::remove_all(copy);
        fs::copy(folder, copy, fs::copy_options::recursive);
        return Stores(copy).LastStep();
    }

    const std::string folder = testing::TempDir() + "steps", copy = testing::TempDir() + "steps-copy";
};

TEST_F(SaveStepTest, AKilledGameLeavesTheWholeStepOrNothingOfIt)
{
    // Shared with the forked game, which counts its finished steps here. Ordinary memory would be
    // separate in the two processes after the fork.
    void* const shared =
        mmap(nullptr, sizeof(std::atomic<int>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    auto& lastDone = *new (shared) std::atomic<int>(0);
    std::mt19937 random(1);
    for (int death = 0; death < 60; death++)
    {
        const int before = lastDone;
        const pid_t game = Fork();
        if (game == 0)
        {
            Stores stores(folder);
            // lastDone is set after Step() has returned. A kill in between leaves a finished step
            // that isn't counted yet.
            for (int number = before + 1;; lastDone = number++) stores.Step(number);
        }
        while (lastDone == before) usleep(10);
        usleep(random() % 500);
        kill(game, SIGKILL);
        // Until the game is gone it may still hold its files and change lastDone.
        waitpid(game, nullptr, 0);

        const int found = Stores(folder).LastStep();
        // If 7 steps are counted, the files may hold 7, or 8 when the kill came after the eighth
        // was saved. Anything else, -1 included, is a torn or lost step.
        ASSERT_TRUE(found == lastDone || found == lastDone + 1) << "found " << found << " after step " << lastDone;
        lastDone = found;
    }
    munmap(shared, sizeof lastDone);
}

TEST_F(SaveStepTest, TheWholeFrameCountsAndCanBeReadInIt)
{
    Stores stores(folder);
    stores.Step(1);
    {
        // Encloses the SaveStep within Step(), which then ends nothing: the outermost one decides
        // when the changes are saved.
        const SaveStep frame;
        stores.Step(2);
        EXPECT_EQ(stores.LastStep(), 2);
        EXPECT_EQ(LastStepAfterDeath(), 1);
        EXPECT_TRUE(SaveStep::SyncToDisk());
        EXPECT_EQ(LastStepAfterDeath(), 2) << "it is cut there";
        // After the sync a new part begins, which is held back until the frame ends.
        stores.Step(3);
        EXPECT_EQ(LastStepAfterDeath(), 2);
    }
    EXPECT_EQ(LastStepAfterDeath(), 3);
}

TEST_F(SaveStepTest, ADiskThatHasFailedOnceIsntBelievedTheNextTime)
{
    Stores stores(folder);
    stores.Step(1);
    OpenFile::syncsToFail = 1;
    ZQKVDataBase::SaveAll(); // a thread syncs it
    while (OpenFile::syncsToFail > 0) usleep(10);
    EXPECT_TRUE(SaveStep::SyncToDisk());
    fs::copy(folder, copy, fs::copy_options::recursive);
    fs::remove(copy + "/journal");
    EXPECT_EQ(Stores(copy).LastStep(), 1) << "the stores' own files have it, as the journal may not";
}

// At each write of closing the stores, and of the next start.
TEST_F(SaveStepTest, DyingWhileTheStoresCloseLosesNothing)
{
    constexpr int Steps = 20;
    int deaths = 0;
    {
        std::optional<Stores> stores(folder);
        for (int number = 1; number <= Steps; number++) stores->Step(number);
        Files::afterChange = [&] {
            // Taken out while it runs, since opening and closing the copy changes files too and
            // would call it without end.
            const auto outer = std::exchange(Files::afterChange, nullptr);
            deaths++;
            EXPECT_EQ(LastStepAfterDeath(), Steps) << "death " << deaths;
            Files::afterChange = outer;
        };
    }
    // Without this the test would also pass if the hook had never been called.
    EXPECT_GE(deaths, 3);
}

// A store that fits into its old place mustn't run ahead of one that has grown.
TEST_F(SaveStepTest, AFullDiskTakesOrLeavesWholeSteps)
{
    constexpr int StepsBefore = 20, Steps = 120;
    for (const std::int64_t room : {8'000, 60'000, 300'000})
    {
        fs::remove_all(folder);
        for (int number = 1; number <= StepsBefore; number++) Stores(folder).Step(number);
        fs::remove(folder + "/journal"); // as an earlier version has left it
        OpenFile::roomLeft = room;
        // Follows the last step that SaveAll() has confirmed. Later ones, written when the disk
        // was full, must be missing as a whole and not in one store only.
        int saved = StepsBefore;
        {
            Stores stores(folder);
            for (int number = StepsBefore + 1; number <= Steps; number++)
            {
                stores.Step(number);
                if (ZQKVDataBase::SaveAll()) saved = number;
            }
        }
        // Set back only after the stores have closed, so that closing meets the full disk as well.
        OpenFile::roomLeft = OpenFile::Unlimited;
        EXPECT_EQ(Stores(folder).LastStep(), saved) << "with " << room << " bytes left";
        EXPECT_GT(saved, StepsBefore);
    }
}

TEST_F(SaveStepTest, ADriveMountedOverTheFolderKeepsWhatIsOnIt)
{
    Stores(copy).Step(7);
    {
        Stores stores(folder);
        stores.Step(1);
        // The open stores' files move along with the folder, and the path now leads to another
        // one. Step 2 must go where step 1 went, not to the files found under the old name.
        fs::rename(folder, folder + "-below");
        fs::rename(copy, folder);
        stores.Step(2);
    }
    EXPECT_EQ(Stores(folder).LastStep(), 7);
    fs::remove_all(folder);
    fs::rename(folder + "-below", folder);
    EXPECT_EQ(Stores(folder).LastStep(), 2);
}

// There is room for the coins' part of the step, but not for that of the cards, which close first.
TEST_F(SaveStepTest, StoresThatCloseOnAFullDiskCutNoStep)
{
    OpenFile::roomLeft = 1'500;
    Stores(folder).Step(9);
    OpenFile::roomLeft = OpenFile::Unlimited;
    // Must be 0 and not -1: as the 8974 letters for the cards don't fit, the coins' numbers must
    // not be saved either.
    EXPECT_EQ(Stores(folder).LastStep(), 0);
}

// The journal may come with a folder that somebody else made.
TEST_F(SaveStepTest, AJournalWritesNoFileOutsideOfItsFolder)
{
    const std::string name = "../elsewhere.ndb";
    StoreBytes bytes;
    bytes.Resize(10);
    // Builds an entry by hand: its number, the size and the checksum of the changes, then the
    // changes, led by the length of the file's name and the name. The checksum is right, so it
    // can't be the reason why nothing is written.
    std::string changes(1, static_cast<char>(name.size()));
    changes += name;
    bytes.PutChanges(changes);
    std::string journal(sizeof(std::uint64_t), '\0'); // the entry's number
    EntryText::Put(journal, static_cast<std::uint32_t>(changes.size()));
    EntryText::Put(journal, libdeflate_crc32(0, changes.data(), changes.size()));
    fs::create_directory(folder);
    Files::Write(folder + "/journal", journal + changes);
    EXPECT_EQ(Stores(folder).LastStep(), 0);
    EXPECT_FALSE(fs::exists(folder + "/" + name));
}

// A power cut leaves any part of the journal that wasn't on the disk yet. What is whole behind a gap never joins the next steps.
TEST_F(SaveStepTest, ATornJournalIsUsedUpToItsLastWholeStep)
{
    constexpr int Steps = 12;
    constexpr std::size_t Page = 4096;
    const std::string journal = folder + "/journal";
    std::string whole;
    {
        Stores stores(folder);
        for (int number = 1; number <= Steps; number++) stores.Step(number);
        // Read before the stores close, as closing changes files too.
        whole = *Files::Read(journal);
    }
    int last = 0;
    for (std::size_t gap = 0; last < Steps; gap += Page)
    {
        std::string torn = whole;
        // Zeroes one page, as if it hadn't reached the disk. The further back the gap lies, the
        // more steps stand before it, so the step found may not go down from one round to the
        // next.
        torn.replace(gap, Page, Page, '\0');
        fs::remove_all(folder);
        fs::create_directory(folder);
        Files::Write(journal, torn);
        Stores stores(folder);
        const int step = stores.LastStep();
        ASSERT_GE(step, last) << "with a gap at " << gap;
        last = step;
        for (int next = step + 1; next <= Steps; next++)
        {
            stores.Step(next);
            ASSERT_EQ(LastStepAfterDeath(), next) << "with a gap at " << gap;
        }
    }
}
} // namespace
