#pragma once

#include "engine/base/PlugList.h"

// What the map's main UI asks of the features above it.
namespace HubHooks
{
inline Hook<void()> openAvatar, openSettings, openPrivilege; // each member opens its screen
} // namespace HubHooks
