/*
 * Registers the notification table with the catalogue and has the manager build a new schedule
 * whenever the native layer reports a triggered notification.
 */
#include "config/AddressableAssetManager.h"
#include "platform/NativeHooks.h"
#include "platform/notifications/NotificationConfig.h"
#include "platform/notifications/ZQLocalNotificationManager.h"

PLUG_IN(Notifications)
{
    AddToCatalogue<NotificationConfig>();
    NativeHooks::onNotificationTriggered.Add("Notifications",
                                             [] { ZQLocalNotificationManager::Instance().OnNotificationTriggered(); });
}
