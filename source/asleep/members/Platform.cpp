/*
 * Forwards requests to the platform SDK and to analytics. Where the SDK answers later, the
 * callback is put in a member before the call, so that even an immediate answer finds it; a second
 * request replaces a callback that is still waiting.
 */
#include "config/ZQGameConfigManager.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"

void ZQBaseSDKManager::SyncCompareStorage(Action<bool> complete)
{
    m_SyncCompareStorageCallback = std::move(complete);
    SDK().syncCompareStorage();
}

void ZQBaseSDKManager::RemovePendingNotificationWithIdentifier(const std::string& identifier)
{
    SDK().removePendingNotificationWithIdentifier(identifier);
}

void QTRPro_SGameEvent::SendEvent_AdVideo()
{
    SendEvent_VideoAd(QTRParam().AddParam("event_page", "vadtask").AddParam("ads_status", "show_button"));
}

void ZQBaseSDKManager::saveToAlbum(const std::string& imagePath, Action<bool> complete)
{
    m_SaveToAlbumCallback = std::move(complete);
    SDK().saveToAlbum(imagePath);
}

void ZQBaseSDKManager::showMaxDebuger()
{
    // Does nothing where IsAndroidCN() holds.
    if (!ZQGameConfigManager::Instance().IsAndroidCN()) SDK().showMaxDebuger();
}
