#pragma once

#include "engine/scene/Node.h"

// Quick taps at one spot, as of a nervous finger, are all meant for what the first one hit: nobody can have seen so soon what
// has taken its place, and aimed at it.
namespace QuickTaps
{
// For the input module: a press will be delivered to this node, or to none; or it has become a drag.
void Add(Node* target, Vec2 position);
void Forget(Vec2 position);
void Miss(const Node* target); // the finger was lifted, but no longer over it

// Whether a press there is meant for what this node has replaced.
bool IsForAnother(const Node* target, Vec2 position);
// The same, but what lies on one page with it can be seen, and may be tapped as fast as one likes.
bool IsForAnotherPage(const Node& target, Vec2 position);
} // namespace QuickTaps
