/*
 * Plays an ad network by placing one prefab over the game for a fixed time and sending
 * HandleAdsResult messages. onPrivacyAccepted raises the two availability flags; without them a
 * show call answers AdsFailed. ShowAd runs beside the messages, so the closing events are sent
 * with the ad's length as their delay, to match the moment it is removed.
 */
#include "services/AdsManager.h"

#include "engine/time/Clock.h"
#include "services/Phone.h"
#include "services/PhoneSheet.h"

using nlohmann::json;
using Phone::Service;

namespace libmediation
{
namespace
{
constexpr const char *Interstitial = "interstitial", *Video = "video";

Phone::Message AdEvent(const char* type, const char* event)
{
    const json data{
        {"adType", type}, {"adEvent", event}, {"adPlatform", "sandbox"}, {"adRevenue", 0.01}, {"is_pop_replace", "no"}};
    return {"HandleAdsResult", json{{"data", data}}.dump()};
}

void SendAdEvents(std::vector<Phone::Message> events, double seconds = 0.2)
{
    Phone::Answer(Service::Ads, std::move(events), seconds);
}
} // namespace

Task<> AdsManager::ShowAd(double seconds)
{
    // The local reference stands for this ad alone. When the wait ends, hideInterstitial may have
    // destroyed it already, or m_shown may hold a later ad that must stay.
    const Ref<Node> shown = m_shown = PhoneSheet::Place("Assets/GameCfg/Ads/ad.prefab");
    co_await Wait(Wait::Until::RealTime, seconds);
    if (shown) shown->Destroy();
}

void AdsManager::onPrivacyAccepted(bool loadInterstitialAds, bool loadRewardedAds)
{
    // Or-ed in, so that a later call with false doesn't take back ads that are already available.
    m_hasInterstitial |= loadInterstitialAds;
    m_hasVideo |= loadRewardedAds;
    if (loadInterstitialAds) SendAdEvents({AdEvent(Interstitial, "AdsLoaded")});
    if (loadRewardedAds) SendAdEvents({AdEvent(Video, "AdsLoaded")});
}

bool AdsManager::hasInterstitial(const std::string&) const
{
    return m_hasInterstitial && Clock::Now() >= m_nextInterstitial;
}

void AdsManager::showInterstitial(const std::string& page)
{
    constexpr double Length = 2, Peace = 300;
    if (!hasInterstitial(page) || Phone::Fails(Service::Ads)) return SendAdEvents({AdEvent(Interstitial, "AdsFailed")});
    // The pause counts from the end of the ad: one shown at 100 allows the next at 100 + 2 + 300 =
    // 402.
    m_nextInterstitial = Clock::Now() + Length + Peace;
    ShowAd(Length);
    SendAdEvents({AdEvent(Interstitial, "AdsExpanded")});
    SendAdEvents({AdEvent(Interstitial, "AdsCollapsed")}, Length);
}

void AdsManager::hideInterstitial()
{
    if (!m_shown) return;
    m_shown->Destroy();
    SendAdEvents({AdEvent(Interstitial, "AdsCollapsed")});
}

void AdsManager::showVideoAds()
{
    constexpr double Length = 5;
    if (!m_hasVideo || Phone::Fails(Service::Ads)) return SendAdEvents({AdEvent(Video, "AdsFailed")});
    ShowAd(Length);
    SendAdEvents({AdEvent(Video, "AdsExpanded")});
    SendAdEvents({AdEvent(Video, "AdsRewarded"), AdEvent(Video, "AdsCollapsed")}, Length);
}
} // namespace libmediation
