#include "platform/SDKMessageHandler.h"

#include "engine/base/Log.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "platform/NativeMessage.h"
#include "presentation/input/ZQInputController.h"
#include "services/Phone.h"

namespace
{
template <class... Args>
void Tell(const Action<Args...>& listener, std::type_identity_t<Args>... args)
{
    if (!listener.Call(args...)) Log::Warning("It concerned nobody");
}
} // namespace

template <auto Listener>
void SDKMessageHandler::Pass(const std::string& text)
{
    Tell(Listeners().*Listener, text);
}

void SDKMessageHandler::Describe(Description<SDKMessageHandler>& is)
{
    using Handler = SDKMessageHandler;
    using News = SDKMessageListeners;
    is.Called("HandleAdsResult", &Handler::HandleAdsResult);
    is.Called("HandleRewardAdDebugInfo", &Handler::HandleRewardAdDebugInfo);
    is.Called("HandleIABPaySuccessAction", &Handler::HandleIABPaySuccessAction);
    is.Called("HandleIABPositive", &Handler::Pass<&News::OnPurchaseSucceed>);
    is.Called("HandleIABNegative", &Handler::Pass<&News::OnPurchaseFailed>);
    is.Called("HandleIABPositiveInfo", &Handler::Pass<&News::OnPurchaseSuccessInfo>);
    is.Called("HandleIABQueryResult", &Handler::Pass<&News::OnQueryResult>);
    is.Called("HandleCDKEYSuccess", &Handler::Pass<&News::OnUseCDKEYSucceed>);
    is.Called("HandleCDKeyFailed", &Handler::HandleCDKeyFailed);
    is.Called("HandleEscapePressed", &Handler::HandleEscapePressed);
    is.Called("HandleResumeFromMarket", &Handler::HandleResumeFromMarket);
    is.Called("HandleAchievementResult", &Handler::Pass<&News::OnReportResult>);
    is.Called("HandleNotificationTriggered", &Handler::HandleNotificationTriggered);
}
REGISTER_COMPONENT(SDKMessageHandler);

SDKMessageListeners& SDKMessageHandler::Listeners() { return Singletons::The<SDKMessageListeners>(); }

void SDKMessageHandler::Started() { Phone::SetCallbackObjectName(GetNode().Name()); }

void SDKMessageHandler::HandleAdsResult(const std::string& text)
{
    if (const auto data = NativeMessage::Read(text, "data")) Tell(Listeners().OnNativeAdsEvent, data->dump());
}

void SDKMessageHandler::HandleRewardAdDebugInfo(const std::string& text)
{
    if (text.empty()) ZQDebug::LogError("激励广告调试信息为空");
}

void SDKMessageHandler::HandleIABPaySuccessAction() { Listeners().PayActionDelegate(); }

void SDKMessageHandler::HandleCDKeyFailed(const std::string& text)
{
    try
    {
        const nlohmann::json data = nlohmann::json::parse(text).at("data");
        const std::string reason = NativeMessage::ToText(data.at("errorCode"));
        std::size_t end = 0;
        const int errorCode = std::stoi(reason, &end);
        if (end != reason.size()) throw std::invalid_argument(reason + " is no number");
        Tell(Listeners().OnUseCDKeyFailed, data.at("cdkey").get<std::string>(), errorCode);
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(std::string("HandleCDKeyFailed: ") + error.what() + " in " + text);
    }
}

void SDKMessageHandler::HandleEscapePressed() { ZQInputController::DispatchEscapePressedEvent(); }

void SDKMessageHandler::HandleResumeFromMarket(const std::string& text)
{
    const auto page = NativeMessage::ReadMsg(text);
    if (page == "weibo") Tell(Listeners().OnSocialPageVisited, KEY_BIND_WEIBO);
    if (page == "facebook") Tell(Listeners().OnSocialPageVisited, KEY_BIND_FB);
}

void SDKMessageHandler::HandleNotificationTriggered() { Tell(Listeners().OnNotificationTriggered); }
