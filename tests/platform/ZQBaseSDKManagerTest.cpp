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
    using Result = ZQBaseSDKManager::Result;
    Result HearsResult(const std::string& name) { return Hears<bool, const std::string&>(name); }

    // Somebody waits for each kind of answer, and none comes by itself.
    void AskAll()
    {
        for (const Service service : {Service::Login, Service::Save, Service::Erase, Service::Notifications})
            Phone::SetAnswers(service, Answers::Silent);
        Bridge().BindFacebookAccount({HearsResult("social"), HearsResult("login"), HearsResult("bind"),
                                      Hears<bool>("storage"), Hears<>("update")});
        Bridge().LogoutFacebook(Hears<bool>("logout"));
        Bridge().Commitdata(HearsResult("save"));
        Bridge().SetStorageLocal(HearsResult("choice"));
        Bridge().deleteAllData(Hears<bool>("erase"));
        Bridge().RequestNotificationAuthorization(Hears<bool>("allowed"));
    }
};
} // namespace

TEST_F(ZQBaseSDKManagerTest, EachAnswerGoesToWhoWaitsForIt)
{
    const std::string msg = R"({"msg":"abc"})";
    const struct
    {
        const char* message;
        std::string text, told;
        bool isToldAgain = false;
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
    };
    Run(0.1);
    for (const auto& [message, text, told, isToldAgain] : cases)
    {
        AskAll();
        Phone::SendMessage(message, text);
        EXPECT_EQ(Heard(), told.empty() ? Story{} : Story{told}) << message << text;
        Phone::SendMessage(message, text);
        EXPECT_EQ(Heard(), told.empty() || !isToldAgain ? Story{} : Story{told}) << message << text << ", again";
    }
}

TEST_F(ZQBaseSDKManagerTest, WhoAsksLastIsAnsweredAndMayAskAnew)
{
    Run(0.1);
    Bridge().Login(HearsResult("first"));
    Bridge().Login([this](bool, const std::string&) {
        Hears<>("second")();
        Bridge().Login(HearsResult("third"));
    });
    Phone::SendMessage("HandleLoginFailed", "");
    EXPECT_EQ(Heard(), Story{"second"});
    Phone::SendMessage("HandleLoginFailed", "");
    EXPECT_EQ(Heard(), Story{"third no "});
}

TEST_F(ZQBaseSDKManagerTest, ThereIsOneAndItStays)
{
    Node& second = Node::New("ZQSDK");
    const Ref<Node> held = &second;
    second.Add<SDKMessageHandler>();
    second.Add<ZQBaseSDKManager>();
    EXPECT_FALSE(held);

    const Ref<ZQBaseSDKManager> first = &Bridge();
    Scene::Current().Change("Map", Template("Map", std::make_unique<Node>("Map")));
    EXPECT_EQ(first, &Bridge());
    Run(0.1);
    Bridge().Login(HearsResult("login"));
    Run(1);
    EXPECT_EQ(Heard(), Story{"login no "});
}

TEST_F(ZQBaseSDKManagerTest, AButtonKnocksBackUnlessThePlayerDislikesIt)
{
    Log::SetLowestLevel(LogLevel::Debug);
    int knocks = 0;
    const Log::Listener listener(
        [&knocks](LogLevel, std::string_view text) { knocks += text == "The phone shakes: 1"; });
    Run(1);
    ZQUIButton& button = Node::New("Button").Add<ZQUIButton>();
    for (const int isWanted : {1, 0})
    {
        Settings::SetInt("vibration_enable", isWanted);
        PointerEvent press;
        button.OnPointerDown(press);
        button.OnPointerUp(press);
        Run(1);
        EXPECT_EQ(std::exchange(knocks, 0), isWanted);
    }
    Log::SetLowestLevel(LogLevel::Info);
}

TEST_F(ZQBaseSDKManagerTest, TheMarketDecidesWhoIsAskedForConsentAndHowTimeIsWritten)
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
    Phone::SetAnswers(Service::Consent, Answers::Silent);
    for (const auto& [channel, status, day] : cases)
    {
        ZQGameConfigManager::Instance().SetChannel(channel);
        EXPECT_EQ(Bridge().getUMPStatus(), status) << NameOf(channel);
        EXPECT_EQ(ZQTimeSystem::TimeSpanFormat(ZQTimeSystem::SecondsPerDay), day) << NameOf(channel);
    }
}
