#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

#include <string>

// Whom the phone's news concern, one for each. They say so when they are made: `SDKMessageHandler::Listeners()`.
struct SDKMessageListeners
{
    using Hears = Action<const std::string&>;

    Hears OnNativeAdsEvent;     // an ad was loaded, shown, watched to the end, closed
    Action<> PayActionDelegate; // the player has paid; the goods come with the next message
    Hears OnPurchaseSucceed, OnPurchaseFailed, OnPurchaseSuccessInfo, OnQueryResult;
    Hears OnUseCDKEYSucceed;
    Action<const std::string&, int> OnUseCDKeyFailed; // the code, and the reason's number
    Hears OnReportResult;                             // of an achievement
    Action<> OnNotificationTriggered;                 // a reminder has come, others may follow
    Hears OnSocialPageVisited; // the key under which the player's store keeps that it was rewarded
};

// Takes in what the phone tells without being asked by its service object: purchases, ads, codes, the back key. It hands
// each to the manager that it concerns. ZQBaseSDKManager sits on the same node and hears its own answers.
class SDKMessageHandler final : public Component
{
public:
    static constexpr const char *KEY_BIND_WEIBO = "KEY_BIND_WEIBO", *KEY_BIND_FB = "KEY_BIND_FB";

    static void Describe(Description<SDKMessageHandler>& is);
    static SDKMessageListeners& Listeners();

    void Started() override; // tells the phone where messages go

private:
    template <auto Listener>
    void Pass(const std::string& text);

    void HandleAdsResult(const std::string& text);
    void HandleRewardAdDebugInfo(const std::string& text);
    void HandleIABPaySuccessAction();
    void HandleCDKeyFailed(const std::string& text);
    void HandleEscapePressed();
    void HandleResumeFromMarket(const std::string& text);
    void HandleNotificationTriggered();
};
