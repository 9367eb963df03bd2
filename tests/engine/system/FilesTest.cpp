/*
 * Checks files and the settings kept in them, inside a folder that is made anew for each test. A
 * listener counts the logged lines, so the tests also show that success is silent and that a
 * failure is logged once.
 */
#include "engine/system/Files.h"

#include "engine/base/Log.h"
#include "engine/system/Device.h"
#include "engine/system/Settings.h"

#include <gtest/gtest.h>

namespace
{
class FilesTest : public testing::Test
{
protected:
    FilesTest()
    {
        // An aborted run may have left its files here.
        Files::Remove(m_folder);
        Files::MakeFolder(m_folder);
    }
    ~FilesTest() override { Files::Remove(m_folder); }

    const std::string m_folder = testing::TempDir() + "files-test/below";
    int m_logged = 0;
    const Log::Listener m_listener{[this](LogLevel, std::string_view) { m_logged++; }};
};

TEST_F(FilesTest, KeepsWhatIsWritten)
{
    const std::string file = m_folder + "/save", large(200'000, '\0');
    // The order matters: a short text, a longer one, then an empty one show that nothing of the
    // former contents remains.
    for (const std::string& bytes : {std::string("first"), large, std::string()})
    {
        ASSERT_TRUE(Files::Write(file, bytes));
        EXPECT_EQ(Files::Read(file), bytes);
    }
    EXPECT_EQ(Files::List(m_folder), std::vector<std::string>{"save"}) << "nothing is left beside it";
    EXPECT_TRUE(Files::Remove(file));
    EXPECT_FALSE(Files::Exists(file));
    EXPECT_EQ(m_logged, 0);
}

TEST_F(FilesTest, AFailedWriteKeepsTheOldFile)
{
    const std::string file = m_folder + "/save";
    Files::Write(file, "old");
    // A write goes to the sibling first and then takes the place of the old file, so a folder of
    // that name makes it fail while "save" is still whole.
    Files::MakeFolder(file + ".new"); // in the way of the sibling
    EXPECT_FALSE(Files::Write(file, "new"));
    EXPECT_EQ(Files::Read(file), "old");
    EXPECT_EQ(m_logged, 1);

    EXPECT_FALSE(Files::Write(m_folder + "/missing/save", ""));
    EXPECT_FALSE(Files::Read(m_folder + "/missing"));
    EXPECT_FALSE(Files::Read(m_folder));
    // One line from the write above and one for each of the three failures since.
    EXPECT_EQ(m_logged, 4);
}

// /proc reports a size of zero blocks, which has to count as unknown. The bound of 2^40 bytes is
// far above what a full disk would give.
TEST_F(FilesTest, AFolderThatDoesntTellItsRoomIsNotFull) { EXPECT_GT(Files::RoomIn("/proc"), 1ULL << 40); }

TEST_F(FilesTest, SettingsLastOnceSaved)
{
    Settings::Open(m_folder);
    Settings::SetInt("sound", 0);
    Settings::SetText("name", "煎饼 \xff");
    Settings::SetText("gone", "");
    Settings::Delete("gone");
    ASSERT_TRUE(Settings::Save());
    const std::string id = Device::UniqueId();
    Settings::SetInt("sound", 1);

    Settings::Open(m_folder);
    EXPECT_EQ(Settings::GetInt("sound", 7), 0) << "what wasn't saved is lost";
    // Two characters of three bytes and a space make 7. What becomes of the invalid byte after
    // them is left open.
    EXPECT_EQ(Settings::GetText("name").substr(0, 7), "煎饼 ");
    EXPECT_EQ(Settings::GetInt("name", 7), 7) << "a text is no number";
    EXPECT_FALSE(Settings::Has("gone"));
    EXPECT_EQ(Device::UniqueId(), id);

    Settings::DeleteAll();
    EXPECT_FALSE(Settings::Has("sound"));
    EXPECT_EQ(m_logged, 0);
}

TEST_F(FilesTest, UnreadableSettingsStartAnew)
{
    // An object cut short, valid JSON that is no object, and a byte that isn't UTF-8.
    for (const char* text : {"{\"sound\": 1", "[1]", "\xff"})
    {
        Files::Write(m_folder + "/settings.json", text);
        // Forgets the lines of the round before, so that the check below counts what Open logs.
        m_logged = 0;
        Settings::Open(m_folder);
        EXPECT_FALSE(Settings::Has("sound"));
        EXPECT_EQ(m_logged, 1);
        Settings::SetInt("sound", 1);
        EXPECT_TRUE(Settings::Save());
    }
}
} // namespace
