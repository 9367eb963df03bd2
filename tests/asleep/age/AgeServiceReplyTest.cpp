/*
 * Gives the readers of the time and identity replies both sound and broken JSON. A time goes the
 * whole way through HTTP and the clock, an identity reply is parsed directly. Whatever can't be
 * read exactly must count as unknown rather than be converted to something near it.
 */
#include "HttpServer.h"
#include "SceneTest.h"

#include "asleep/age/AgeServiceReply.h"
#include "asleep/age/ZQNetTime.h"

using AgeServiceReplyTest = SceneTest;

TEST_F(AgeServiceReplyTest, OnlyASoundTimeIsBelieved)
{
    // A parser that calls itself for each bracket could run out of stack at this depth.
    constexpr std::size_t Depth = 100'000;
    // The expected texts are an hour ahead of UTC, so 0 reads as one o'clock. It is a valid time,
    // while -1 and a date some 28,000 years ahead are not.
    const std::pair<std::string, std::string> cases[] = {
        {R"({"rd":{"suc":0,"ts":1767603600123}})", "2026-01-05 10:00:00"},
        {R"({"rd":{"suc":0,"ts":0}})", "1970-01-01 01:00:00"},
        {R"({"rd":{"suc":0,"ts":-1}})", "unknown"},
        {R"({"rd":{"suc":0,"ts":900000000000000}})", "unknown"},
        {R"({"rd":{"suc":0,"ts":1e300}})", "unknown"},
        {R"({"rd":{"suc":1,"ts":0}})", "unknown"},
        {R"({"rd":{"suc":4294967296,"ts":0}})", "unknown"}, // 0 and 32 bits more
        {R"({"rd":{}})", "unknown"},
        {R"({"rd":null})", "unknown"},
        {R"({"rd":)" + std::string(Depth, '[') + std::string(Depth, ']') + "}", "unknown"},
    };
    for (const auto& [reply, time] : cases)
    {
        // Each reply gets a new clock, since a time learnt earlier would hide a refusal.
        const HttpServer server([&](const std::string&) { return HttpServer::Reply{200, reply}; });
        ZQNetTime clock(server.Url("/"));
        const Task<bool> sync = clock.SyncNetTime();
        ASSERT_TRUE(PollUntil([&] { return sync.IsOver(); }));
        EXPECT_EQ(clock.NeedSynNetTime() ? "unknown" : clock.NowNetTime().ToText("yyyy-MM-dd HH:mm:ss"), time) << reply;
    }
}

TEST_F(AgeServiceReplyTest, AnIdentityIsAcceptedByAnExactNumberOnly)
{
    constexpr int Unreadable = -1;
    // A reply may lack "suc", but a status cut to 32 bits would turn 4294967297 into 1.
    const std::pair<const char*, int> cases[] = {{R"({"suc":0,"rd":{"st":3}})", 3},
                                                 {R"({"rd":{"st":2001}})", 2001},
                                                 {R"({"rd":{"st":4294967297}})", Unreadable}, // 1 and 32 bits more
                                                 {R"({"rd":{"st":1.5}})", Unreadable},
                                                 {R"({"rd":{"st":true}})", Unreadable},
                                                 {R"([{"st":1}])", Unreadable}};
    for (const auto& [text, status] : cases)
    {
        const std::optional<ZQNppaVerifyResponse> reply = ZQNppaVerifyResponse::Read(text);
        EXPECT_EQ(reply && reply->rd ? reply->rd->st : Unreadable, status) << text;
    }
}
