#pragma once

#include "framework/core/ZQSingleton.h"

#include <string>

namespace libmediation
{
// The simulated ad network. Its one ad is a full-screen placeholder; nothing is loaded before onPrivacyAccepted.
class AdsManager final : public ZQSingleton<AdsManager>
{
public:
    void onPrivacyAccepted(bool loadInterstitialAds, bool loadRewardedAds);
    bool hasInterstitial(const std::string&) const { return m_hasInterstitial; }
    void showInterstitial(const std::string& page);
    bool hasVideoAds() const { return m_hasVideo; }
    void showVideoAds();

private:
    bool m_hasInterstitial = false, m_hasVideo = false;
};
} // namespace libmediation
