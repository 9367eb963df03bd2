/*
 * Hooks the settings, avatar and privilege dialogs into the hub, so that its buttons can open
 * them.
 */
#include "account/avatars/UIPopupAvatar.h"
#include "account/privilege/ZQPrivilegePopup.h"
#include "account/settings/UIPopup_Setting.h"
#include "map/hub/HubHooks.h"

PLUG_IN(HubButtons)
{
    HubHooks::openSettings.Add("Settings", UIPopup_Setting::Show);
    HubHooks::openAvatar.Add("Avatars", UIPopupAvatar::Show);
    HubHooks::openPrivilege.Add("Privilege", ZQPrivilegePopup::Show);
}
