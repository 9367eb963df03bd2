/*
 * Connects the ads code to the rest of the program: its config table, the escape block and the
 * platform's hooks. Consent reaches the ads manager by one of two hooks, depending on the store,
 * and native ad events are handed on as raw text.
 */
#include "config/AddressableAssetManager.h"
#include "config/ZQGameConfigManager.h"
#include "platform/BootHooks.h"
#include "platform/NativeHooks.h"
#include "presentation/input/ZQInputController.h"
#include "shop/ads/RewardAdsDataConfig.h"
#include "shop/ads/ZQAdsManager.h"

PLUG_IN(Ads)
{
    AddToCatalogue<RewardAdsDataConfig>();
    ZQInputController::isEscapeBlocked.Add("Ads", [] { return ZQAdsManager::Instance().isShowing(); });
    // The Android stores in China have asked the player by themselves.
    BootHooks::onTablesLoaded.Add("Ads", [] {
        if (ZQGameConfigManager::Instance().IsChineseAndroidStore()) ZQAdsManager::Instance().onPrivacyAccepted();
    });
    BootHooks::onPrivacyAccepted.Add("Ads", [] { ZQAdsManager::Instance().onPrivacyAccepted(); });
    NativeHooks::onNativeAdsEvent.Add("Ads",
                                      [](const std::string& data) { ZQAdsManager::Instance().OnNativeAdsEvent(data); });
}
