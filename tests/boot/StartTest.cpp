/*
 * Takes the game from its launch to the Play button and into a level, with tables broken, services
 * silent or hooks replaced to steer each case. The tests look at the order of the hooks, the time
 * until the button appears, the retry offered after a failure and the parts of the screen that are
 * shown. Hooks are replaced before the launch that calls them, and several tests launch more than
 * once on the same phone folder.
 */
#include "boot/StartTest.h"

#include "config/ZQGameConfigManager.h"
#include "engine/drawing/PicturePainter.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "platform/BootHooks.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/PlayerHooks.h"
#include "services/Phone.h"
#include "ui/tips/MessageTips.h"
#include "ui/tips/OperationLoading.h"
#include "ui/tips/WaitOverlay.h"

namespace
{
// Never calls back, and its delay outlasts the test. The overlay has a limit of ten seconds, and
// the case with this login expects the button at about 10.5.
Task<> NeverEnds(Action<>)
{
    const WaitOverlay wait{std::chrono::seconds(10)};
    co_await Delay(3'600'000);
}
Task<> Throws(Action<>)
{
    // The frame in between makes the login fail after it has started, not in the call itself.
    co_await NextFrame();
    throw std::runtime_error("no login");
}
Task<> LogsIn(Action<> compared)
{
    co_await Delay(200);
    compared();
}
Task<bool> Blacklisted(std::string) { co_return true; }
} // namespace

// The three games share a process, so this also fails on state that one of them leaves behind.
TEST_F(StartTest, TheSeedAloneDecidesHowAGameLooks)
{
    const auto pictureOfALevel = [this](std::uint64_t seed) {
        NewPhone();
        Boot(seed);
        GUserMapData::Instance().SetLatestLevel({1, 1, 7, 1});
        GUserData::Instance().SetPlayedStartVideo(true);
        FindPlayButton()->SimTouched();
        Run(3);
        ZQ_FightManager::Instance().StartFight({.level = 7});
        Run(20); // until several random guests have ordered
        // If the level were over by now, the pictures would no longer compare guests and their
        // orders.
        EXPECT_EQ(ZQ_FightManager::Instance().FightState(), ZQ_FightState::Start);
        PicturePainter painter;
        game->Frame(0.05, &painter);
        // Copied, because the pixels belong to a painter that ends with this call.
        return std::vector<std::uint32_t>(painter.Pixels().begin(), painter.Pixels().end());
    };
    // The order 7, 8, 7 matters: the last game follows one with another seed, so anything that
    // game leaves behind would change the picture.
    const auto first = pictureOfALevel(7);
    // Compared inside EXPECT_TRUE, so that a failure doesn't print the pixels.
    EXPECT_TRUE(pictureOfALevel(8) != first);
    EXPECT_TRUE(pictureOfALevel(7) == first);
}

TEST_F(StartTest, AStepThatFailsCanBeTriedAgain)
{
    // The flag says whether the start stops without this table. The first two hide the Play button
    // and offer a retry; without the wheel's table the button comes all the same.
    const std::pair<const char*, bool> cases[] = {
        {"CD0_GConfig", true}, {"CD11_Sounds", true}, {"WheelRewardConfig", false}};
    for (const auto& [table, isNeeded] : cases)
    {
        SCOPED_TRACE(table);
        const std::string address = std::string("Assets/Duviriz/CD/Assets/") + table + ".asset";
        // Broken before the boot, as the tables are read during the start.
        Break(address);
        Boot();
        ASSERT_EQ(!FindPlayButton(), isNeeded);
        ASSERT_EQ(IsShown("SMainStart/Canvas/retry"), isNeeded);
        if (isNeeded)
        {
            // The table is still broken, so this retry has to fail and be offered once more; the
            // tap after Mend relies on that.
            Tap("SMainStart/Canvas/retry/btn_retry");
            Run(1);
            EXPECT_FALSE(FindPlayButton());
            ZQInputController::DispatchEscapePressedEvent();
            Run(1);
            EXPECT_TRUE(ZQUIDialogManager::GetDialog<CharacterMessageTips>()) << "the back key offers to quit";
        }
        Mend(address);
        if (isNeeded) Tap("SMainStart/Canvas/retry/btn_retry");
        Run(1.5);
        EXPECT_TRUE(FindPlayButton());
    }
}

TEST_F(StartTest, AMissingGuideTableIsOfferedAgainBeforeTheGameIsEntered)
{
    const std::string table = "Assets/Duviriz/CD/Assets/CD2_1_Guide.asset";
    Break(table);
    // The start gets past this table, so the Play button appears; the gap shows only on the
    // loading screen after the tap, and no fight data may exist until the retry there succeeds.
    Boot();
    GUserData::Instance().SetPlayedStartVideo(true);
    FindPlayButton()->SimTouched();
    Run(2);
    EXPECT_FALSE(ZQ_FightManager::Instance().FightData());
    Mend(table);
    Tap("SceneLoading(Clone)/retry/btn_retry");
    Run(2);
    EXPECT_TRUE(ZQ_FightManager::Instance().FightData());
}

TEST_F(StartTest, PlayComesWhateverTheServicesDo)
{
    using Phone::Answers;
    const struct
    {
        const char* what;
        Answers consent;
        Task<> (*login)(Action<>);
        // When the button is due, give or take 0.7 s. Silent consent is given up after about 30 s
        // and a silent login after about 10, while a login that throws costs no more time than one
        // that works.
        double seconds;
    } cases[] = {{"all is well", Answers::Ok, LogsIn, 1.2},
                 {"consent comes after 15 s", Answers::Late, LogsIn, 15.5},
                 {"consent never comes", Answers::Silent, LogsIn, 31},
                 {"the login never answers", Answers::Ok, NeverEnds, 10.5},
                 {"the login throws", Answers::Ok, Throws, 1.2}};
    for (const auto& one : cases)
    {
        SCOPED_TRACE(one.what);
        Replace(BootHooks::autoLogin, one.login);
        // Not Boot, which would already run 1.5 s of frames and so pass the 1.2 s that some cases
        // measure.
        Launch();
        Phone::SetAnswers(Phone::Service::Consent, one.consent);
        while (!FindPlayButton() && Clock::Now() < 60) game->Frame(FrameTime);
        // The loop gives up at 60 s, so a button that doesn't come fails this check instead of
        // keeping the test going.
        EXPECT_NEAR(Clock::Now(), one.seconds, 0.7);
        EXPECT_FALSE(OperationLoading::IsShown());
    }
}

TEST_F(StartTest, FeaturesAreCalledInOrderAndAdsAreToldOnce)
{
    // Each hook adds its word, so one comparison checks both the order and the number of calls.
    std::string calls;
    const auto record = [&calls](const char* name) { return [&calls, name] { calls += name; }; };
    Action<> accept;
    Replace(BootHooks::onTablesLoaded, record("tables "));
    Replace(PlayerHooks::onSaveReplaced, record("wipe "));
    Replace(BootHooks::autoLogin, [&](Action<> compared) { return calls += "login ", LogsIn(compared); });
    Replace(BootHooks::isInBlacklist, Blacklisted);
    // Keeps the callback instead of calling it, which leaves the question open until the test
    // accepts.
    Replace(BootHooks::askForPrivacy, [&](Action<> accepted) { calls += "privacy ", accept = accepted; });
    Replace(BootHooks::onPrivacyAccepted, record("ads "));
    Replace(BootHooks::onPlay, record("play "));
    Replace(BootHooks::startOfferStrategy, record("offers "));
    Boot();
    // The exchange empties the record, so the next check sees only what comes later.
    EXPECT_EQ(std::exchange(calls, ""), "tables wipe login privacy ");
    EXPECT_TRUE(GUserData::Instance().GetDataBase().ReadBool("userblock"));

    accept();
    // The second tap must not start the game twice: "play" appears once below.
    for (int tap = 0; tap < 2; tap++) FindPlayButton()->SimTouched();
    Run(0.5);
    EXPECT_EQ(std::exchange(calls, ""), "ads play offers ");
    // Two answers from the server's clock add just one "offers" to the one that came with Play.
    for (int answer = 0; answer < 2; answer++) ZQBaseSDKManager::Instance().updateServerTime(), Run(0.5);
    EXPECT_EQ(calls, "offers ");
}

TEST_F(StartTest, TheScreenFitsTheChannelAndTheSeason)
{
    // The Christmas figure is there on December 1 but not on November 30 or January 6. On the two
    // channels without service and connect buttons, the plain figure stays even on December 24.
    const struct
    {
        CHANNEL channel;
        DateTime day;
        const char* shown;
    } cases[] = {{CHANNEL::ZQ_GOOGLEPLAY, {2025, 11, 30, 12, 0, 0}, "skeleton btn_service btn_connect "},
                 {CHANNEL::ZQ_GOOGLEPLAY, {2025, 12, 1, 12, 0, 0}, "skeleton_christmas btn_service btn_connect "},
                 {CHANNEL::ZQ_IOS, {2026, 1, 6, 12, 0, 0}, "skeleton btn_service btn_connect "},
                 {CHANNEL::ZQ_Android_CN, {2025, 12, 24, 12, 0, 0}, "skeleton "},
                 {CHANNEL::ZQ_HARMONY, {2025, 12, 24, 12, 0, 0}, "skeleton "}};
    Replace(BootHooks::connect, [](Action<>) {});
    for (const auto& one : cases)
    {
        Launch();
        // Set after Launch, which sets the clock itself, and before the frames in which the start
        // screen appears.
        Clock::SetLocalTime(one.day);
        ZQGameConfigManager::Instance().SetChannel(one.channel);
        Run(1.5);
        std::string shown;
        // Only the last part of a path is noted. Without a slash rfind gives npos, and npos + 1
        // wraps to 0, so the whole name is taken.
        for (const std::string path :
             {"skeleton", "skeleton_christmas", "btn_service", "btn_ani/btn_connect/btn_connect", "cn_info"})
            if (IsShown("SMainStart/Canvas/" + path)) shown += path.substr(path.rfind('/') + 1) + " ";
        EXPECT_EQ(shown, one.shown) << NameOf(one.channel);
    }
}

TEST_F(StartTest, PlaySchedulesRemindersOnIOSOnly)
{
    // Boot keeps the phone's files, so iOS has to come second: its reminders would still be there
    // for the other channel's check.
    for (const CHANNEL channel : {CHANNEL::ZQ_GOOGLEPLAY, CHANNEL::ZQ_IOS})
    {
        Boot();
        ZQGameConfigManager::Instance().SetChannel(channel);
        FindPlayButton()->SimTouched();
        Run(0.5);
        EXPECT_EQ(Files::Exists(Phone::File("reminders.json")), channel == CHANNEL::ZQ_IOS);
    }
}

TEST_F(StartTest, ConnectingReplacesTheButtonWithTheSocialPage)
{
    // Calls back within the tap, so the buttons can be checked without running a frame.
    Replace(BootHooks::connect, [](Action<> connected) { connected(); });
    Boot();
    const std::string area = "SMainStart/Canvas/btn_ani/btn_connect/";
    EXPECT_FALSE(IsShown(area + "btn_like"));
    Tap(area + "btn_connect");
    EXPECT_FALSE(IsShown(area + "btn_connect"));
    EXPECT_TRUE(IsShown(area + "btn_like"));
}
