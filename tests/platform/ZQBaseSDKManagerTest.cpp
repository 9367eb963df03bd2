/*
 * Checks the bridge between the game and the phone's services: requests leave a callback in a
 * slot, and a later message from the phone runs it. The tests fill the slots, send the answers by
 * hand and compare the recorded calls, including what a repeated answer does. Others cover the
 * effects that need no callback, the single instance across scenes, button vibration and what
 * depends on the channel. Services that would answer by themselves are silenced where that would
 * blur the result.
 */
#include "PhoneTest.h"

#include "config/ZQGameConfigManager.h"
#include "engine/scene/Template.h"
#include "framework/time/ZQTimeSystem.h"
#include "ui/binding/ZQUIButton.h"

using Phone::Answers;
using Phone::Service;

namespace
{
class ZQBaseSDKManagerTest : public PhoneTest
{
protected:
    // Fills every callback slot, and silences the services so that only the test answers.
    void RequestAll()
    {
        // This has to come before the requests, or a service could answer one of them and use up
        // its callback.
        for (const Service service :
             {Service::Login, Service::Save, Service::Erase, Service::Notifications, Service::Album})
            Phone::SetAnswers(service, Answers::Silent);
        // One request fills five slots: social, login, bind, storage and update.
        Bridge().BindFacebookAccount({RecordResult("social"), RecordResult("login"), RecordResult("bind"),
                                      Record<bool>("storage"), Record<>("update")});
        Bridge().LogoutFacebook(Record<bool>("logout"));
        Bridge().Commitdata(RecordResult("save"));
        Bridge().SetStorageLocal(RecordResult("choice"));
        Bridge().deleteAllData(Record<bool>("erase"));
        Bridge().RequestNotificationAuthorization(Record<bool>("allowed"));
        Bridge().saveToAlbum("photo.png", Record<bool>("album"));
        Bridge().RequestATT(Record<>("tracking"));
    }
};
} // namespace

TEST_F(ZQBaseSDKManagerTest, EachAnswerRunsItsPendingCallback)
{
    const std::string msg = R"({"msg":"abc"})";
    // A success without a readable "msg" runs nothing, as "no JSON" and the "id" row show. For the
    // erase result only the exact text "success" is a yes; "Success" is a no. An empty "msg"
    // leaves the notification question open, while the album takes "no room" as a no.
    const struct
    {
        const char* message;
        std::string text, expected;
        // True where the callback stays in its slot after an answer, so that the same message runs
        // it again.
        bool isCalledAgain = false;
    } cases[] = {
        {"HandleLoginSuccess", msg, "login yes abc"},
        {"HandleLoginSuccess", "no JSON", ""},
        {"HandleLoginFailed", "", "login no "},
        {"HandleFBLoginSuccess", "", "social yes "},
        {"HandleBindingSuccess", msg, "bind yes abc"},
        {"HandleBindingSuccess", R"({"id":"abc"})", ""},
        {"HandleBindingFailed", "", "bind no "},
        {"HandleLogoutSuccess", "", "logout yes"},
        {"HandleLogoutFailed", "", "logout no"},
        {"HandleStorageSuccess", "", "storage yes"},
        {"HandleStorageFailed", "", "storage no"},
        {"HandleStorageUpdate", "", "update"},
        {"HandleStorageSaveSuccess", "", "choice yes "},
        {"HandleStorageSaveFailed", "", "choice no "},
        {"HandleSaveSuccess", "", "save yes "},
        {"HandleSaveFailed", msg, "save no abc"},
        {"HandleDeleteDataResult", "success", "erase yes", true},
        {"HandleDeleteDataResult", "Success", "erase no", true},
        {"HandleNotificationAuthorizeComplete", R"({"msg":"true"})", "allowed yes", true},
        {"HandleNotificationAuthorizeComplete", R"({"msg":"false"})", "allowed no", true},
        {"HandleNotificationAuthorizeComplete", R"({"msg":""})", "", true},
        {"HandleSaveToAlbumResult", R"({"msg":"true"})", "album yes", true},
        {"HandleSaveToAlbumResult", R"({"msg":"no room"})", "album no", true},
        {"HandleATTRequestComplete", "", "tracking"},
    };
    Run(0.1);
    for (const auto& [message, text, expected, isCalledAgain] : cases)
    {
        // Requested anew for each row, which also replaces the callbacks that earlier rows left
        // waiting.
        RequestAll();
        Phone::SendMessage(message, text);
        EXPECT_EQ(TakeCalls(), expected.empty() ? Lines{} : Lines{expected}) << message << text;
        // The same answer once more, with no new request in between, shows whether the slot was
        // emptied.
        Phone::SendMessage(message, text);
        EXPECT_EQ(TakeCalls(), expected.empty() || !isCalledAgain ? Lines{} : Lines{expected})
            << message << text << ", again";
    }
}

TEST_F(ZQBaseSDKManagerTest, TheLastRequestWinsAndItsCallbackMayRequestAgain)
{
    Run(0.1);
    // Replaced by the next request before any answer comes, so "first" is dropped without being
    // called.
    Bridge().Login(RecordResult("first"));
    // This callback fills its own slot while it runs. Were the slot emptied only after the call,
    // "third" would be lost and the second answer would record nothing.
    Bridge().Login([this](bool, const std::string&) {
        Record<>("second")();
        Bridge().Login(RecordResult("third"));
    });
    Phone::SendMessage("HandleLoginFailed", "");
    EXPECT_EQ(TakeCalls(), Lines{"second"});
    Phone::SendMessage("HandleLoginFailed", "");
    EXPECT_EQ(TakeCalls(), Lines{"third no "});
}

TEST_F(ZQBaseSDKManagerTest, StorageAnswersTakeEffectWithoutAPendingCallback)
{
    Run(0.1);
    // The bridge hands the message names to this callback, so the calls compared at the end show
    // that both arrived and that nothing else ran.
    Bridge().SetLogDebugCallback(Record<const std::string&>("log"));
    Phone::SendMessage("HandleStorageSuccess", "");
    EXPECT_TRUE(Bridge().IsStorageInited());
    // Run(0) still gives one frame, which passes before the analytics file is read.
    Run(0);
    EXPECT_NE(Files::Read(Phone::File("analytics.log"))->find(R"(user-set {"nerix_bid")"), std::string::npos);
    Phone::SendMessage("HandleStorageFailed", "");
    EXPECT_FALSE(Bridge().IsStorageInited());
    EXPECT_EQ(TakeCalls(), (Lines{"log HandleStorageSuccess", "log HandleStorageFailed"}));
}

TEST_F(ZQBaseSDKManagerTest, HasOneInstanceThatSurvivesSceneChanges)
{
    // A second node with the same parts, as a scene that brings its own would have. Adding the
    // second manager destroys the whole node, which the test sees by held turning false. The
    // reference named second mustn't be used after that.
    Node& second = Node::New("ZQSDK");
    const Ref<Node> held = &second;
    second.Add<SDKMessageHandler>();
    second.Add<ZQBaseSDKManager>();
    EXPECT_FALSE(held);

    // Were the bridge destroyed with the old scene, this reference would no longer equal the
    // instance.
    const Ref<ZQBaseSDKManager> first = &Bridge();
    Scene::Current().Change("Map", Template("Map", std::make_unique<Node>("Map")));
    EXPECT_EQ(first, &Bridge());
    Run(0.1);
    Bridge().Login(RecordResult("login"));
    // The login service isn't silenced here: its own answer comes within this second and must
    // still find the bridge after the scene change.
    Run(1);
    EXPECT_EQ(TakeCalls(), Lines{"login no "});
}

TEST_F(ZQBaseSDKManagerTest, AButtonVibratesUnlessThatIsSwitchedOff)
{
    // Lowered so that the vibration line reaches the listener. The level isn't part of the
    // fixture, so the test sets it back itself.
    Log::SetLowestLevel(LogLevel::Debug);
    int vibrations = 0;
    const Log::Listener listener(
        [&vibrations](LogLevel, std::string_view text) { vibrations += text == "Vibration, level 1"; });
    Run(1);
    ZQUIButton& button = Node::New("Button").Add<ZQUIButton>();
    // The setting doubles as the expected count: one press gives 1 vibration when it is 1 and none
    // when it is 0.
    for (const int isEnabled : {1, 0})
    {
        Settings::SetInt("vibration_enable", isEnabled);
        PointerEvent press;
        button.OnPointerDown(press);
        button.OnPointerUp(press);
        Run(1);
        // The count is set back to 0 here, so the second round doesn't include the first.
        EXPECT_EQ(std::exchange(vibrations, 0), isEnabled);
    }
    Log::SetLowestLevel(LogLevel::Info);
}

TEST_F(ZQBaseSDKManagerTest, TheChannelDecidesConsentTimeFormatAndUpdateChecks)
{
    const struct
    {
        CHANNEL channel;
        int status;
        const char* day;
    } cases[] = {{CHANNEL::ZQ_GOOGLEPLAY, 0, "1d 0h"},
                 {CHANNEL::ZQ_IOS, 0, "1d 0h"},
                 {CHANNEL::ZQ_IOS_CN, 1, "1天0时"},
                 {CHANNEL::ZQ_Android_CN, 3, "1天0时"},
                 {CHANNEL::ZQ_HARMONY, 3, "1天0时"}};
    // With no answer from the consent service, the status depends on the channel alone.
    Phone::SetAnswers(Service::Consent, Answers::Silent);
    // The server offers a forced update to all rows alike, so a difference in the checks below
    // comes from the channel.
    Files::Write(Phone::File("server.json"), R"({"newVersion":"9.0.0","forceUpdate":true,"updateDescription":"Soup"})");
    for (const auto& [channel, status, day] : cases)
    {
        ZQGameConfigManager::Instance().SetChannel(channel);
        EXPECT_EQ(Bridge().getUMPStatus(), status) << NameOf(channel);
        EXPECT_EQ(ZQTimeSystem::TimeSpanFormat(ZQTimeSystem::SecondsPerDay), day) << NameOf(channel);
        const bool checksUpdates = channel == CHANNEL::ZQ_Android_CN;
        EXPECT_EQ(Bridge().CheckForUpdate(), checksUpdates) << NameOf(channel);
        EXPECT_EQ(Bridge().CheckForceUpdate(), checksUpdates) << NameOf(channel);
        EXPECT_EQ(Bridge().GetNewVersionDescription(), checksUpdates ? "Soup" : "") << NameOf(channel);
        // Drops what the earlier calls logged, so that the next take holds only the lines of
        // showMaxDebuger. It must log nothing on ZQ_Android_CN and something on the other channels
        // listed.
        TakeLog();
        Bridge().showMaxDebuger();
        EXPECT_EQ(TakeLog().empty(), channel == CHANNEL::ZQ_Android_CN) << NameOf(channel);
    }
}
