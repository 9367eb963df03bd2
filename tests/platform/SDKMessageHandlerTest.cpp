#include "PhoneTest.h"

#include "presentation/input/ZQInputController.h"

namespace
{
class SDKMessageHandlerTest : public PhoneTest
{
protected:
    SDKMessageHandlerTest()
    {
        using Text = const std::string&;
        SDKMessageHandler::Listeners() = {.OnNativeAdsEvent = Hears<Text>("ad"),
                                          .PayActionDelegate = Hears<>("paid"),
                                          .OnPurchaseSucceed = Hears<Text>("bought"),
                                          .OnPurchaseFailed = Hears<Text>("not bought"),
                                          .OnPurchaseSuccessInfo = Hears<Text>("order"),
                                          .OnQueryResult = Hears<Text>("prices"),
                                          .OnUseCDKEYSucceed = Hears<Text>("code"),
                                          .OnUseCDKeyFailed = Hears<Text, int>("no code"),
                                          .OnReportResult = Hears<Text>("achieved"),
                                          .OnNotificationTriggered = Hears<>("reminded"),
                                          .OnSocialPageVisited = Hears<Text>("visited")};
        Run(0.1);
    }
};
} // namespace

TEST_F(SDKMessageHandlerTest, EachMessageGoesToWhomItConcerns)
{
    const struct
    {
        const char *message, *text, *told;
        int errors = 0;
    } cases[] = {
        {"HandleAdsResult", R"({"data": {"adType": "video"}, "more": 1})", R"(ad {"adType":"video"})"},
        {"HandleAdsResult", R"({"adType":"video"})", "", 1},
        {"HandleRewardAdDebugInfo", "", "", 1},
        {"HandleRewardAdDebugInfo", "all is well", ""},
        {"HandleIABPaySuccessAction", "", "paid"},
        {"HandleIABPositive", "a", "bought a"},
        {"HandleIABNegative", "", "not bought "},
        {"HandleIABPositiveInfo", "a", "order a"},
        {"HandleIABQueryResult", "a", "prices a"},
        {"HandleCDKEYSuccess", "a", "code a"},
        {"HandleCDKeyFailed", R"({"data":{"cdkey":"X1","errorCode":"6003"}})", "no code X1 6003"},
        {"HandleCDKeyFailed", R"({"data":{"cdkey":"X1","errorCode":"60 or so"}})", "", 1},
        {"HandleCDKeyFailed", R"({"data":{"errorCode":"6003"}})", "", 1},
        {"HandleCDKeyFailed", R"({"data":7})", "", 1},
        {"HandleResumeFromMarket", R"({"msg":"facebook"})", "visited KEY_BIND_FB"},
        {"HandleResumeFromMarket", R"({"msg":"weibo"})", "visited KEY_BIND_WEIBO"},
        {"HandleResumeFromMarket", R"({"msg":"Facebook"})", ""},
        {"HandleResumeFromMarket", "[]", "", 1},
        {"HandleAchievementResult", "a", "achieved a"},
        {"HandleNotificationTriggered", "", "reminded"},
    };
    for (const auto& [message, text, told, errors] : cases)
    {
        Phone::SendMessage(message, text);
        EXPECT_EQ(Heard(), *told ? Story{told} : Story{}) << message << text;
        EXPECT_EQ(Logged().size(), static_cast<std::size_t>(errors)) << message << text;
    }
}
