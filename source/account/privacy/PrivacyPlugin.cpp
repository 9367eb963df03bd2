/*
 * Plugs the privacy dialogs into the boot and ad hooks, and adds a driver command that withdraws
 * the stored consent.
 */
#include "account/privacy/ATTGuidePopup.h"
#include "account/privacy/UIPopup_Privacy.h"
#include "account/privacy/ZQURL.h"
#include "engine/system/Settings.h"
#include "framework/driver/DriverLine.h"
#include "platform/BootHooks.h"
#include "shop/ads/AdsHooks.h"

namespace
{
bool ShowTrackingGuideIfDue(const std::string& page, Action<> closed)
{
    // Checked here although Show checks too: Show would call `closed` even when nothing is due.
    // False means that `closed` will not be called, so the caller has to go on by itself.
    if (!ATTGuidePopup::NeedShowATTGuide()) return false;
    ATTGuidePopup::Show(page, std::move(closed));
    return true;
}

void ForgetConsent(DriverLine&)
{
    // Zero is the value that UIPopup_Privacy::Show takes as not accepted.
    Settings::SetInt(UIPopup_Privacy::KEY_USER_ACCEPT_PRIVACY, 0);
    Settings::Save();
}
} // namespace

PLUG_IN(Privacy)
{
    BootHooks::askForPrivacy.Add("Privacy", UIPopup_Privacy::Show);
    BootHooks::showIcpPage.Add("Privacy", [] { ZQURL::Open(ZQURL::ICP); });
    AdsHooks::showTrackingGuide.Add("Tracking", ShowTrackingGuideIfDue);
    // iOS restarts an app whose tracking permission changes.
    BootHooks::onPlay.Add("Tracking", ATTGuidePopup::CheckLocalAttFlag);
    driverCommands.Add("forget consent", {"", ForgetConsent});
}
