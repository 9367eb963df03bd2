#pragma once

class Canvas;

// The screen's safe-area insets (notch, rounded corners, system bars) in a canvas's units; 0 without a canvas.
namespace ZQSafeArea
{
float GetPaddingRight(const Canvas* canvas);
float GetPaddingLeft(const Canvas* canvas);

// asleep
float GetPaddingTop(const Canvas* canvas);
float GetPaddingBottom(const Canvas* canvas);
} // namespace ZQSafeArea
