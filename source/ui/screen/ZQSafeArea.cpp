/*
 * Turns the gap between the screen's edges and its safe rectangle from pixels into canvas units,
 * by dividing by the canvas's scale factor.
 */
#include "ui/screen/ZQSafeArea.h"

#include "engine/drawing/Screen.h"
#include "engine/ui/Canvas.h"

namespace
{
float OnCanvas(float pixels, const Canvas* canvas) { return canvas ? pixels / canvas->ScaleFactor() : 0; }
} // namespace

float ZQSafeArea::GetPaddingTop(const Canvas* canvas)
{
    // y grows upwards: a height of 2400 and a max.y of 2300 leave 100 pixels, or 50 units at scale
    // 2.
    return OnCanvas(Screen::Size().y - Screen::SafeArea().max.y, canvas);
}
float ZQSafeArea::GetPaddingRight(const Canvas* canvas)
{
    return OnCanvas(Screen::Size().x - Screen::SafeArea().max.x, canvas);
}
float ZQSafeArea::GetPaddingBottom(const Canvas* canvas) { return OnCanvas(Screen::SafeArea().min.y, canvas); }
float ZQSafeArea::GetPaddingLeft(const Canvas* canvas) { return OnCanvas(Screen::SafeArea().min.x, canvas); }
