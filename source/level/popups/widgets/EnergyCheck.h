#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"

// The energy that a start or a retry needs.
namespace EnergyCheck
{
// Opens the dialog that refills energy, and answers true. Its Play button closes all dialogs, and then calls `play`.
inline Hook<bool(Action<> play)> showEnergyDialog;

bool CanPlay();
// For a player who can't. The caller's popup has closed when `play` is called, so that must hold all it needs.
void OfferRefill(Action<> play);
} // namespace EnergyCheck
