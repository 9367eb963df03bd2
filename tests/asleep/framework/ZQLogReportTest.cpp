/*
 * Runs the log uploader against a local HTTP server that stores each request and replies with a
 * status the test can choose. Lines enter through ZQDebug, Posts advances the scene's frames for a
 * while, and the stored requests come back as a copy. The list is not cleared during a test, so a
 * count includes the posts of earlier calls. The report is a singleton, so the constructor sets it
 * up again for each test.
 */
#include "HttpServer.h"
#include "SceneTest.h"

#include "asleep/framework/ZQLogReport.h"
#include "asleep/framework/ZQLogReportComponent.h"
#include "engine/system/Settings.h"
#include "framework/core/ZQDebug.h"

namespace
{
class ZQLogReportTest : public SceneTest
{
protected:
    ZQLogReportTest()
    {
        Settings::Open(testing::TempDir());
        report.m_LocalServerUrl = m_server.Url("");
        report.Enable = true;
        report.Init("secret key", "game", 7, 9, /*debugMode=*/true);
    }

    // The posts that come within this time, as the texts of their lines.
    Story Posts(double seconds)
    {
        // The comma expression ends in false, so the polling can't succeed early and lasts for the
        // whole time.
        PollUntil([&] { return scene.Frame(1.0 / 60), false; }, seconds);
        const std::lock_guard lock(m_mutex);
        return m_posts;
    }

    ZQLogReport& report = ZQLogReport::Instance();
    // The handler reads this for each reply, so a test can change the answer while the server
    // runs.
    std::atomic<int> status = 200;

private:
    std::mutex m_mutex;
    Story m_posts;
    // Declared after the mutex, the list and the status that its handler uses, so it is built
    // after them and destroyed before them.
    const HttpServer m_server{[this](const std::string& request) {
        const std::lock_guard lock(m_mutex);
        m_posts.push_back(request);
        return HttpServer::Reply{status, "said"};
    }};
};

bool Holds(const std::string& text, const std::string& part) { return text.find(part) != text.npos; }
} // namespace

TEST_F(ZQLogReportTest, PostsLinesInBatches)
{
    ZQDebug::LogWarning("a line & more");
    const Story posts = Posts(1);
    ASSERT_EQ(posts.size(), 1u) << "all lines of one pause go together";
    // The batch travels as JSON in a form field: %7B%22Items%22%3A%5B is {"Items":[ in percent
    // encoding. The line's own ampersand must arrive as %26, or it would end the field.
    for (const char* part : {"POST /log/add", "k=secret%20key&t=game&d=", "&vc=7&so=9&ex=", "&da=%7B%22Items%22%3A%5B",
                             "a%20line%20%26%20more", "%22t%22%3A2"})
        EXPECT_TRUE(Holds(posts[0], part)) << part << " in " << posts[0];
    EXPECT_FALSE(Holds(posts[0].substr(posts[0].find("&da=")), "secret")) << "the log never holds the key";
}

TEST_F(ZQLogReportTest, ABatchHoldsAHundredLines)
{
    // Sends off what the start has logged, so post 0 is out of the way; the 250 lines then make
    // posts 1 to 3 with 100, 100 and 50 lines.
    Posts(0.5);
    for (int line = 0; line < 250; line++) ZQDebug::Log(line);
    const Story posts = Posts(1.5);
    ASSERT_EQ(posts.size(), 4u);
    // The last "c" of a post belongs to its last line, which shows where one batch stops and the
    // next begins.
    for (const auto& [post, last] : {std::pair(1, "99"), {2, "199"}, {3, "249"}})
        EXPECT_TRUE(Holds(posts[post].substr(posts[post].rfind("%22c%22")), Format("%22{0}%22", last))) << post;
}

TEST_F(ZQLogReportTest, DropsWhatItCollectsWhileItIsOff)
{
    report.Enable = false;
    EXPECT_TRUE(Posts(0.5).empty());
    report.Enable = true;
    EXPECT_TRUE(Posts(0.5).empty());
}

TEST_F(ZQLogReportTest, WaitsAMinuteAfterAFailure)
{
    status = 503;
    EXPECT_EQ(Posts(1).size(), 1u);
    ASSERT_EQ(logged.size(), 1u);
    EXPECT_TRUE(logged[0].ends_with("HTTP status 503\nsaid")) << logged[0];
    EXPECT_EQ(Posts(0.5).size(), 1u);
    // Still one post before this, as the pause holds the next one back; the count reaches two only
    // after it has passed.
    Run(60);
    const Story posts = Posts(0.5);
    ASSERT_EQ(posts.size(), 2u);
    EXPECT_TRUE(Holds(posts[1], "status")) << "the failure is reported, too";
}

TEST_F(ZQLogReportTest, StopsWithItsUploader)
{
    scene.Find<ZQLogReportComponent>()->GetNode().Destroy();
    Run(0.1);
    EXPECT_FALSE(report.IsStarted());
    ZQDebug::LogWarning("nobody listens");
    EXPECT_TRUE(Posts(0.5).empty());

    report.Init("key", "game", 7, 9, /*debugMode=*/true);
    EXPECT_EQ(Posts(1).size(), 1u) << "it can be started again";
}
