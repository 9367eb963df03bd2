/*
 * Gives the game one place for its calls to the native ad object and for the events that come
 * back. The show, hide and query methods forward straight to libmediation and keep no state here.
 * What became of an ad arrives later as text at OnNativeAdsEvent, and leaves as AdsEventData
 * through AdsDelegate.
 */
#pragma once

#include "engine/base/Action.h"
#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"
#include "services/AdsManager.h"

#include <string>
#include <vector>

// The numbers run on from 7001, so INTERSTITIAL is 7002 and DRAWFEED is 7005. A value put in
// between shifts those after it, and with them the numbers in the rewarded ads' log.
enum class ZQAdsType { BANNER = 7001, INTERSTITIAL, VIDEO, NATIVE, DRAWFEED };
enum class ZQAdsEventType { AD_UNKNOW, AD_LOAD, AD_CLICK, AD_FAILED, AD_SHOW, AD_CLOSE, AD_REWARD };

// The bridge to the native ad object, and its only caller. It passes native ad events on as typed ones.
class ZQAdsManager final : public SingleTon<ZQAdsManager>
{
public:
    static constexpr const char *POP_REPLACE_YES = "yes", *POP_REPLACE_NO = "no";
    struct AdsEventData
    {
        ZQAdsType adType = ZQAdsType::BANNER;
        ZQAdsEventType adEvent = ZQAdsEventType::AD_UNKNOW;
        std::string adPlatform; // the network that served the ad
        double adRevenue = 0;
        // One of the two constants above. It stays text because the rewarded ads put it into their
        // analytics record as it is.
        std::string is_pop_replace = POP_REPLACE_NO;
    };
    using OnAdsEvent = Action<const AdsEventData&>;
    // Listeners get the events of every ad type, so each has to check adType itself.
    std::vector<OnAdsEvent> AdsDelegate;

    void showBanner() { JavaAdsInstance().showBanner(); }
    void hideBanner() { JavaAdsInstance().hideBanner(); }
    void setLevel(int level) { JavaAdsInstance().setLevel(level); }
    void showInterstitial(const std::string& page) { JavaAdsInstance().showInterstitial(page); }
    void hideInterstitial() { JavaAdsInstance().hideInterstitial(); }
    bool hasInterstitial(const std::string& page) const { return JavaAdsInstance().hasInterstitial(page); }
    // Takes no page, unlike an interstitial: the rewarded ads manager has to remember which
    // position asked.
    void showVideoAds() { JavaAdsInstance().showVideoAds(); }
    bool hasVideoAds() const { return JavaAdsInstance().hasVideoAds(); }
    bool isShowing() const { return JavaAdsInstance().isShowing(); }
    // No ad is loaded before this.
    void onPrivacyAccepted(bool loadInterstitialAds = true, bool loadRewardedAds = true)
    {
        JavaAdsInstance().onPrivacyAccepted(loadInterstitialAds, loadRewardedAds);
    }

    Task<> OnNativeAdsEvent(std::string data);
    static ZQAdsType ZQAdsTypeFromString(const std::string& text);
    static ZQAdsEventType ZQAdsEventTypeFromString(const std::string& text);

private:
    static libmediation::AdsManager& JavaAdsInstance() { return libmediation::AdsManager::Instance(); }
};
