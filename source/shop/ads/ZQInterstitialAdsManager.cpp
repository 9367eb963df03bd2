/*
 * Takes an interstitial from the request to the caller's completion callback. If an ad is due,
 * showInterstitial keeps the callback until the ad closes or fails, or until the start timeout
 * runs out. PreparingShowInterstitial links the timeout and OnAdsEvent: once the ad shows, the
 * timeout no longer completes the request. The show event also sends the analytics and may queue
 * the no-ads pack.
 */
#include "shop/ads/ZQInterstitialAdsManager.h"

#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserSettings.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"
#include "shop/ads/ZQDebugInterstitial.h"

namespace
{
// Only raises a flag for the popup manager and opens nothing itself. The time is stored along with
// it, so later ads on the same day change nothing.
void OfferNoAdsPackOnceADay()
{
    constexpr const char* Key = ZQInterstitialAdsManager::KEY_LAST_SHOW_REMOVEADSPACK_TIMESTAMP;
    ZQKVDataBase& store = UserStore();
    if (!StoredMoment(store.ReadLong(Key)).IsOnEarlierDay()) return;
    PopupManager::Instance().NeedShowNoAdsPack = true;
    store.WriteLong(Key, ZQTimeSystem::GetTimeStamp());
}
} // namespace

void ZQInterstitialAdsManager::Init()
{
    ZQAdsManager::Instance().AdsDelegate.emplace_back(this, &ZQInterstitialAdsManager::OnAdsEvent);
}

bool ZQInterstitialAdsManager::IsInterstitialAvailable()
{
    // Ads begin once this level has at least one star.
    constexpr LevelPlace LastWithoutAds{.world = 1, .kitchen = 2, .level = 5};
    return PlayerHooks::levelStars(LastWithoutAds.world, LastWithoutAds.kitchen, LastWithoutAds.level) > 0;
}

bool ZQInterstitialAdsManager::hasInterstitial(const std::string& page) const
{
    return !TheSettings().IsInterstitialRemoved() && ZQAdsManager::Instance().hasInterstitial(page);
}

void ZQInterstitialAdsManager::showInterstitial(const std::string& page, Action<> completeAction)
{
    UserSettings& player = TheSettings();
    if (player.IsInterstitialRemoved()) ZQDebug::Log("InterstitialRemoved!!!!!!!");
    if (player.IsInterstitialRemoved() || !IsInterstitialAvailable()) return completeAction();

    Complete(); // an earlier caller must not wait for ever
    m_completeAction = std::move(completeAction);
    // The timeout of the last request would otherwise complete this one too early. The debug ad
    // starts none of its own, so it has to end before that branch.
    m_startTimeout.End();
    if (player.IsDebugIntersititialEnabled()) return ShowDebugInterstitial();
    m_startTimeout = DelayCallback();
    ZQAdsManager::Instance().showInterstitial(page);
}

Task<> ZQInterstitialAdsManager::Show()
{
    const Completion<bool> done;
    // When no ad is due, the callback runs inside this call, before the wait below begins.
    Instance().showInterstitial(MainPage, [done] { done.Set(true); });
    co_await done;
}

Task<> ZQInterstitialAdsManager::DelayCallback()
{
    constexpr float LongestWait = 1;
    PreparingShowInterstitial = true;
    co_await Seconds(LongestWait);
    // If the ad has shown within the second, the flag is false and the wait lasts until the ad
    // closes, however long it runs.
    if (PreparingShowInterstitial) Complete();
}

void ZQInterstitialAdsManager::ShowDebugInterstitial()
{
    // Makes a callback that feeds an invented event into OnAdsEvent, so a debug ad takes the same
    // path as a real one, analytics included.
    const auto report = [this](ZQAdsEventType type) {
        return
            [this, type] { OnAdsEvent({.adType = ZQAdsType::INTERSTITIAL, .adEvent = type, .adPlatform = "testAd"}); };
    };
    if (!ZQDebugInterstitial::Show(report(ZQAdsEventType::AD_SHOW), report(ZQAdsEventType::AD_CLOSE))) Complete();
}

void ZQInterstitialAdsManager::OnAdsEvent(const ZQAdsManager::AdsEventData& event)
{
    if (event.adType != ZQAdsType::INTERSTITIAL) return;
    if (event.adEvent == ZQAdsEventType::AD_SHOW)
    {
        PreparingShowInterstitial = false;
        if (!TheSettings().IsInterstitialRemoved()) OfferNoAdsPackOnceADay();
        QTRPro_SGameEvent::SendEvent_InterstitialAd(event.adPlatform);
    }
    else if (event.adEvent == ZQAdsEventType::AD_CLOSE || event.adEvent == ZQAdsEventType::AD_FAILED)
    {
        PreparingShowInterstitial = false;
        // Complete empties the stored action before it calls it. A close that comes after the
        // timeout therefore doesn't tell the caller a second time.
        Complete();
    }
}
