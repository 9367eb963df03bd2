/*
 * Checks a store through its calls and, byte by byte, through the file it writes. StoreFile builds
 * images by hand, to compare with or as damaged input. A store opens from a path or from such
 * bytes, and then lives in memory only. To see what has reached the disk, a test closes the store
 * or copies its folder, since a second store can't open a file that is in use. Messages are
 * collected in logged, and the folder is removed before and after a test.
 */
#include "framework/database/ZQKVDataBase.h"

#include "engine/base/Log.h"
#include "engine/system/Files.h"
#include "framework/database/StoreFile.h"
#include "fuzz/DamagedStore.h"

#include <gtest/gtest.h>
#include <sys/fsuid.h>
#include <sys/resource.h>

#include <csignal>
#include <filesystem>
#include <random>

namespace
{
// The letters repeat after 23, which divides neither 244 nor 311, the sizes of a text's pieces. A
// piece put in the wrong place therefore changes the text.
std::string Letters(std::size_t count, char first = 'a')
{
    std::string text;
    for (std::size_t i = 0; i < count; i++) text += static_cast<char>(first + i % 23);
    return text;
}

// A temporary save folder, and the captured log.
class ZQKVDataBaseTest : public testing::Test
{
protected:
    ZQKVDataBaseTest() { std::filesystem::remove_all(folder); }
    ~ZQKVDataBaseTest() override { std::filesystem::remove_all(folder); }

    bool HasLogged(std::string_view part) const
    {
        return std::ranges::any_of(logged, [&](const std::string& line) { return line.find(part) != line.npos; });
    }

    const std::string folder = testing::TempDir() + "stores";
    // The folder "new" doesn't exist at first, so opening a store has to create it.
    const std::string file = folder + "/new/ud.ndb";
    std::vector<std::string> logged;

private:
    // Declared after logged and so destroyed before it: no message can arrive once the vector is
    // gone.
    Log::Listener m_listener{[this](LogLevel, std::string_view text) { logged.emplace_back(text); }};
};

TEST_F(ZQKVDataBaseTest, KeepsEveryTypeOfValue)
{
    // Each value with its text form.
    const std::pair<const char*, ZQKVValue> values[] = {
        {"true", true},
        {"255", std::uint8_t{255}},
        {"-128", std::int8_t{-128}},
        {"-32768", std::int16_t{-32768}},
        {"65535", std::uint16_t{65535}},
        {"-2147483648", std::int32_t{-2147483647 - 1}},
        {"4294967295", std::uint32_t{4294967295}},
        {"-9223372036854775808", std::int64_t{-9223372036854775807 - 1}},
        {"18446744073709551615", std::uint64_t{18446744073709551615u}},
        {"0.1", 0.1f},
        {"-1e-300", -1e-300},
        {"-79228162514264.337593543950335", ZQKVDecimal{0xffffffff, 0xffffffff, 0xffffffff, 0x800f0000}},
        {"0.05", ZQKVDecimal{5, 0, 0, 0x20000}},
        {"00ff10", std::vector<std::uint8_t>{0, 255, 16}},
        {"煎饼 🥞", std::string("煎饼 🥞")},
        {"", std::string()},
    };
    {
        ZQKVDataBase store(file);
        for (const auto& [text, value] : values)
        {
            // A ZQKVDecimal has its scale in the last number, from bit 16 on, and its sign in the
            // top bit: 5 with 0x20000 is 5 / 100 = 0.05, and 0x800f0000 stands for 15 decimal
            // places and a minus.
            EXPECT_EQ(ToText(value), text);
            EXPECT_EQ(ParseZQKVValue(WordFor(value), text), value) << text;
            EXPECT_TRUE(store.WriteValue(text + std::string(" is the key"), value));
        }
    }
    // The first store has closed by now, so these values come from the file.
    const ZQKVDataBase store(file);
    EXPECT_EQ(store.DataCount(), std::size(values));
    for (const auto& [text, value] : values)
        EXPECT_EQ(store.ReadValue(text + std::string(" is the key")), value) << text;
}

TEST_F(ZQKVDataBaseTest, ReturnsTheDefaultUnlessKeyAndTypeMatch)
{
    ZQKVDataBase store(file);
    EXPECT_EQ(store.ReadInt("coins", 5), 5);
    EXPECT_TRUE(store.WriteInt("coins", 7));
    EXPECT_EQ(store.ReadInt("coins", 5), 7);
    // The type has to match exactly; the int 7 isn't converted to a long.
    EXPECT_EQ(store.ReadLong("coins", 5), 5);
    EXPECT_EQ(store.ReadString("coins", "none"), "none");

    // C++ prefers turning a char pointer into a bool over building a std::string from it, so a
    // literal needs its own treatment in Write().
    EXPECT_TRUE(store.Write("coins", "seven")) << "a text, not a bool";
    EXPECT_EQ(store.ReadString("coins"), "seven");
    EXPECT_EQ(store.ReadInt("coins", 5), 5);
    EXPECT_TRUE(HasLogged("数据:coins，切换类型:t_Int->t_String"));

    EXPECT_TRUE(store.WriteString("coins", ""));
    // An empty text reads as the default, so only HasKey() tells it from a missing one.
    EXPECT_EQ(store.ReadString("coins", "none"), "none");
    EXPECT_TRUE(store.HasKey("coins"));

    store.Close();
    EXPECT_EQ(store.ReadString("coins", "none"), "none");
    EXPECT_FALSE(store.WriteInt("coins", 1));
}

TEST_F(ZQKVDataBaseTest, WritesTheFileByteForByte)
{
    // 556 letters fill the first slot with 244 and a continuation with 311, and leave one for a
    // third slot.
    const std::string text = Letters(244 + 311 + 1);
    std::optional<ZQKVDataBase> open(file);
    // Closes the store so that the file is complete, reads it, and opens the store again in the
    // same optional. That is why the reference store below can be used after each call.
    const auto closedFile = [&] {
        open.reset();
        const StoreFile::Bytes bytes = StoreFile::Read(file);
        open.emplace(file);
        return bytes;
    };
    EXPECT_EQ(closedFile(), StoreFile().bytes);
    ZQKVDataBase& store = *open;
    store.WriteInt("k.119003", 50);
    store.WriteBool("first", true);
    // A number of the same type is overwritten in place: slot 0 holds 51 in the end, and no second
    // record appears.
    store.WriteInt("k.119003", 51);
    store.WriteString("short", "old");
    store.WriteString("short", text.substr(0, 244));
    store.WriteString("long", text);
    store.WriteDouble("short", 0.5);

    StoreFile expected(2);
    expected.Put(StoreFile::BlockAt(0), std::uint8_t{1});
    expected.PutNumber(StoreFile::SmallSlot(0, 0), 6, "k.119003", 51);
    expected.PutNumber(StoreFile::SmallSlot(0, 1), 1, "first", true);
    expected.PutNumber(StoreFile::SmallSlot(0, 2), 11, "short", 0.5);
    expected.Put(StoreFile::BlockAt(1), std::uint8_t{2});
    // The slots tell the order of writing. "short" first took slot 0; its longer text went to slot
    // 1 before slot 0 was freed. "long" then got slot 0 and went on in 2 and 3, as 1 was taken. At
    // last "short" became a number, which moved it to the other block and emptied slot 1.
    expected.PutText(StoreFile::LargeSlot(1, 0), "long", 556, StoreFile::LargeSlot(1, 2), text.substr(0, 244));
    expected.PutContinuation(StoreFile::LargeSlot(1, 2), StoreFile::LargeSlot(1, 3), text.substr(244, 311));
    expected.PutContinuation(StoreFile::LargeSlot(1, 3), 0, text.substr(555));
    EXPECT_EQ(store.GetBytes(), expected.bytes);
    EXPECT_EQ(closedFile(), expected.bytes);

    store.DeleteAll("");
    EXPECT_EQ(store.DataCount(), 0u);
    // Deleting zeroes the slots but keeps the blocks and their kinds. Clear() below also drops the
    // blocks, which leaves the header alone.
    StoreFile emptied(2);
    emptied.Put(StoreFile::BlockAt(0), std::uint8_t{1});
    emptied.Put(StoreFile::BlockAt(1), std::uint8_t{2});
    EXPECT_EQ(closedFile(), emptied.bytes);

    store.Clear();
    EXPECT_EQ(closedFile(), StoreFile().bytes);
    EXPECT_TRUE(store.WriteInt("again", 1));
    EXPECT_EQ(ZQKVDataBase(store.GetBytes()).ReadInt("again"), 1);
}

TEST_F(ZQKVDataBaseTest, ReadsAForeignAndDamagedFile)
{
    const std::string text = Letters(244 + 311 + 10);
    // Block 0 and 3 hold texts, 2 numbers, and 1 is free. The text runs from slot 7 of block 0
    // through slot 9 of block 3 to slot 50, the last of block 0: 244 + 311 + 10 = 565 letters.
    // What follows them in slot 50 must not be read.
    StoreFile foreign(4);
    foreign.Put(StoreFile::BlockAt(0), std::uint8_t{2});
    foreign.PutContinuation(StoreFile::LargeSlot(0, 50), 0, text.substr(555) + "what is behind the end");
    foreign.PutText(StoreFile::LargeSlot(0, 7), "text", 565, StoreFile::LargeSlot(3, 9), text.substr(0, 244));
    // Not valid UTF-8. Both bytes of the key and the lone \xc3 in the text are read as U+FFFD.
    foreign.PutText(StoreFile::LargeSlot(0, 8), "\xff\x80", 3, 0, "a\xc3z");
    foreign.Put(StoreFile::BlockAt(1), Letters(16384)); // free, whatever lies there
    foreign.Put(StoreFile::BlockAt(2), std::uint8_t{1});
    // The first record of a key counts, so "twice" reads as 1.
    foreign.PutNumber(StoreFile::SmallSlot(2, 0), 6, "twice", 1);
    foreign.PutNumber(StoreFile::SmallSlot(2, 1), 6, "twice", 2);
    // For a bool, any byte but 0 is true.
    foreign.PutNumber(StoreFile::SmallSlot(2, 2), 1, "yes", std::uint8_t{77});
    // A record of an unknown type keeps its key but is left out of ReadAllData().
    foreign.PutNumber(StoreFile::SmallSlot(2, 3), 99, "from the future", 3);
    // Keys of 63 letters and of none are skipped, while 62, here in the last slot of the block, is
    // still allowed.
    foreign.PutNumber(StoreFile::SmallSlot(2, 4), 6, Letters(63), 4);
    foreign.PutNumber(StoreFile::SmallSlot(2, 5), 6, "", 5);
    foreign.PutNumber(StoreFile::SmallSlot(2, 203), 6, Letters(62), 6);
    foreign.Put(StoreFile::BlockAt(3), std::uint8_t{2});
    foreign.PutContinuation(StoreFile::LargeSlot(3, 9), StoreFile::LargeSlot(0, 50), text.substr(244, 311));
    foreign.bytes.insert(foreign.bytes.end(), 100, 2); // an unfinished block
    foreign.Put(0, Letters(1024));                     // a damaged header
    std::filesystem::create_directories(folder + "/new");
    foreign.WriteTo(file);

    const std::map<std::string, ZQKVValue> values = {
        {"text", text}, {"\uFFFD\uFFFD", "a\uFFFDz"}, {"twice", 1}, {"yes", true}, {Letters(62), 6}};
    {
        ZQKVDataBase store(file);
        EXPECT_EQ(store.ReadAllData(), values);
        EXPECT_TRUE(store.HasKey("from the future"));
        EXPECT_TRUE(HasLogged("数据Key重复！File:" + file + ",Key:twice"));
        EXPECT_TRUE(HasLogged("KeyLen长度超过62,File:" + file));

        store.Delete("text");
        store.Delete("twice");
        EXPECT_FALSE(ZQKVDataBase(store.GetBytes()).HasKey("twice")) << "the duplicate record has reappeared";
        // Deleting a text has to free its whole chain, also where it crosses blocks. A 0 in the
        // first byte marks a free slot.
        for (const std::size_t slot :
             {StoreFile::LargeSlot(0, 7), StoreFile::LargeSlot(3, 9), StoreFile::LargeSlot(0, 50)})
            EXPECT_EQ(store.GetBytes()[slot], 0) << slot;
        // 409 numbers. Three records stay in block 2, so it takes 201 at most, and the free block
        // takes 204. At least four are left for a fifth block, which replaces the 100 bytes at the
        // end.
        for (int i = 0; i < 204 + 204 + 1; i++) store.WriteInt("new." + std::to_string(i), i);
        EXPECT_EQ(store.GetBytes().size(), StoreFile(5).bytes.size())
            << "the free block first, then the unfinished one";
    }
    const ZQKVDataBase store(file);
    EXPECT_EQ(store.ReadInt("new.408"), 408);
    EXPECT_EQ(ZQKVDataBase(store.GetBytes()).ReadInt("new.408"), 408) << "its image was refused";
}

TEST_F(ZQKVDataBaseTest, ABrokenChainReadsAsTheDefaultAndSparesOtherValues)
{
    // The address of the first slot and the distance to the next one. "broken" is in slot 0,
    // "whole" in 1 and 2, and slot 3 points to itself.
    constexpr std::int64_t First = 1024 + 64, Size = 320;
    // A length of 300 exceeds the 244 letters of the first slot, so the chain needs one more
    // piece; 900 and 1000 need three more. Where next leads must be checked before it is followed,
    // and a circle must come to an end.
    const struct
    {
        const char* what;
        std::int32_t length;
        std::int64_t next;
    } cases[] = {
        {"ends early", 300, 0},
        {"longer than any file", 2147483647, First + 3 * Size},
        {"before the file", 300, -320},
        {"behind the file", 300, 1 << 30},
        {"between two slots", 300, First + 3 * Size + 1},
        {"to itself", 300, First},
        {"into a circle", 1000, First + 3 * Size},
        {"into another value", 900, First + 2 * Size},
        {"into a block of numbers", 300, 1024 + 16384 + 64},
    };
    const std::string whole = Letters(400);
    for (const auto& c : cases)
    {
        StoreFile damaged(2);
        damaged.Put(StoreFile::BlockAt(0), std::uint8_t{2});
        damaged.PutText(First, "broken", c.length, c.next, "...");
        damaged.PutText(First + Size, "whole", 400, First + 2 * Size, whole.substr(0, 244));
        damaged.PutContinuation(First + 2 * Size, 0, whole.substr(244));
        damaged.PutContinuation(First + 3 * Size, First + 3 * Size, "round and round");
        damaged.Put(StoreFile::BlockAt(1), std::uint8_t{1});
        // Has a continuation's type, but lies in a block of small slots, where no text may go on.
        damaged.PutContinuation(StoreFile::SmallSlot(1, 0), 0, "a piece in the wrong place");

        logged.clear();
        ZQKVDataBase store(damaged.bytes);
        EXPECT_EQ(store.ReadString("broken", "default"), "default") << c.what;
        EXPECT_TRUE(HasLogged("读入String出错,ID:broken，数据块不正确，文件:")) << c.what;
        EXPECT_EQ(store.ReadString("whole"), whole) << c.what;
        // In one case the broken chain leads into the second piece of "whole". Deleting must not
        // free slots that belong to another value.
        store.Delete("broken");
        EXPECT_EQ(store.ReadString("whole"), whole) << c.what;
    }
}

TEST_F(ZQKVDataBaseTest, SurvivesRandomDamage)
{
    // A fixed seed repeats the same damages in every run, so a failure can be found again by its
    // number.
    std::mt19937 random(1);
    for (int i = 0; i < 200; i++)
    {
        // Between 6 and 180 bytes, in steps of 6.
        std::vector<std::uint8_t> damage(6 * (1 + random() % 30));
        for (std::uint8_t& byte : damage) byte = static_cast<std::uint8_t>(random());
        ASSERT_EQ(DamagedStore::Try(damage), "") << "damage " << i;
    }
}

TEST_F(ZQKVDataBaseTest, RefusesKeysThatDontFit)
{
    ZQKVDataBase store(file);
    // A slot has 64 bytes before the value, two of which are the type and the key's length. That
    // leaves 62 for the key.
    for (const std::size_t length : {1, 62}) EXPECT_TRUE(store.WriteInt(Letters(length), 1)) << length;
    for (const std::size_t length : {0, 63}) EXPECT_FALSE(store.WriteInt(Letters(length), 1)) << length;
    // The text must not leave a record behind when its key is refused, as the count below shows.
    EXPECT_FALSE(store.WriteString(Letters(63), Letters(1000)));
    EXPECT_EQ(store.DataCount(), 2u);
}

TEST_F(ZQKVDataBaseTest, WhenTheDiskIsFullItGoesOnInMemoryUntilThereIsRoom)
{
    ZQKVDataBase store(file);
    store.WriteString("note", "old");
    const StoreFile::Bytes before = StoreFile::Read(file);

    rlimit limit;
    getrlimit(RLIMIT_FSIZE, &limit);
    // Leaves room for 1000 bytes, far less than the note of 20000. The hard limit stays as it was,
    // so that the soft one can be raised again afterwards.
    const rlimit full{before.size() + 1000, limit.rlim_max};
    // Exceeding the limit sends SIGXFSZ, which ends the process by default. When it is ignored,
    // the write fails with an error, as on a full disk.
    const auto signalBefore = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &full);
    logged.clear();
    store.WriteString("note", Letters(20000));
    store.WriteInt("number", 1);
    for (int i = 0; i < 3; i++) EXPECT_FALSE(ZQKVDataBase::SaveAll());
    const StoreFile::Bytes whileFull = StoreFile::Read(file);
    setrlimit(RLIMIT_FSIZE, &limit);
    std::signal(SIGXFSZ, signalBefore);

    EXPECT_EQ(whileFull, before) << "the old save must survive";
    // Several saves have failed by now, but the message must come once, not with each attempt.
    EXPECT_EQ(std::ranges::count_if(logged, [](const std::string& line) { return line.starts_with("Can't write"); }),
              1);
    EXPECT_EQ(store.ReadString("note"), Letters(20000));
    EXPECT_TRUE(ZQKVDataBase::SaveAll());
    store.WriteInt("number", 2);
    // Copied while the store is still open, so the copy has what a killed game would leave.
    std::filesystem::copy(folder + "/new", folder + "/killed");
    const ZQKVDataBase found(folder + "/killed/ud.ndb");
    EXPECT_EQ(found.ReadString("note"), Letters(20000));
    EXPECT_EQ(found.ReadInt("number"), 2) << "each write is saved at once again";
}

TEST_F(ZQKVDataBaseTest, AFolderInItsPlaceIsMovedAside)
{
    // A folder has the very name the store's file needs. It gets the ending ".folder" and keeps
    // its content.
    std::filesystem::create_directories(file + "/inside");
    ZQKVDataBase(file).WriteInt("number", 2);
    EXPECT_EQ(ZQKVDataBase(file).ReadInt("number"), 2);
    EXPECT_TRUE(std::filesystem::exists(file + ".folder/inside"));
}

// Also when it can be read again before the game ends.
TEST_F(ZQKVDataBaseTest, WhatCantBeReadIsLeftAsItIs)
{
    namespace fs = std::filesystem;
    constexpr uid_t Nobody = 65534; // root may read everything
    const fs::path place = fs::path(file).parent_path();
    ZQKVDataBase(file).WriteInt("number", 1);
    // The folders above must be open to the other user, so that in each round just the locked path
    // stands in the way.
    for (const fs::path& open : {fs::path(testing::TempDir()), place}) fs::permissions(open, fs::perms::all);
    for (const fs::path& locked : {fs::path(file), place / "journal", place})
    {
        const fs::perms before = fs::status(locked).permissions();
        fs::permissions(locked, fs::perms::none);
        // Changes the user for file access only and returns the former one, which is set again
        // below.
        const int user = setfsuid(Nobody);
        ZQKVDataBase store(file);
        store.WriteInt("number", 2);
        setfsuid(user);
        fs::permissions(locked, before);

        EXPECT_FALSE(store.IsOpen()) << locked;
        // The path is readable again, but this store has never seen the 1 in the file. If it
        // opened now, it would replace a save it doesn't know.
        store.WriteInt("number", 3);
        store.Close();
        EXPECT_EQ(ZQKVDataBase(file).ReadInt("number"), 1) << locked;
    }
}

// Stores hold parts of the same steps. The other can be opened, but not read, as on a failing drive.
TEST_F(ZQKVDataBaseTest, StaysClosedWhileAnotherStoreOfItsFolderCantBeRead)
{
    ZQKVDataBase(file).WriteInt("number", 1);
    const std::filesystem::path other = std::filesystem::path(file).replace_filename("other.ndb");
    // Opening this succeeds, but reading from its beginning fails, because no memory is mapped at
    // address 0.
    std::filesystem::create_symlink("/proc/self/mem", other);
    EXPECT_FALSE(ZQKVDataBase(file).IsOpen());
    std::filesystem::remove(other);
    EXPECT_EQ(ZQKVDataBase(file).ReadInt("number"), 1);
}

TEST_F(ZQKVDataBaseTest, ReplacesOnlyAClosedFileAndOnlyByACompleteImage)
{
    ZQKVDataBase store(file);
    store.WriteInt("level", 3);
    // Made from bytes, so it has no file, and its changes don't show in store.
    ZQKVDataBase cloud(store.GetBytes());
    cloud.WriteInt("level", 40);
    EXPECT_EQ(store.ReadInt("level"), 3);

    EXPECT_FALSE(ZQKVDataBase::WriteToFile(file, cloud.GetBytes())) << "it is open";
    EXPECT_FALSE(ZQKVDataBase(file).HasKey("level")) << "a second store can't open it";
    store.Close();
    EXPECT_FALSE(ZQKVDataBase::WriteToFile(file, {}));
    for (const std::string_view garbage : {"null", "<html>Bad gateway</html>"})
    {
        const std::vector<std::uint8_t> bytes(garbage.begin(), garbage.end());
        EXPECT_FALSE(ZQKVDataBase::WriteToFile(file, bytes)) << garbage;
        // The detour through a store must not turn garbage into a valid empty image, as that would
        // wipe the save.
        EXPECT_FALSE(ZQKVDataBase::WriteToFile(file, ZQKVDataBase(bytes).GetBytes())) << garbage;
    }
    // Cut within the header, within the first block, and one byte before that block's end.
    for (const std::size_t length : {100, 1024 + 100, 1024 + 16383})
    {
        std::vector<std::uint8_t> cutOff = cloud.GetBytes();
        cutOff.resize(length);
        EXPECT_FALSE(ZQKVDataBase::WriteToFile(file, cutOff)) << length;
        EXPECT_FALSE(ZQKVDataBase::WriteToFile(file, ZQKVDataBase(cutOff).GetBytes())) << length;
    }
    EXPECT_EQ(ZQKVDataBase(file).ReadInt("level"), 3);

    EXPECT_TRUE(ZQKVDataBase::WriteToFile(file, cloud.GetBytes()));
    EXPECT_EQ(ZQKVDataBase(file).ReadInt("level"), 40);
    EXPECT_EQ(Files::List(folder + "/new"), (std::vector<std::string>{"journal", "ud.ndb"})) << "nothing else remains";
}

TEST_F(ZQKVDataBaseTest, AFileOfAnotherVersionWithAnIncompleteBlockSurvivesTheCloud)
{
    StoreFile image(1);
    // Puts 2 where StoreFile has 1 at the start of the header. It must come through the round trip
    // unchanged.
    image.Put(0, 2);
    image.Put(StoreFile::BlockAt(0), std::uint8_t{1});
    image.PutNumber(StoreFile::SmallSlot(0, 0), 6, "level", 40);
    StoreFile onDisk = image;
    onDisk.bytes.resize(image.bytes.size() + 100);
    std::filesystem::create_directories(folder + "/new");
    onDisk.WriteTo(file);

    const ZQKVDataBase downloaded(ZQKVDataBase(file).GetBytes());
    EXPECT_EQ(downloaded.ReadInt("level"), 40);
    EXPECT_TRUE(ZQKVDataBase::WriteToFile(file, downloaded.GetBytes()));
    // The 100 bytes of the incomplete block are gone, and everything else is as it was.
    EXPECT_EQ(StoreFile::Read(file), image.bytes);
}

TEST_F(ZQKVDataBaseTest, CopiesRecordsFromAnotherStore)
{
    ZQKVDataBase from(StoreFile().bytes), to(file);
    from.WriteShort("b", -3);
    from.WriteString("a", Letters(600));
    // The 600 letters lie in three slots (244 + 311 + 45), and the record is only the first of
    // them, so the source store is passed along to follow the chain.
    for (const ZQKVRecord& record : from.GetRecordsList()) to.WriteRecord("copy." + *record.ReadKey(), from, record);
    const std::map<std::string, ZQKVValue> copies = {{"copy.a", Letters(600)}, {"copy.b", std::int16_t{-3}}};
    EXPECT_EQ(to.ReadAllData(), copies);
}

TEST_F(ZQKVDataBaseTest, ADeletedBlockIsZeroedAndItsIndexReused)
{
    ZQKVDataStream stream("memory", StoreFile().bytes);
    ZQKVDatabaseCore core(stream);
    ZQKVBlock& block = *core.GetOrCreateBlock(ZQKVBlockState::BasicData);
    block.GetFreeRecord()->WriteKey("coins", ZQKVDataType::t_Int);
    block.DeleteBlock();
    // The block's bytes are all 0, but the file keeps its length.
    EXPECT_TRUE(std::ranges::equal(stream.Bytes(), StoreFile(1).bytes));
    EXPECT_EQ(core.GetBlockIndex(0), nullptr);
    // The new block is of the other kind, yet it takes the place of the deleted one: its first
    // slot is at 1088 again.
    EXPECT_EQ(core.GetOrCreateBlock(ZQKVBlockState::DynamicData)->GetFreeRecord()->Address(), 1024 + 64);
}
} // namespace
