/*
 * Checks that standard error goes to a log file for as long as a LogFile lives, and returns to the
 * terminal afterwards. Starting another one keeps the previous run's text under a second name.
 */
#include "engine/system/LogFile.h"

#include "engine/system/Files.h"

#include <gtest/gtest.h>

namespace
{
class LogFileTest : public testing::Test
{
protected:
    // Clears the folder beforehand, so that no log of an earlier run is taken for the previous
    // one.
    LogFileTest() { Files::Remove(m_folder), Files::MakeFolder(m_folder); }
    std::string Read(const char* name) const { return Files::Read(m_folder + name).value_or(""); }

    const std::string m_folder = testing::TempDir() + "log";
};

TEST_F(LogFileTest, TakesAllThatIsPrintedAndKeepsThePreviousRuns)
{
    testing::internal::CaptureStderr();
    {
        const LogFile log(m_folder);
        Log::Error("the soup burns");
        // Goes past Log straight to stderr, as a library would.
        std::fputs("a driver's line\n", stderr);
    }
    {
        const LogFile log(m_folder);
        Log::Info("a new day");
    }
    std::fputs("back on the terminal\n", stderr);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "back on the terminal\n");

    const std::string before = Read("/log.before.txt"), now = Read("/log.txt");
    EXPECT_NE(before.find(" error: the soup burns\na driver's line\n"), before.npos) << before;
    EXPECT_NE(now.find(" info: a new day\n"), now.npos) << now;
    EXPECT_EQ(now.find("soup"), now.npos);
}

TEST_F(LogFileTest, DropsItsOldestLinesWhenItGrowsTooLarge)
{
    const std::string line(997, 'x');
    const LogFile log(m_folder);
    // An index and 997 letters make a message of at least 998 bytes, so 200 lines more than would
    // fit force the log to drop some.
    for (std::size_t i = 0; i < LogFile::LargestSize / line.size() + 200; i++) Log::Info(std::to_string(i) + line);
    Log::Info("the last one");

    const std::string text = Read("/log.txt");
    EXPECT_LT(text.size(), LogFile::LargestSize);
    EXPECT_GT(text.size(), LogFile::LargestSize / 3);
    // A cut inside a message would nearly always leave an x in front.
    EXPECT_TRUE(text.starts_with("20")) << "a whole line: " << text.substr(0, 50);
    EXPECT_TRUE(text.ends_with("the last one\n"));
}

TEST_F(LogFileTest, LeavesTheTerminalAloneWhereNoFileCanBeWritten)
{
    testing::internal::CaptureStderr();
    const LogFile log(m_folder + "/missing");
    std::fputs("the folder is missing\n", stderr);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "the folder is missing\n");
}
} // namespace
