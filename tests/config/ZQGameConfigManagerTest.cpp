/*
 * Checks how the build's record decides platform, market and event names, and that it can be
 * changed, saved and read back. A Singletons object stands for one run of the game: the manager
 * used in its scope starts afresh, so the record must be written first. The settings outlast such
 * a run, and the install time depends on that.
 */
#include "AssetsTest.h"

#include "config/ZQGameConfigManager.h"
#include "engine/system/Settings.h"
#include "platform/analytics/CD19_Statistics.h"

namespace
{
class ChannelTest : public AssetsTest
{
protected:
    ChannelTest()
    {
        // The settings are kept in a folder that outlasts a test, so an install time from an
        // earlier one must go.
        Settings::Open(testing::TempDir());
        Settings::DeleteAll();
    }
};
} // namespace

TEST_F(ChannelTest, TheChannelDecidesPlatformMarketAndEventNames)
{
    // Each name differs, so the result shows which field was picked. Android in China uses the
    // event id instead of a name.
    CD19_Statistics row;
    row.oversea_android_name = "android";
    row.oversea_ios_name = "ios";
    row.cn_ios_name = "ios cn";
    row.cn_android_event_id = "android cn";
    struct Case
    {
        std::string channel, isA, eventName;
    };
    // An empty channel and an unknown one both fall back to Google's Android build, but only the
    // unknown one is logged.
    const Case cases[] = {
        {"", "google android", "android"},
        {"ZQ_GOOGLEPLAY_PAD", "google android", "android"},
        {"ZQ_IOS", "ios", "ios"},
        {"ZQ_IOS_CN", "ios cn", "ios cn"},
        {"ZQ_Android_CN", "android cn", "android cn"},
        {"ZQ_WX", "android cn", "android cn"},
        {"ZQ_HARMONY", "android cn", "android cn"},
        {"ZQ_FRIDGE", "google android", "android"},
    };
    for (const auto& [channel, isA, eventName] : cases)
    {
        Write("Assets/GameCfg/Resources/gcfg.json", R"({"channel":")" + channel + "\"}");
        const Singletons game;
        const ZQGameConfigManager& build = ZQGameConfigManager::Instance();
        EXPECT_EQ(std::string(build.IsGooglePlay() ? "google " : "") + (build.IsIOS() ? "ios" : "android") +
                      (build.IsChannelCN() ? " cn" : ""),
                  isA);
        EXPECT_EQ(row.GetEventName(), eventName);
    }
    EXPECT_EQ(logged, Story{"Assets/GameCfg/Resources/gcfg.json: there is no channel ZQ_FRIDGE"});
}

TEST_F(ChannelTest, ASavedRecordIsReadBack)
{
    const std::string project = testing::TempDir() + "project", record = "Assets/GameCfg/Resources/gcfg.json";
    Write(record, R"({"versionCode":7,"tm":true})");
    {
        const Singletons game;
        ZQGameConfigManager::Instance().SetChannelString("ZQ_WX");
        EXPECT_TRUE(ZQGameConfigManager::Instance().IsChannelCN());
        ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_HARMONY);
        // The record is saved below the project folder, under the same relative path, so it has to
        // be copied back before it can be read. The version code and the debug mode were never set
        // here and must survive the saving.
        EXPECT_TRUE(ZQGameConfigManager::Instance().SaveConfig(project));
    }
    Write(record, Files::Read(project + "/" + record).value_or(""));
    const ZQGameConfigManager& build = ZQGameConfigManager::Instance();
    EXPECT_EQ(std::tuple(build.Channel(), build.VersionCode(), build.BuildDebugMode()),
              std::tuple(CHANNEL::ZQ_HARMONY, 7, true));
}

TEST_F(ChannelTest, TheInstallTimeSurvivesRestarts)
{
    const auto start = [](double now) {
        Clock::SetWallClock(now);
        const Singletons game;
        return ZQGameConfigManager::Instance().GetInstallTimeSecond();
    };
    Clock::SetSecondsAheadOfUtc(3600);
    // From year 1 to 1970 it is 62,135,596,800 seconds, and the time zone adds 3,600. The start a
    // day later must give the saved value, not its own time.
    EXPECT_EQ(start(0), 62'135'600'400) << "the local time since year 1";
    EXPECT_EQ(start(86400), 62'135'600'400);
}
