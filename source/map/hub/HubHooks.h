#pragma once

#include "engine/base/PlugList.h"

// What the map's main UI asks of the features above it, and tells them.
namespace HubHooks
{
inline Hook<void()> openAvatar, openSettings, openPrivilege; // each member opens its screen
inline Hook<void()> onPageLeft;                              // an event's page has given the map back
} // namespace HubHooks
