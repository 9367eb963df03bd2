/*
 * Turns the JSON text of a native ad event into a typed AdsEventData and hands it to the
 * listeners. OnNativeAdsEvent waits a moment, has the text read, restores the sound after a close
 * and then calls the listeners in the order in which they were added. Text that can't be read is
 * logged and goes no further.
 */
#include "shop/ads/ZQAdsManager.h"

#include "framework/core/ZQDebug.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

#include <nlohmann/json.hpp>

namespace
{
// A missing field takes its default, while broken JSON or a field of the wrong type gives nullopt.
// For example, {"adType":"reward","adEvent":"AdsRewarded"} becomes VIDEO and AD_REWARD with an
// empty platform, a revenue of 0 and "no". Whatever isn't exactly "yes" in is_pop_replace counts
// as "no".
std::optional<ZQAdsManager::AdsEventData> ReadAdsEvent(const std::string& data)
{
    try
    {
        const nlohmann::json event = nlohmann::json::parse(data);
        const bool replacesPopup = event.value("is_pop_replace", "") == ZQAdsManager::POP_REPLACE_YES;
        return ZQAdsManager::AdsEventData{.adType = ZQAdsManager::ZQAdsTypeFromString(event.value("adType", "")),
                                          .adEvent = ZQAdsManager::ZQAdsEventTypeFromString(event.value("adEvent", "")),
                                          .adPlatform = event.value("adPlatform", ""),
                                          .adRevenue = event.value("adRevenue", 0.0),
                                          .is_pop_replace = replacesPopup ? ZQAdsManager::POP_REPLACE_YES
                                                                          : ZQAdsManager::POP_REPLACE_NO};
    }
    catch (const nlohmann::json::exception& error)
    {
        ZQDebug::LogError(std::string("An ad event can't be read: ") + error.what());
        return std::nullopt;
    }
}
} // namespace

// `data` is taken by value because the coroutine reads it after the delay, when the caller's
// string may be gone.
Task<> ZQAdsManager::OnNativeAdsEvent(std::string data)
{
    constexpr int ResumeMilliseconds = 100, FullVolume = 100;
    co_await Delay(ResumeMilliseconds);
    const std::optional<AdsEventData> event = ReadAdsEvent(data);
    if (!event) co_return;
    // This comes before the listeners, so a volume that one of them sets on the close isn't
    // overwritten here.
    if (event->adEvent == ZQAdsEventType::AD_CLOSE) ZQKitchenSoundsManager::Instance().SetSoundVolume(FullVolume);
    // The loop runs over a copy, so a listener may change AdsDelegate during its call. The change
    // counts from the next event on.
    for (const OnAdsEvent& listener : std::vector(AdsDelegate)) listener(*event);
}

ZQAdsType ZQAdsManager::ZQAdsTypeFromString(const std::string& text)
{
    ZQDebug::Log("ZQAdsManager:ZQAdsTypeFromString typeValue:" + text);
    if (text == "interstitial") return ZQAdsType::INTERSTITIAL;
    if (text == "video" || text == "reward") return ZQAdsType::VIDEO;
    if (text == "native") return ZQAdsType::NATIVE;
    if (text == "drawfeed") return ZQAdsType::DRAWFEED;
    return ZQAdsType::BANNER; // "banner", and whatever is unknown
}

ZQAdsEventType ZQAdsManager::ZQAdsEventTypeFromString(const std::string& text)
{
    ZQDebug::Log("ZQAdsManager:ZQAdsEventTypeFromString typeValue:" + text);
    if (text == "AdsLoaded") return ZQAdsEventType::AD_LOAD;
    if (text == "AdsClicked") return ZQAdsEventType::AD_CLICK;
    if (text == "AdsFailed") return ZQAdsEventType::AD_FAILED;
    if (text == "AdsExpanded") return ZQAdsEventType::AD_SHOW;
    if (text == "AdsCollapsed") return ZQAdsEventType::AD_CLOSE;
    if (text == "AdsRewarded") return ZQAdsEventType::AD_REWARD;
    return ZQAdsEventType::AD_UNKNOW;
}
