/*
 * Sends real requests to a small local server and checks the answers, from the kind of failure to
 * the bytes that went over the wire. Most tests go through Ask, which turns the callback into a
 * return value by polling until it has come. A call's handle decides whether its callback may
 * still run, so it has to be held for as long as an answer is wanted.
 */
#include "HttpServer.h"

#include "engine/system/Gzip.h"

#include <gtest/gtest.h>

namespace
{
// The call is declared after the answer it writes to, so it is released first and can't write to a
// variable that is gone. When polling gives up, the test fails and an empty answer is returned.
Http::Answer Ask(Http::Request request)
{
    std::optional<Http::Answer> answer;
    const Http::Call call = Http::Send(std::move(request), [&](const Http::Answer& a) { answer = a; });
    EXPECT_FALSE(answer) << "never before the next frame";
    EXPECT_TRUE(PollUntil([&] { return answer.has_value(); }));
    return answer.value_or(Http::Answer{});
}

TEST(Http, ReportsStatusAndKindOfFailure)
{
    const HttpServer server;
    struct Case
    {
        std::string url;
        Http::Failure failure;
        int status;
    };
    // A status of 0 means that none arrived. "/cut" has its 200 and fails all the same, because
    // the connection broke afterwards, and 304 counts as a failure while 204 doesn't.
    const Case cases[] = {
        {server.Url("/200"), Http::Failure::None, 200},        {server.Url("/404"), Http::Failure::Protocol, 404},
        {server.Url("/503"), Http::Failure::Protocol, 503},    {server.Url("/304"), Http::Failure::Protocol, 304},
        {server.Url("/204"), Http::Failure::None, 204},        {server.Url("/cut"), Http::Failure::Connection, 200},
        {server.Url("/packed"), Http::Failure::Data, 200},     {server.Url("/silent"), Http::Failure::Connection, 0},
        {"http://127.0.0.1:1/", Http::Failure::Connection, 0}, {"file:///etc/hostname", Http::Failure::Connection, 0},
        {"no address at all", Http::Failure::Connection, 0},
    };
    for (const auto& [url, failure, status] : cases)
    {
        // The limit of 0.3 seconds is what ends the wait for "/silent".
        const Http::Answer answer = Ask({.url = url, .seconds = 0.3});
        EXPECT_EQ(answer.failure, failure) << url << ": " << answer.error;
        EXPECT_EQ(answer.status, status) << url;
        EXPECT_EQ(answer.error.empty(), failure == Http::Failure::None) << url;
    }
    EXPECT_EQ(Ask({.url = server.Url("/404")}).body, "said /404") << "an error response keeps its body";
}

TEST(Http, UnpacksNothingAndTakesAMegabyteAtMost)
{
    using enum Http::Failure;
    constexpr std::size_t Megabyte = 1 << 20;
    // One chunk of 4 bytes, then the empty chunk that ends a chunked body.
    const std::string packed = Gzip::Compress("text").value(), chunk = "4\r\ntext\r\n0\r\n\r\n";
    // Chunks are joined, but a compressed body is refused as it stands. The limit is inclusive:
    // 1048576 bytes pass and one more is a Data failure.
    const struct
    {
        std::string header, body;
        Http::Failure failure;
    } cases[] = {
        {"transfer-encoding: Chunked", chunk, None},       {"Transfer-Encoding: gzip", packed, Data},
        {"Transfer-Encoding: gzip, chunked", chunk, Data}, {"Content-Encoding: gzip", packed, Data},
        {"X: y", std::string(Megabyte, 'a'), None},        {"X: y", std::string(Megabyte + 1, 'a'), Data},
    };
    for (const auto& [header, body, failure] : cases)
    {
        // Sends the header and body exactly as the case spells them, and checks on the way that
        // the request never offers to take a compressed answer.
        const HttpServer server([&](const std::string& request) {
            EXPECT_EQ(request.find("Accept-Encoding"), request.npos) << request;
            return HttpServer::Reply{HttpServer::Raw, "HTTP/1.1 200 X\r\n" + header + "\r\n\r\n" + body};
        });
        const Http::Answer answer = Ask({.url = server.Url("/")});
        EXPECT_EQ(answer.failure, failure) << header << " " << body.size() << " " << answer.error;
    }
}

TEST(Http, OnlyARequestForPlainHttpIsRedirectedToIt)
{
    const HttpServer server;
    const std::string url = server.Url("/302");
    EXPECT_EQ(Ask({.url = url}).body, "said /200");

    // The test server has no TLS. A URL without a scheme reaches it under the same rule as an https one.
    const Http::Answer answer = Ask({.url = url.substr(std::string_view("http://").size())});
    // The status shows that the redirect arrived, the failure that it wasn't followed.
    EXPECT_EQ(answer.failure, Http::Failure::Connection);
    EXPECT_EQ(answer.status, 302);
}

TEST(Http, RequestsFailWhileOffline)
{
    const HttpServer server;
    Http::SetOnline(false);
    EXPECT_EQ(Ask({.url = server.Url("/200")}).failure, Http::Failure::Connection);
    // The switch holds for all requests, so later tests would fail without this.
    Http::SetOnline(true);
    EXPECT_EQ(Ask({.url = server.Url("/200")}).failure, Http::Failure::None);
}

TEST(Http, SendsHeadersBodiesAndForms)
{
    const HttpServer server;
    // The body that comes back is the request as the server saw it, with its first line and
    // headers.
    const auto echo = [&](Http::Request request) {
        request.url = server.Url("/echo");
        return Ask(request).body;
    };
    EXPECT_TRUE(echo({}).starts_with("GET /echo"));

    const std::string body = echo({.headers = {{"Content-Type", "application/json"}}, .body = "{\"id\":1}"});
    EXPECT_TRUE(body.starts_with("POST /echo")) << body;
    EXPECT_NE(body.find("Content-Type: application/json\r\n"), body.npos) << body;
    EXPECT_TRUE(body.ends_with("\r\n\r\n{\"id\":1}")) << body;

    const std::string form = echo({.form = {{"uid", "12"}, {"uname", "李雷"}}});
    EXPECT_NE(form.find("Content-Type: multipart/form-data; boundary="), form.npos) << form;
    EXPECT_NE(form.find("name=\"uid\"\r\n\r\n12\r\n"), form.npos) << form;
    EXPECT_NE(form.find("name=\"uname\"\r\n\r\n李雷\r\n"), form.npos) << form;

    // A space becomes %20 rather than a plus, é is escaped as its two UTF-8 bytes, and an empty
    // value keeps its equals sign.
    EXPECT_EQ(Http::FormText({{"a b", "1&2-._~"}, {"c", "é"}, {"d", ""}}), "a%20b=1%262-._~&c=%C3%A9&d=");
    constexpr std::size_t Long = 9 << 20;
    // Each of the 9437184 ampersands grows to the three letters %26, and the empty name leaves one
    // equals sign.
    EXPECT_EQ(Http::FormText({{"", std::string(Long, '&')}}).size(), 1 + 3 * Long);
}

TEST(Http, AReleasedCallNeverCallsBack)
{
    const HttpServer server;
    int answered = 0;
    Http::Call second;
    // The callback may use both handles, because it can't run before the polling below, when both
    // have been assigned.
    Http::Call first = Http::Send({.url = server.Url("/200")}, [&](const Http::Answer&) {
        answered++;
        second.reset();
        first.reset(); // itself, too
    });
    // Left alone, this call would time out after 0.2 seconds and add 10, which the 0.3 seconds of
    // polling at the end would notice.
    second = Http::Send({.url = server.Url("/silent"), .seconds = 0.2}, [&](const Http::Answer&) { answered += 10; });
    Http::Send({.url = server.Url("/200")}, [&](const Http::Answer&) { answered += 100; }).reset();
    EXPECT_TRUE(PollUntil([&] { return answered > 0; }));
    EXPECT_FALSE(PollUntil([&] { return answered != 1; }, 0.3));
}
} // namespace
