/*
 * Checks the network time request against a local time server whose answers each test supplies.
 * Ask sends one request, runs frames until the callback has come and turns the outcome into text.
 * Host and port are static settings of ZQNTP: the fixture redirects the host, each test sets the
 * port of its own server, and the destructor puts both back for the tests that follow.
 */
#include "HttpServer.h"
#include "SceneTest.h"
#include "TimeServer.h"

#include "asleep/framework/ZQNTP.h"

namespace
{
class ZQNTPTest : public SceneTest
{
protected:
    ~ZQNTPTest() override { ZQNTP::Host = m_host, ZQNTP::Port = m_port; }

    // "2026-12-27 02:00:00.500", or "none".
    std::string Ask(int retryCount = 0)
    {
        std::vector<std::string> results;
        ZQNTP::GetNetworkTime(
            [&](bool isKnown, DateTime time) {
                EXPECT_EQ(isKnown, time != DateTime());
                results.push_back(isKnown ? time.ToText("yyyy-MM-dd HH:mm:ss.fff") : "none");
            },
            retryCount);
        PollUntil([&] {
            scene.Frame(0.01);
            return !results.empty();
        });
        // No result within the polling time and more than one result both end up here, so a
        // callback that is lost or doubled fails the comparison.
        return results.size() == 1 ? results[0] : "no single result";
    }

private:
    const std::string m_host = std::exchange(ZQNTP::Host, "127.0.0.1");
    const int m_port = ZQNTP::Port;
};

// An NTP answer has 48 bytes and carries the time of sending in its last eight: seconds since
// 1900, then the fraction in units of 1/2^32 s. Both are big-endian, so the shifts put the highest
// byte first.
std::string Packet(std::uint32_t seconds, std::uint32_t fraction)
{
    std::string packet(40, '\0');
    for (const std::uint32_t number : {seconds, fraction})
        for (const int shift : {24, 16, 8, 0}) packet += static_cast<char>(number >> shift);
    return packet;
}
} // namespace

TEST_F(ZQNTPTest, ReadsTheServersTime)
{
    constexpr std::uint32_t Christmas = 3'975'696'000; // 2025-12-26 00:00:00
    struct Case
    {
        std::string answer, time;
    };
    // 1u << 31 is half of 2^32 and gives the .500. Bytes beyond the 48 are ignored, while zero
    // seconds, 44 bytes or an empty answer count as failures.
    const Case cases[] = {{Packet(Christmas, 1u << 31), "2025-12-26 00:00:00.500"},
                          {Packet(Christmas, 0) + "more", "2025-12-26 00:00:00.000"},
                          {Packet(0, 0), "none"},
                          {Packet(Christmas, 0).substr(0, 44), "none"},
                          {"", "none"}};
    for (const auto& [answer, time] : cases)
    {
        const TimeServer server([&](const std::string& request) {
            // 0x1B is 00 011 011 in bits: no leap warning, version 3, client mode.
            EXPECT_EQ(request, "\x1B" + std::string(47, '\0'));
            return answer;
        });
        ZQNTP::Port = server.port;
        EXPECT_EQ(Ask(), time);
        EXPECT_EQ(logged.size(), time == "none" ? 1u : 0u);
        logged.clear();
    }
    // The ending .invalid is reserved and never resolves, so this covers a failure before anything
    // can be sent.
    ZQNTP::Host = "no-such-host.invalid";
    EXPECT_EQ(Ask(), "none");
}

TEST_F(ZQNTPTest, TriesAgainAsOftenAsItIsTold)
{
    std::atomic<int> requests = 0;
    // Ask(2) makes one try and two retries, which uses up the three short answers; the fourth
    // request, from the second Ask, gets the time.
    const TimeServer server([&](const std::string&) { return ++requests < 4 ? "short" : Packet(3'975'696'000, 0); });
    ZQNTP::Port = server.port;
    EXPECT_EQ(Ask(2), "none");
    EXPECT_EQ(requests, 3);
    EXPECT_EQ(Ask(2), "2025-12-26 00:00:00.000");
}
