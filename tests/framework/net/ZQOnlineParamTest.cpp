/*
 * Loads online parameters from a local HTTP server and checks when they are fetched, when the
 * cached copy is used and which address is asked. Each load builds fresh singletons and reads the
 * settings from the test's folder again, so just what was saved there carries over between loads.
 * By default the server answers with the requested path, which makes the result show whether it
 * came from this request or from an earlier one. The clock is set by hand because the age of the
 * cache decides whether a new request is made.
 */
#include "HttpServer.h"
#include "SceneTest.h"

#include "asleep/framework/ZQCoroutineInstance.h"
#include "engine/base/Folders.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"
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
        // Lives until the end of this call, and has to exist before Instance() is used, so that no
        // parameters stay in memory for the next load.
        const Singletons game;
        Settings::Open(m_folder);
        ZQOnlineParam& param = ZQOnlineParam::Instance();
        param.DebugURL = server.Url("/debug/");
        param.URL = server.Url("/near/");
        // Nothing is expected to listen on port 1, so the connection fails as if the server were
        // down.
        param.URL_Global = isServerUp ? server.Url("/") : "http://127.0.0.1:1/";
        param.Init(appid, channel);

        std::string result;
        Await(result, key, version);
        // Frames keep the scene's coroutines going while the request is under way. An empty result
        // can mean "not yet" because Await turns each outcome into some text.
        PollUntil([&] {
            scene.Frame(0.05);
            return !result.empty();
        });
        return result;
    }

    // Each address has its own parameters, unless the test gives all of them one response.
    static std::string ParamsAt(const std::string& path) { return R"({"at":")" + path + R"("})"; }
    // Declared before the server, whose handler reads it, so that it outlives the server.
    std::optional<HttpServer::Reply> reply;
    const HttpServer server{[this](const std::string& request) {
        // Cuts the path out of the request line: "GET /a/0/b.json HTTP/1.1" gives "/a/0/b.json".
        const std::size_t path = request.find('/'), end = request.find(" HTTP");
        return reply.value_or(HttpServer::Reply{200, ParamsAt(request.substr(path, end - path))});
    }};
    bool isServerUp = true;
    const std::string m_folder = testing::TempDir() + "online";

private:
    // The key is taken by value because the coroutine may outlive the caller's string. The result
    // is a reference, so the caller has to keep it alive until it is filled.
    static Task<> Await(std::string& result, std::string key, int version)
    {
        const std::optional<std::string> text = co_await ZQOnlineParam::Instance().OnLoadConfig(key, version);
        // "none" means that there was no value at all, "nothing" that the value was an empty text.
        result = !text ? "none" : text->empty() ? "nothing" : *text;
    }
};
} // namespace

TEST_F(ZQOnlineParamTest, TheStartDoesNotWaitForAServerThatDoesNotExist)
{
    ZQOnlineParam& param = ZQOnlineParam::Instance();
    param.URL_Global = "";
    param.Init("com.game", ZQOnlineParamChannel::Global);
    const Task<std::optional<std::string>> answer = param.OnLoadConfig("upgrade");
    // No frame has run, so the task must have finished within the call itself.
    EXPECT_TRUE(answer.IsOver());
}

TEST_F(ZQOnlineParamTest, FetchesAgainAfterEightTheNextMorning)
{
    isServerUp = false;
    EXPECT_EQ(Load("upgrade"), "nothing");
    isServerUp = true;
    EXPECT_EQ(Load("upgrade"), ParamsAt("/com.game/0/upgrade.json")) << "a failure isn't cached";

    Clock::SetLocalTime({2026, 3, 10, 7, 59});
    // At 7:59 last evening's answer still counts, even for another key: the cache holds one
    // answer, not one for each key.
    EXPECT_EQ(Load("other"), ParamsAt("/com.game/0/upgrade.json"));
    Clock::SetLocalTime({2026, 3, 10, 8});
    isServerUp = false;
    EXPECT_EQ(Load("other"), ParamsAt("/com.game/0/upgrade.json")) << "the stale cache is the fallback";
    isServerUp = true;
    EXPECT_EQ(Load("other"), ParamsAt("/com.game/0/other.json"));

    // Stores a fetch time a year ahead. Once the clock is back, a plain "is it older" comparison
    // would keep that cache for a whole year.
    Clock::SetLocalTime({2027, 3, 10, 8});
    Load("next year's");
    Clock::SetLocalTime({2026, 3, 11, 9});
    EXPECT_EQ(Load("today"), ParamsAt("/com.game/0/today.json")) << "the clock was ahead";
}

TEST_F(ZQOnlineParamTest, FetchesAgainWhenTheCacheIsMissing)
{
    const std::string file = m_folder + "/__onlineparam.json";
    // A folder in the place of the cache file makes writing it fail. The load must still give the
    // fetched text, and the next one may not rely on a fetch time without a file.
    Files::MakeFolder(file);
    EXPECT_EQ(Load("a"), ParamsAt("/com.game/0/a.json"));
    Files::Remove(file);
    EXPECT_EQ(Load("b"), ParamsAt("/com.game/0/b.json"));
    Files::Remove(file);
    EXPECT_EQ(Load("c"), ParamsAt("/com.game/0/c.json")) << "the cache was lost";
}

TEST_F(ZQOnlineParamTest, OnlySoundParametersReplaceTheCachedOnes)
{
    const std::string yesterdays = ParamsAt("/com.game/0/yesterday.json"), todays = ParamsAt("/com.game/0/today.json");
    EXPECT_EQ(Load("yesterday"), yesterdays);
    // In turn: a header cut off halfway, a redirect without a target, an empty answer, a page that
    // isn't JSON, JSON that isn't an object, nesting deep enough to exhaust the stack of a
    // recursive parser, and a sound object of a little over 1 MiB that is refused for its size
    // alone.
    const HttpServer::Reply replies[] = {
        {HttpServer::Raw, "HTTP/1.1 200 OK\r\nConte"},
        {HttpServer::Raw, "HTTP/1.1 302 Found\r\n\r\n{}"}, // no address to go to
        {204, ""},
        {200, "<html>Please sign in</html>"},
        {200, "[]"},
        {200, R"({"a":)" + std::string(100'000, '[') + std::string(100'000, ']') + "}"},
        {200, R"({"a":")" + std::string(1 << 20, 'a') + R"("})"},
    };
    // Each reply gets a new day at 9:00, so a fetch is due. The bad answer leaves yesterday's
    // cache in use and doesn't count as today's fetch. Then the bad text is put into the cache
    // file itself: as no fetch is due any more that day, the load asks the server just because the
    // file is unusable, which also restores yesterday's text for the next round.
    for (int day = 10; const HttpServer::Reply& bad : replies)
    {
        // Shortened because some bodies have over 100,000 characters.
        SCOPED_TRACE(bad.body.substr(0, 50));
        Clock::SetLocalTime({2026, 3, day++, 9});
        reply = bad;
        EXPECT_EQ(Load("today"), yesterdays);
        reply.reset();
        EXPECT_EQ(Load("today"), todays) << "the next start asks again";
        Files::Write(m_folder + "/__onlineparam.json", bad.body);
        EXPECT_EQ(Load("yesterday"), yesterdays) << "older versions cached anything";
    }
}

TEST_F(ZQOnlineParamTest, BuildsTheAddressFromChannelKeyAndVersion)
{
    using enum ZQOnlineParamChannel;
    // The channel picks the base address. A key that is empty or blank is replaced by the app id
    // as the file name, and a negative version becomes 0.
    const struct
    {
        std::string key;
        int version;
        ZQOnlineParamChannel channel;
        std::string result;
    } cases[] = {
        {"", 3, InternalTest, ParamsAt("/debug/3/com.game.json")},
        {"  ", -1, Domestic, ParamsAt("/near/0/com.game.json")},
        {"upgrade", 2, Global, ParamsAt("/com.game/2/upgrade.json")},
    };
    for (const auto& [key, version, channel, result] : cases)
    {
        Settings::DeleteAll();
        // Load reads the settings from the folder again, so the deletion has to be saved, or the
        // former case's answer could still count as fresh.
        Settings::Save();
        EXPECT_EQ(Load(key, version, channel), result);
    }
    // Without an app id there is no value, although the last case has just left usable parameters
    // behind.
    EXPECT_EQ(Load("upgrade", 0, Global, ""), "none");
}

TEST_F(ZQOnlineParamTest, HttpRequestGetCallsOneOfItsCallbacks)
{
    const HttpServer plain;
    std::string outcome;
    const auto get = [&](const std::string& url) {
        outcome.clear();
        ZQCoroutineInstance::HttpRequestGet(
            url, [&](const std::string& text) { outcome = text; }, [&] { outcome = "failed"; });
        PollUntil([&] { return !outcome.empty(); });
        return outcome;
    };
    EXPECT_EQ(get(plain.Url("/hello")), "said /hello");
    EXPECT_EQ(get(plain.Url("/404")), "failed");
    // The successful request logs nothing, and the failed one logs a single line.
    EXPECT_EQ(logged, std::vector<std::string>{"ProtocolError: HTTP status 404"});
}
