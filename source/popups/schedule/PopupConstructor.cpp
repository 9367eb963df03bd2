/*
 * Opens the popup of a schedule row: it works out the prefab's address, has the row's policy
 * create the popup, and then tells the popup its row and whether it came up by itself. An
 * exception on the way is logged and turned into false, so the caller can go on.
 */
#include "popups/schedule/PopupConstructor.h"

#include "framework/core/ZQDebug.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ZQPopupPolicy.h"

#include <algorithm>

namespace
{
// The rows whose popups are in the shared folder, not in an event's own.
constexpr std::string_view localResourceGroup[] = {"FreeDiamonds", "LimitedTime",   "MysteryGift",
                                                   "NoAdsPack",    "PermanentPack", "StarterPack",
                                                   "EndlessParty", "SkipAdsPack",   "NewRestaurantPack"};

std::string PopupAddress(PopupDataConfig& config)
{
    // The policy's own address wins, then the shared folder for the listed names, then the event's
    // folder.
    if (const std::optional<std::string> own = config.Policy().GetPopupResourcePath(config)) return *own;
    if (std::ranges::count(localResourceGroup, config.resourceName) == 0) return config.GetPopupResourcePath();
    return "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/" + config.resourceName;
}
} // namespace

Task<bool> PopupConstructor::ShowPackPopup(PopupDataConfig& config, bool isAutoPopupAction)
{
    if (isAutoPopupAction) ScheduleHooks::onAutomaticPopup(config.resourceName);
    try
    {
        const OpenedPopup opened =
            co_await config.Policy().CreatePopup(config, PopupAddress(config), isAutoPopupAction);
        // A policy may open a page instead, which counts as shown but isn't bound to the row.
        if (!opened.popup) co_return opened.isPage;
        opened.popup->IsAutoPopupAction = isAutoPopupAction;
        opened.popup->SetConfig(&config);
        co_return true;
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError("The popup of " + config.resourceName + " failed: " + error.what());
    }
    co_return false;
}
