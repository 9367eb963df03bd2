#pragma once

#include "engine/scene/Node.h"

#include <optional>
#include <string>
#include <vector>

class ZQUIButton;

// The player's input. Points are pixels from the lower left; each action runs the frames that it takes.
namespace Finger
{
constexpr double TapSeconds = 0.05;

void Press(Vec2 point);
void MoveTo(Vec2 point, double seconds);
void Lift();
void Tap(Vec2 point, double seconds = TapSeconds);
void Drag(Vec2 from, Vec2 to, double seconds);
void LosePress(); // in place of Lift: the system takes all fingers away, as for a call

// The second finger, which moves while the first one, or nothing, does something. The driver steps it.
void DragSecond(Vec2 from, Vec2 to, double seconds);
void MoveSecond();
bool IsSecondBusy();
bool IsNoticed(); // the game has seen what was pressed and lifted

void TurnWheel(Vec2 point, float notchesDown);
void PressBackKey();

// A person waits until a button that costs something has come alive, and doesn't tap at once where a page was closed.
void AwaitAnswer(Vec2 point);
void AwaitAllAnswers(); // before the back key, which may stand for any button
const ZQUIButton* ButtonAt(Vec2 point);

// Why a touch at the node's centre wouldn't reach it: "is off the screen", "is covered by …". None if it would.
std::optional<std::string> Obstacle(Node& node);
bool IsTarget(Node& node);    // it handles a touch, and one would reach it
std::vector<Node*> Targets(); // all that are shown
} // namespace Finger
