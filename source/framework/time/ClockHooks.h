#pragma once

#include "engine/base/PlugList.h"
#include "engine/time/DateTime.h"

#include <optional>

// What the game clock asks of higher layers. Without an answer it uses the device clock and counts that as valid.
namespace ClockHooks
{
inline Hook<std::optional<DateTime>()> currentTime; // local time, corrected by the server's
inline Hook<std::optional<bool>()> networkTimeValid;
inline Hook<std::optional<DateTime>()> lastKnownServerTime; // in this run
// The server's time is known, and once more when the tables come later: what a wrong clock has written is forgotten. See StoredMoment.
inline Hook<void()> onServerTime;
inline Hook<bool()> isChannelCN; // durations are written with Chinese units
} // namespace ClockHooks
