#pragma once

#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"

#include <string>

namespace libmediation
{
// The simulated ad network. Its one ad is a full-screen placeholder; nothing is loaded before onPrivacyAccepted. After an
// interstitial it has the next one only when the player has had some minutes of peace.
class AdsManager final : public ZQSingleton<AdsManager>
{
public:
    void onPrivacyAccepted(bool loadInterstitialAds, bool loadRewardedAds);
    bool hasInterstitial(const std::string&) const;
    void showInterstitial(const std::string& page);
    void hideInterstitial();
    bool hasVideoAds() const { return m_hasVideo; }
    void showVideoAds();
    bool isShowing() const { return m_shown != nullptr; } // the ad covers the game, and takes the back key

    // This network has no banners, and doesn't choose its ads by the player's level: these only log.
    void showBanner() const { Log::Info("Ads: show the banner"); }
    void hideBanner() const { Log::Info("Ads: hide the banner"); }
    void setLevel(int level) const { Log::Info("Ads: the player is at level " + std::to_string(level)); }

private:
    Task<> ShowAd(double seconds);

    Ref<Node> m_shown;
    double m_nextInterstitial = 0;
    bool m_hasInterstitial = false, m_hasVideo = false;
};
} // namespace libmediation
