/*
 * Sends the phone's messages by name and checks which native hook each one reaches and with what
 * text. The fixture puts a recorder in place of the hooks, so a call shows up as a line in
 * TakeCalls, while unreadable messages are counted through TakeErrors. A second test searches the
 * whole log for ids and codes, after messages and after a restart with a damaged account file.
 */
#include "PhoneTest.h"

namespace
{
class SDKMessageHandlerTest : public PhoneTest
{
protected:
    // The hooks are replaced before the first two frames run, so even a call made during the start
    // would be recorded.
    SDKMessageHandlerTest()
    {
        using Text = const std::string&;
        Replace(NativeHooks::onNativeAdsEvent, Record<Text>("ad"));
        Replace(NativeHooks::onPayActionComplete, Record<>("paid"));
        Replace(NativeHooks::onPurchaseSucceed, Record<Text>("bought"));
        Replace(NativeHooks::onPurchaseFailed, Record<Text>("not bought"));
        Replace(NativeHooks::onPurchaseSuccessInfo, Record<Text>("order"));
        Replace(NativeHooks::onQueryResult, Record<Text>("prices"));
        Replace(NativeHooks::onUseCDKEYSucceed, Record<Text>("code"));
        Replace(NativeHooks::onUseCDKeyFailed, Record<Text, int>("no code"));
        Replace(NativeHooks::onAchievementResult, Record<Text>("achieved"));
        Replace(NativeHooks::onNotificationTriggered, Record<>("reminded"));
        Replace(NativeHooks::onSocialPageVisited, Record<Text>("visited"));
        Run(0.1);
    }
};
} // namespace

TEST_F(SDKMessageHandlerTest, RoutesEachMessageToItsHook)
{
    // HandleAdsResult passes on the "data" member alone, written again without spaces.
    // HandleCDKeyFailed turns the text "6003" into a number. If the code isn't wholly a number, or
    // the key or the object is absent, the hook still runs, with an empty key and 9001, and one
    // error is logged. HandleResumeFromMarket compares "msg" by case: "Facebook" calls nothing and
    // is no error either.
    const struct
    {
        // An empty expected text means that no hook may run.
        const char *message, *text, *expected;
        int errors = 0;
    } cases[] = {
        {"HandleAdsResult", R"({"data": {"adType": "video"}, "more": 1})", R"(ad {"adType":"video"})"},
        {"HandleAdsResult", R"({"adType":"video"})", "", 1},
        {"HandleRewardAdDebugInfo", "", "", 1},
        {"HandleRewardAdDebugInfo", "some text", ""},
        {"HandleIABPaySuccessAction", "", "paid"},
        {"HandleIABPositive", "a", "bought a"},
        {"HandleIABNegative", "", "not bought "},
        {"HandleIABPositiveInfo", "a", "order a"},
        {"HandleIABQueryResult", "a", "prices a"},
        {"HandleCDKEYSuccess", "a", "code a"},
        {"HandleCDKeyFailed", R"({"data":{"cdkey":"X1","errorCode":"6003"}})", "no code X1 6003"},
        {"HandleCDKeyFailed", R"({"data":{"cdkey":"X1","errorCode":"60 or so"}})", "no code  9001", 1},
        {"HandleCDKeyFailed", R"({"data":{"errorCode":"6003"}})", "no code  9001", 1},
        {"HandleCDKeyFailed", R"({"data":7})", "no code  9001", 1},
        {"HandleResumeFromMarket", R"({"msg":"facebook"})", "visited KEY_BIND_FB"},
        {"HandleResumeFromMarket", R"({"msg":"weibo"})", "visited KEY_BIND_WEIBO"},
        {"HandleResumeFromMarket", R"({"msg":"Facebook"})", ""},
        {"HandleResumeFromMarket", "[]", "", 1},
        {"HandleAchievementResult", "a", "achieved a"},
        {"HandleNotificationTriggered", "", "reminded"},
    };
    for (const auto& [message, text, expected, errors] : cases)
    {
        // No frame runs before the checks, so the message has to be handled within this call.
        Phone::SendMessage(message, text);
        EXPECT_EQ(TakeCalls(), *expected ? Lines{expected} : Lines{}) << message << text;
        // Both buffers are emptied for each row, so a stray call or error is blamed on the row
        // that caused it.
        EXPECT_EQ(TakeErrors().size(), static_cast<std::size_t>(errors)) << message << text;
    }
}

TEST_F(SDKMessageHandlerTest, IdsAndCodesStayOutOfTheLog)
{
    // The secret stands in the member that is read, in one that isn't expected there, and in JSON
    // that breaks off, so the paths that log a failure are covered as well.
    const std::pair<const char*, const char*> messages[] = {
        {"HandleLoginSuccess", R"({"msg":"SECRET"})"},
        {"HandleLoginSuccess", R"({"id":"SECRET"})"},
        {"HandleBindingSuccess", R"({"msg":"SECRET"})"},
        {"HandleIABPositiveInfo", R"({"data":{"orderId":"SECRET"}})"},
        {"HandleCDKEYSuccess", R"({"data":{"cdkey":"SECRET"}})"},
        {"HandleCDKeyFailed", R"({"data":{"cdkey":"SECRET","errorCode":"none"}})"},
        {"HandleCDKeyFailed", R"({"data":{"cdkey":"SECRET)"},
    };
    for (const auto& [message, text] : messages)
    {
        Phone::SendMessage(message, text);
        const std::string log = TakeLog();
        // Without this check, a message that logged nothing at all would pass the next one.
        EXPECT_NE(log.find(message), std::string::npos);
        EXPECT_EQ(log.find("SECRET"), std::string::npos) << log;
    }

    // The file breaks off in the middle of the id. The new game must take that as no social
    // account, and its complaint mustn't quote the text. The loop has emptied the log, so the last
    // check covers just this part.
    Files::Write(Phone::File("account.json"), R"({"id":"SECRET)");
    Restart();
    EXPECT_FALSE(Bridge().IsSocialAccount());
    EXPECT_EQ(TakeLog().find("SECRET"), std::string::npos);
}
