#include "HttpServer.h"
#include "SceneTest.h"

#include "engine/base/Folders.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"
#include "framework/core/ZQCoroutineInstance.h"
#include "framework/net/ZQOnlineParam.h"

namespace
{
class ZQOnlineParamTest : public SceneTest
{
protected:
    ZQOnlineParamTest()
    {
        Files::MakeFolder(m_folder);
        Folders::SetPlayer(m_folder);
        Settings::Open(m_folder);
        Clock::SetLocalTime({2026, 3, 9, 23, 59});
    }
    ~ZQOnlineParamTest() override { Files::Remove(m_folder); }

    // Restarts the game and loads the parameters.
    std::string Load(const std::string& key, int version = 0,
                     ZQOnlineParamChannel channel = ZQOnlineParamChannel::Global, const std::string& appid = "com.game")
    {
        const Singletons game;
        Settings::Open(m_folder);
        ZQOnlineParam& param = ZQOnlineParam::Instance();
        param.DebugURL = server.Url("/debug/");
        param.URL = server.Url("/near/");
        param.URL_Global = isServerUp ? server.Url("/") : "http://127.0.0.1:1/";
        param.Init(appid, channel);

        std::string result;
        Await(result, key, version);
        PollUntil([&] {
            scene.Frame(0.05);
            return !result.empty();
        });
        return result;
    }

    const HttpServer server;
    bool isServerUp = true;
    const std::string m_folder = testing::TempDir() + "online";

private:
    static Task<> Await(std::string& result, std::string key, int version)
    {
        const std::optional<std::string> text = co_await ZQOnlineParam::Instance().OnLoadConfig(key, version);
        result = text ? "\"" + *text + "\"" : "none";
    }
};
} // namespace

TEST_F(ZQOnlineParamTest, FetchesAgainAfterEightTheNextMorning)
{
    isServerUp = false;
    EXPECT_EQ(Load("upgrade"), "\"\"");
    isServerUp = true;
    EXPECT_EQ(Load("upgrade"), "\"said /com.game/0/upgrade.json\"") << "a failure isn't cached";

    Clock::SetLocalTime({2026, 3, 10, 7, 59});
    EXPECT_EQ(Load("other"), "\"said /com.game/0/upgrade.json\"");
    Clock::SetLocalTime({2026, 3, 10, 8});
    isServerUp = false;
    EXPECT_EQ(Load("other"), "\"said /com.game/0/upgrade.json\"") << "the stale cache is the fallback";
    isServerUp = true;
    EXPECT_EQ(Load("other"), "\"said /com.game/0/other.json\"");
}

TEST_F(ZQOnlineParamTest, FetchesAgainWhenTheCacheIsMissing)
{
    const std::string file = m_folder + "/__onlineparam.json";
    Files::MakeFolder(file);
    EXPECT_EQ(Load("a"), "\"said /com.game/0/a.json\"");
    Files::Remove(file);
    EXPECT_EQ(Load("b"), "\"said /com.game/0/b.json\"");
    Files::Remove(file);
    EXPECT_EQ(Load("c"), "\"said /com.game/0/c.json\"") << "the cache was lost";
}

TEST_F(ZQOnlineParamTest, BuildsTheAddressFromChannelKeyAndVersion)
{
    using enum ZQOnlineParamChannel;
    const struct
    {
        std::string key;
        int version;
        ZQOnlineParamChannel channel;
        std::string result;
    } cases[] = {
        {"", 3, InternalTest, "\"said /debug/3/com.game.json\""},
        {"  ", -1, Domestic, "\"said /near/0/com.game.json\""},
        {"upgrade", 2, Global, "\"said /com.game/2/upgrade.json\""},
    };
    for (const auto& [key, version, channel, result] : cases)
    {
        Settings::DeleteAll();
        Settings::Save();
        EXPECT_EQ(Load(key, version, channel), result);
    }
    EXPECT_EQ(Load("upgrade", 0, Global, ""), "none");
}

TEST_F(ZQOnlineParamTest, HttpRequestGetCallsOneOfItsCallbacks)
{
    std::string outcome;
    const auto get = [&](const std::string& url) {
        outcome.clear();
        ZQCoroutineInstance::HttpRequestGet(
            url, [&](const std::string& text) { outcome = text; }, [&] { outcome = "failed"; });
        PollUntil([&] { return !outcome.empty(); });
        return outcome;
    };
    EXPECT_EQ(get(server.Url("/hello")), "said /hello");
    EXPECT_EQ(get(server.Url("/404")), "failed");
    EXPECT_EQ(logged, std::vector<std::string>{"ProtocolError: HTTP status 404"});
}
