/*
 * Receives the native side's messages and passes them to the features through NativeHooks.
 * Successful purchases and redeemed codes go through Deliver, which holds them back while a
 * DeliveryHold lives; failures, query results and achievements go through PassOn at once. Some
 * handlers take one member out of the JSON with NativeMessage, others forward the whole text for
 * the feature to parse.
 */
#include "platform/SDKMessageHandler.h"

#include "engine/base/Log.h"
#include "engine/base/ReadWhole.h"
#include "engine/time/Task.h"
#include "framework/core/ZQDebug.h"
#include "framework/util/OutsideJson.h"
#include "platform/DeliveryHold.h"
#include "platform/NativeHooks.h"
#include "platform/NativeMessage.h"
#include "presentation/input/ZQInputController.h"
#include "services/Phone.h"

namespace
{
// A message that is too deep reaches the feature as a text that is no JSON.
void PassOn(const NativeHooks::TextHook& hook, const std::string& text)
{
    hook(OutsideJson::IsTooDeep(text) ? "(nested too deeply)" : text);
}

// The text is taken by value because the wait can outlast the handler that received it. The hook
// may stay a reference, since the hooks are global. Each message waits in a task of its own and
// looks again every frame.
Task<> Deliver(const NativeHooks::TextHook& hook, std::string text)
{
    while (DeliveryHold::IsOn()) co_await NextFrame();
    PassOn(hook, text);
}
} // namespace

void SDKMessageHandler::Describe(Description<SDKMessageHandler>& is)
{
    using Handler = SDKMessageHandler;
    // These strings are the names under which the handlers are called, so renaming a method must
    // leave its string as it is.
    is.Called("HandleAdsResult", &Handler::HandleAdsResult);
    is.Called("HandleRewardAdDebugInfo", &Handler::HandleRewardAdDebugInfo);
    is.Called("HandleIABPaySuccessAction", &Handler::HandleIABPaySuccessAction);
    is.Called("HandleIABPositive", &Handler::HandleIABPositive);
    is.Called("HandleIABNegative", &Handler::HandleIABNegative);
    is.Called("HandleIABPositiveInfo", &Handler::HandleIABPositiveInfo);
    is.Called("HandleIABQueryResult", &Handler::HandleIABQueryResult);
    is.Called("HandleCDKEYSuccess", &Handler::HandleCDKEYSuccess);
    is.Called("HandleCDKeyFailed", &Handler::HandleCDKeyFailed);
    is.Called("HandleEscapePressed", &Handler::HandleEscapePressed);
    is.Called("HandleResumeFromMarket", &Handler::HandleResumeFromMarket);
    is.Called("HandleAchievementResult", &Handler::HandleAchievementResult);
    is.Called("triggerVibrator", &Handler::triggerVibrator);
}
REGISTER_COMPONENT(SDKMessageHandler);

// Tells the phone side which node to address, by the name the node has at this moment.
void SDKMessageHandler::Started() { Phone::SetCallbackObjectName(GetNode().Name()); }

// ---- ads

void SDKMessageHandler::HandleAdsResult(const std::string& text)
{
    Log::Info("HandleAdsResult " + text);
    // Only the "data" object goes on, turned back into text. If it is missing, Read has logged
    // that and the message ends here.
    if (const auto data = NativeMessage::Read(text, "data")) NativeHooks::onNativeAdsEvent(data->dump());
}

void SDKMessageHandler::HandleRewardAdDebugInfo(const std::string& text)
{
    if (text.empty()) ZQDebug::LogError("激励广告调试信息为空");
}

// ---- billing

void SDKMessageHandler::HandleIABPaySuccessAction(const std::string& text)
{
    Log::Info("HandleIABPaySuccessAction " + text);
    NativeHooks::onPayActionComplete();
}

void SDKMessageHandler::HandleIABPositive(const std::string& text)
{
    Log::Info("HandleIABPositive " + text);
    // Delivered, not passed on directly, because the goods must not go into a save that may still
    // be given up.
    Deliver(NativeHooks::onPurchaseSucceed, text);
}

void SDKMessageHandler::HandleIABNegative(const std::string& text)
{
    Log::Info("HandleIABNegative " + text);
    // A failure brings no goods, so it needn't wait for a hold.
    PassOn(NativeHooks::onPurchaseFailed, text);
}

// Not logged: it holds the order id.
void SDKMessageHandler::HandleIABPositiveInfo(const std::string& text)
{
    Deliver(NativeHooks::onPurchaseSuccessInfo, text);
}
void SDKMessageHandler::HandleIABQueryResult(const std::string& text) { PassOn(NativeHooks::onQueryResult, text); }

// ---- redeem codes, which are never logged

void SDKMessageHandler::HandleCDKEYSuccess(const std::string& text) { Deliver(NativeHooks::onUseCDKEYSucceed, text); }

void SDKMessageHandler::HandleCDKeyFailed(const std::string& text)
{
    constexpr int Unavailable = 9001;
    // Each way out with an error ends here, so that the feature hears of the failure even when the
    // message is unusable. The code is then empty. An empty error means that Read has already
    // logged one.
    const auto fail = [](const std::string& error) {
        if (!error.empty()) ZQDebug::LogError("HandleCDKeyFailed: " + error);
        NativeHooks::onUseCDKeyFailed("", Unavailable); // the player still waits for an answer
    };
    const auto data = NativeMessage::Read(text, "data");
    if (!data) return fail("");
    // This also catches a "data" that is no object, for which contains is false, so the at calls
    // below can't throw.
    if (!data->contains("cdkey") || !data->contains("errorCode")) return fail("\"cdkey\" or \"errorCode\" is missing");

    int errorCode = 0;
    // The number may come as 12 or as "12"; ToText makes the same text of both.
    if (!ReadWhole(NativeMessage::ToText(data->at("errorCode")), errorCode))
        return fail("\"errorCode\" is not an integer");
    NativeHooks::onUseCDKeyFailed(NativeMessage::ToText(data->at("cdkey")), errorCode);
}

// ---- the rest

void SDKMessageHandler::HandleEscapePressed() { ZQInputController::DispatchEscapePressedEvent(); }

void SDKMessageHandler::HandleResumeFromMarket(const std::string& text)
{
    // A missing "msg" compares unequal to both names, so like an unknown page it brings no reward.
    const auto page = NativeMessage::ReadMsg(text);
    if (page == "weibo") NativeHooks::onSocialPageVisited(KEY_BIND_WEIBO);
    if (page == "facebook") NativeHooks::onSocialPageVisited(KEY_BIND_FB);
}

void SDKMessageHandler::HandleAchievementResult(const std::string& text)
{
    Log::Info("HandleAchievementResult " + text);
    PassOn(NativeHooks::onAchievementResult, text);
}

void SDKMessageHandler::triggerVibrator() { Phone::triggerVibrator(); }
