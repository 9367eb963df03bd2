#include "account/settings/UIPopup_Setting.h"
#include "map/hub/HubHooks.h"

PLUG_IN(HubButtons)
{
    HubHooks::openSettings.Add("Settings", [] { UIPopup_Setting::Show(); });
}
