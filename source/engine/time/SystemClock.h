#pragma once

namespace Clock
{
// Sets the wall clock and the time zone to the system's. Also while the game runs, because the player may set them, travel, or
// live through a change of summer time. `nextStep` is the time that the next Advance will add. Returns the seconds by which
// the clock was moved.
double FollowSystem(double nextStep);
} // namespace Clock
