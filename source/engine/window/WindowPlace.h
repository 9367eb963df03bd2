#pragma once

#include <SDL.h>

// Where the window stands and how large it is, kept in the Settings from one start to the next.
namespace WindowPlace
{
// Where it was, as far as that fits the screens of today. The first time it is in the middle, and of the wanted size or of the
// same shape. Null when there is no window.
SDL_Window* Open(const char* title, int wantedWidth, int wantedHeight);
// Sets its smallest size, and lets it fill the screen if it did so the last time.
void Settle(SDL_Window* window);
// A window that fills the screen keeps the place that it had before, and goes back to it while that display is there.
void Remember(SDL_Window* window);
void ToggleFullScreen(SDL_Window* window);
} // namespace WindowPlace
