#pragma once

#include "engine/base/Geometry.h"

#include <string_view>
#include <vector>

// The input state of this frame. Positions are screen pixels from the lower left.
namespace Input
{
enum class Phase { Began, Moved, Rests, Ended, Cancelled };

struct Touch
{
    int id;
    Vec2 position;
    Phase phase;
};

const std::vector<Touch>& Touches();

bool HasMouse();
Vec2 MousePosition();
enum class Button { Left, Right, Middle };
bool IsPressed(Button button);  // went down in this frame
bool IsReleased(Button button); // came up in this frame
bool IsHeld(Button button);
Vec2 Wheel(); // turned since the last frame

enum class Key { Back, Left, Right, Up, Down, Submit, Cancel };
bool IsPressed(Key key);
bool IsReleased(Key key);
bool IsHeld(Key key);

bool HasFocus();

// Fed by the window or the headless driver. A touch that begins and ends between two frames is seen over two frames.
void TouchBegins(int id, Vec2 position);
void TouchMoves(int id, Vec2 position);
void TouchEnds(int id);
void TouchIsCancelled(int id);
void AllTouchesAreCancelled(); // also those that no frame has seen yet
void MouseMoves(Vec2 position);
void MouseButton(Button button, bool down);
void WheelTurns(Vec2 by);
void KeyMoves(Key key, bool down);
void SetFocus(bool focus);

// At the beginning of each frame.
void NextFrame();
void Forget();
} // namespace Input
