#pragma once

#include "shop/ads/ZQAdsManager.h"

// Shows a full-screen ad when the player leaves a level, and tells the caller when the game may go on.
class ZQInterstitialAdsManager final : public SingleTon<ZQInterstitialAdsManager>
{
public:
    // In the player's store: when the no-ads pack was last added to the popup queue.
    static constexpr const char* KEY_LAST_SHOW_REMOVEADSPACK_TIMESTAMP = "KEY_LAST_SHOW_REMOVEADSPACK_TIMESTAMP";
    static constexpr const char* MainPage = "main";

    static bool IsInterstitialAvailable(); // the player is far enough

    // `completeAction` runs once: at once when no ad is due, after a second when none starts, or when the ad has closed.
    void showInterstitial(const std::string& page, Action<> completeAction);
    static Task<> Show();                   // the same for a coroutine
    bool PreparingShowInterstitial = false; // from the request until the ad shows, closes or fails

    void OnAdsEvent(const ZQAdsManager::AdsEventData& event);

    // asleep
    bool hasInterstitial(const std::string& page) const;

private:
    void Init() override;
    void ShowDebugInterstitial();
    Task<> DelayCallback();
    void Complete() { std::exchange(m_completeAction, {})(); }

    Action<> m_completeAction;
    Task<> m_startTimeout;
};
