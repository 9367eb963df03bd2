#include "config/AddressableAssetManager.h"
#include "platform/notifications/NotificationConfig.h"

PLUG_IN(Notifications) { AddToCatalogue<NotificationConfig>(); }
