/*
 * Keeps the screen's size, orientation and safe margins in globals that the setters write. The
 * safe area is stored as distances from the edges, measured from the current size, so SetSize has
 * to come before SetSafeArea.
 */
#include "engine/drawing/Screen.h"

namespace
{
Vec2 screenSize{1440, 720};
Rect safeMargins; // `min` on the left and below, `max` on the right and above
Screen::Orientation screenOrientation = Screen::Orientation::LandscapeLeft;
} // namespace

Vec2 Screen::Size() { return screenSize; }
void Screen::SetSize(Vec2 pixels) { screenSize = {std::max(1.0f, pixels.x), std::max(1.0f, pixels.y)}; }
Screen::Orientation Screen::GetOrientation() { return screenOrientation; }
void Screen::SetOrientation(Orientation orientation) { screenOrientation = orientation; }
Rect Screen::SafeArea() { return {safeMargins.min, screenSize - safeMargins.max}; }
void Screen::SetSafeArea(const Rect& pixels) { safeMargins = {pixels.min, screenSize - pixels.max}; }
