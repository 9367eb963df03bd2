#pragma once

// How many frames a second the window shows: as many as the clock allows while somebody plays, and fewer while only idle
// animations move, so that a game that is left alone doesn't keep the processor busy.
namespace FramePace
{
// For the next seconds players should see smooth motion: they have touched something, a level runs, rewards fly.
void StaySmooth();
// Nobody looks: the window is behind another one, perhaps.
void Relax();

// For a frame that takes so many seconds of processor time.
int Wanted(double frameCost);
} // namespace FramePace
