/*
 * Runs ZQOnlineParam against a local HTTP server that answers with the path it was asked for, so
 * each answer shows which address was used. Load stands for one start of the game, and only what
 * is stored in the test's folder carries over to the next. The tests cover how long an answer is
 * kept, how addresses are built, and plain requests through ZQCoroutineInstance.
 */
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
    // Leaves no stored answer behind for the next test.
    ~ZQOnlineParamTest() override { Files::Remove(m_folder); }

    // A game that is started anew and asks.
    std::string Load(const std::string& key, int version = 0,
                     ZQOnlineParamChannel channel = ZQOnlineParamChannel::Global, const std::string& appid = "com.game")
    {
        // Each call gets fresh singletons and opens the settings again, so an old answer can only
        // come from the folder.
        const Singletons game;
        Settings::Open(m_folder);
        ZQOnlineParam& param = ZQOnlineParam::Instance();
        param.DebugURL = server.Url("/debug/");
        param.URL = server.Url("/near/");
        param.URL_Global = isServerThere ? server.Url("/") : "http://127.0.0.1:1/";
        param.Init(appid, channel);

        std::string heard;
        Hear(heard, key, version);
        // The request is answered over several frames, and the coroutine writes into the local
        // string, so Load must not return before it is filled.
        PollUntil([&] {
            scene.Frame(0.05);
            return !heard.empty();
        });
        return heard;
    }

    const HttpServer server;
    bool isServerThere = true;
    const std::string m_folder = testing::TempDir() + "online";

private:
    static Task<> Hear(std::string& heard, std::string key, int version)
    {
        const std::optional<std::string> text = co_await ZQOnlineParam::Instance().OnLoadConfig(key, version);
        // The quotes tell an empty text from none, and make sure that the string Load waits for
        // never stays empty.
        heard = text ? "\"" + *text + "\"" : "none";
    }
};
} // namespace

TEST_F(ZQOnlineParamTest, AsksAgainAfterEightOfTheNextMorning)
{
    isServerThere = false;
    EXPECT_EQ(Load("upgrade"), "\"\"");
    isServerThere = true;
    EXPECT_EQ(Load("upgrade"), "\"said /com.game/0/upgrade.json\"") << "a failure isn't kept";

    Clock::SetLocalTime({2026, 3, 10, 7, 59});
    // Until 08:00 the stored answer is used whatever the key, so asking for "other" still gives
    // the text for "upgrade".
    EXPECT_EQ(Load("other"), "\"said /com.game/0/upgrade.json\"");
    Clock::SetLocalTime({2026, 3, 10, 8});
    isServerThere = false;
    EXPECT_EQ(Load("other"), "\"said /com.game/0/upgrade.json\"") << "better old than nothing";
    isServerThere = true;
    EXPECT_EQ(Load("other"), "\"said /com.game/0/other.json\"");
}

TEST_F(ZQOnlineParamTest, WhatCouldNotBeKeptIsAskedForAgain)
{
    const std::string file = m_folder + "/__onlineparam.json";
    // A folder in the place of the cache file makes storing fail. The answer is still delivered,
    // but the next start has to ask again.
    Files::MakeFolder(file);
    EXPECT_EQ(Load("a"), "\"said /com.game/0/a.json\"");
    Files::Remove(file);
    EXPECT_EQ(Load("b"), "\"said /com.game/0/b.json\"");
    Files::Remove(file);
    EXPECT_EQ(Load("c"), "\"said /com.game/0/c.json\"") << "the cache was lost";
}

TEST_F(ZQOnlineParamTest, AsksTheRightAddress)
{
    using enum ZQOnlineParamChannel;
    // A blank key leaves the app id as the file name, a version below 0 becomes 0, and the channel
    // chooses the base address.
    const struct
    {
        std::string key;
        int version;
        ZQOnlineParamChannel channel;
        std::string heard;
    } cases[] = {
        {"", 3, InternalTest, "\"said /debug/3/com.game.json\""},
        {"  ", -1, Domestic, "\"said /near/0/com.game.json\""},
        {"upgrade", 2, Global, "\"said /com.game/2/upgrade.json\""},
    };
    for (const auto& [key, version, channel, heard] : cases)
    {
        // Without this the second case would get the stored answer of the first.
        Settings::DeleteAll();
        Settings::Save();
        EXPECT_EQ(Load(key, version, channel), heard);
    }
    // Without an app id there is no text at all, although the last case has just stored one.
    EXPECT_EQ(Load("upgrade", 0, Global, ""), "none");
}

TEST_F(ZQOnlineParamTest, TheSceneCanAskForATextToo)
{
    std::string told;
    const auto get = [&](const std::string& url) {
        // Must be empty before the request, as the wait ends with the first callback that writes
        // to it.
        told.clear();
        ZQCoroutineInstance::HttpRequestGet(
            url, [&](const std::string& text) { told = text; }, [&] { told = "failed"; });
        PollUntil([&] { return !told.empty(); });
        return told;
    };
    EXPECT_EQ(get(server.Url("/hello")), "said /hello");
    EXPECT_EQ(get(server.Url("/404")), "failed");
    EXPECT_EQ(logged, std::vector<std::string>{"ProtocolError: HTTP status 404"});
}
