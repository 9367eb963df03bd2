#pragma once

#include "engine/scene/ComponentClass.h"

#include <string>

// Registers its node as the receiver of native messages, and routes those of billing, ads, redeem codes, social pages and
// achievements to NativeHooks. ZQBaseSDKManager sits on the same node and receives the answers to its own requests.
class SDKMessageHandler final : public Component
{
public:
    // Player-store keys of the one-time rewards for visiting a social page.
    static constexpr const char *KEY_BIND_WEIBO = "KEY_BIND_WEIBO", *KEY_BIND_FB = "KEY_BIND_FB";

    static void Describe(Description<SDKMessageHandler>& is);

    void Started() override;

private:
    void HandleAdsResult(const std::string& text);
    void HandleRewardAdDebugInfo(const std::string& text);
    void HandleIABPaySuccessAction(const std::string& text);
    void HandleIABPositive(const std::string& text);
    void HandleIABNegative(const std::string& text);
    void HandleIABPositiveInfo(const std::string& text);
    void HandleIABQueryResult(const std::string& text);
    void HandleCDKEYSuccess(const std::string& text);
    void HandleCDKeyFailed(const std::string& text);
    void HandleEscapePressed();
    void HandleResumeFromMarket(const std::string& text);
    void HandleAchievementResult(const std::string& text);
    void triggerVibrator();
};
