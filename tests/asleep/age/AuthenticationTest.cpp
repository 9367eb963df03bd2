/*
 * Runs the game through a driver that taps and types, while a local server plays the time and
 * verification service. One test leads an adult through refusals to success and then searches the
 * log and all files for the identity. The other verifies a minor at a forbidden hour and checks
 * that the notice can't be shaken off.
 */
#include "Driver.h"
#include "TemporaryFolder.h"
#include "asleep/age/AgeServer.h"

#include "asleep/age/AuthenticationManager.h"
#include "asleep/age/AuthenticationPopup.h"
#include "engine/system/Device.h"
#include "engine/system/Files.h"

#include <filesystem>

namespace
{
// The whole game, with the age rules on. The player taps and types.
class AuthenticationTest : public testing::Test
{
protected:
    AuthenticationTest()
    {
        m_driver.FinishLoading();
        // The server answers in its own time, and these frames take next to none.
        m_driver.afterFrame = [] { PollUntil([] { return !Http::IsWaiting(); }); };
        // The server puts its own address into the rules when it is created, so it has to exist,
        // with its time set, before Init starts them.
        server.emplace();
        server->SetTime(SaturdayEvening);
        AuthenticationManager::Instance().Init();
    }
    // Ends the server while the driver still lives. By order of declaration the driver would go
    // first.
    ~AuthenticationTest() override { server.reset(); }

    void Play(const std::vector<std::string>& lines)
    {
        for (const std::string& line : lines)
        {
            SCOPED_TRACE(line);
            // A failed ASSERT leaves only Play: the remaining lines are skipped, but the calling
            // test goes on. The trace names the line that failed.
            ASSERT_NO_THROW(m_driver.Run(line));
        }
    }
    void Submit(const std::string& name, const std::string& number)
    {
        Play({"type name_text_input \"" + name + "\"", "type ID_text_input \"" + number + "\"", "run 0.3",
              "tap AuthenticationPopup/Bg/btn_confirm"});
    }
    // Closes the popup by its X.
    void ExpectMessage(const std::string& text)
    {
        Play({"wait 5 MessagePopup", "run 0.5", "expect MessagePopup/Bg/content_text \"" + text + "\"",
              "tap MessagePopup/Bg/btn_close", "run 0.5"});
    }

    static constexpr DateTime SaturdayEvening{2026, 3, 14, 20, 30}, SundayMorning{2026, 3, 15, 9};
    const TemporaryFolder folder;
    std::optional<AgeServer> server;
    std::string log;

private:
    // Declared after the log it writes to and before the driver, so it hears the game load and
    // never outlives the string.
    const Log::Listener m_listener{[this](LogLevel, std::string_view line) { log += line; }};
    Driver m_driver{World{.now = "2026-03-14 20:30:00"}, folder.Path()};
};
} // namespace

TEST_F(AuthenticationTest, AnAdultVerifiesByTheForm)
{
    const std::string name = "王小明", number = CardNumber("19900101");
    // Closing the notice by its X only puts it off. It is back within six seconds, and its other
    // button leads to the form.
    Play({"wait 5 AuthenticationNocticePopup", "run 0.5", "tap AuthenticationNocticePopup/Bg/btn_close", "run 0.5",
          "expect-none AuthenticationNocticePopup", "wait 6 AuthenticationNocticePopup", "run 0.5",
          "tap btn_authentication", "wait 5 AuthenticationPopup", "run 0.5"});

    Submit("", number);
    ExpectMessage("请输入姓名!");
    Submit(name, number.substr(1));
    ExpectMessage("请输入正确的身份证号!");
    // A refusal, an unreadable reply and a server error look alike to the player. The form stays
    // open each time, so the next round can type into it again.
    for (const int refusal : {2001, AgeServer::Nonsense, AgeServer::Error})
    {
        server->status = refusal;
        Submit(name, number);
        ExpectMessage("认证失败，请检查信息是否正确");
    }
    server->status = 3;
    Submit(name, number);
    ExpectMessage("认证成功!");
    // Six seconds are as long as the notice was given to return above, so its absence now means
    // something.
    Play({"expect-none AuthenticationPopup", "run 6", "expect-none AuthenticationNocticePopup"});

    // The identity is in its record, and nowhere else.
    const auto tells = [&](const std::string& text) {
        return text.find(name) != text.npos || text.find(number) != text.npos;
    };
    EXPECT_FALSE(tells(log));
    // Checks both directions: the record must contain the name or the number, and no other file
    // may.
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder.Path()))
        if (entry.is_regular_file())
            EXPECT_EQ(tells(Files::Read(entry.path()).value()), entry.path().filename() == ZQAgeSDK::DATA_KEY)
                << entry.path();
}

TEST_F(AuthenticationTest, AMinorIsSentHomeAgainAndAgain)
{
    // The device's clock says Saturday evening, when a minor may play, so it is the server's time
    // that sends this one home.
    server->SetTime(SundayMorning);
    Play({"wait 5 AuthenticationNocticePopup", "run 0.5", "tap btn_authentication", "wait 5 AuthenticationPopup",
          "run 0.5"});
    Submit("王小明", CardNumber("20110101"));
    Play({"wait 6 AuthenticationNocticePopup"});
    ZQUIDialogManager::OnCloseAllDialog(); // as when the view changes
    for (const char* answer : {"btn_close", "btn_close", "btn/btn_confirm"})
    {
        // Asked before each answer, so it also shows that neither X has made the app quit. Only
        // the confirm button does.
        EXPECT_FALSE(Device::TakeQuitApp());
        Play({"wait 6 AuthenticationNocticePopup", "run 0.5",
              std::string("tap AuthenticationNocticePopup/Bg/") + answer});
    }
    EXPECT_TRUE(Device::TakeQuitApp());
}
