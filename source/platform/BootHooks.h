#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"

#include <string>

// What features add to the way from the launch into the game, in the order in which it runs (source/boot/README.md).
namespace BootHooks
{
// ---- the boot chain

// Tables and texts are loaded, but a new player's save is still to be wiped.
inline Hook<void()> onTablesLoaded;
// Logs in, and calls `compared` once the cloud save has been compared with the local one, which may be after the task has
// ended. The boot waits ten seconds at most; the task then goes on alone.
inline PlugList<std::function<Task<>(Action<> compared)>> autoLogin;
// Whether the account is barred from paying.
inline PlugList<std::function<Task<bool>(std::string userId)>> isInBlacklist;

// ---- the start screen

// Opens the game's own privacy dialog, and calls `accepted` only if the player accepts, or has done so before.
inline Hook<void(Action<> accepted)> askForPrivacy;
inline Hook<void()> onPrivacyAccepted; // ads may be loaded
// Binds a social account, and calls `connected` on success. Without a member the button isn't shown.
inline Hook<void(Action<> connected)> connect;
inline Hook<void()> showIcpPage, showAgeTips; // for the Chinese market

// ---- after Play

inline Hook<void()> onPlay{"CloudSave"};
// Runs as soon as the server's time is known; if it was known at Play, once more at the server's next answer.
inline Hook<void()> startOfferStrategy;
} // namespace BootHooks
