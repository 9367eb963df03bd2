#pragma once

#include "engine/time/DateTime.h"

#include <optional>

// Moments from which something on the season's map grows: as fast as ever on a journey, and when summer time begins or ends.
namespace SeasonTime
{
DateTime Now();
void Write(const char* key, DateTime time);
void Delete(const char* key);
// Whole seconds since a stored moment; none when there is none. One that is damaged, or lies ahead because the clock was set
// back, would hold up what is waited for: it is written anew.
std::optional<int> SecondsSince(const char* key);
} // namespace SeasonTime
