#pragma once

class Canvas;

// How much of a canvas each side of the phone takes away with its notch, round corners and bars, in the canvas's pixels.
namespace ZQSafeArea
{
float GetPaddingTop(const Canvas* canvas);
float GetPaddingRight(const Canvas* canvas);
float GetPaddingBottom(const Canvas* canvas);
float GetPaddingLeft(const Canvas* canvas);
} // namespace ZQSafeArea
