#include "engine/window/WindowPlace.h"

#include "engine/system/Settings.h"

#include <algorithm>
#include <cstdio>

namespace
{
// The box is the frame's upper left corner, and the size of what it holds.
constexpr const char *BoxKey = "window.box", *StateKey = "window.state";
constexpr int SmallestWidth = 640, SmallestHeight = 320; // in which the game can still be read

Uint32 LastState() { return static_cast<Uint32>(Settings::GetInt(StateKey)); } // of SDL's flags

std::optional<SDL_Rect> LastBox()
{
    SDL_Rect box;
    const std::string text = Settings::GetText(BoxKey);
    const bool isWhole = std::sscanf(text.c_str(), "%d %d %d %d", &box.x, &box.y, &box.w, &box.h) == 4;
    if (!isWhole || box.w <= 0 || box.h <= 0) return {};
    return SDL_Rect{box.x, box.y, std::max(box.w, SmallestWidth), std::max(box.h, SmallestHeight)};
}

// Where a window of this size, with a frame around it, fits into what panels leave free. The true frame is only known once the
// window is there.
SDL_Rect RoomAround(const SDL_Rect& box)
{
    constexpr int Borders = 8, TitleBar = 40;
    SDL_Rect room{0, 0, box.w, box.h};
    SDL_GetDisplayUsableBounds(std::max(0, SDL_GetRectDisplayIndex(&box)), &room);
    return {room.x, room.y, room.w - Borders, room.h - TitleBar - Borders};
}

// No larger than the room, and of the same shape.
SDL_Rect InTheMiddle(const SDL_Rect& room, const SDL_Rect& box)
{
    const double scale = std::min({1.0, static_cast<double>(room.w) / box.w, static_cast<double>(room.h) / box.h});
    const int width = std::max(1, static_cast<int>(box.w * scale));
    const int height = std::max(1, static_cast<int>(box.h * scale));
    return {room.x + (room.w - width) / 2, room.y + (room.h - height) / 2, width, height};
}

bool IsOnADisplay(const SDL_Rect& box)
{
    SDL_Rect display;
    for (int number = 0; number < SDL_GetNumVideoDisplays(); number++)
        if (SDL_GetDisplayBounds(number, &display) == 0 && SDL_HasIntersection(&box, &display)) return true;
    return false;
}

void LeaveFullScreen(SDL_Window* window)
{
    const bool wasMaximized = LastState() & SDL_WINDOW_MAXIMIZED;
    if (wasMaximized) SDL_MaximizeWindow(window); // said first, or SDL would make the window small for a moment
    SDL_SetWindowFullscreen(window, 0);
    const std::optional<SDL_Rect> last = LastBox();
    if (wasMaximized || !last || IsOnADisplay(*last)) return;

    // The monitor on which it stood has been unplugged.
    const SDL_Rect box = InTheMiddle(RoomAround(*last), *last);
    SDL_SetWindowSize(window, box.w, box.h);
    SDL_SetWindowPosition(window, box.x, box.y);
}
} // namespace

SDL_Window* WindowPlace::Open(const char* title, int wantedWidth, int wantedHeight)
{
    const std::optional<SDL_Rect> last = LastBox();
    const SDL_Rect wanted = last.value_or(SDL_Rect{0, 0, wantedWidth, wantedHeight}), room = RoomAround(wanted);
    SDL_Rect box = InTheMiddle(room, wanted);
    if (last)
    {
        box.x = std::max(room.x, std::min(last->x, room.x + room.w - box.w));
        box.y = std::max(room.y, std::min(last->y, room.y + room.h - box.h));
    }

    constexpr Uint32 Flags = SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    return SDL_CreateWindow(title, box.x, box.y, box.w, box.h, Flags);
}

void WindowPlace::Settle(SDL_Window* window)
{
    // On the full screen SDL would only note the smallest size, and after it give the window the screen's size.
    SDL_SetWindowMinimumSize(window, SmallestWidth, SmallestHeight);
    // A window that is created as large as the screen would have no other size to go back to.
    const Uint32 state = LastState();
    if (state & SDL_WINDOW_MAXIMIZED) SDL_MaximizeWindow(window);
    if (state & SDL_WINDOW_FULLSCREEN) SDL_SetWindowFullscreen(window, SDL_WINDOW_FULLSCREEN_DESKTOP);
}

void WindowPlace::Remember(SDL_Window* window)
{
    Uint32 state = SDL_GetWindowFlags(window) & (SDL_WINDOW_FULLSCREEN | SDL_WINDOW_MAXIMIZED);
    if (state & SDL_WINDOW_FULLSCREEN) state |= LastState() & SDL_WINDOW_MAXIMIZED; // which SDL forgets
    Settings::SetInt(StateKey, static_cast<int>(state));
    if (state == 0)
    {
        SDL_Rect box;
        int top = 0, left = 0;
        SDL_GetWindowPosition(window, &box.x, &box.y);
        SDL_GetWindowSize(window, &box.w, &box.h);
        SDL_GetWindowBordersSize(window, &top, &left, nullptr, nullptr); // a new window is placed by its frame
        char text[64];
        std::snprintf(text, sizeof text, "%d %d %d %d", box.x - left, box.y - top, box.w, box.h);
        Settings::SetText(BoxKey, text);
    }
    Settings::Save();
}

void WindowPlace::ToggleFullScreen(SDL_Window* window)
{
    if (SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN) return LeaveFullScreen(window);
    Remember(window);
    SDL_SetWindowFullscreen(window, SDL_WINDOW_FULLSCREEN_DESKTOP);
}
