#pragma once

#include "framework/core/ZQSingleton.h"

#include <string>

namespace libmediation
{
// Ads from a network that has only one: a short film, for which all else waits. None is there before the game has said
// that the player agrees.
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
