#include "TestLog.h"
#include "engine/base/Folders.h"
#include "engine/system/Device.h"
#include "engine/system/Http.h"
#include "engine/system/OpenFile.h"
#include "engine/system/Settings.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <iostream>

namespace
{
std::string testLog;

// No test depends on when the machine was started, on how long the test itself takes, or on the folder and the settings that the
// one before it has left.
class SameStartForEachTest final : public testing::EmptyTestEventListener
{
    void OnTestStart(const testing::TestInfo&) override
    {
        Device::PretendUptime(100'000);
        Folders::SetPlayer(testing::TempDir());
        Settings::Open(testing::TempDir());
        Settings::DeleteAll();
    }
};

class LogOfFailedTests final : public testing::EmptyTestEventListener
{
    void OnTestEnd(const testing::TestInfo& test) override
    {
        if (test.result()->Failed() && !testLog.empty()) std::cout << "Its log:\n" << testLog << std::flush;
        testLog.clear();
    }
};

// Gives this process its own testing::TempDir(), because suites run in parallel. Runs before any static initializer.
[[gnu::constructor(101)]] void MakeTempDir()
{
    char folder[] = "/tmp/velkomarun-tests-XXXXXX";
    if (!mkdtemp(folder)) std::abort();
    setenv("TEST_TMPDIR", (std::string(folder) + "/").c_str(), 1);
}
} // namespace

bool IsOfNewStore(std::string_view text)
{
    return text.starts_with("数据库创建新的数据区块") || text.starts_with("数据库关闭");
}

void KeepInTestLog(LogLevel level, std::string_view text)
{
    if (!IsOfNewStore(text)) testLog += "    " + Log::Line(level, text) + "\n";
}

int main(int count, char** arguments)
{
    testing::InitGoogleTest(&count, arguments);
    testing::TestEventListeners& listeners = testing::UnitTest::GetInstance()->listeners();
    listeners.Append(new SameStartForEachTest);
    listeners.Append(new LogOfFailedTests);
    const Log::Listener listener(KeepInTestLog);
    Device::PretendNetwork(true);
    Http::SetOnline(false); // except while an HttpServer lives
    OpenFile::waitsForDisk = false;
    setenv("no_proxy", "*", 1); // their servers are on this machine
    const int result = RUN_ALL_TESTS();
    std::filesystem::remove_all(testing::TempDir());
    return result;
}
