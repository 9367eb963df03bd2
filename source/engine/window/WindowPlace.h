#pragma once

#include <SDL.h>

// Where the window stands and how large it is, kept in the Settings from one start to the next.
namespace WindowPlace
{
// As it was remembered, as far as it fits the screens of today. The first time it is in the middle, and of the wanted size or
// of the same shape. Null when there is no window.
SDL_Window* Open(const char* title, int wantedWidth, int wantedHeight);
void KeepReadable(SDL_Window* window); // sets its smallest size
// A window that fills the screen keeps the place that it had before, and goes back to it.
void Remember(SDL_Window* window);
void ToggleFullScreen(SDL_Window* window);
} // namespace WindowPlace
